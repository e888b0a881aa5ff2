/*
 * Answers the calls that read and change how often devices and probes may be used and until when.
 * Three tables hold the logs, one each for device counts, probe counts and validity, and the list
 * calls filter and page them. A change is written twice: to the device in the shared devices
 * table, which the other device calls read as well, and as a new row in the matching log. The old
 * number has to be read before the device is written, as the log records both.
 */
import {
  adjustProbeNum,
  getDeviceAdjustList,
  getDeviceUnitsBusinessConfigGroup,
  getProductDeviceNumRecord,
  getProductDeviceUseStatistic,
  getTimeBusinessRecordList,
  productDeviceBusinessUpdate,
  saveTimeBusiness,
} from '@/common/net/deviceApi'
import type {
  DeviceUnitsBusinessUpdateLog,
  ProductDeviceBusinessUpdateLog,
  ProductDeviceTimeBusinessUpdateLog,
} from '@/common/net/records/deviceRecords'
import { $day, now } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import { answer, paged, refuse, table } from '../kit/server'
import { me } from '../staff/people'
import { devices } from './devices'

/** How often and how long devices and their probes may be used, and who changed that. */

type Kept<Log> = Log & { id: number; deviceId: number }
const daysAgo = (days: number) => $day().subtract(days, 'day').format('YYYY-MM-DD 10:12:46')
/**
 * Both ends count, and a missing one leaves that side open. Text comparison gives date order only
 * while the bounds look like 2026/03/01, the form into which the log's time is brought here.
 */
const within = (time: string | null | undefined, from = '', to = '') => {
  const day = `${time}`.slice(0, 10).replaceAll('-', '/')
  return (!from || day >= from) && (!to || day <= to)
}
const people = ['高远', '欧阳诗涵（华东大区设备运维）', '林夕']

const countChanges = table<Kept<ProductDeviceBusinessUpdateLog>>(() =>
  Array.from({ length: 12 }, (_, at) => {
    const type = [0, 1, 0, 2, 3][at % 5]!
    // Row 1 is a reduction: 300 - 20 = 280 before, 200 - 10 = 190 taken, 90 left. Type 2 sets -1
    // whatever there was, and type 3 changes nothing.
    const [before, change] = [300 - at * 20, type === 2 ? -1 : type === 3 ? 0 : 200 - at * 10]
    return {
      id: 7100 + at,
      deviceId: 4600,
      userName: people[at % 3],
      handlerIp: `10.20.4.${18 + at}`,
      deviceCountType: type,
      originalUseNumber: at === 5 ? -1 : before,
      changeNumber: change,
      newUseNumber: type === 2 ? -1 : type === 1 ? before - change : before + change,
      createTime: daysAgo(22 + at * 9),
    }
  }),
)

/**
 * Even rows are additions by a person, such as 80 + 50 = 130; odd ones have no creatorName and
 * take a single use, such as 81 - 1 = 80. Ids start at 460000 and 460200, so the two devices' rows
 * can't collide.
 */
const probeChanges = table<Kept<DeviceUnitsBusinessUpdateLog>>(() =>
  [4600, 4602].flatMap(deviceId =>
    Array.from({ length: 11 }, (_, at) => ({
      id: deviceId * 100 + at,
      deviceId,
      creatorName: at % 2 ? undefined : people[at % 3],
      handlerType: at % 2 ? 1 : 2,
      deviceCountType: at % 2,
      groupIdentName: ['眼周探头', '面部探头', '身体探头'][at % 3],
      serviceTime: 15,
      originalUseNumber: 80 + at,
      changeNumber: at % 2 ? 1 : 50,
      newUseNumber: at % 2 ? 79 + at : 130 + at,
      createTime: daysAgo(3 + at * 4),
      remark: at % 4 ? undefined : '活动期间客户较多，临时增加，活动结束后由门店申请恢复',
    })),
  ),
)

const validityChanges = table<Kept<ProductDeviceTimeBusinessUpdateLog>>(() =>
  [0, 1, 2].map(at => ({
    id: 7300 + at,
    deviceId: at ? 4601 : 4600,
    userName: people[at],
    useStartTime: $day()
      .subtract(at + 1, 'year')
      .format('YYYY-MM-DD 00:00'),
    useEndTime: $day().subtract(at, 'year').add(70, 'day').format('YYYY-MM-DD 00:00'),
    createTime: daysAgo(30 + at * 365),
  })),
)

answer(getProductDeviceUseStatistic, ({ deviceCode, ...query }) =>
  paged(
    devices.rows
      .filter(device => device.deviceCode === deviceCode)
      .map(({ deviceRemainNum, deviceTotalNum, useCount: deviceUseNum }) => ({
        deviceRemainNum,
        deviceTotalNum,
        deviceUseNum,
      })),
    query,
  ),
)
// The filters are taken out here and what remains goes to paged. A falsy deviceCountType means all
// types, so type 0 has to arrive as the text '0' to narrow the list.
answer(getProductDeviceNumRecord, ({ deviceId, deviceCountType, startTime, endTime, ...query }) =>
  paged(
    countChanges.rows.filter(
      log =>
        same(log.deviceId, deviceId) &&
        (!deviceCountType || same(log.deviceCountType, deviceCountType)) &&
        within(log.createTime, startTime, endTime),
    ),
    query,
  ),
)

/** The uses left after a change; -1 is any number. */
function changed(before: number, type: number, many: number) {
  // Type 2 lifts the limit and type 0 adds; any other type reduces. Adding 50 to -1 gives 50, not
  // 49, as -1 is a mark and not an amount. Taking 5 from 5 leaves 0, while taking 5 from 3 is
  // refused.
  if (type === 2) return -1
  if (before === -1) return type === 0 ? many : refuse('设备为无限次数，无法减少')
  return type === 0 ? before + many : before >= many ? before - many : refuse('剩余可用次数不足')
}
answer(productDeviceBusinessUpdate, ({ deviceId, deviceCountType, changeNumber }) => {
  const device = devices.find(deviceId) ?? refuse('设备不存在')
  const many = Number(changeNumber)
  const before = device.deviceRemainNum ?? -1
  // changed is worked out before anything is assigned, so a refused change leaves the device and
  // the log as they were.
  device.deviceRemainNum = changed(before, deviceCountType, many)
  // The total is what is left plus what was used: 186 left and 314 used make 500, and adding 50
  // makes 236 left and 550 in all.
  device.deviceTotalNum = device.deviceRemainNum === -1 ? -1 : device.deviceRemainNum + Number(device.useCount)
  countChanges.add({
    deviceId: device.id,
    userName: me().realName,
    handlerIp: '10.20.4.18',
    deviceCountType,
    originalUseNumber: before,
    changeNumber: deviceCountType === 2 ? -1 : many,
    newUseNumber: device.deviceRemainNum,
    createTime: now(),
  })
})

// addTotal is derived so that additions less uses give what remains: the second probe with 120
// left has 14 + 9 = 23 used and 143 added. A device without probes gets an empty page.
answer(getDeviceUnitsBusinessConfigGroup, ({ deviceId, ...query }) =>
  paged(
    (devices.find(deviceId)?.probes ?? []).map((probe, at) => ({
      groupId: probe.configId,
      groupIdent: `${probe.unitsIdent}`,
      groupName: probe.groupName,
      serviceTime: probe.serviceTime,
      remainingTotal: probe.useNumber,
      subTotal: 14 + at * 9,
      addTotal: Number(probe.useNumber) + 14 + at * 9,
    })),
    query,
  ),
)
answer(getDeviceAdjustList, ({ deviceId, deviceCountType, handlerType, beginTime, endTime, keyWords = '', ...query }) =>
  paged(
    probeChanges.rows.filter(
      log =>
        same(log.deviceId, deviceId) &&
        (!deviceCountType || same(log.deviceCountType, deviceCountType)) &&
        (!handlerType || same(log.handlerType, handlerType)) &&
        within(log.createTime, beginTime, endTime) &&
        `${log.groupIdentName}`.includes(keyWords),
    ),
    query,
  ),
)
answer(adjustProbeNum, ({ deviceIds, groupIdentQry, remark }) => {
  // Every device gets every listed probe change, each with its own log row. configId is looked up
  // within the device, because the sample probes of different devices share the same ones.
  for (const id of deviceIds)
    for (const { groupIdentId, deviceCountType, changeNumber } of groupIdentQry) {
      const device = devices.find(id) ?? refuse('设备不存在')
      const probe = device.probes?.find(({ configId }) => same(configId, groupIdentId)) ?? refuse('探头不存在')
      const before = Number(probe.useNumber)
      probe.useNumber = changed(before, deviceCountType, Number(changeNumber))
      probeChanges.add({
        deviceId: device.id,
        creatorName: me().realName,
        handlerType: 2,
        deviceCountType,
        groupIdentName: probe.groupName,
        serviceTime: probe.serviceTime,
        originalUseNumber: before,
        changeNumber: Number(changeNumber),
        newUseNumber: probe.useNumber,
        createTime: now(),
        remark,
      })
    }
})

answer(getTimeBusinessRecordList, ({ deviceId, ...query }) =>
  paged(
    validityChanges.rows.filter(log => same(log.deviceId, deviceId)),
    query,
  ),
)
answer(saveTimeBusiness, ({ useStartTime, useEndTime, timeDeviceList }) => {
  for (const { deviceId } of timeDeviceList) {
    const device = devices.find(deviceId) ?? refuse('设备不存在')
    // useEndTime comes without seconds, and overTime carries them on the sample devices, so they
    // are added.
    device.overTime = `${useEndTime}:00`
    // Whole days from now, cut towards zero: an end 36 hours ahead gives 1, and one in the past a
    // negative number. The start is kept only in the log.
    device.expireDuration = $day(useEndTime).diff($day(), 'day')
    const log = { userName: me().realName, useStartTime, useEndTime, createTime: now() }
    validityChanges.add({ deviceId: device.id, ...log })
  }
})
