/*
 * Plays through a working day of a store administrator, a technician and a company office. Each
 * test reads the figures first, does the work through the pages, and reads them again, so that it
 * is the differences that are checked and not the amounts the data happens to start with. All
 * readings go through one helper, which waits until the uncovered frame has finished loading.
 */
import { randomUUID } from 'node:crypto'
import { test, vi } from 'vitest'
import { type Phone, start } from './app'

/** A day of each role, from the first tap to the figures that it changes. */

const top = ({ page }: Phone) => page.locator('.frame:not(.covered)')

/** The number that stands there once all have come. */
async function figure(phone: Phone, about: RegExp) {
  const whole = top(phone).filter({ hasNot: phone.page.locator('.stale, .bone, [aria-busy=true]') })
  // Tries again until the pattern matches. A reading of zero ends the wait as well, because it is
  // still the text "0" here, which is truthy.
  const found = await vi.waitUntil(async () => about.exec(await whole.innerText())?.[1], { timeout: 30_000 })
  return Number(found.replaceAll(',', ''))
}

test('a store administrator registers a member, fills her wallet, bills and serves her; the day’s figures count all of it', async ({
  expect,
}) => {
  const phone = await start({ as: 'storeAdmin', route: 'pages/singStore-home/index' })
  const { page, tap, type, see, faults } = phone
  const today = async () => {
    const found: number[] = []
    // The order of these entries is the order of the numbers returned, which the differences at
    // the end rely on.
    for (const [subject, title] of Object.entries({
      营收统计: '营收金额',
      消耗统计: '消耗金额',
      订单统计: '订单数量',
      客户统计: '到店客户数',
    })) {
      await tap(subject)
      await see(title)
      if (subject === '客户统计') await tap('新增客户')
      found.push(await figure(phone, /今日 ([\d.]+)/))
    }
    return found
  }
  const before = await today()

  await tap('会员', '新增会员')
  await type('请输入会员名称', '沈知夏')
  await type('请输入联系方式', '13757188206')
  await tap('提交')
  await see('新增会员成功!')
  await tap('沈知夏')
  await see('会员详情')
  await tap('开单', '充值')
  await type('充值金额', '1000')
  await tap('微信', '提交')
  await see('充值¥1000')
  await tap('返回')
  await see('会员详情')
  await tap('开单', '选择项目', '深层补水护理', '确认', '余额(¥1000.00)', '开单并立即消耗')
  await see('客户是否已购')
  await tap('选择项目')
  await page.getByText('深层补水护理').last().tap()
  await tap('确认', '选择消耗的美容师', '周敏', '确认', '确认消耗')
  await see('会员详情')
  // 1000 were paid into the wallet and the treatment took 398, which leaves 602.
  await expect.poll(() => figure(phone, /([\d.]+)\s+可用余额/)).toBe(602)
  await expect.poll(() => figure(phone, /([\d.]+)\s+已消耗\(元\)/)).toBe(398)

  await tap('返回', '首页')
  const after = await today()
  // Takings rise by the 1000 paid in and not again when the wallet pays. 398 is what was consumed,
  // the 2 orders are the recharge and the treatment, and 1 is the new customer.
  expect(after.map((figure, at) => figure - before[at]!)).toEqual([1000, 398, 2, 1])
  expect(faults).toEqual([])
})

test('a technician serves who has booked, tells of it and finds her fee in the month’s income', async ({ expect }) => {
  const phone = await start({ as: 'technician', route: 'pages/beautician-mine/index' })
  const { tap, type, see, faults } = phone
  const income = () => figure(phone, /收入总金额\(元\)\s+￥\s*([\d,.]+)/)
  const untold = () => figure(phone, /待办事项\s+(\d+)/)
  const before = [await income(), await untold()]

  await tap('首页')
  const booking = top(phone).locator('.row').filter({ hasText: '深层补水护理' })
  await booking.getByText('消耗', { exact: true }).tap()
  await tap('选择消耗的美容师', '周敏', '确认', '确认消耗')
  await see('手工费(元)')
  await tap('我的')
  // Serving the customer adds one open task, the service log, which is written further down and
  // brings the count back.
  await expect.poll(untold).toBe(before[1]! + 1)
  await expect.poll(income).not.toBe(before[0])
  // Subtracting decimals can leave a tail, as 0.3 - 0.1 gives 0.19999999999999998. Rounded to
  // cents, the fee can be looked for as text.
  const fee = Math.round(((await income()) - before[0]!) * 100) / 100

  await tap('待办事项')
  await top(phone).getByRole('button', { name: '服务日志' }).first().tap()
  await type('输入服务日志', '两颊偏干，下次加一片面膜')
  await tap('确认提交')
  await see('消耗之后未填写')
  await tap('返回')
  await expect.poll(untold).toBe(before[1])
  await tap('我的收入')
  // Containment is enough because the number drops a trailing zero: a fee of 38.5 is also found in
  // "+38.50".
  await expect.poll(() => top(phone).locator('.row', { hasText: '手工费' }).first().innerText()).toContain(`+${fee}`)
  expect(faults).toEqual([])
})

test('what a store has billed waits for the company, which approves it and finds it in its takings and the store’s', async ({
  expect,
}) => {
  const world = randomUUID()
  const office = await start({ as: 'companyAdmin', route: 'pages/home/home', world })
  const store = await start({ as: 'storeAdmin', route: 'pages/singStore-home/index', world })
  const today = () => figure(office, /([\d.]+)\s+今日营收/)
  const ofStore = async () => {
    await office.tap('统计')
    await office.see('耗材库存统计')
    await office.tap('营收统计')
    const amount = await figure(office, /花间美肤西湖店\s+¥([\d,.]+)/)
    await office.tap('返回')
    return amount
  }
  // The home is read first because the other reading leaves it for the statistics.
  const before = [await today(), await ofStore()] as const

  await store.tap('开单', '选择客户', '赵倩', '充值')
  await store.type('充值金额', '800')
  await store.tap('微信', '提交')
  await store.see('充值¥800')
  // The locator is evaluated anew at each use, so after the list is reopened below it finds the
  // card that is on top then.
  const newest = top(store).locator('article').first()
  await newest.getByText('待审核').waitFor()

  await office.tap('运营', '充值订单')
  await top(office).getByText('同意', { exact: true }).first().tap()
  await office.tap('确定')
  await office.see('审核通过成功')
  await office.tap('返回', '首页')
  await expect.poll(today).toBeCloseTo(before[0] + 800)
  expect(await ofStore()).toBeCloseTo(before[1] + 800)

  await store.tap('返回', '订单列表', '充值订单')
  await newest.getByText('充值¥800').waitFor()
  expect(await newest.innerText()).not.toContain('待审核')
  expect([...store.faults, ...office.faults]).toEqual([])
})
