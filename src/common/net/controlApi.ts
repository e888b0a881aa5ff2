import { endpoint, get, type Id, once, post } from './endpoint'
import { port_8082, port_9100, port_element } from './Service'

export const bookingDashboardScanToControl = once(post(port_9100, '/bookingDashboard/qr/command'))
export const getPageSettingsProductKey = get<Id, object | null>(port_element, '/pageSettings/product/{productKey}')
export const getPageSettingsProductKeyPage = get(port_element, '/pageSettings/product')
export const getProductDevice = endpoint(
  { method: 'POST', service: port_8082, path: '/product/productDevice/companyAndNext/findPageBean' },
  query => {
    console.info(JSON.stringify(query))
    return { data: query }
  },
)
export const publicCommand = once(
  endpoint<{ deviceCode: string; [field: string]: unknown }>(
    { method: 'POST', service: port_8082, path: '/report/deviceCommand/{deviceCode}/15' },
    command => ({ values: [command.deviceCode], data: command }),
  ),
)
