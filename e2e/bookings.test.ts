/*
 * Works the booking board and list as a storeAdmin: a booking is made, moved and billed, others
 * are marked as missed or cancelled, and times that can't be booked are checked. The last test
 * lets a second booking take the last place while the form is open.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('a booking is made on the board, moved to another time and billed; its detail shows the order', async () => {
  const { page, tap, type, see, faults } = await start({ as: 'storeAdmin', route: 'pages/subscribe/subscribe' })
  // by tomorrow nobody is too late
  await tap('后一天', '周敏 14:00', '选择客户', '赵倩', '确认', '选择服务项目', '平台的所有服务项目')
  // tap wants the exact text, while this finds the service by a part of it.
  await page.getByText('深层补水护理').last().tap()
  await tap('确认')
  // The ampersand shows whether the remark survives saving and editing unchanged; it is read back
  // further down.
  await type('添加备注', '靠窗 & 安静')
  await tap('提交')
  await see('- 14:00 ~ 14:30')

  await tap('赵倩')
  await see('预约详情')
  await tap('更多操作', '修改')
  await page.getByPlaceholder('添加备注').last().waitFor()
  // The old time is cleared before 16:00 is chosen.
  await tap('预约时间', '清空')
  await page.getByText('16:00').last().tap()
  await tap('确认', '提交')
  await see('修改成功')
  // After the edit the board has to be moved on to tomorrow again.
  await tap('后一天')
  await see('- 16:00 ~ 16:30')
  await tap('赵倩')
  await see('靠窗 & 安静')

  await tap('开单', '微信', '提交')
  await see('订单编号')
  expect(faults).toEqual([])
})

test('who doesn’t come is marked as missed, and a cancelled booking is gone from the list', async () => {
  const { page, tap, see, faults } = await start({ as: 'storeAdmin', route: 'pages/subscribe/subscribe' })
  const inList = (text: string) => page.locator('article').filter({ hasText: text })
  await tap('预约列表')
  await inList('何丽华').first().waitFor()
  // The bookings are told apart by their remarks.
  await inList('空调调到').getByText('深层补水护理').tap()
  await see('预约详情')
  await tap('更多操作', '爽约', '确定')
  await see('已爽约')
  await tap('返回')
  await inList('空调调到').getByText('已爽约').waitFor()
  await inList('航班晚到').getByText('更多操作').tap()
  await tap('取消预约', '确定')
  await see('取消预约成功')
  await inList('航班晚到').waitFor({ state: 'detached' })
  expect(faults).toEqual([])
})

test('nobody books a time that is over, full or without shift, and of two after the last place the second is told', async () => {
  const { page, context, tap, see, faults } = await start({ as: 'storeAdmin', route: 'pages/subscribe/subscribe' })
  // Counts the cells that carry exactly this name and time. 0 means that there is nothing to tap.
  const cells = (...names: string[]) => Promise.all(names.map(name => page.getByLabel(name, { exact: true }).count()))
  await tap('前一天')
  // count() doesn't wait, so a booking of that day must be seen first.
  await page.getByText('- 17:00 ~ 18:00').waitFor()
  expect(await cells('周敏 15:00')).toEqual([0])
  // Two taps, from yesterday past today to tomorrow.
  await tap('后一天', '后一天')
  await page.getByText('- 15:30 ~ 16:30').waitFor()
  // Of the three only 周敏 at 15:00 can be booked.
  expect(await cells('周敏 15:00', '周敏 12:00', '王璐 15:00')).toEqual([1, 0, 0])

  await tap('刘洋 21:30')
  await see('21:30 ~')
  // The first ten characters of the shown time are the date, which the request below needs.
  const bookDate = (await page.getByText('21:30 ~').last().innerText()).slice(0, 10)
  const data = { bookDate, bookTime: '21:30', storeId: 34, techId: 3105, goodsId: 7001, customerIds: [501], remark: '' }
  // Sent through the context, the request carries the same x-world header as the page, so it takes
  // the place in the same sample data.
  await context.request.post(`${new URL(page.url()).origin}/api/ym/bookingDashboard/create`, { data })
  await tap('提交')
  await see('该时段余位不足，请选择其他时间')
  // The form is still there with the technician chosen, so another time can be picked.
  await see('刘洋')
  expect(faults).toEqual([])
})
