import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import {
  addFollow,
  clueCreate,
  clueUpdate,
  clueUpdateFollower,
  getClueCount,
  getClueDetail,
  getClueList,
  listByEntity,
  releaseClue,
} from '@/common/net/generalApi'

const pool = (as: 'companyAdmin' | 'storeAdmin' | 'technician' = 'companyAdmin') =>
  open('pages/cluePool/cluePool', { memberId: 501 }, { as })

test.each([
  ['companyAdmin', '', ''],
  ['storeAdmin', '34', ''],
  ['technician', '34', '3002'],
] as const)(
  'of a member’s clues a %s sees and counts those of store "%s" and follower "%s"',
  async (as, storeId, follower) => {
    await pool(as)
    const scope = { userId: '501', storeId, follower }
    expect([bodiesOf(getClueList)[0], bodiesOf(getClueCount)[0]]).toMatchObject([{ ...scope, status: '' }, scope])
  },
)

test('another tab keeps the search', async () => {
  const page = await pool()
  await page.type('标题', '需求')
  await page.tap('搜索')
  await page.tap('已释放5')
  expect(bodiesOf(getClueList).at(-1)).toMatchObject({ current: '1', status: '0', keyWord: '需求' })
  expect([page.has('到店时提到的需求 1'), page.has('年底想办一张肩颈卡')]).toEqual([true, false])
})

test('a refused follow-up comes back as it was typed; once it is in, records, list and counts are new', async () => {
  const page = await pool()
  await page.tap('跟进记录>>')
  expect(page.text).toContain('电话里聊了十分钟')
  await page.tap('添加跟进')
  await page.tap('确定')
  expect([page.toast, sent(addFollow)]).toEqual(['请输入跟进内容', []])

  await page.type('输入跟进内容', '已经办卡')
  await page.tap('已完成')
  fail(addFollow, { msg: '系统繁忙' })
  await page.tap('确定')
  expect([page.field('输入跟进内容').value, page.ticked]).toEqual(['已经办卡', ['已完成']])
  fail(addFollow, null)
  await page.tap('确定')
  expect(bodiesOf(addFollow).at(-1)).toEqual({
    clueId: 9601,
    followContent: '已经办卡',
    followStatus: 2,
    followResList: [],
  })
  expect([page.toast, page.has('已经办卡'), page.has('添加跟进')]).toEqual(['添加成功！', true, false])
  await page.tap('关闭')
  expect(page.text).toMatch(/跟进中 ?4 ?已完成 ?6/)
})

test('a follow-up that is in is not asked for again when nothing else answers any more', async () => {
  const page = await pool()
  await page.tap('跟进')
  await page.type('输入跟进内容', '约了周五')
  for (const endpoint of [getClueList, getClueCount]) fail(endpoint, 'silent')
  await page.tap('确定')
  await page.wait(60_000)
  expect([page.has('添加跟进'), sent(addFollow).length]).toEqual([false, 1])
})

test.each([
  ['pages/cluePool/detail/detail', { clueId: 9601, userId: 501 }, addFollow],
  ['pages/cluePool/create/create', { userId: 501 }, clueCreate],
])('%s sends nothing a second time without a question when the answer was lost', async (route, query, endpoint) => {
  const page = await open(route, query, { as: 'companyAdmin' })
  if (endpoint === addFollow) {
    await page.tap('跟进')
    await page.type('输入跟进内容', '约了周五')
  } else {
    await page.type('线索的标题', '想办卡')
    write(page.find('内容', 1), '问过价格')
  }
  fail(endpoint, 'silent')
  await page.tapAll('确定', '确定')
  expect([page.text, sent(endpoint).length]).toEqual([expect.stringContaining('上次提交没有收到回应'), 1])
  fail(endpoint, null)
  await page.tapAll('取消', '确定', '继续')
  expect(sent(endpoint)).toHaveLength(2)
})

test('an answer without records leaves those of the same clue', async () => {
  const page = await pool()
  await page.tapAll('跟进记录>>', '添加跟进')
  await page.type('输入跟进内容', '约了周五')
  fail(getClueDetail, { sends: 'data null' })
  await page.tap('确定')
  expect([page.toast, page.has('电话里聊了十分钟')]).toEqual(['添加成功！', true])
})

test('another clue’s records never stand under the one that was opened', async () => {
  const page = await pool()
  await page.tap('跟进记录>>')
  await page.tap('关闭')
  fail(getClueDetail, { msg: '系统繁忙' })
  await page.tap('跟进记录>>', 1)
  expect([page.has('电话里聊了十分钟'), page.has('重新加载')]).toEqual([false, true])
})

test('a clue is released once the user agrees, and what became of it shows also when that was refused', async () => {
  const page = await pool()
  await page.tap('释放')
  await page.tap('取消')
  expect(sent(releaseClue)).toEqual([])
  fail(releaseClue, { msg: '系统繁忙' })
  await page.tap('释放')
  await page.tap('确定')
  expect([page.toast, sent(getClueList).length, sent(getClueCount).length]).toEqual(['系统繁忙', 2, 2])
  fail(releaseClue, null)
  await page.tap('释放')
  await page.tap('确定')
  expect([page.toast, bodiesOf(releaseClue).at(-1)]).toEqual(['释放成功！', '9601'])
})

test('a released clue gets a follower, who is also found by her phone; without a choice nothing is sent', async () => {
  const page = await open('pages/cluePool/detail/detail', { clueId: 9602, userId: 501 }, { as: 'companyAdmin' })
  expect(page.text).toContain('跟进人：--')
  await page.tap('选择跟进人')
  await page.tap('确定')
  expect(sent(clueUpdateFollower)).toEqual([])
  await page.tap('选择跟进人')
  await page.type('请输入名称', '1358821')
  await page.tap('陈思雨(13588210947)')
  await page.tap('确定')
  expect(bodiesOf(clueUpdateFollower)).toEqual([{ clueId: '9602', follower: '3102' }])
  expect([page.toast, page.has('跟进人：陈思雨')]).toEqual(['修改成功！', true])
  await page.tap('返回')
  expect(page.handedBack).toEqual([['renewed']])
})

test('an edited clue begins as it is stored, keeps its links, and stays open while it is refused', async () => {
  const page = await open('pages/cluePool/detail/detail', { clueId: 9602, userId: 501 }, { as: 'companyAdmin' })
  fail(getClueDetail, { msg: '系统繁忙' })
  await page.tap('编辑')
  expect(page.has('确定')).toBe(false)
  fail(getClueDetail, null)
  await page.tap('重新加载')
  expect(page.text).toContain('问过@肩颈畅享时卡')
  await page.type('线索的标题', '年底办卡')
  fail(clueUpdate, { msg: '系统繁忙' })
  await page.tap('确定')
  expect(page.text).toContain('线索编辑')
  fail(clueUpdate, null)
  await page.tap('确定')
  expect(bodiesOf(clueUpdate).at(-1)).toEqual({
    id: 9602,
    userId: '501',
    clueTitle: '年底办卡',
    clueContent: '长期伏案，肩颈酸痛，问过@{card=502}和@{goods=701}。',
    follower: '',
  })
  expect([page.has('详情'), page.has('年底办卡')]).toEqual([true, true])
})

test('a technician follows the clues that she writes; title and text are asked for first', async () => {
  const page = await open('pages/cluePool/create/create', { userId: 501 }, { as: 'technician' })
  expect(page.text).toContain('周敏(13800138000)')
  await page.tap('确定')
  expect(page.toast).toBe('请输入标题')
  await page.type('线索的标题', '想办卡')
  await page.tap('确定')
  expect([page.toast, sent(clueCreate)]).toEqual(['请输入内容', []])
  write(page.find('内容', 1), '问过价格')
  await page.tap('确定')
  expect(bodiesOf(clueCreate)).toEqual([
    { clueTitle: '想办卡', clueContent: '问过价格', follower: 3002, userId: '501' },
  ])
  expect(page.handedBack).toEqual([['renewed']])
})

function write(field: HTMLElement, text: string) {
  field.textContent = text
  getSelection()!.collapse(field.firstChild, text.length)
  field.dispatchEvent(new Event('input', { bubbles: true }))
}

test('of the marked items those count that the search still finds, of the kind that is shown', async () => {
  const page = await open('pages/cluePool/create/create', { userId: 501 }, { as: 'companyAdmin' })
  for (const text of ['想做', '想做@']) write(page.find('内容', 1), text)
  await page.settle()
  await page.tapAll('深层补水护理', '眼周护理', '项目卡', '补水护理套卡', '服务项目')
  await page.type('服务项目名称', '眼周')
  await page.tap('搜索')
  await page.tap('清除')
  expect(page.ticked).toEqual([expect.stringContaining('眼周护理')])
  await page.tap('确定')
  expect(page.find('内容', 1).textContent).toBe('想做@眼周护理')
})

test('technicians that didn’t come are asked for again when one is to be chosen', async () => {
  fail(listByEntity, { msg: '系统繁忙' })
  const page = await open('pages/cluePool/detail/detail', { clueId: 9602, userId: 501 }, { as: 'companyAdmin' })
  fail(listByEntity, null)
  await page.tap('选择跟进人')
  expect(page.has('陈思雨(13588210947)')).toBe(true)
})

test('a state that comes as a number is the same state', async () => {
  answer(getClueList, () => ({ records: [{ id: 1, title: '想办卡', status: 0 as never }], total: 1 }))
  const page = await pool()
  expect(page.text).toContain('线索标题：想办卡编辑选择跟进人')
})
