import Big from 'big.js'

/** Yuan, as the server sends it or a field holds it. */
export type Money = number | string

type Amount = Money | Big | null | undefined

/** For sums of several steps: `rounded(exact(fee).times(rate).div(100))`. What is no number counts as 0. */
export function exact(amount: Amount): Big {
  try {
    return new Big(amount ?? 0)
  } catch {
    return new Big(0)
  }
}

export const total = (amounts: Amount[]) => amounts.reduce<Big>((all, amount) => all.plus(exact(amount)), new Big(0))

/** To the cent. A number, so it stands on the screen without idle zeros. */
export const rounded = (amount: Amount) => exact(amount).round(2).toNumber()
export const sum = (amounts: Amount[]) => rounded(total(amounts))
export const times = (price: Amount, count: Amount) => rounded(exact(price).times(exact(count)))
export const twoDecimals = (amount: Amount) => exact(amount).toFixed(2)

/** An even share for each, to the cent. A cent that is left over stays out. */
export const evenShare = (amount: Money, people: number) => (people ? rounded(exact(amount).div(people)) : 0)
