import { describe, expect, test } from 'vitest'
import { answer, fail, open, sent } from '#demo/kit/testing'
import { accounts } from '#demo/staff/people'
import { stores } from '#demo/store/stores'
import { examineStatusOrderCount } from '@/common/net/orderApi'
import { goBack } from '@/shell'

const route = 'pages/singStore-staging/index'
const allow = (...codes: string[]) => Object.assign(accounts.find(3001)!, { permissions: codes })

describe('the menu has what the codes allow', () => {
  test.each([
    ['none', [], ''],
    ['entries on both sides of a missing one', ['singStoreStagingBook', 'singStoreStagingTask'], '预约任务看板'],
    ['an entry without its section', ['singStoreStagingOpenOrder', 'singStoreStagingservice'], ''],
    ['a section without entries', ['singStoreStagingGoodsManage'], '商品管理'],
    ['a section with one', ['singStoreStagingGoodsManage', 'singStoreStagingservice'], '商品管理服务项目'],
    ['the code in another spelling', ['singStoreStagingGoodsManage', 'singStoreStagingService'], '商品管理'],
  ])('%s', async (_, codes, shown) => {
    allow(...codes)
    const page = await open(route)
    expect(page.text.replaceAll(' ', '')).toContain(`工作台预约/排班/分析${shown}Corvala数字化运营平台`)
  })
})

test.each([
  ['服务项目', 'pages/singStore-staging/serviceProjectManage/serviceProjectManage'],
  ['项目卡', 'pages/singStore-staging/projectCardManage/projectCardManage'],
  ['转卡', 'pages/singStore-staging/changeCard/create'],
])('%s leads to its own page', async (name, opens) => {
  const page = await open(route)
  await page.tap(name)
  expect([page.route, page.query]).toEqual([opens, {}])
})

describe('orders that await review', () => {
  test.each([
    [0, '', {}],
    [99, '待审核 99', { multiStatusList: '2' }],
    [100, '待审核 99+', { multiStatusList: '2' }],
  ])('%i of them', async (count, badge, query) => {
    answer(examineStatusOrderCount, () => count)
    const page = await open(route)
    expect(page.find('订单列表').textContent?.trim()).toBe(`订单列表${badge && ` ${badge}`}`)
    await page.tap('订单列表')
    expect([page.route, page.query]).toEqual(['pages/singStore-home/billing/list', query])
  })

  test('are counted each time the tab shows; a refusal changes nothing', async () => {
    answer(examineStatusOrderCount, () => 3)
    const page = await open(route)
    for (const [how, count, shown] of [
      [{ msg: '系统繁忙' }, 7, '待审核 3'],
      [null, 7, '待审核 7'],
    ] as const) {
      answer(examineStatusOrderCount, () => count)
      fail(examineStatusOrderCount, how)
      await page.tap('套装')
      goBack()
      await page.settle()
      expect([page.has(shown), page.toast]).toEqual([true, ''])
    }
    expect(sent(examineStatusOrderCount)).toEqual(Array(3).fill([{ examineStatus: '0' }]))
  })

  test.each(['singStoreStagingOrderAndWriteOff', 'singStoreStagingOrderList'])(
    'aren’t asked for with %s alone',
    async code => {
      allow(code)
      await open(route)
      expect(sent(examineStatusOrderCount)).toEqual([])
    },
  )
})

test('billing waits for a complete store', async () => {
  const page = await open(route)
  stores.find(34)!.businessLicense = ''
  await page.tap('开单')
  expect([page.route, page.has('完善门店资料')]).toEqual([route, true])
  await page.tap('暂时不填')
  stores.find(34)!.businessLicense = 'licence.jpg'
  await page.tap('开单')
  expect([page.route, page.query]).toEqual(['pages/singStore-home/billing/billing', {}])
})
