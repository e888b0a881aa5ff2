import { hideLoading, toast } from '@/shell/feedback'
import { relaunch, replacePage, topPage } from '@/shell/pages'
import { send } from '@/shell/phone/http'
import { requestOfWork } from '@/shell/work'
import { getToken } from '../handler/userDataHandler'
import { server_url } from './settings'

export * from './settings'

export const port_9100 = 'ym'
export const port_8100 = 'sys'
export const port_8082 = 'iot'
export const port_9400 = 'mkt'
export const port_9200 = 'cms'
export const port_9109 = 'profit'
export const port_9300 = 'jh'
export const port_third = 'third'
export const port_dashboard = 'dashboard'
export const port_engine = 'engine'
export const port_wx = 'weixin'
export const port_share = 'share'

export interface ApiReply<Data = unknown> {
  code: number | string
  msg?: string
  message?: string
  data: Data
}

export interface RequestOptions {
  /** The endpoint's path, with its leading "/". */
  url: string
  method?: string
  data?: unknown
}

export const SIGN_IN = 'pages/singStore-login/index'
export const NO_NETWORK = '网络开小差啦，请稍后再试'
const GUARD = 5000

export const succeeded = (reply: ApiReply | undefined) => reply?.code === 0 || reply?.code === '0'
export const reasonOf = (reply: ApiReply | undefined) => reply?.msg || reply?.message || ''
/** What a strict call rejects with: the reply's body. The user has read its reason by then. */
export const isRefusal = (error: unknown): error is ApiReply =>
  typeof error === 'object' && error !== null && 'code' in error && !(error instanceof Error)

let signInExpired = false

/** Any number of requests may meet the expired sign-in; the user is led to the sign-in page once. */
function expire() {
  if (signInExpired) return
  signInExpired = true
  setTimeout(() => {
    signInExpired = false
  }, GUARD)
  void relaunch(SIGN_IN)
}

function unreachable() {
  if (topPage()?.route === 'pages/splash/splash') void replacePage(SIGN_IN)
  else toast(NO_NETWORK, 1000)
}

/**
 * Resolves with the reply's body. A strict call reports any `code` but success itself and rejects with the body.
 * An expired sign-in, an unreachable service and no reply at all are handled here, and the caller stays waiting.
 */
export function request<Data>(options: RequestOptions, servicePrefix: string, strict = false): Promise<ApiReply<Data>> {
  const token = getToken()
  const work = requestOfWork()
  const sent = send({
    method: (options.method ?? 'GET').toUpperCase(),
    url: server_url + servicePrefix + options.url,
    headers: token === '' ? {} : { Authorization: `Bearer ${token}` },
    data: options.data,
  })

  return new Promise((resolve, reject) => {
    const lose = (tell: () => void) => {
      hideLoading()
      tell()
      work.lose()
    }
    sent.then(
      ({ status, body }) => {
        const reply = body as ApiReply<Data>
        if (body === undefined) {
          if (strict) hideLoading()
          return work.answer(() => resolve(reply))
        }
        if (status === 401) return lose(expire)
        if (status === 502) return lose(unreachable)
        if (!strict) return work.answer(() => resolve(reply))
        hideLoading()
        if (succeeded(reply)) return work.answer(() => resolve(reply))
        console.warn('refused', options.url.split('?')[0], reply.code, reasonOf(reply))
        toast(reasonOf(reply) || NO_NETWORK)
        work.answer(() => reject(reply))
      },
      (error: Error) => {
        console.warn('no reply', options.url.split('?')[0], error.name)
        lose(unreachable)
      },
    )
  })
}
