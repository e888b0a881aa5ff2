/*
 * Covers a member's project card from two sides: booking its services, and looking at it in the
 * list of cards. The booking test opens the app twice, first on the booking page and then on the
 * list of orders, and checks the faults of both.
 */
import { randomUUID } from 'node:crypto'
import { expect, test } from 'vitest'
import { start } from './app'

test('services of a member’s card are booked, and stand among the orders that use up cards', async () => {
  // Both starts get this same id, and the second has to find the order made in the first.
  const world = randomUUID()
  // The booking page receives the card through its query instead of having it chosen. The names in
  // `serviceGoods` are the ones tapped below, so they have to match.
  const cardItem = {
    cardNo: 'XK20260105904',
    name: '补水护理套卡',
    memberId: 501,
    customerNickname: '林晓燕',
    customerMobilePhone: '13857126604',
    serviceGoods: [
      { goodsId: 7001, goodName: '深层补水护理' },
      { goodsId: 7003, goodName: '眼周护理' },
    ],
  }
  const booking = await start({
    as: 'storeAdmin',
    world,
    route: 'pages/projectCardManage/selectServiceItems/selectServiceItems',
    query: { cardItem },
  })
  await booking.tap('深层补水护理', '眼周护理')
  await booking.page.getByText('选择服务技师').first().tap()
  await booking.tap('周敏', '确定')
  await booking.see('订单创建成功！')
  await booking.see('深层补水护理-周敏')

  const orders = await start({ as: 'storeAdmin', world, route: 'pages/order_store/consumeOrder/consumeOrder' })
  await orders.page.getByText('会员名称：林晓燕').first().tap()
  await orders.see('待审核')
  await orders.see('眼周护理')
  expect([...booking.faults, ...orders.faults]).toEqual([])
})

test('a member’s card is looked at from the list: its counts, its details, and on to its exchange', async () => {
  const { page, tap, see, type, faults } = await start({
    as: 'companyAdmin',
    route: 'pages/projectCardManage/projectCardManage',
  })
  await type('请输入卡名称/会员名称/联系电话', '何丽华')
  await tap('搜索')
  // the rows of all members stand there until hers have come
  await expect.poll(() => page.getByText('持有项目卡：').count()).toBe(1)
  // With the list narrowed to one card, the first match belongs to the member searched for.
  await page.getByText('剩余次数').first().tap()
  await see('深层补水护理 - 剩余')
  await tap('确定', '补水护理套卡')
  await see('卡号：XK20260801001')
  await tap('返回')
  await page.getByText('转卡').first().tap()
  await see('选择资产')
  expect(faults).toEqual([])
})
