/*
 * Builds the one table of devices that the device calls share, and answers those that list, add,
 * edit, check and delete them. Each sample device is derived from its place in the list, which
 * picks product, store and state, and special then overrides single fields. Changes are made on
 * the rows themselves, so a use count or end date changed elsewhere shows in the next list.
 * Replies with whole devices pass through record, which drops the fields kept for internal use and
 * adds the store's company name.
 */
import {
  deleteDevice,
  getDeviceDetail,
  getProductDeviceBusiness,
  getProductDeviceList1,
  getProductList,
  productDeviceSave,
  saveFreeBusiness,
  verifyCompanyAdmin,
} from '@/common/net/deviceApi'
import type { DeviceChange } from '@/common/net/records/companyDevices'
import type { DeviceControlDetail, DeviceProduct, Probe, ProductCategory } from '@/common/net/records/device'
import { $day } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged, refuse, table } from '../kit/server'
import code from '../pictures/code.svg?inline'
import spa from '../pictures/spa.svg?inline'
import stone from '../pictures/stone.svg?inline'
import water from '../pictures/water.svg?inline'
import { PASSWORD } from '../staff/people'
import { companyOf, stores } from '../store/stores'

/** The company's connected devices and what they are. */

export const categories: ProductCategory[] = [
  { id: 1, name: '护理仪器', code: 'care', parentId: -1 },
  { id: 11, name: '导入仪', code: 'care-infusion', parentId: 1 },
  { id: 12, name: '射频仪', code: 'care-rf', parentId: 1 },
  { id: 2, name: '养生设备', code: 'spa', parentId: -1 },
  { id: 21, name: '热疗舱', code: 'spa-cabin', parentId: 2 },
  { id: 3, name: '检测仪器', code: 'check', parentId: -1 },
]

interface SampleProduct extends DeviceProduct {
  id: number
  name: string
  productKey: string
  categoryCode: string
  productBusinessType: string
  picture?: string
  /** What may be wrong with one. */
  faults: { id: number; typeName: string }[]
}
/**
 * Numbers the names in a row from first: faults(101, ...) with four names gives 101 to 104. Each
 * product starts at its own hundred, so ids stay apart.
 */
const faults = (first: number, ...names: string[]) => names.map((typeName, at) => ({ id: first + at, typeName }))
export const products: SampleProduct[] = [
  {
    id: 1,
    name: '肌底水光导入仪',
    productKey: 'a1Qk8ZtR2mW',
    categoryCode: 'care-infusion',
    productBusinessType: 'C',
    picture: water,
    faults: faults(101, '无法开机', '导入头不出液', '屏幕无显示', '运行中断电'),
  },
  {
    id: 2,
    name: '远红外热疗舱',
    productKey: 'a1Hd4WcX9pL',
    categoryCode: 'spa-cabin',
    productBusinessType: 'M',
    picture: spa,
    faults: faults(201, '不加热', '温度失控', '舱门无法闭合'),
  },
  {
    id: 3,
    name: '多极射频紧致仪',
    productKey: 'a1Rf6MnB3yT',
    categoryCode: 'care-rf',
    productBusinessType: 'H',
    picture: stone,
    faults: faults(301, '探头无法识别', '能量输出异常', '其他'),
  },
  {
    id: 4,
    name: '智能肤质检测仪（带云端报告与三维成像，旗舰款）',
    productKey: 'a1Sk1NcK7vD',
    categoryCode: 'check',
    productBusinessType: 'C',
    faults: faults(401, '拍照模糊', '无法上传报告'),
  },
]
const places = ['一楼 1 号房', '二楼贵宾室东侧靠窗', '前厅', '三楼 2 号房']

interface SampleDevice extends DeviceControlDetail {
  id: number
  deviceCode: string
  productId: number
  productName: string
  productKey: string
  storeId: number
  /** Enabled is 1, as in the device's own record. */
  status: 0 | 1 | 2
  isOnline: 0 | 1
  /** While it runs, the number of its run. */
  run?: number
  probes?: Probe[]
  freeFlag?: 0 | 1
}

/**
 * Each call makes new objects, so a probe adjusted on one device leaves the same one on another
 * alone. configId repeats from device to device and identifies a probe only together with its
 * device. The third probe has 0 uses left, which ?? keeps where || would give 40.
 */
const probes = (many: number) =>
  ['眼周探头', '面部探头', '身体探头', '头皮探头', '手部探头', '颈部探头', '腿部探头'].slice(0, many).map(
    (groupName, at): Probe => ({
      groupName,
      isCommon: at === 0,
      useNumber: [86, 120, 0][at] ?? 40,
      serviceTime: 15 * (at + 1),
      unitsIdent: `U${at + 1}`,
      configId: 900 + at,
    }),
  )

/**
 * Both fields come from one number so that they agree; a negative one gives a device that has
 * already run out, as -3 does below.
 */
const inDays = (days: number) => ({
  overTime: $day().add(days, 'day').format('YYYY-MM-DD HH:mm:ss'),
  expireDuration: days,
})
/**
 * Spread over the defaults, this takes back the activation: the null has to be there, as leaving
 * activeTime out would keep the sample date.
 */
const NEW = { isStoreBinding: 0, scannedType: 'store', activeTime: null }

/** What sets some apart, by their place in the list: the first has the id 4600. */
const special = (): Record<number, Partial<SampleDevice>> => ({
  0: {
    deviceName: '水光导入仪 A2',
    deviceRemainNum: 186,
    useCount: 314,
    deviceTotalNum: 500,
    deviceVersion: 1,
    probes: probes(7),
  },
  1: { deviceName: '热疗舱（二楼贵宾室东侧靠窗）', remark: '使用前请先预热 5 分钟', ...inDays(70) },
  2: { probes: probes(7), remark: '探头在前台左侧第二个抽屉' },
  3: { deviceRemainNum: -1 },
  5: { run: 7005 },
  6: { probes: probes(3), ...NEW },
  7: { originalImage: null, imageUrl: null, location: null, productDeviceStatusVo: null, status: 0, isAbnormal: 0 },
  8: { probes: [] },
  9: inDays(-3),
  12: { run: 7012 },
  13: NEW,
  15: { status: 2 },
  // another store has it
  16: { scannedType: 'other' },
  24: { deviceName: '水光导入仪 B1', deviceRemainNum: 1, useCount: 49, deviceTotalNum: 50 },
  25: { useConsumable: true },
})

export const devices = table<SampleDevice>(() =>
  Array.from({ length: 26 }, (_, at) => {
    // Places 2, 5, 8 and so on get the third product, the rest go round all four: place 5 gets the
    // third, though 5 % 4 would pick the second.
    const product = products[at % 3 === 2 ? 2 : at % products.length]!
    const isOnline = at % 4 === 3 ? 0 : 1
    // Only business type C counts uses. Place 4 has 48 used and 3 left, so 51 in all; on the
    // others -1 stands for no limit.
    const isUnlimited = product.productBusinessType !== 'C'
    // The order matters at the end: special comes last so that its values win, nulls included.
    // Calling it for each row gives every device its own objects. Steps of three through seven
    // stores reach each store before one repeats, so the store list needs at least seven rows.
    return {
      id: 4600 + at,
      deviceCode: `WM20${2600 + at * 17}`,
      deviceAlias: at % 5 === 4 ? undefined : `${product.name.split('（')[0]} · ${places[at % places.length]}`,
      productId: product.id,
      productKey: product.productKey,
      productName: product.name,
      productType: '直连设备',
      productBusinessType: product.productBusinessType,
      originalImage: product.picture,
      imageUrl: code,
      imei: `8615360400274${10 + at}`,
      ip: `10.20.4.${18 + at}`,
      version: 'v2.3.1',
      deviceSecret: `9f3c${at}d7e51b0a48c2`,
      storeId: stores.rows[(at * 3) % 7]!.id,
      location: { latitude: (302741 - at * 100) / 10000, longitude: (1201551 + at * 100) / 10000 },
      status: 1,
      isOnline,
      isAbnormal: 1,
      productDeviceStatusVo: { deviceSign: isOnline ? 2 - (at % 2) : 0 },
      deviceRemainNum: isUnlimited ? -1 : 3,
      useCount: 12 * at,
      deviceTotalNum: isUnlimited ? -1 : 12 * at + 3,
      createTime: '2026-03-01 16:20:05',
      activeTime: '2026-03-02 09:41:27',
      lastestOnlineTime:
        at === 7
          ? undefined
          : $day()
              .subtract(isOnline ? at : at * 40, 'minute')
              .format('YYYY-MM-DD HH:mm:ss'),
      ...special()[at],
    }
  }),
)

/** As the server sends one by its id. */
export const record = ({ probes, run, storeId, freeFlag, ...device }: SampleDevice) => ({
  ...device,
  companyName: companyOf(storeId)?.name,
})

/**
 * From the sort names in the query to the fields they sort by. Their order here also settles which
 * one wins when several are given.
 */
const sorts = {
  sortColumnAvailableCount: 'deviceRemainNum',
  sortColumnUsedCount: 'useCount',
  sortColumnTotalCount: 'deviceTotalNum',
} as const

answer(getProductDeviceList1, ({ keyWords = '', companyId, productId, status, isOnline, deviceSign, ...query }) => {
  // Mapping first makes a new list, so sorting below leaves the table's order alone. Status is
  // turned round before the filter compares it: 1 and 2 become 0, and 0 becomes 1. That 0 is a
  // real choice, so only undefined means no status filter, while for the other filters a falsy
  // value does.
  const rows = devices.rows
    // here enabled is 0
    .map(device => ({ ...record(device), storeId: device.storeId, status: device.status ? 0 : 1 }))
    .filter(
      device =>
        [device.deviceName, device.deviceAlias, device.deviceCode].some(name => name?.includes(keyWords)) &&
        (!companyId || same(device.storeId, companyId)) &&
        (!productId || same(device.productId, productId)) &&
        (status === undefined || same(device.status, status)) &&
        (!isOnline || same(device.isOnline, isOnline)) &&
        (!deviceSign || same(device.productDeviceStatusVo?.deviceSign, deviceSign)),
    )
  // Sorting is stable, so with several columns the last one leads and the earlier ones settle
  // ties. Unlimited devices count as -1 and come first in ascending order.
  for (const [column, key] of Object.entries(sorts)) {
    const order = query[column as keyof typeof sorts]
    if (order) rows.sort((one, other) => (Number(one[key]) - Number(other[key])) * (order === 'asc' ? 1 : -1))
  }
  return paged(rows, query)
})
answer(getProductList, () => products.map(({ id, name, productKey }) => ({ id, name, productKey })))
answer(getDeviceDetail, id => record(devices.find(id) ?? refuse('设备不存在')))
/** What the company adds by hand has not been switched on yet. */
function enrol({ productId, ...device }: DeviceChange) {
  const { id, name, productKey, productBusinessType } =
    products.find(one => same(one.id, productId)) ?? refuse('产品不存在')
  // What was sent is spread first, so the product's own data and the starting state replace
  // anything of the same name. With 26 rows the new code is WM211026.
  devices.add({
    ...device,
    productId: id,
    productName: name,
    productKey,
    productBusinessType,
    deviceCode: `WM21${1000 + devices.rows.length}`,
    storeId: stores.rows[0]!.id,
    status: 1,
    isOnline: 0,
    isAbnormal: 1,
  })
}
answer(productDeviceSave, ({ id, categoryCode, ...change }) => {
  // No id means a new device. categoryCode is taken out above and stored in neither case.
  if (!id) return enrol(change)
  Object.assign(devices.find(id) ?? refuse('设备不存在'), change)
})
answer(getProductDeviceBusiness, ({ keywordWithDeviceCodeName: name, ...query }) =>
  paged(
    devices.rows
      .filter(device => device.deviceCode.includes(name) || device.deviceName?.includes(name))
      .map(({ freeFlag = 1 }) => ({ freeFlag })),
    query,
  ),
)
answer(saveFreeBusiness, ({ freeFlag, timeDeviceList }) => {
  // An unknown id writes to a throwaway object and is passed over, so the remaining devices still
  // get their flag.
  for (const { deviceId } of timeDeviceList) Object.assign(devices.find(deviceId) ?? {}, { freeFlag })
})
// A right password is answered with nothing at all; only a wrong one gives a message.
answer(verifyCompanyAdmin, ({ password }) => (password === PASSWORD ? undefined : refuse('管理员密码错误')))
answer(deleteDevice, id => devices.remove(id))

const as = 'companyAdmin'
/**
 * Device 4600 is opened because special gives it limited uses and all seven probes.
 */
export const visits: Visits = {
  'pages/deviceManage/deviceManage': { as },
  'pages/deviceManage/deviceDetails/deviceDetails': { as, query: { itemData: { id: 4600 } } },
  'pages/storeEquipmentManage/storeEquipmentDetail': { as, query: { id: 4600 } },
}
