import { expect, test } from 'vitest'
import type { Money } from '@/common/utils/money'
import { getPayWayArray, stillChosen } from './payWays'

const ways = (availableBalance: Money | undefined, isSelectProjectCard = true, selectTotalPrice: Money = 120) =>
  getPayWayArray({ isSelectProjectCard, availableBalance, selectTotalPrice })
const others = ['微信支付', '支付宝支付']

test.each([
  [undefined, ['余额支付']],
  [0, []],
  [-1, []],
  [120, ['余额支付(￥120)']],
  ['500.5', ['余额支付(￥500.5)']],
  [50, ['余额(￥50)+微信支付(￥70)', '余额(￥50)+支付宝支付(￥70)']],
])('a balance of %s gives %j', (balance, more) => {
  expect(ways(balance).map(({ name }) => name)).toEqual(['项目卡支付', ...others, ...more])
  expect(ways(balance, false).map(({ name }) => name)).toEqual([...others, ...more])
})

test('the rest is exact to the cent', () =>
  expect(ways(20.2, false, 100.1).at(-1)).toEqual({
    name: '余额(￥20.2)+支付宝支付(￥79.9)',
    code: 'aliAndWallet',
  }))

test.each([
  ['', ways(undefined), ways(0, false), ''],
  ['wx', ways(undefined), ways(undefined, false), 'wx'],
  ['card', ways(0), ways(0, false), 'wx'],
  ['wallet', ways(undefined), ways(0), 'card'],
  ['wallet', ways(undefined), ways(50), 'wxAndWallet'],
  ['aliAndWallet', ways(50), ways(500), 'wallet'],
])('"%s" stays, or gives way to what stands in its place', (tapped, before, now, next) =>
  expect(stillChosen(tapped, before, now)).toBe(next),
)
