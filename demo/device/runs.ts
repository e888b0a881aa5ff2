/*
 * Answers for the run histories, operating data and consumables of devices. Run records are
 * computed anew on each request, counted back from the present hour, and narrowed by date before
 * they are paged. The consumables bound to a device live in a table instead, so saving and
 * deleting change what later lists show.
 */
import {
  deviceConsumableDelete,
  deviceConsumableSave,
  getConsumeUseRecords,
  getDeviceConsumableList,
  getDeviceOperationData,
  getDeviceRunRecordList,
  sheBeiTanTouYunXingByDeviceId,
  sheBeiYunXingByDeviceId,
} from '@/common/net/deviceApi'
import type { DeviceConsumable, DeviceRunRecord } from '@/common/net/records/deviceRecords'
import { $day } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import { answer, paged, table } from '../kit/server'
import { members } from '../member/members'
import { consumables } from '../stock/consumables'
import { whileOpen } from '../store/openingHours'
import { devices } from './devices'

/** What devices did, for whom, and which consumables they use. */

const probes = ['眼周探头', '面部探头', '身体探头']
const runs = (): DeviceRunRecord[] =>
  Array.from({ length: 23 }, (_, at) => {
    // The starts lie 1, 8, 15 and so on up to 155 hours back before whileOpen is applied. The
    // first run is left without an end time.
    const start = whileOpen($day().subtract(at * 7 + 1, 'hour'))
    return {
      customerName: at % 6 === 5 ? undefined : members.rows[at]?.nickname,
      probeName: probes[at % 3],
      serviceTime: 30,
      useTime: at % 5 === 3 ? 4 : 28,
      startTime: start.format('YYYY-MM-DD HH:mm:ss'),
      endTime: at ? start.add(28, 'minute').format('YYYY-MM-DD HH:mm:ss') : undefined,
      useStatus: at % 5 === 3 ? 'exception' : 'normal',
    }
  })
/**
 * Days are compared as text, so the bounds must be written like 2026/03/05, the form that the
 * start time is brought into here. Both bounds are inclusive, and an empty one isn't checked.
 */
const between = (from = '', to = '') => {
  const dayOf = ({ startTime }: DeviceRunRecord) => `${startTime}`.slice(0, 10).replaceAll('-', '/')
  return runs().filter(run => (!from || dayOf(run) >= from) && (!to || dayOf(run) <= to))
}

answer(sheBeiYunXingByDeviceId, ({ beginDate, endDate, ...query }) => paged(between(beginDate, endDate), query))
answer(sheBeiTanTouYunXingByDeviceId, ({ beginDate, endDate, keyWords, ...query }) =>
  paged(
    between(beginDate, endDate).filter(({ probeName }) => `${probeName}`.includes(keyWords)),
    query,
  ),
)
// Status type 0 lets all runs through and 2 keeps the exceptions. Another value, such as 1, makes
// the left side of the comparison false and so keeps the normal runs.
answer(getDeviceRunRecordList, ({ beginDate, endDate, statusType, ...query }) =>
  paged(
    between(beginDate, endDate).filter(
      ({ useStatus }) => statusType === '0' || (statusType === '2') === (useStatus === 'exception'),
    ),
    query,
  ),
)
// A device without a latest online time gets no records; the others get seven, 20 minutes apart.
answer(getDeviceOperationData, ({ deviceId, ...query }) =>
  paged(
    devices.find(deviceId)?.lastestOnlineTime
      ? Array.from({ length: 7 }, (_, at) => ({
          createTime: $day()
            .subtract(at * 20, 'minute')
            .format('YYYY-MM-DD HH:mm:ss'),
          operationData:
            at === 2 ? '' : JSON.stringify({ mode: at % 2 ? 'B' : 'A', temp: 36.5 + at / 10, level: 3, online: true }),
        }))
      : [],
    query,
  ),
)

const bindings = table<DeviceConsumable & { id: number; deviceId: number }>(() =>
  consumables.rows.slice(0, 11).map(({ name }, at) => ({
    id: 7500 + at,
    deviceId: 4600,
    consumableName: name,
    consumableUseNumber: 96 - at * 8,
  })),
)
answer(getDeviceConsumableList, ({ deviceId, ...query }) => {
  // Callers of this answer read the records as list and the total as rows, so the page is renamed.
  const { records: list, total: rows } = paged(
    bindings.rows.filter(one => same(one.deviceId, deviceId)),
    query,
  )
  return { list, rows }
})
// The device id is turned into a number to fit the type of the table, and the use count starts at
// 0.
answer(deviceConsumableSave, list => {
  for (const { deviceId, consumableName } of list)
    bindings.add({ deviceId: Number(deviceId), consumableName, consumableUseNumber: 0 })
})
answer(deviceConsumableDelete, id => bindings.remove(id))
answer(getConsumeUseRecords, ({ consName, ...query }) =>
  paged(
    consumables.rows
      .filter(({ name }) => name.includes(consName))
      .map(({ name }, at) => ({
        consName: name,
        hasUseTime: 10 + at * 5,
        barcode: `HC2026${1200 + at * 7}`,
        createTime: $day().subtract(at, 'day').format('YYYY-MM-DD 15:20:11'),
      })),
    query,
  ),
)
