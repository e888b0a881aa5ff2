import { exact, type Money } from '@/common/utils/money'

/** How a booking order that was taken at the store has been paid. */
interface PayWay {
  name: string
  code: string
}

interface Customer {
  /** Holds a card that pays for what was booked. */
  isSelectProjectCard: boolean
  /** Of the wallet; undefined until it is known. */
  availableBalance: Money | undefined
  selectTotalPrice: Money
}

const isNothing = (balance: Money | undefined) => balance !== undefined && exact(balance).lte(0)

/** Amounts stand here as plain numbers. */
export function getPayWayArray({ isSelectProjectCard, availableBalance, selectTotalPrice }: Customer): PayWay[] {
  const ways = [
    ...(isSelectProjectCard ? [{ name: '项目卡支付', code: 'card' }] : []),
    { name: '微信支付', code: 'wx' },
    { name: '支付宝支付', code: 'ali' },
  ]
  if (isNothing(availableBalance)) return ways
  if (availableBalance === undefined) return [...ways, { name: '余额支付', code: 'wallet' }]
  const balance = `(￥${availableBalance})`
  const rest = exact(selectTotalPrice).minus(exact(availableBalance))
  if (rest.lte(0)) return [...ways, { name: `余额支付${balance}`, code: 'wallet' }]
  return [
    ...ways,
    { name: `余额${balance}+微信支付(￥${rest.toFixed()})`, code: 'wxAndWallet' },
    { name: `余额${balance}+支付宝支付(￥${rest.toFixed()})`, code: 'aliAndWallet' },
  ]
}

/** A way that was tapped stays chosen; where there is no such way any more, the one that has come in its place. */
export function stillChosen(tapped: string, before: PayWay[], now: PayWay[]) {
  if (!tapped || now.some(({ code }) => code === tapped)) return tapped
  const next = now[before.findIndex(({ code }) => code === tapped)]
  return (next ?? (now.some(({ code }) => code.toLowerCase().includes('wallet')) ? now.at(-1)! : now[0]!)).code
}
