import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { labels } from '#demo/member/memberLabels'
import { members } from '#demo/member/members'
import { delMemberTagList, editMemberTagList, getMemberTagList } from '@/common/net/generalApi'
import { isKnown, labelsLeft, withoutTag } from './labels'

const memberId = 1
const memberLabelList = [{ id: 5, name: '敏感肌' }, { id: 6, name: 'VIP' }, { name: '夜班' }]

test.each([
  [[], '敏感肌 VIP 夜班'],
  [[{ memberId, tagId: '5', tagName: '敏感' }], 'VIP 夜班'],
  // typed ones: only their names tell them apart
  [
    [
      { memberId, tagName: '新' },
      { memberId, tagId: null, tagName: '夜班' },
    ],
    '敏感肌 VIP',
  ],
])('beside %j these are on offer: %s', (memberTagList, left) => {
  expect(
    labelsLeft({ memberTagList, memberLabelList })
      .map(({ name }) => name)
      .join(' '),
  ).toBe(left)
})

test('a label that is taken away is on offer once', () => {
  const typed = { memberId, tagName: '新客' }
  const carried = { id: 9, memberId, tagId: 5, tagName: '敏感肌' }
  const foreign = { id: 8, memberId, tagId: 7, tagName: '老客' }
  let tags = { memberTagList: [typed, carried, foreign], memberLabelList } as Parameters<typeof labelsLeft>[0]
  for (const tag of [typed, carried, foreign]) tags = withoutTag(tag, tags)
  expect(tags.memberTagList).toEqual([])
  expect(labelsLeft(tags).map(({ id, name }) => `${id} ${name}`)).toEqual([
    '5 敏感肌',
    '6 VIP',
    'undefined 夜班',
    'null 新客',
    '7 老客',
  ])
  expect(['感', '客', '新人'].map(text => isKnown(text, tags))).toEqual([true, true, false])
})

const route = 'pages/singStore-member/memberEditLabel/memberEditLabel'

test.each([
  [route, { id: 502 }, '输入标签，5个字以内'],
  ['pages/member/labelEdit/labelEdit', { memberId: 502 }, '添加标签'],
])('%s saves the labels as a whole', async (route, query, hint) => {
  const page = await open(route, query)
  const add = async (text: string) => {
    await page.type(hint, text)
    page.field(hint).form!.requestSubmit()
    await page.settle()
  }
  await add(' ')
  await add('敏')
  expect([page.toast, page.has('已添加的标签（1）')]).toEqual(['标签已存在', true])
  await add('新妈妈')
  await page.tapAll('怕痛', 'VIP', 'VIP', '新妈妈', '新妈妈', '保存', '保存')
  expect(page.toast).toBe('编辑标签成功')
  await page.wait(1200)
  expect(page.route).toBe('pages/opener')
  const memberTagList = [
    { memberId: '502', tagId: labels.rows.find(({ name }) => name === '怕痛')!.id, tagName: '怕痛' },
    { memberId: '502', tagId: labels.rows.find(({ name }) => name === 'VIP')!.id, tagName: 'VIP' },
    { memberId: '502', tagId: null, tagName: '新妈妈' },
  ]
  expect(bodiesOf(editMemberTagList)).toEqual([{ memberId: '502', memberTagList }])
})

test('nothing is saved before the labels have come', async () => {
  fail(getMemberTagList, { msg: '系统繁忙' })
  const page = await open(route, { id: 502 })
  await page.tap('保存')
  expect([page.toast, sent(editMemberTagList)]).toEqual(['系统繁忙', []])
  // that isn't a member without labels
  fail(getMemberTagList, { sends: 'data null' })
  await page.tapAll('重新加载', '保存')
  expect([page.has('重新加载'), sent(editMemberTagList)]).toEqual([true, []])
  fail(getMemberTagList, null)
  await page.tapAll('清空', '怕痛')
  // what was put back must not be saved while the stored labels are on their way
  fail(getMemberTagList, { delay: 2000 })
  await page.tapAll('清空', '保存')
  expect(sent(editMemberTagList)).toEqual([])
  await page.wait(2000)
  await page.tap('保存')
  expect(members.find(502)!.tagName).toEqual(['VIP'])
})

test('a label is deleted from the library, one that was typed on the page alone', async () => {
  const page = await open(route, { id: 502 })
  await page.type('输入标签，5个字以内', '新妈妈')
  await page.tapAll('添加标签', '新妈妈', '管理标签', '新妈妈', '确定')
  expect([page.toast, page.has('新妈妈'), sent(delMemberTagList)]).toEqual(['删除成功！', false, []])
  await page.tapAll('夜班', '取消', '夜班', '确定')
  expect([bodiesOf(delMemberTagList), page.has('夜班')]).toEqual([[[858]], false])
  expect(page.has('VIP')).toBe(true)
})
