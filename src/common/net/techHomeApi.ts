import { get } from './endpoint'
import { port_9100, port_dashboard } from './Service'

export const getTechHomeData = get<void>(port_9100, '/app/home/technicianHomeCount')
export const getTechTopHomeData = get(port_dashboard, '/technician/app/home/today')
