import { expect, test } from 'vitest'
import { h } from 'vue'
import { openHolder } from '#demo/kit/holder'
import { answer, bodiesOf, sent } from '#demo/kit/testing'
import { getBookingDashboard, getHomeBookStatistics, getTechnicianWalletStatistics } from '@/common/net/generalApi'
import type { Booking } from '@/common/net/records/booking'
import { $day } from '@/common/utils/day'
import StoreActions from '../booking/StoreActions.vue'
import Bookings from './Bookings.vue'
import Earnings from './Earnings.vue'
import GroupedLayout from './GroupedLayout.vue'
import { GRID, type HomeFunctionEntry, readLayout, writeLayout } from './layouts'
import Mine from './Mine.vue'

/** What the tabs of other roles ask of the frames that the store's tabs stand in. */

const entry = (name: string, validPermissions: string): HomeFunctionEntry => ({ src: '', name, validPermissions })

test('an editor in groups shows what can be added by its codes, and takes it back there', async () => {
  writeLayout(GRID, {
    shown: [entry('开单', 'beauticianWorkbenchOpenOrder')],
    pool: [
      entry('写日报', 'beauticianWorkbenchDailyReport'),
      entry('预约', 'beauticianWorkbenchBook'),
      entry('预约列表', 'beauticianWorkbenchBook'),
      entry('套装', 'singStoreStagingSuit'),
    ],
  })
  const groups: InstanceType<typeof GroupedLayout>['$props']['groups'] = [
    { title: '门店运营', codes: ['beauticianWorkbenchBook', 'beauticianWorkbenchDailyReport'] },
    { title: '订单/消耗', codes: ['beauticianWorkbenchOpenOrder'] },
  ]
  const page = await openHolder(() => h(GroupedLayout, { groups }), 'technician')
  expect(page.text).toContain('首页应用 开单 门店运营 预约 预约列表 写日报 订单/消耗')
  await page.tapAll('编辑', '添加预约列表', '移除开单', '保存')
  expect(page.text).toContain('首页应用 预约列表 门店运营 预约 写日报 订单/消耗 开单')
  expect(readLayout(GRID).pool.map(({ name }) => name)).toEqual(['写日报', '预约', '套装', '开单'])
})

test('a technician’s bookings are their own, with what can be done', async () => {
  const page = await openHolder(
    () =>
      h(
        Bookings,
        { techId: 3002 },
        {
          default: ({ booking, reload }: { booking: Booking; reload: () => Promise<void> }) =>
            h(StoreActions, { booking, place: 'home', onCancelled: reload }),
        },
      ),
    'technician',
  )
  expect([bodiesOf(getBookingDashboard), bodiesOf(getHomeBookStatistics)]).toMatchObject([
    [{ techId: '3002' }],
    [{ techId: '3002' }],
  ])
  expect([page.has('阿依古丽·买买提江·欧阳若曦'), page.has('欧阳若曦 未到店'), page.has('预约美容师')]).toEqual([
    true,
    false,
    false,
  ])
  await page.tapAll('更多操作', '取消预约', '确定')
  await page.wait(1200)
  expect(bodiesOf(getBookingDashboard)).toHaveLength(2)
})

test('a mine tab says what its user is and earns, three figures at a time', async () => {
  answer(getTechnicianWalletStatistics, () => ({ commissionPrice: 20.5, saleCommission: '1200.1' }))
  const mine = { profile: 'pages/x', settings: 'pages/y', scans: true, identity: '美容师', long: true }
  const parts = { start: () => h('button', '推广二维码'), default: () => h(Earnings, { whole: true }) }
  const page = await openHolder(() => h(Mine, mine, parts), 'technician')
  expect(page.text).toContain('推广二维码我的zhoumin身份：美容师')
  expect([page.has('￥0.00'), page.has('业绩提成(元)￥20.50'), page.has('商品提成')]).toEqual([true, true, false])
  await page.tapAll('下一页', '下一页')
  expect(page.has('商品提成(元)￥1,200.10')).toBe(true)
  await page.tap('刷新')
  expect(sent(getTechnicianWalletStatistics)).toEqual(Array(2).fill([$day().format('YYYY-MM'), {}]))
})
