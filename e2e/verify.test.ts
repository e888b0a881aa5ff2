import { randomUUID } from 'node:crypto'
import { expect, test } from 'vitest'
import type { CustomerService } from '@/common/net/records/verify'
import { type Phone, start } from './app'

const top = ({ page }: Phone) => page.locator('.frame:not(.covered)')

/** What 赵倩 has left on her card. */
async function usesLeft({ page, context }: Phone) {
  const cards = `${new URL(page.url()).origin}/api/ym/verifyConsume/cards?storeId=34&customerId=504`
  const { data } = await (await context.request.get(cards)).json()
  return data.map(({ serviceName, residueCount }: CustomerService) => `${serviceName} ${residueCount}`)
}

async function openNewest(phone: Phone, sum: string) {
  await top(phone).locator('article').first().getByText(sum).tap()
  await phone.see('消耗详情')
}

async function sign(phone: Phone) {
  const { page, tap } = phone
  await tap('立即签名')
  const pad = page.locator('.pad')
  // it comes to rest first
  await pad.hover()
  const { x, y } = (await pad.boundingBox())!
  await page.mouse.move(x + 60, y + 60)
  await page.mouse.down()
  await page.mouse.move(x + 200, y + 160, { steps: 8 })
  await page.mouse.up()
  await tap('提交')
  await pad.waitFor({ state: 'detached' })
}

async function log(phone: Phone, text: string) {
  const { page, tap, type, see } = phone
  await tap('更多操作', '服务日志')
  await type('输入服务日志', text)
  const chooser = page.waitForEvent('filechooser')
  await top(phone).locator('.shots button').first().tap()
  await (await chooser).setFiles('demo/static/static-html/room.png')
  await top(phone).getByLabel('查看图片').waitFor()
  await tap('确认提交')
  await see('消耗详情')
  await tap('服务日志')
  await see(text)
  await top(phone).locator('.facts img').waitFor()
}

test('a new card pays for two services; they are signed, told of and undone, and the card has its uses back', async () => {
  const phone = await start({ as: 'storeAdmin', route: 'pages/singStore-home/index' })
  const { page, tap, see, faults } = phone
  await tap('开单', '选择客户', '赵倩', '项目卡', '选择项目', '补水护理套卡', '确认', '微信', '开单并立即消耗')
  await see('客户是否已购')
  expect(await usesLeft(phone)).toEqual(['深层补水护理 6', '眼周护理 3'])
  await tap('选择项目')
  for (const service of ['深层补水护理', '眼周护理']) await page.getByText(service).last().tap()
  await tap('确认')
  for (const at of [0, 1]) {
    await top(phone).getByText('选择消耗的美容师').nth(at).tap()
    // those of the first service can be read below
    for (const name of ['周敏', '陈思雨']) await page.getByRole('dialog').getByText(name).tap()
    await tap('确认')
  }
  await tap('确认消耗')
  await see('消耗成功')
  expect(await usesLeft(phone)).toEqual(['深层补水护理 5', '眼周护理 2'])

  await tap('工作台', '消耗列表')
  await openNewest(phone, '¥1056.00')
  await see('周敏 ( ¥21.00 ),陈思雨 ( ¥21.00 )')
  await sign(phone)
  await see('待评价')
  await log(phone, '第一次护理')
  await tap('回撤', '确定', '同意回撤')
  expect(await usesLeft(phone)).toEqual(['深层补水护理 5', '眼周护理 2'])
  await tap('确定')
  await see('已回撤')
  expect(await usesLeft(phone)).toEqual(['深层补水护理 6', '眼周护理 3'])
  expect(faults).toEqual([])
})

test('a voucher is charged off in the store; the company finds it signed, takes it back, and it is good again', async () => {
  const world = randomUUID()
  const phone = await start({ as: 'storeAdmin', route: 'pages/singStore-verify/list', world })
  const { tap, type, see, faults } = phone
  const look = async () => {
    await tap('新增消耗', '选择客户', '赵倩', '消耗券码')
    await type('输入券码', '10001')
    await tap('校验')
    await top(phone).getByText('眼周护理').tap()
  }
  await look()
  await tap('确认消耗')
  await see('消耗成功')
  await openNewest(phone, '¥138.00')
  await sign(phone)
  await log(phone, '用券体验')

  const office = await start({ as: 'companyAdmin', route: 'pages/chargeOffOrder/chargeOffOrderRecord', world })
  const newest = office.page.locator('article').first()
  await newest.getByText('138.00元').waitFor()
  await newest.getByText('已签名').waitFor()
  for (const button of ['回撤', '同意']) {
    await newest.getByText(button, { exact: true }).tap()
    await office.tap('确定')
  }
  await newest.getByText('回撤完成').waitFor()
  await tap('返回')
  await look()
  expect([...faults, ...office.faults]).toEqual([])
})
