import { deviceIn, isDevice } from '@/business/device/code'
import { orderScanToControl } from '@/common/net/generalApi'
import { startDevice } from '@/common/net/mqtt'
import type { Order } from '@/common/net/records/order'
import { send, useSubmit } from '@/components/forms/useSubmit'
import { toast } from '@/shell'
import { scanCode } from '@/shell/phone/scanner'

const REFUSED = '操作失败'

/** Scans the code on a care device and starts it for an order. */
export function useDeviceStart(started: (order: Order) => unknown) {
  const { submit: start } = useSubmit(
    async (order: Order, device: { productKey: string; deviceCode: string }) => {
      startDevice(device.productKey, device.deviceCode)
      await send(orderScanToControl, { orderCode: order.orderCode, ...device })
      toast('操作成功')
      started(order)
    },
    { refused: REFUSED },
  )
  return async (order: Order) => {
    // a page that sends takes no taps, and the scanner needs them
    const text = await scanCode()
    const device = text && deviceIn(text, order.productKey)
    if (!device) return
    if (!isDevice(device.productKey, device.deviceCode)) return toast(REFUSED)
    await start(order, device)
  }
}
