/** What a deployment sets; the README lists the variables. */
const set = import.meta.env

export const server_url: string = set.VITE_SERVER_URL
export const common_url = server_url
export const file_url: string = set.VITE_FILE_URL || server_url
export const app_version = '2.0.31'
/** Mini-program identifier that shared cards carry where the company has set none. */
export const miniProgramId: string = set.VITE_MINI_PROGRAM_ID ?? ''
export const mqtt_url_app = `wxs://${set.VITE_BROKER_HOST}/wss/ws`
export const mqtt_url_h5 = `wss://${set.VITE_BROKER_HOST}/wss/ws`
export const mqtt_username: string = set.VITE_BROKER_USER ?? ''
export const mqtt_password: string = set.VITE_BROKER_PASSWORD ?? ''
/** Where the user agreement and the privacy policy lie. */
export const static_url: string = set.VITE_STATIC_URL ?? ''
/** The maker's web site. */
export const official_url: string = set.VITE_OFFICIAL_URL ?? ''
/** The sign-in page of the device platform's web console. */
export const console_url: string = set.VITE_CONSOLE_URL ?? ''
/** Customer service, by telephone. */
export const servicePhone: string = set.VITE_SERVICE_PHONE ?? ''
/** The picture of a store that has chosen none. */
export const defaultStoreLogo: string = set.VITE_STORE_LOGO ?? ''
/** The password that the server gives a newly registered account. */
export const defaultPassword: string = set.VITE_DEFAULT_PASSWORD ?? ''
/** The password that the server gives a new member of staff. */
export const initialPassword: string = set.VITE_INITIAL_PASSWORD || defaultPassword
/** The service that knows the control pages of device products. */
export const port_element: string = set.VITE_ELEMENT_SERVICE ?? 'iot'
