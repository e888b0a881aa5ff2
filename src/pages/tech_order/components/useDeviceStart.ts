import { orderScanToControl } from '@/common/net/generalApi'
import { startDevice } from '@/common/net/mqtt'
import type { Order } from '@/common/net/records/order'
import { reasonOf, succeeded } from '@/common/net/Service'
import { useSubmit } from '@/components/forms/useSubmit'
import { toast } from '@/shell/feedback'
import { scanCode } from '@/shell/phone/scanner'
import { withinWork } from '@/shell/work'
import { deviceIn, isDevice } from './rows'

const REFUSED = '操作失败'

/** Scans the code on a care device and starts it for an order. */
export const useDeviceStart = (started: (order: Order) => unknown) =>
  useSubmit(async (order: Order) => {
    const text = await withinWork(scanCode())
    const device = text && deviceIn(text, order.productKey)
    if (!device) return
    const { productKey, deviceCode } = device
    if (!isDevice(productKey, deviceCode)) return toast(REFUSED)
    startDevice(productKey, deviceCode)
    const reply = await orderScanToControl({ orderCode: order.orderCode, productKey, deviceCode })
    if (!succeeded(reply)) return toast(reasonOf(reply) || REFUSED)
    toast('操作成功')
    started(order)
  }).submit
