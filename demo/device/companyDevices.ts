/*
 * Lists and counts what stands in the stores, for the company as a whole and for single stores,
 * and handles reported faults. Care devices come from the shared devices table, while screens and
 * detectors have tables here. All lists go through found, and inStores first brings the three
 * kinds into one shape for the store's lists. Faults start at status 0 and move once, to 1 when
 * ignored or 2 when handled, with pending guarding both moves.
 */
import {
  deviceFaultLog,
  getCheckDeviceList,
  getDevicesLogList,
  getPlayDeviceList,
  getProductDeviceDetail,
  getProductDeviceList,
  getStoreDetectionDeviceCount,
  getStoreDeviceList,
  getStorePlayDeviceCount,
  getStoreProductDeviceCount,
  toIgnoreFaultLog,
} from '@/common/net/generalApi'
import type {
  CompanyDevicesQuery,
  DetectionDevice,
  FaultLog,
  PlayDevice,
  StoreDevice,
  StoreDevicesQuery,
} from '@/common/net/records/companyDevices'
import { $day } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged, refuse, table } from '../kit/server'
import { stores } from '../store/stores'
import { devices, record } from './devices'

/** What stands in the company's stores, by kind, and what the care devices have reported of themselves. */

const storeOf = (at: number) => stores.rows[at % 3]!.id

/**
 * From the fourth on, names get their number so that no two are alike. Players 1, 5, 9 and 13 are
 * off, which leaves 13 of 17 online.
 */
const players = table(() =>
  Array.from({ length: 17 }, (_, at): PlayDevice & { id: number; storeId: number } => ({
    id: 4700 + at,
    storeId: storeOf(at),
    deviceName: ['前台广告屏', '候客区电视', '二楼护理室平板（带语音讲解）'][at % 3]! + (at > 2 ? ` ${at}` : ''),
    pixel: at % 3 === 2 ? '1280*800' : '1920*1080',
    memory: at === 4 ? '' : '4G',
    storage: '32G',
    os: 'Android',
    sysVer: '9.0.1',
    appVer: '3.2.8',
    activeCode: `PL${73100 + at * 13}`,
    isOnline: at % 4 === 1 ? 0 : 1,
  })),
)

const detectors = table(() =>
  ['智能肤质检测仪', '人体成分分析仪', '头皮检测镜（带毛囊放大与云端报告）', '面部三维扫描仪', '经络检测仪'].map(
    (deviceName, at): DetectionDevice & { id: number; storeId: number } => ({
      id: 4750 + at,
      storeId: storeOf(at),
      deviceName,
      deviceType: ['肤质检测', '体质检测'][at % 2],
      deviceSn: `SN8842071${30 + at}`,
      deviceCode: at === 4 ? undefined : `JC20${510 + at * 7}`,
      status: [1, 2, 0, 3][at % 4],
    }),
  ),
)

/**
 * One matching name is enough. Missing names never match, so a row with none of them drops out
 * even for an empty keyword, which fits any name that is there.
 */
const found = <Row extends { storeId: unknown }>(
  rows: Row[],
  { companyId, keyword }: Pick<CompanyDevicesQuery, 'companyId' | 'keyword'>,
  names: (row: Row) => (string | null | undefined)[],
) =>
  rows.filter(row => (!companyId || same(row.storeId, companyId)) && names(row).some(name => name?.includes(keyword)))

answer(getProductDeviceList, query => {
  // Filtering comes before record, which drops the storeId that found compares.
  const rows = found(devices.rows, query, one => [one.deviceAlias, one.deviceCode, one.productName])
  return paged(rows.map(record), query)
})
answer(getPlayDeviceList, query =>
  paged(
    found(players.rows, query, one => [one.deviceName]),
    query,
  ),
)
answer(getCheckDeviceList, query =>
  paged(
    found(detectors.rows, query, one => [one.deviceName]),
    query,
  ),
)

/** What a store has of each kind, as its own lists name it. */
const inStores: Record<StoreDevicesQuery['deviceType'], () => (StoreDevice & { storeId: number })[]> = {
  // These are functions so that each call reads the tables as they are by then. storeId is put
  // back after record has dropped it, as found needs it.
  instrument: () =>
    devices.rows.map(({ imei, ...device }, at) => ({
      ...record(device),
      storeId: device.storeId,
      deviceSn: at % 2 ? `SN88420${6100 + at}` : '',
      deviceKey: imei,
      isOnline: `${device.isOnline}`,
    })),
  check: () =>
    detectors.rows.map(({ deviceName, status, ...device }) => ({
      ...device,
      deviceAlias: device.id % 2 ? null : deviceName,
      isOnline: status ? '1' : '0',
    })),
  advertisement: () =>
    players.rows.map(({ deviceName, pixel = '', isOnline, ...device }) => {
      // '1920*1080' becomes width '1920' and height '1080', both still text.
      const [width, height] = pixel!.split('*')
      return { ...device, deviceAlias: deviceName, pixel, width, height, isOnline: `${isOnline}` }
    }),
}
answer(getStoreDeviceList, ({ storeId: companyId, keyword, deviceType, ...query }) =>
  paged(
    found(inStores[deviceType](), { companyId, keyword }, one => [one.deviceAlias, one.deviceCode]),
    query,
  ),
)

/** Of the company or store whose code ends so. */
const counted = (code: string, rows: { storeId: number; isOnline?: unknown; status?: unknown }[]) => {
  // The code is a path that has to be the start of the store's own: '0' and '0,12' take in every
  // row, '0,12,34' only store 34. The comma added to both sides keeps '0,12,3' from matching store
  // 34.
  const all = rows.filter(({ storeId }) => `0,12,${storeId},`.startsWith(`${code},`))
  // Detectors have no isOnline, so their status stands in, and of its values only 1 counts. An
  // isOnline of 0 is kept by ??, so it doesn't fall through to status.
  return { deviceTotalNum: all.length, online: all.filter(one => same(one.isOnline ?? one.status, 1)).length }
}
answer(getStoreProductDeviceCount, code => counted(code, devices.rows))
answer(getStorePlayDeviceCount, code => counted(code, players.rows))
answer(getStoreDetectionDeviceCount, code => counted(code, detectors.rows))

answer(getProductDeviceDetail, ({ deviceCode }) => {
  const device = devices.rows.find(one => one.deviceCode === deviceCode) ?? refuse('设备不存在')
  // Both cases can be seen this way: 4600 has a group, 4601 has null.
  const isGrouped = Number(device.id) % 2 === 0
  return { ...record(device), productDeviceGroupVo: isGrouped ? { name: '一楼护理区' } : null }
})

const ago = (hours: number) => $day().subtract(hours, 'hour').format('YYYY-MM-DD HH:mm:ss')

export const faultLogs = table((): (FaultLog & { id: number; deviceId: number })[] => [
  {
    id: 4801,
    deviceId: 4600,
    errorCode: 'E07',
    content: '水路压力过低，请检查水箱是否缺水',
    createTime: ago(2),
    status: 0,
  },
  {
    id: 4802,
    deviceId: 4600,
    errorCode: 'E12',
    content: '导入头温度超过 45℃，已自动停机；冷却 10 分钟后可重新开机，若再次出现请联系售后',
    createTime: ago(27),
    status: 0,
  },
  { id: 4803, deviceId: 4600, errorCode: 'W03', content: '网络信号弱', createTime: ago(70), status: 1 },
  {
    id: 4804,
    deviceId: 4600,
    errorCode: 'E07',
    content: '水路压力过低，请检查水箱是否缺水',
    createTime: ago(240),
    status: 2,
    handleResult: '已加水',
    handleRemark: '提醒早班每天开店前检查水箱',
  },
  // what a device may say of itself while it is off
  { id: 4805, deviceId: 4615, errorCode: 'E31', content: '固件升级失败', createTime: ago(30), status: 0 },
])

/**
 * Hands out the row itself, so what the two calls below write to it stays in the table. Once fault
 * 4801 is ignored its status is 1, and a second attempt to ignore or handle it is refused.
 */
const pending = (id: unknown) => {
  const fault = faultLogs.find(id) ?? refuse('故障不存在')
  return same(fault.status, 0) ? fault : refuse('该故障已被处理')
}
answer(getDevicesLogList, ({ id }) => ({ list: faultLogs.rows.filter(({ deviceId }) => same(deviceId, id)) }))
answer(toIgnoreFaultLog, id => {
  pending(id).status = 1
})
answer(deviceFaultLog, (id, handleResult, handleRemark) => {
  Object.assign(pending(id), { status: 2, handleResult, handleRemark })
})

const as = 'companyAdmin'
const storeId = 34
/**
 * The values repeat sample rows and have to follow them: WM202600 is device 4600, which has four
 * faults to show under its tab, and PL73126 is the third player, 73100 + 2 * 13.
 */
export const visits: Visits = {
  'pages/storeManage/beautyDevice': { as, query: { storeId } },
  'pages/storeManage/checkDevice': { as, query: { storeId } },
  'pages/storeManage/payDevice': { as, query: { storeId } },
  'pages/devices/devicesList/devicesList': { as },
  'pages/devices/commonDeviceDetail/commonDeviceDetail': {
    as,
    query: { deviceCode: 'WM202600', productKey: 'a1Qk8ZtR2mW', id: 4600 },
    taps: ['故障'],
  },
  'pages/devices/PlayDevicesDetail/PlayDevicesDetail': {
    as,
    query: {
      deviceName: '二楼护理室平板（带语音讲解）',
      memory: '4G',
      storage: '32G',
      os: 'Android',
      pixel: '1280*800',
      sysVer: '9.0.1',
      activeCode: 'PL73126',
      appVer: '3.2.8',
    },
  },
}
