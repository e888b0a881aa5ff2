import { computed, reactive, ref } from 'vue'
import { codeIn } from '@/business/device/code'
import { loadAnew } from '@/common/changes'
import { getPageSettingsProductKey } from '@/common/net/controlApi'
import {
  activateStoreDevice,
  productDeviceDeviceControl as control,
  productDeviceDevice as lookUp,
  productDeviceChange,
  trackSource,
} from '@/common/net/deviceApi'
import type {
  DeviceControlDetail,
  DeviceControlRenderStepType,
  DeviceControlResult,
  Probe,
  TrackedConsumable,
} from '@/common/net/records/device'
import { type ApiReply, isRefusal, reasonOf, saysNothing, succeeded } from '@/common/net/Service'
import { listOf } from '@/common/utils/listOf'
import { isOn, same } from '@/common/utils/same'
import { send, useSubmit } from '@/components/forms/useSubmit'
import { isLeft, openPage, pause, toast } from '@/shell'
import { scanCode } from '@/shell/phone/scanner'
import type { PopupName } from './popups'

/** These set the device going. All but the one until an end date take a use off it, off a probe or off a consumable. */
const STARTS: DeviceControlRenderStepType[] = [2, 3, 4, 7]

/**
 * Starts a device, by a dialogue with the server: it is looked up, the server says what the user has to confirm, and what
 * is confirmed starts it. One request at a time, whatever is tapped.
 */
export function useStartUp() {
  const state = reactive({
    popData: {} as Partial<DeviceControlDetail>,
    errPopText: '',
    controlTime: 0,
    businessOperationRecord: null as DeviceControlResult['businessOperationRecord'],
    useEndTime: '',
    useConsumableCode: '',
    trackSourceData: {} as TrackedConsumable,
    tanTouList: [] as Probe[],
    tanTouIndex: 0,
    is_probe: false,
  })

  /** The last one is on top, and drawn. */
  const popups = ref<PopupName[]>([])
  function close(...names: PopupName[]) {
    popups.value = popups.value.filter(name => !names.includes(name))
  }
  function show(name: PopupName) {
    if (isLeft()) return
    close(name)
    popups.value.push(name)
  }
  function tell(reply: ApiReply) {
    state.errPopText = reasonOf(reply) || '操作失败'
    show('errPopup')
  }

  /**
   * A start has gone out, and may have taken its use. Nothing that still stands on the page starts again before the server
   * has said how the device is.
   */
  let isSent = false

  async function productDeviceDevice(deviceCode: string) {
    const reply = await lookUp({ deviceCode })
    if (reasonOf(reply) === '设备已被激活') return show('warnPopup')
    if (!succeeded(reply)) throw reply
    if (!reply.data) return
    state.popData = reply.data
    const { isStoreBinding, scannedType, productBusinessType } = reply.data
    if (same(isStoreBinding, 0) && scannedType === 'store') return show('activatePopup')
    await productDeviceDeviceControl(productBusinessType === 'H' || productBusinessType === 'K' ? 5 : 1)
  }

  async function productDeviceDeviceControl(step: DeviceControlRenderStepType): Promise<unknown> {
    const { id: deviceId, productBusinessType, deviceCode } = state.popData
    const probe = state.tanTouList[state.tanTouIndex]
    if (step === 7 && !probe) return toast('设备无探头！')
    const isStart = STARTS.includes(step)
    if (isStart && isSent) return productDeviceDevice(deviceCode ?? '')
    if (isStart) isSent = true
    const { data } = await send(control, {
      deviceId,
      deviceControlRenderStepType: step,
      productBusinessType,
      deviceCode,
      ...(step === 3 && { barcode: state.useConsumableCode }),
      ...(step === 7 && { unitsIdent: probe?.unitsIdent, tantTouGroupConfigId: probe?.configId }),
    }).catch(error => {
      if (isRefusal(error) && !saysNothing(error)) {
        if (isStart) isSent = false
        close('checkPopup', 'suppliesPopup', 'probeSelectPopup', 'probeSelectPopup2')
      }
      throw error
    })
    if (isStart) {
      // an end date costs nothing, however often it is confirmed
      if (step === 4) isSent = false
      close('checkPopup', 'probeSelectPopup', 'probeSelectPopup2')
      loadAnew()
      return toControl()
    }
    if (step === 6) return productDeviceDeviceControl(5)
    isSent = false
    // what still stands there was to be confirmed before
    popups.value = []
    return step === 5 ? chooseProbe(data) : confirmStart(data)
  }

  function chooseProbe(result: DeviceControlResult | null | undefined) {
    const probes = result?.deviceTanTouResult
    state.is_probe = probes?.deviceStatus === 'in_service'
    if (state.is_probe) return show('runPopup')
    if (probes) state.tanTouList = listOf(probes.tanTouList)
    // the list may have become shorter
    if (!state.tanTouList[state.tanTouIndex]) state.tanTouIndex = 0
    show('probeSelectPopup')
  }

  async function confirmStart(result: DeviceControlResult | null | undefined) {
    state.useEndTime = result?.productDeviceCountStatisticVo?.useEndTime ?? ''
    if (isOn(result?.deviceOperatingType)) {
      state.businessOperationRecord = result?.businessOperationRecord
      state.controlTime = result?.businessOperationRecord?.surplusTime ?? 0
      state.is_probe = false
      return show('runPopup')
    }
    if (state.popData.useConsumable) {
      toast({ text: '开机需要扫耗材！', duration: 1500, mask: true })
      await pause(1500)
    }
    askToStart()
  }

  /** The scanner needs the taps that a page doesn't take while it sends. */
  let isToScan = false
  function askToStart() {
    if (state.popData.useConsumable) isToScan = true
    else show(state.popData.productBusinessType === 'M' ? 'messagePopup' : 'checkPopup')
  }

  async function trace(text: string) {
    state.useConsumableCode = codeIn(text)
    const { data } = await trackSource({ barcodeCode: state.useConsumableCode })
    state.trackSourceData = data ?? {}
    show('suppliesPopup')
  }

  async function toActivate() {
    close('activatePopup')
    await send(activateStoreDevice, { productId: state.popData.productId, deviceId: state.popData.id })
    loadAnew()
    show('successPopup')
  }

  async function termination() {
    close('runPopup')
    if (state.is_probe) return productDeviceDeviceControl(6)
    if (!state.businessOperationRecord) return
    await send(productDeviceChange, state.businessOperationRecord.id)
    askToStart()
  }

  async function toControl() {
    const { deviceCode, productKey } = state.popData
    const reply = await getPageSettingsProductKey(productKey ?? '')
    if (!succeeded(reply)) throw reply
    if (reply.data) return openPage('pages/control/control', { deviceCode, productKey })
    toast({ text: '开机成功', mask: true })
  }

  const { submit } = useSubmit((step: () => unknown) => step(), { refused: tell })
  /** One tap, which takes none beside it. */
  async function run(step: () => unknown) {
    isToScan = false
    await submit(step)
    if (!isToScan) return
    const text = await scanCode()
    if (text) await submit(() => trace(text))
  }

  return {
    state,
    top: computed(() => popups.value.at(-1)),
    show,
    close,
    toDetail: () => openPage('pages/deviceManage/deviceDetails/deviceDetails', { itemData: state.popData }),
    start(deviceCode = state.popData.deviceCode) {
      close('successPopup')
      return run(() => productDeviceDevice(deviceCode ?? ''))
    },
    confirm: (step: DeviceControlRenderStepType) => run(() => productDeviceDeviceControl(step)),
    toActivate: () => run(toActivate),
    termination: () => run(termination),
    goOn() {
      close('runPopup')
      return run(toControl)
    },
  }
}

export type StartUp = ReturnType<typeof useStartUp>
