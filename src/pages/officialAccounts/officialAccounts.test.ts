import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import {
  addMassMessage,
  deleteDrafts,
  deleteMassMessage,
  deletePublished,
  getNewVideoUrl,
  getTagsFansList,
  getVoiceInfo,
  publishDrafts,
} from '@/common/net/officialAccountApi'

const DETAIL = 'pages/officialAccounts/officialAccountsDetail/officialAccountsDetail'
const LIST = 'pages/officialAccounts/officialAccounts'
const openList = () => open(LIST, {}, { as: 'companyAdmin' })
const lead = () => document.querySelector('.lead')!.textContent!

test.each([
  { tab: '草稿箱', does: '发布', call: publishDrafts, id: 'draft-1', asks: '发布不占用群发次数' },
  { tab: '草稿箱', does: '删除', call: deleteDrafts, id: 'draft-1', asks: '永久删除该草稿' },
  { tab: '已发布', does: '删除', call: deletePublished, id: 'article-1', asks: '用户将无法访问此页面' },
  { tab: '群发消息', does: '删除', call: deleteMassMessage, id: '5201', asks: '永久删除该数据' },
])(
  '$tab: $does asks first, and changes the list two seconds after it is done',
  async ({ tab, does, call, id, asks }) => {
    const page = await openList()
    await page.tap(tab)
    const before = lead()
    await page.tap(does)
    expect(page.has(asks)).toBe(true)
    await page.tap('取消')
    fail(call, { msg: '系统繁忙' })
    await page.tapAll(does, '确定')
    await page.wait(2000)
    expect([lead(), sent(call).length]).toEqual([before, 1])
    fail(call, null)
    await page.tapAll(does, '确定')
    expect([page.toast, sent(call).at(-1)![0]]).toEqual([`${does}成功`, id])
    await page.wait(1900)
    expect(lead()).toBe(before)
    await page.wait(100)
    expect(lead()).not.toBe(before)
  },
)

test('a draft goes to the fans of a tag or to all, once for each tap, and shows among the messages', async () => {
  const page = await openList()
  await page.tapAll('群发', '标签粉丝')
  await page.tapAll('确定', '关闭', '确定')
  expect([page.toast, sent(addMassMessage)]).toEqual(['请选择一个标签粉丝', []])

  fail(addMassMessage, { msg: '今日群发次数已用完' })
  await page.tapAll('标签粉丝', '老客户', '城西店', '确定', '确定')
  expect([page.toast, page.has('新增群发消息')]).toEqual(['今日群发次数已用完', true])
  fail(addMassMessage, null)
  await page.tapAll('确定', '确定')
  await page.wait(1900)
  await page.tap('确定')
  await page.wait(100)
  expect(page.text).toMatch(/发送中 ?接收人：城西店/)

  // the choice stays on the page, and a tag travels also where it isn't meant
  await page.tapAll('草稿箱', '群发')
  expect(page.has('城西店')).toBe(true)
  await page.tapAll('全部粉丝', '确定')
  const draft = { appId: null, openIds: [], repType: 'news', media_id: 'draft-1', repMediaId: 'draft-1' }
  const content = { newsItem: [expect.anything(), expect.anything(), expect.anything()] }
  expect(bodiesOf(addMassMessage).slice(1)).toEqual([
    { ...draft, content, isToAll: '0', sendType: '1', tagId: 103 },
    { ...draft, content, isToAll: '1', tagId: 103 },
  ])
})

test('articles beyond the third fold, each group by itself', async () => {
  const page = await openList()
  const groups = () =>
    [...document.querySelectorAll('.stretch > section')]
      .slice(0, 4)
      .map(one => [one.querySelectorAll('.articles > *').length, one.querySelector('.toggle')?.textContent?.trim()])
  const folded = [
    [3, undefined],
    [3, '余下2篇'],
    [1, undefined],
    [3, '余下1篇'],
  ]
  expect(groups()).toEqual(folded)
  await page.tap('余下2篇')
  expect(groups()).toEqual(folded.with(1, [5, '收起']))
})

test('an article of a message opens by itself, with its own facts and nothing in it that runs', async () => {
  const page = await openList()
  await page.tapAll('群发消息', '创建时间', '接收人')
  expect(page.route).toBe(LIST)
  await page.tap('三分钟了解热石按摩')
  expect([page.route, page.text]).toEqual([
    DETAIL,
    expect.stringMatching(/作者： ?品牌部 ?发布状态： ?发送成功 ?接收人： ?全部粉丝.*article\?id=2&from=fans ?摘要/),
  ])
  expect(document.querySelector('.rich img')!.getAttribute('src')).toBe('/static-html/care.png')
  expect(document.querySelector('.rich script, .rich [onerror]')).toBeNull()
  await page.tapAll('删除', '确定')
  await page.wait(2000)
  expect([page.route, sent(deleteMassMessage), page.has('三分钟了解热石按摩 余下')]).toEqual([
    LIST,
    [['5201', undefined]],
    false,
  ])
})

test.each([
  { shows: '接收人：老客户', source: '-', digest: '-', deletes: true },
  { shows: '元旦期间各门店照常营业', source: '-', digest: '-', deletes: false },
  { shows: '接收人：-', source: '/static-html/room.png', digest: '冬季海报', deletes: false },
])('a message opens by its card: $shows', async ({ shows, source, digest, deletes }) => {
  const page = await openList()
  await page.tapAll('群发消息', shows)
  const [, address, summary] = [...document.querySelectorAll('dd')].slice(-3).map(one => one.textContent!)
  expect([page.route, address!.startsWith(source), summary, page.has('删除')]).toEqual([DETAIL, true, digest, deletes])
})

test('a film plays over list and detail, a voice beside its mark, once the server says where they are', async () => {
  const page = await openList()
  await page.tap('群发消息')
  fail(getNewVideoUrl, { msg: '素材已过期' })
  await page.tap('播放视频')
  expect([page.toast, page.route, document.querySelector('video')]).toEqual(['素材已过期', LIST, null])
  fail(getNewVideoUrl, null)
  await page.tapAll('接收人：老客户', '播放视频')
  expect(document.querySelector('video')!.getAttribute('src')).toBe('/static-html/film.mp4')
  await page.tap('点击关闭')
  await page.tapAll('返回', '播放语音')
  expect([bodiesOf(getVoiceInfo), Boolean(document.querySelector('audio'))]).toEqual([
    [{ appId: '', mediaId: 'voice-1', fileName: '店长祝福.mp3' }],
    true,
  ])
})

test.each([
  ['http://example.com/a?id=1&b=2#c', 'https://example.com/a?id=1&b=2#c'],
  ['javascript:parent.alert(1)', undefined],
  ['', undefined],
])('an article stands on the web: %s', async (url, shown) => {
  const page = await open(DETAIL, { url }, { as: 'companyAdmin' })
  expect(document.querySelector('iframe')?.getAttribute('src')).toBe(shown)
  expect(page.has('该链接无法打开')).toBe(!shown)
})

test('a refused list of tags leaves the one before; a tag that is gone is no choice', async () => {
  const page = await openList()
  await page.tapAll('群发', '标签粉丝', '老客户', '确定')
  fail(getTagsFansList, { msg: '系统繁忙' })
  await page.tap('标签粉丝')
  expect([page.toast, page.ticked]).toEqual(['系统繁忙', ['老客户（326）']])
  await page.tap('取消')
  fail(getTagsFansList, null)
  answer(getTagsFansList, () => [{ id: 7, name: '新客户', count: 1 }])
  await page.tapAll('标签粉丝', '确定')
  expect([page.toast, page.ticked]).toEqual(['至少选择一个标签', []])
})
