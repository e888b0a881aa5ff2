import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { relations } from '#demo/member/memberLabels'
import {
  archivalRelationAllCustomer,
  archivalRelationDelete,
  archivalRelationSave,
  getMemberDetailFriendDictList,
} from '@/common/net/generalApi'

const relate = () => open('pages/singStore-member/memberRelationships/memberRelationships', { id: 501 })

test('a relation is built, changed and ended', async () => {
  const page = await relate()
  expect(page.has('ta的朋友关系圈（3）')).toBe(true)
  await page.tap('建立关系', 1)
  expect([page.has('解绑关系'), page.ticked]).toEqual([false, []])

  fail(archivalRelationSave, { msg: '系统繁忙' })
  await page.tap('闺蜜')
  expect([page.toast, page.has('母女')]).toEqual(['系统繁忙', true])
  fail(archivalRelationSave, null)
  await page.tap('闺蜜')
  expect(page.toast).toBe('会员建立关系成功')
  expect(page.has('ta的朋友关系圈（4）')).toBe(true)
  expect(bodiesOf(archivalRelationSave).at(-1)).toEqual({ userId: '501', relationDictId: 670, targetUserIdList: [505] })

  await page.tap('修改关系')
  expect(page.ticked).toEqual(['闺蜜'])
  await page.tap('母女')
  expect([page.toast, relations.rows[0]!.type]).toEqual(['会员修改关系成功', 673])

  await page.tapAll('修改关系', '解绑关系', '取消')
  expect([page.has('解绑关系'), sent(archivalRelationDelete)]).toEqual([true, []])
  await page.tapAll('解绑关系', '确定')
  expect([page.toast, page.has('ta的朋友关系圈（3）')]).toEqual(['解绑成功！', true])
})

test('only who has no relation yet is proposed, page by page, as far as the search goes', async () => {
  const page = await relate()
  await page.scrollDown()
  await page.type('搜索名称/手机号', '138')
  await page.tap('搜索')
  await page.scrollDown()
  expect(bodiesOf(archivalRelationAllCustomer).map(({ current, keyWord }) => `${current} ${keyWord}`)).toEqual([
    '1 ',
    '2 ',
    '1 138',
    '2 138',
  ])
  await page.type('搜索名称/手机号', '何丽华')
  await page.tap('搜索')
  expect([page.has('暂无数据'), page.has('建立关系何丽华')]).toEqual([true, false])
})

test('without kinds of relations there is none to choose', async () => {
  fail(getMemberDetailFriendDictList, { sends: 'data null' })
  const page = await relate()
  await page.tap('修改关系')
  expect([page.has('暂无可用关系~'), page.has('解绑关系')]).toEqual([true, false])
})

test('kinds that didn’t come are asked for again where they are chosen', async () => {
  fail(getMemberDetailFriendDictList, 'silent')
  const page = await relate()
  await page.tap('修改关系')
  expect(page.has('暂无可用关系~')).toBe(false)
  fail(getMemberDetailFriendDictList, null)
  await page.tap('重新加载')
  expect(page.ticked).toEqual(['闺蜜'])
})
