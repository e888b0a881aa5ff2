/*
 * Narrows the company's list of members by store and then by grade, and opens from the remaining
 * member's page one entry after another to see that each shows its content.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('a company finds a member by store and grade, and all that is known of her from one page', async () => {
  const { page, tap, see, faults } = await start({ as: 'companyAdmin', route: 'pages/member/member' })
  const top = page.locator('.frame:not(.covered)')
  // Resolves once no visible match is left in the uncovered frame; hidden copies of the text do
  // not hold it up.
  const gone = (text: string) => top.getByText(text).filter({ visible: true }).waitFor({ state: 'detached' })
  async function look(now: string, store: string) {
    await tap(now)
    await top.locator('.row', { hasText: store }).tap()
    await tap('确定选择')
  }
  await see('何丽华')
  await look('全部门店', '花间美肤滨江店')
  await gone('何丽华')
  await look('花间美肤滨江店', '花间美肤西湖店')
  await see('何丽华')
  await tap('筛选', '金卡会员', '确定')
  await gone('何丽华')
  await top.getByText('林晓燕').tap()
  await see('当前处于金卡会员')

  const entries = {
    智能推荐: '已处理(3)',
    基本信息: '归属技师',
    消费记录: '订单编号：',
    消耗记录: '消耗编号：',
    检测报告: '做了',
    沟通日志: '发送人：',
    项目卡: '卡号：',
    优惠券: '新客立减券',
    会员评价: '综合评价：',
    赠送记录: '赠送人：',
    回访记录: '护理后三天回访',
    用户行为: '浏览次数',
    消费分析: '总消耗金额(元)',
    线索: '线索标题：想了解补水类项目',
    服务项目: '经络疏通',
    营销记录: '冬日关怀',
  }
  // Going back after each entry is what makes the next one reachable, since all of them are tapped
  // on the member's page.
  for (const [entry, shown] of Object.entries(entries)) {
    await tap(entry)
    await see(shown)
    await tap('返回')
  }
  expect(faults).toEqual([])
})
