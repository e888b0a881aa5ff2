import {
  hideLoading,
  isLeft,
  relaunch,
  remove,
  replacePage,
  requestOfWork,
  stack,
  toast,
  topPage,
  within,
} from '@/shell'
import { send } from '@/shell/phone/http'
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
  /** In place of `code`, where an endpoint answers in the manner of its predecessor: see `confirmedBy`. */
  statusCode?: number
  ok?: boolean
  data?: Data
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
/** Why it was refused; an answer that only lacks its data has no reason to give. */
export const reasonOf = (reply: ApiReply | undefined) => (!succeeded(reply) && (reply?.msg || reply?.message)) || ''
/** Nobody can tell from it what the server has done. */
export const saysNothing = ({ code }: ApiReply) => code === ''
/** What a strict call rejects with: the reply's body. The user has read its reason by then. */
export const isRefusal = (error: unknown): error is ApiReply =>
  typeof error === 'object' && error !== null && 'code' in error && !(error instanceof Error)
/** For work that can't go on without a part of the answer: `useSubmit` tells it. */
export function lacks(): never {
  throw { code: '' }
}

let signInExpired = false
/** Just now: what was sent meanwhile has done nothing. */
export const isSignInExpired = () => signInExpired

/** Any number of requests may meet the expired sign-in; the user is led to the sign-in page once. */
function expire(token: string, reply: ApiReply) {
  // somebody has signed in anew since
  if (token !== getToken()) return
  // whoever is about to sign in keeps what is typed, and tries again without the old token: it may be what was refused
  if (stack.some(page => page.route === SIGN_IN)) {
    remove('token_key')
    return isLeft() || toast(reasonOf(reply) || NO_NETWORK)
  }
  if (signInExpired) return
  signInExpired = true
  setTimeout(() => {
    signInExpired = false
  }, GUARD)
  void within({ at: {} }, () => relaunch(SIGN_IN))
}

function unreachable() {
  if (topPage()?.route === 'pages/splash/splash') void replacePage(SIGN_IN)
  else toast(NO_NETWORK, 1000)
}

/**
 * A gateway may send anything: what has no code gets an empty one, and so is no success. A few endpoints send no
 * `data`, but what belongs there: a bare number, or a page's rows, with or without the code.
 */
function envelope(status: number, body: unknown): ApiReply {
  if (typeof body === 'number' && status < 400) return { code: 0, data: body }
  if (typeof body !== 'object') return { code: '' }
  const isPage = status < 400 && body !== null && 'records' in body
  const reply: ApiReply & { records?: unknown; total?: unknown } = { code: isPage ? 0 : '', ...body }
  const { data, records, total } = reply
  return records && !data ? { ...reply, data: { records, total } } : reply
}

/**
 * Resolves with the reply's body. A strict call reports any `code` but success itself and rejects with the body.
 * An expired sign-in, an unreachable service and no reply at all are handled here, and the caller stays waiting.
 */
export async function request<Data>(
  { url, method = 'GET', data }: RequestOptions,
  servicePrefix: string,
  strict = false,
): Promise<ApiReply<Data>> {
  const token = getToken()
  const work = requestOfWork()
  const [path] = url.split('?')

  function lose(tell: () => unknown) {
    hideLoading()
    tell()
    work.lose()
    return new Promise<never>(() => {})
  }

  const sent = await send({
    method: method.toUpperCase(),
    url: server_url + servicePrefix + url,
    headers: token === '' ? {} : { Authorization: `Bearer ${token}` },
    data,
  }).catch((error: Error) => console.warn('no reply', path, error.name))
  if (!sent) return lose(unreachable)

  const { status, body } = sent
  const isEmpty = body === undefined || (body === null && status < 400)
  const reply = isEmpty ? undefined : envelope(status, body)
  if (reply && status === 401) return lose(() => expire(token, reply))
  if (reply && status === 502) return lose(unreachable)
  work.answer()
  if (strict) hideLoading()
  if (strict && reply && !succeeded(reply)) {
    console.warn('refused', path, reply.code, reasonOf(reply))
    toast(reasonOf(reply) || NO_NETWORK)
    throw reply
  }
  return reply as ApiReply<Data>
}
