/*
 * Finds a device by its code, binds it to a store, and starts or ends its runs. A start uses up a
 * count where one is kept, puts a fresh id into run and adds to useCount; the device reports
 * itself in service as long as run is set. Step 6 or the id of the run clears it again.
 */
import { getPageSettingsProductKey } from '@/common/net/controlApi'
import {
  activateStoreDevice,
  productDeviceChange,
  productDeviceDevice,
  productDeviceDeviceControl,
  trackSource,
} from '@/common/net/deviceApi'
import { $day } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import { consumables } from '../catalogue/catalogueServices'
import { answer, newId, refuse } from '../kit/server'
import { devices, products } from './devices'

/** The dialogue by which a device is started. */

const byCode = (code: unknown) => devices.rows.find(({ deviceCode }) => deviceCode === code) ?? refuse('设备不存在', 1)

answer(productDeviceDevice, ({ deviceCode }) => {
  const { probes, run, freeFlag, ...device } = byCode(deviceCode)
  if (device.scannedType === 'other') refuse('设备已被激活', 1)
  return {
    ...device,
    productDeviceCountStatisticVo: { availableCount: device.deviceRemainNum, userCount: device.useCount },
  }
})
answer(activateStoreDevice, ({ deviceId }) => {
  const activeTime = $day().format('YYYY-MM-DD HH:mm:ss')
  Object.assign(devices.find(deviceId) ?? refuse('设备不存在'), { isStoreBinding: 1, activeTime })
})

answer(productDeviceDeviceControl, ({ deviceCode, deviceControlRenderStepType: step, unitsIdent }) => {
  const device = byCode(deviceCode)
  // Steps 1 and 5 report the state without changing it, and 6 ends the run. Other steps go on to
  // the checks below and, if these pass, to a start.
  if (step === 1)
    return {
      deviceOperatingType: device.run ? 1 : 0,
      businessOperationRecord: device.run ? { id: device.run, surplusTime: 32 } : null,
      productDeviceCountStatisticVo: { useEndTime: device.overTime },
    }
  if (step === 5)
    return { deviceTanTouResult: { deviceStatus: device.run ? 'in_service' : 'idle', tanTouList: device.probes } }
  if (step === 6) {
    device.run = undefined
    return null
  }
  const probe = step === 7 && device.probes?.find(one => same(one.unitsIdent, unitsIdent))
  if (probe) {
    // This relies on refuse not returning; otherwise the next line would take the count below
    // zero.
    if (!probe.useNumber) refuse('该探头可用次数不足')
    probe.useNumber--
  } else if (step === 2) {
    if (!device.deviceRemainNum) refuse('设备可用次数不足')
    // A negative count is never used up: -1 passes the check above and stays -1, while 1 becomes 0
    // and the next such start is refused.
    if (device.deviceRemainNum > 0) device.deviceRemainNum--
  } else if (Number(device.expireDuration) < 0) refuse('设备已过有效期')
  device.run = newId()
  device.useCount = Number(device.useCount) + 1
  return null
})
answer(productDeviceChange, id => {
  // The search goes by the run's id, so a second call with the same id finds no device and is
  // refused.
  const device = devices.rows.find(({ run }) => same(run, id)) ?? refuse('设备未运行')
  device.run = undefined
})
answer(trackSource, ({ barcodeCode }) =>
  barcodeCode.startsWith('H')
    ? { consumablesName: consumables[0]?.name, consumableSurplusNumber: 5, time: -1 }
    : refuse('耗材码不存在'),
)
/** Heat cabins have no control page. */
answer(getPageSettingsProductKey, key => (key === products[1]!.productKey ? null : { pages: [{ name: '控制' }] }))
