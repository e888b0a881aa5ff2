import '#demo/kit/namedDays'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { bookings } from '#demo/booking/bookings'
import { answer, fail, open, sent } from '#demo/kit/testing'
import { accounts } from '#demo/staff/people'
import { stores } from '#demo/store/stores'
import { GRID, writeLayout } from '@/business/home/layouts'
import {
  getAdMobileConfig,
  getBMessageType,
  getBookingDashboard,
  getCurrentVersion,
  getHomeStatistics,
  mobileMessageGetCount,
  sendInStoreReward,
} from '@/common/net/generalApi'
import { examineStatusOrderCount } from '@/common/net/orderApi'
import { official_url } from '@/common/net/settings'
import { openPage, read, write } from '@/shell'
import { phone } from '@/shell/phone/doubles'
import { entries } from './entries'

const HOME = 'pages/singStore-home/index'
const linxi = () => accounts.find(3001)!

async function home({ codes = linxi().permissions, ...user }: { codes?: string[]; storeOperatorFlag?: number } = {}) {
  Object.assign(linxi(), { permissions: codes, ...user })
  return open(HOME)
}

/** Leaves the tab for another page and comes back. */
async function returnTo(page: Awaited<ReturnType<typeof home>>) {
  await openPage('pages/opener')
  await page.settle()
  await page.tap('返回')
}

beforeEach(() => write('homeFirst', 1))

describe('every block has its code', () => {
  const blocks = {
    singStoreHomeBanner: '视频教程',
    singStoreHomeAbout: 'Halvenor官网',
    singStoreHomeBusinessData: '经营数据',
    singStoreHomeBookData: '预约情况',
  }

  test('without any, only the user, the to-dos and the credit are left', async () => {
    const page = await home({ codes: [] })
    expect(page.text).toMatch(/^linxiCorvala数字化运营平台你有 \d+个待办事项未处理去处理我的$/)
    expect([getHomeStatistics, getBookingDashboard, examineStatusOrderCount].flatMap(sent)).toEqual([])
  })

  test.each(Object.entries(blocks))('%s', async (code, text) => {
    const page = await home({ codes: [code] })
    expect(Object.values(blocks).filter(page.has)).toEqual([text])
  })

  test('entries of the grid need the grid’s code and their own', async () => {
    const page = await home({ codes: ['singStoreHomeHeaderTab', 'singStoreStagingBook'] })
    expect([page.has('预约'), page.has('开单')]).toEqual([true, false])
    expect((await home({ codes: ['singStoreStagingBook'] })).has('预约')).toBe(false)
  })
})

describe('the ways on', () => {
  test.each<[text: string, route: string, query?: Record<string, string>]>([
    ['linxi', 'pages/singStore-mine/userDetails/userDetails'],
    ['切换账号', 'pages/singStore-home/change-account'],
    ['应用中心', 'pages/singStore-home/functionSetLocation'],
    ['消息', 'pages/techNotice/techNotice'],
    ['视频教程', 'pages/singStore-home/bannerList/bannerList'],
    ['林晓燕', 'pages/singStore-member/memberDetails/memberDetails', { memberId: '501' }],
    ['查看更多', 'pages/subscribe/subscribe'],
    ['去处理', 'pages/waitHandle/waitHandle'],
    ['笔订单待审核', 'pages/singStore-home/billing/list', { multiStatusList: '2' }],
  ])('%s', async (text, route, query = {}) => {
    const page = await home()
    await page.tap(text)
    expect([page.route, page.query]).toEqual([route, query])
  })

  test.each([
    ['预约', 'pages/subscribe/addSub/addSub'],
    ['预约管理', 'pages/subscribe/subscribe'],
    ['排班管理', 'pages/singStore-scheduling/singStore-scheduling'],
    ['开单', 'pages/singStore-home/billing/billing'],
    ['消耗', 'pages/singStore-verify/add-verify'],
    ['转卡', 'pages/singStore-staging/changeCard/create'],
    ['订单列表', 'pages/singStore-home/billing/list'],
    ['消耗列表', 'pages/singStore-verify/list'],
    ['转卡列表', 'pages/singStore-staging/changeCard/changeCard'],
    ['商品', 'pages/singStore-staging/projectGoodsManage/projectGoodsManage'],
    ['服务项目', 'pages/singStore-staging/serviceProjectManage/serviceProjectCreate/serviceProjectCreate'],
    ['项目卡', 'pages/singStore-staging/projectCardManage/projectCardCreate/projectCardCreate'],
    ['套装', 'pages/singStore-staging/projectSuitManage/projectSuitManage'],
    ['员工管理', 'pages/staffManage/staff'],
    ['角色管理', 'pages/roles/index'],
    ['服务日志', 'pages/singStore-staging/serviceLog/serviceLog'],
  ])('the entry %s', async (name, route) => {
    writeLayout(GRID, { shown: [...entries.shown, ...entries.pool], pool: [] })
    const page = await home()
    await page.tap(name)
    expect([page.route, page.query]).toEqual([route, {}])
  })

  test('a store without its licence completes its profile before it bills', async () => {
    stores.find(34)!.businessLicense = ''
    const page = await home()
    await page.tap('开单')
    expect([page.route, page.has('完善门店资料')]).toEqual([HOME, true])
  })

  test('the maker’s site opens in the phone’s browser', async () => {
    const page = await home()
    await page.tap('Halvenor官网')
    expect(phone.openOutside).toHaveBeenCalledWith(official_url)
  })
})

describe('what waits', () => {
  test('orders are counted only for those who may review them', async () => {
    const codes = linxi().permissions!.filter(code => code !== 'singStoreStagingOrderAndWriteOff')
    const page = await home({ codes })
    expect([sent(examineStatusOrderCount), page.has('待审核')]).toEqual([[], false])
  })

  test('a closed reminder stays closed, the counts are new each time', async () => {
    const page = await home()
    await page.tap('关闭')
    await returnTo(page)
    expect(page.has('待办事项')).toBe(false)
    expect([getBMessageType, mobileMessageGetCount, getHomeStatistics].map(asked => sent(asked).length)).toEqual([
      2, 2, 2,
    ])
    expect(sent(getBMessageType)[0]![0]).toBe('3001')
  })

  test.each([
    [null, true],
    ['empty', false],
  ] as const)('unread messages put a dot on the bell: %s', async (how, dot) => {
    fail(getBMessageType, how)
    const page = await home()
    expect(page.find('消息').querySelector('.badge') !== null).toBe(dot)
  })
})

describe('the first-use guide', () => {
  beforeEach(() => localStorage.removeItem('homeFirst'))

  test('goes six steps and ends in an empty service item', async () => {
    const page = await home()
    for (let step = 1; step < 6; step++) await page.tap(`下一步（${step}/6）`)
    expect(read('homeFirst')).toBe('')
    await page.tap('去新增')
    expect(page.route).toBe('pages/singStore-staging/serviceProjectManage/serviceProjectCreate/serviceProjectCreate')
    await page.tap('返回')
    expect([page.has('跳过指引'), read('homeFirst')]).toEqual([false, 1])
  })

  test.each([
    ['跳过指引', HOME],
    ['linxi', 'pages/singStore-mine/userDetails/userDetails'],
    ['查看更多', 'pages/subscribe/subscribe'],
  ])('a tap on %s ends it for good, and still does its work', async (text, route) => {
    const page = await home()
    await page.tap('下一步')
    // a tap passes over handlers that are as young as itself
    await page.wait(1)
    await page.tap(text)
    expect([page.route, read('homeFirst')]).toEqual([route, 1])
    expect((await home()).has('跳过指引')).toBe(false)
  })

  test('lies over the grid, where a tap does nothing', async () => {
    const page = await home()
    await page.wait(1)
    page.find('跳过指引').closest('section')!.parentElement!.click()
    await page.settle()
    expect([page.has('跳过指引'), read('homeFirst')]).toEqual([true, ''])
  })
})

describe('business figures', () => {
  const statistics = () => sent(getHomeStatistics).map(([query]) => query)

  test('are those of the month, the year or some days', async () => {
    const page = await home()
    for (const text of [
      '营收金额(元)',
      '数据日期：2026年12月',
      '¥147288.49',
      '较上月 +8634.63',
      '今日 5007.78｜较昨日 +293.59',
    ])
      expect(page.text).toContain(text)

    await page.tap('本年')
    expect(page.has('数据日期：2026年¥1679088.29')).toBe(true)
    await page.tap('自定义')
    await page.tap('确定')
    await page.tap('客户统计')
    await page.tap('客单价')
    expect(page.has('数据日期：2026-12-22-2026-12-22¥452.48较上 -8.20')).toBe(true)
    expect(statistics()).toEqual([
      { dateType: 'month', beginDate: '', endDate: '' },
      { dateType: 'year', beginDate: '', endDate: '' },
      { dateType: '', beginDate: '2026-12-22', endDate: '2026-12-22' },
    ])
  })

  test('stay when a later look at them fails, but never under another period', async () => {
    const page = await home()
    fail(getHomeStatistics, { msg: '系统繁忙' })
    await returnTo(page)
    expect([page.toast, page.has('¥147288.49')]).toEqual(['系统繁忙', true])

    for (const how of [{ msg: '系统繁忙' }, 'silent'] as const) {
      fail(getHomeStatistics, how)
      await page.tap('本年')
      expect([page.has('¥'), page.has('重新加载')]).toEqual([false, true])
      fail(getHomeStatistics, null)
      await page.tap('重新加载')
      expect(page.has('¥1679088.29')).toBe(true)
      await page.tap('本月')
    }
  })

  test('name the month that it is by now', async () => {
    const page = await home()
    vi.setSystemTime(new Date('2027-01-01T09:00:00'))
    await returnTo(page)
    expect(page.has('数据日期：2027年1月')).toBe(true)
  })

  test('a late answer about the period before is dropped', async () => {
    const page = await home()
    fail(getHomeStatistics, { delay: 500 })
    await page.tap('本年')
    fail(getHomeStatistics, null)
    await page.tap('本月')
    await page.wait(500)
    expect(page.has('¥147288.49')).toBe(true)
  })
})

describe('bookings', () => {
  test('the latest ten, with what is known of each', async () => {
    const page = await home()
    expect(sent(getBookingDashboard)).toEqual([
      [{ sortDesc: 'booking_date_time', padStatus: '', current: '1', size: '10', storeId: '34' }],
    ])
    expect(page.has('散客未到店预约时间2026-12-22 15:00:00预约服务项目肩颈舒缓 60分钟')).toBe(true)
    expect(page.has('何丽华已爽约预约时间2026-12-22 10:00:00预约美容师王璐')).toBe(true)
    // a state that the home tab has no word for
    expect(page.has('周建国预约时间')).toBe(true)
    await page.tap('散客')
    expect(page.route).toBe(HOME)
  })

  test.each([
    [10, true, false],
    [9, false, false],
    [0, false, true],
  ])('of %i', async (count, more, none) => {
    bookings.rows.splice(count)
    const page = await home()
    expect([page.has('查看更多'), page.has('暂无预约数据')]).toEqual([more, none])
  })

  test('a refusal says nothing, keeps the rows, and offers another try where there are none', async () => {
    const page = await home()
    fail(getBookingDashboard, { msg: '系统繁忙' })
    await returnTo(page)
    expect([page.toast, page.has('欧阳若曦')]).toEqual(['', true])
    expect((await home()).has('重新加载')).toBe(true)
  })
})

describe('a scanned reward', () => {
  test.each([
    ['{"activityId":7,"storeId":"34"}', [[{ activityId: 7, storeId: '34' }]], '发放奖励成功！'],
    ['{"storeId":"34"}', [[{ storeId: '34' }]], '二维码无效，请重新扫描'],
    ['https://example.com/?id=7', [], ''],
    ['6901234567892', [], ''],
    [undefined, [], ''],
  ])('%s', async (text, posted, toast) => {
    phone.scanCode.mockResolvedValue(text)
    const page = await home()
    await page.tap('扫码')
    expect([sent(sendInStoreReward), page.toast]).toEqual([posted, toast])
  })
})

test('only the staff of an operator’s store sees adverts: in the banner, then in a popup', async () => {
  await (await home()).wait(300)
  expect(sent(getAdMobileConfig)).toEqual([])
  const page = await home({ storeOperatorFlag: 1 })
  expect([page.has('视频教程'), page.find('广告1').tagName]).toEqual([true, 'BUTTON'])
  await page.wait(300)
  expect(sent(getAdMobileConfig)).toEqual([[{ status: 1, area: 2 }], [{ status: 1, area: 3 }]])
  // it lies over the page
  expect(page.has('视频教程')).toBe(false)
})

test('a required newer version goes first', async () => {
  phone.platform.mockReturnValue('android')
  answer(getCurrentVersion, () => ({ versionCode: 101, isForce: 1, url: 'https://files.test/app.apk' }))
  expect((await home()).has('当前版本过低，请升级后再使用')).toBe(true)
})
