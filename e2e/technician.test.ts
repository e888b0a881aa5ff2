import { expect, test } from 'vitest'
import { begin, signIn, start } from './app'

test('a technician signs in, charges one booking off and bills another, and the home tab counts both', async ({
  expect,
}) => {
  const phone = await begin()
  await signIn(phone, 'zhoumin')
  const { page, tap, see, faults } = phone
  await tap('跳过指引')
  const top = page.locator('.frame:not(.covered)')
  const booking = (service: string) => top.locator('.row').filter({ hasText: service })
  const figure = async (title: string) =>
    /今日 \+?([\d.]+)/.exec(await top.getByText(title).locator('..').innerText())?.[1]
  const today = async (title: string) => {
    // its place is there before it has come
    await expect.poll(() => figure(title)).toBeDefined()
    return Number(await figure(title))
  }

  // just below the name, which leads to the customer
  await booking('深层补水护理')
    .getByText('预约时间')
    .tap({ position: { x: 20, y: 2 } })
  await see('预约详情')
  await tap('返回', '消耗统计')
  await see('无单消耗(元)')
  const served = await today('服务项目消耗(元)')
  await booking('深层补水护理').getByText('消耗', { exact: true }).tap()
  await tap('选择消耗的美容师', '周敏', '确认', '确认消耗')
  await expect.poll(() => today('服务项目消耗(元)'), { timeout: 30_000 }).toBe(served + 320)

  await tap('销售统计')
  await see('充值额(元)')
  const sold = await today('服务项目销售额(元)')
  await booking('热石背部放松').getByText('转单').tap()
  await tap('微信', '销售人', '周敏', '确认', '提交')
  await expect.poll(() => today('服务项目销售额(元)'), { timeout: 30_000 }).toBeGreaterThan(sold)
  await expect.poll(() => top.getByText('转单').count()).toBe(0)
  expect(faults).toEqual([])
})

test('a technician looks at the month’s income, describes herself and signs out', async ({ expect }) => {
  const phone = await start({ as: 'technician', route: 'pages/beautician-mine/index' })
  const { page, tap, see, type, faults } = phone
  const top = page.locator('.frame:not(.covered)')
  await see('收入总金额(元)')
  // until it has come a nought stands there, unseen
  await page.waitForFunction(() => !document.querySelector('.frame:not(.covered) [aria-busy]'))
  const earned = await top.locator('.figure').innerText()
  await tap('我的收入')
  await see('收入明细')
  await expect.poll(() => top.locator('.figure').innerText()).toBe(earned)
  await tap('返回', '身份：美容师')
  await type('输入简介描述', '擅长敏感肌护理')
  await tap('保存')
  await tap('身份：美容师')
  await expect.poll(() => top.getByPlaceholder('输入简介描述').inputValue()).toBe('擅长敏感肌护理')
  await tap('返回', '设置', '退出登录', '确定')
  await see('登录')
  await page.goBack()
  await see('登录')
  expect(faults).toEqual([])
})

test('the operator’s tabs show figures and lead on', async () => {
  const home = await start({ as: 'storeAdmin', route: 'pages/operator-home/index' })
  await home.see('剩余目标金额')
  await home.tap('消耗统计')
  await home.see('消耗金额（元）')
  await home.tap('商品统计')
  await home.see('销售提成(元)')
  for (const [route, entry, title] of [
    ['pages/operator-workbench/index', '转卡列表', '转卡列表'],
    ['pages/operator-mine/index', '我的收入', '收入明细'],
  ] as const) {
    const phone = await start({ as: 'storeAdmin', route })
    await phone.tap(entry)
    await phone.see(title)
    expect(phone.faults).toEqual([])
  }
  expect(home.faults).toEqual([])
})

test('a broad finger on a booking’s text opens the booking, not what the button below it does', async () => {
  const { page, context, see } = await start({ as: 'technician', route: 'pages/beautician-home/index' })
  const text = page.locator('article', { hasText: '转单' }).first().getByText('预约服务项目')
  await text.tap({ trial: true })
  const { x, y, height } = (await text.boundingBox())!
  const finger = { x: x + 20, y: y + height - 3, radiusX: 12, radiusY: 12 }
  const phone = await context.newCDPSession(page)
  await phone.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [finger] })
  await phone.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  await see('预约详情')
})
