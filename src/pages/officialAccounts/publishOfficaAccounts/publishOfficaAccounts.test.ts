import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { addMassMessage, getOfficialDraftsList, publishDrafts } from '@/common/net/officialAccountApi'

const openForm = () =>
  open('pages/officialAccounts/publishOfficaAccounts/publishOfficaAccounts', {}, { as: 'companyAdmin' })
const first = '冬季补水护理指南'
const outlined = () => [...document.querySelectorAll('.card.on')].map(card => card.textContent!.slice(0, 4))

test('one draft is chosen and published after a question; a refusal leaves it chosen', async () => {
  const page = await openForm()
  await page.tapAll(first, first, '确定')
  expect(page.toast).toBe('请选择一个要发布的图文')
  await page.tapAll(['圣诞活动', 1], first, '展开全部内容')
  expect(outlined()).toEqual(['冬季补水'])
  fail(publishDrafts, { msg: '草稿已失效' })
  await page.tapAll('确定', '取消', '确定', '确定')
  expect([page.toast, outlined(), sent(publishDrafts)]).toEqual(['草稿已失效', ['冬季补水'], [['draft-1', undefined]]])
  fail(publishDrafts, null)
  await page.tapAll('确定', '确定', '确定')
  expect([page.toast, sent(publishDrafts).length]).toEqual(['发布成功', 2])
  await page.wait(2000)
  expect([page.route, page.handedBack]).toEqual(['pages/opener', [['renewed']]])
})

test('a text goes out as typed, also an empty one, but not to a tag that nobody chose', async () => {
  const page = await openForm()
  await page.tapAll('群发', '标签粉丝', '关闭', '文本消息', '确定')
  expect([page.toast, sent(addMassMessage)]).toEqual(['请选择一个标签粉丝', []])
  await page.tapAll('全部粉丝', '确定')
  const text = { appId: null, openIds: [], isToAll: '1', repType: 'text', repContent: '' }
  expect(bodiesOf(addMassMessage)).toEqual([text])
})

test('the switch begins the drafts anew with nothing chosen, and switched off only articles go out', async () => {
  const page = await openForm()
  await page.scrollDown()
  await page.tapAll(first, '群发')
  expect([outlined(), bodiesOf(getOfficialDraftsList).map(({ current }) => `${current}`)]).toEqual([
    [],
    ['1', '2', '1'],
  ])
  await page.tapAll('文本消息', '群发')
  expect([page.has('文本消息'), page.ticked.map(text => text!.trim())]).toEqual([false, ['图文消息']])
})

test('a draft picked from all of them comes back as the only one chosen', async () => {
  const page = await openForm()
  await page.tapAll('更多', '确定')
  expect(page.toast).toBe('请选择一个要发布的图文')
  await page.tapAll('返回', first, '更多')
  expect(page.ticked).toEqual([expect.stringContaining(first)])
  await page.tapAll('余下2篇', '元旦营业时间调整通知', '确定')
  expect(outlined()).toEqual(['圣诞活动'])
})
