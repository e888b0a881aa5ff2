import { onScopeDispose, readonly, ref } from 'vue'
import { sendVerifyCode } from '@/common/net/generalApi'
import type { VerifyCodeUse } from '@/common/net/records/signIn'
import { NO_NETWORK } from '@/common/net/Service'
import { onHide, showLoading, toast } from '@/shell'
import { useSubmit } from './useSubmit'

const PAUSE = 120

export const isMobilePhone = (text: string) => /^1[3-9]\d{9}$/.test(text)

interface Options {
  useType: VerifyCodeUse['useType']
  phone: () => string
  /** Asked first with a sound number; it says itself why no code may go out. */
  mayAsk?: (mobilePhone: string) => Promise<boolean>
  indicator?: string
  /** Seconds until the user is told that it takes too long; an answer after that says nothing more. */
  patience?: number
  /** The countdown goes on while another page covers this one. */
  runsOn?: boolean
}

/** Has a verification code sent by text message, then counts down until another may be asked for; `CodeButton` draws it. */
export function useCodeCountdown({ useType, phone, mayAsk, indicator, patience, runsOn = false }: Options) {
  const seconds = ref(0)
  let timer: ReturnType<typeof setInterval>
  let watchdog: ReturnType<typeof setTimeout>

  function stop() {
    clearInterval(timer)
    seconds.value = 0
  }

  function start() {
    stop()
    seconds.value = PAUSE
    // by the clock: a phone slows down the timers of an app in the background
    const end = Date.now() + PAUSE * 1000
    timer = setInterval(() => {
      seconds.value = Math.max(0, Math.round((end - Date.now()) / 1000))
      if (!seconds.value) stop()
    }, 1000)
  }

  const { submit: ask } = useSubmit(async () => {
    const mobilePhone = phone()
    if (!mobilePhone) return toast('请输入手机号码')
    if (!isMobilePhone(mobilePhone)) return toast('请输入正确的手机号码')
    if (mayAsk && !(await mayAsk(mobilePhone))) return

    if (indicator) showLoading(indicator)
    // that of a request without an answer has nothing to say of this one
    clearTimeout(watchdog)
    const answer = sendVerifyCode({ useType, mobilePhone })
    const tooLate = new Promise<'late'>(resolve => {
      if (patience) watchdog = setTimeout(() => resolve('late'), patience * 1000)
    })
    const reply = await Promise.race([answer, tooLate])
    if (reply === 'late') {
      toast('验证码获取超时，请稍后再试')
      return start()
    }
    const { flag, msg } = reply?.data ?? {}
    toast(flag ? '发送成功' : msg || NO_NETWORK)
    if (flag) start()
  })

  if (!runsOn) onHide(stop)
  onScopeDispose(() => {
    stop()
    clearTimeout(watchdog)
  })
  return { seconds: readonly(seconds), ask }
}
