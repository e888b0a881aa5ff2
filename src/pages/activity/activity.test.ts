import { expect, test } from 'vitest'
import { bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import { promotionsMaster, promotionsstatus } from '@/common/net/generalApi'

const openList = () => open('pages/activity/activity', {}, { as: 'companyAdmin' })

/** How a promotion stands, and what can be done with it. */
function card(page: Screen, name: string) {
  const found = page.find(name).closest('article')!
  return [found.querySelector('.state')!, ...found.querySelectorAll('.acts button')].map(one => one.textContent)
}

test('each state offers its own steps', async () => {
  const page = await openList()
  for (const [name, ...expected] of [
    ['新年注册送 50 元现金券', '未上线', '撤销', '发布'],
    ['注册即送深层补水护理体验一次', '待审核', '不通过', '撤销', '通过'],
    ['好友同行注册双倍积分', '上线中', '结束', '撤销'],
    ['会员日注册礼', '未通过', '撤销'],
    ['双十一注册礼', '已结束'],
    ['周年庆注册礼', '撤销', '发布'],
  ] as const)
    expect(card(page, name)).toEqual(expected)
})

test.each([
  [
    '新年注册送',
    [
      ['发布', 1, '已发布', '待审核'],
      ['通过', 2, '已通过', '上线中'],
      ['结束', 4, '已结束', '已结束'],
    ],
  ],
  [
    '周年庆注册礼',
    [
      ['发布', 1, '已发布', '待审核'],
      ['不通过', 3, '已拒绝', '未通过'],
      ['撤销', 5, '已撤销', '撤销'],
    ],
  ],
] as const)('%s goes step by step: %o', async (name, steps) => {
  const page = await openList()
  await page.type('请输入活动名称', name)
  await page.tap('搜索')
  for (const [step, to, done, state] of steps) {
    await page.tap(step)
    expect([sent(promotionsstatus).at(-1)![0], page.toast, card(page, name)[0]]).toEqual([`${to}`, done, state])
  }
  expect(bodiesOf(promotionsMaster).at(-1)).toMatchObject({ promotionsType: 'register', promotionsName: name })
})

test('a refused step says why, and the list shows how it stands by now', async () => {
  const page = await openList()
  fail(promotionsstatus, { msg: '活动已被处理' })
  const before = sent(promotionsMaster).length
  await page.tap('通过')
  expect([page.toast, sent(promotionsMaster).length > before]).toEqual(['活动已被处理', true])
})

test('the detail says what the list says, and whether it can be combined', async () => {
  const page = await openList()
  await page.tap('注册即送深层补水护理体验一次')
  expect(page.query).toEqual({ activityId: '1202' })
  for (const text of ['活动状：待审核', '是活动叠加', '2重复参加次数', '10活动权重']) expect(page.text).toContain(text)
})
