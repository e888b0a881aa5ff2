import { expect, test } from 'vitest'
import { agreeOrderRefund } from '@/common/net/orderApi'
import { type Phone, start } from './app'

/** Fingers in a hurry: the second tap comes before the first one's work is seen. */

async function tapTwice({ page }: Phone, text: string) {
  const top = page.locator('.frame:not(.covered), #app > .mask')
  const named = top.getByText(text, { exact: true }).or(top.getByLabel(text, { exact: true }))
  const target = named.filter({ visible: true }).last()
  await target.click({ trial: true })
  const { x, y, width, height } = (await target.boundingBox())!
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2)
  await Promise.all([tap(), tap()])
  // so that what the second one has set going would be seen
  await page.waitForTimeout(1000)
}

const title = ({ page }: Phone) => page.locator('.frame:not(.covered) .bar h1').innerText()

test('a second tap on the way back leaves one page, and one on an answer opens nothing', async () => {
  const phone = await start({ as: 'storeAdmin', route: 'pages/singStore-home/index' })
  const first = phone.page.locator('.frame:not(.covered) article').first()
  await phone.tap('订单列表')
  // the home tab has cards too
  await expect.poll(() => title(phone)).toBe('订单列表')
  await first.locator('.state').first().tap()
  await phone.see('订单详情')
  await tapTwice(phone, '返回')
  expect(await title(phone)).toBe('订单列表')

  await first.getByText('更多操作').tap()
  await phone.tap('删除')
  await tapTwice(phone, '确定')
  expect(await title(phone)).toBe('订单列表')
  expect(phone.faults).toEqual([])
})

test('a busy phone hands a second tap on late: it doesn’t close what the first one has opened', async () => {
  const phone = await start({ as: 'storeAdmin', route: 'pages/singStore-home/billing/billing' })
  await phone.see('选择客户')
  await phone.page.evaluate(() => {
    const hold = ({ timeStamp }: Event) => {
      while (performance.now() < timeStamp + 400);
    }
    addEventListener('click', hold, true)
  })
  await tapTwice(phone, '选择客户')
  await phone.see('散客')
})

test('a second tap takes no second label away', async () => {
  const route = 'pages/singStore-member/memberEditLabel/memberEditLabel'
  const phone = await start({ as: 'storeAdmin', route, query: { id: 501 } })
  await phone.see('已添加的标签（4）')
  await tapTwice(phone, '敏感肌')
  await phone.see('已添加的标签（3）')
})

test('a second tap opens no second level of a tree', async () => {
  const route = 'pages/singStore-staging/serviceProjectManage/typeManage/typeManage'
  const phone = await start({ as: 'storeAdmin', route })
  await tapTwice(phone, '面部护理')
  await phone.see('焕亮')
})

test('a second tap neither ends the arranging of a home tab nor begins it again', async () => {
  const route = 'pages/home/functionSetLocation/functionSetLocation'
  const phone = await start({ as: 'companyAdmin', route })
  await tapTwice(phone, '管理')
  await tapTwice(phone, '保存')
  await phone.tap('管理')
})

test('while something is sent from a page its other buttons take no tap, and the back key waits', async () => {
  const route = 'pages/order_store/consumeOrder/consumeOrderDetail'
  const phone = await start({ as: 'companyAdmin', route, query: { id: 88310 } })
  const { page, fail, tap } = phone
  const decisions: string[] = []
  page.on('request', request => /refund/i.test(request.url()) && decisions.push(request.url()))
  const refuse = page.getByText('拒绝退款')
  await refuse.waitFor()
  const { x, y } = (await refuse.boundingBox())!
  const name = await title(phone)
  await fail(agreeOrderRefund, { delay: 1500 })
  await tap('同意退款', '确定')
  await page.waitForTimeout(500)
  await page.touchscreen.tap(x + 10, y + 10)
  await page.goBack()
  await phone.see('加载中')
  expect([await page.getByRole('dialog').count(), await title(phone)]).toEqual([0, name])
  await phone.see('同意成功')
  expect(decisions).toHaveLength(1)
})

test('a second tap on an x takes no second row away, while a count steps as quickly as it is tapped', async () => {
  const phone = await start({ as: 'storeAdmin', route: 'pages/singStore-home/billing/billing' })
  await phone.tap('选择客户', '散客', '选择项目', '深层补水护理', '眼周护理', '确认')
  const { page } = phone
  await page.waitForTimeout(500)
  await tapTwice(phone, '增加')
  expect(await page.getByLabel('数量').last().inputValue()).toBe('3')
  await tapTwice(phone, '删除')
  expect(await page.getByLabel('数量').count()).toBe(1)
})
