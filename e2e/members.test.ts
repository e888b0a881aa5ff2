/*
 * Exercises the member tab: finding a member under several home pages, building up a new member's
 * record, and opening the records of an existing one. Each test starts the app for itself, so the
 * member created in the second isn't needed by the others.
 */
import { expect, test } from 'vitest'
import { start } from './app'

/** What a beautician does with a member beside her, from the member tab on. */

const search = '输入客户名称/手机号码搜索'

// The two `%s` in the title take role and route in this order. The store admin comes twice because
// the route differs.
test.each([
  ['storeAdmin', 'pages/singStore-member/index'],
  ['technician', 'pages/beautician-member/index'],
  ['storeAdmin', 'pages/operator-member/index'],
])('%s finds a member in %s', async (as, route) => {
  const { page, type, tap, see, faults } = await start({ as, route })
  await type(search, '何丽华')
  await page.keyboard.press('Enter')
  await tap('何丽华')
  await see('会员详情')
  await see('我的资产')
  expect(faults).toEqual([])
})

test('a new member gets an archive, a friend, labels, a note, a coupon and an order', async () => {
  const { type, tap, see, faults } = await start({ as: 'storeAdmin', route: 'pages/singStore-member/index' })
  await tap('新增会员')
  await type('请输入会员名称', '沈知夏')
  await type('请输入联系方式', '13757188206')
  await tap('提交')
  await see('新增会员成功!')
  await tap('沈知夏')
  await see('会员详情')

  // Each round ends back on the member's page, where the next one needs the button for more
  // actions.
  await tap('更多操作', '编辑', '档案信息', '求美', '提交')
  await see('编辑会员成功')
  await tap('更多操作', '建立关系')
  await type('搜索名称/手机号', '何丽华')
  await tap('搜索', '建立关系', '闺蜜')
  await see('会员建立关系成功')
  await tap('返回', '更多操作', '编辑标签', 'VIP', '保存')
  await see('编辑标签成功')
  await tap('更多操作', '日志')
  await type('来点沟通记录描述吧～', '对香味过敏')
  await tap('确认记录')
  await see('添加成功')
  await tap('赠送优惠券', '新客立减券', '赠送', '确定')
  await see('发送成功')

  // Looked at after all the changes; the 1 is the one friend linked above.
  await see('ta的朋友关系圈（1）')
  await see('VIP')
  await tap('沟通日志')
  await see('对香味过敏')
  await tap('返回', '开单', '选择项目', '深层补水护理', '确认', '微信', '提交')
  await see('订单列表')
  await see('沈知夏')
  expect(faults).toEqual([])
})

test('the records of an older member', async () => {
  const { tap, see, faults } = await start({ as: 'storeAdmin', route: 'pages/singStore-member/index' })
  await tap('林晓燕')
  // Maps an entry's label to a text its page has to show. They are opened in this order, with a
  // return after each, since the next entry is on the member's page.
  const records = {
    消费分析: '总消耗金额(元)',
    营销记录: '冬日关怀',
    用户行为: '浏览次数',
    赠送记录: '赠送价值金额(元)',
    沟通日志: '发送人：',
    检测报告: '做了',
    会员评价: '综合评价：',
    回访记录: '护理后三天回访',
  }
  for (const [entry, shown] of Object.entries(records)) {
    await tap(entry)
    await see(shown)
    await tap('返回')
  }
  expect(faults).toEqual([])
})
