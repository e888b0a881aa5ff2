import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { orders } from '#demo/order/orders'
import { addEvaluateTag, deleteValuateTag } from '@/common/net/generalApi'
import { addAppriseRecord, getOrderDetail } from '@/common/net/orderApi'

const route = 'pages/tech_order/toEvaluate/toEvaluate'
const served = orders.rows.find(
  ({ orderType, serviceStatus }) => orderType === 'booking' && serviceStatus === 'served',
)!
const about = { id: served.id }
const evaluationOf = ({ managements: [evaluation] }: { managements: object[] }) => evaluation

test('a member is evaluated once, with the tags and stars chosen; a failure keeps them', async () => {
  const page = await open(route, about, { as: 'technician' })
  await page.tapAll('准时', '有礼貌', '准时', '4星')
  await page.type('请输入评价描述', '手法要轻')
  fail(addAppriseRecord, { msg: '系统繁忙' })
  await page.tap('确定')
  expect(page.toast).toBe('系统繁忙')
  fail(addAppriseRecord, null)
  await page.tapAll('确定', '确定')
  expect(page.toast).toBe('提交成功')
  const [refused, ...others] = bodiesOf(addAppriseRecord)
  expect(others).toEqual([refused])
  expect(refused).toEqual({
    appriseSrcId: served.id,
    appriseSrcType: '0',
    managements: [
      {
        evaluator: 3002,
        evaluatorType: '1',
        appriseId: served.customerId,
        appriseItemCode: 'member',
        serviceCode: 'member_apprise',
        score: 4,
        content: '手法要轻',
        objServiceTagList: [{ serviceCode: 'member_apprise', tagId: 7952 }],
      },
    ],
  })
  await page.wait(2000)
  expect(page.handedBack).toEqual([['renewed']])
})

test('a tag is added and deleted for everybody, and no tag stays chosen then', async () => {
  const page = await open(route, about, { as: 'technician' })
  await page.tapAll('准时', '添加标签', '确认')
  expect(page.toast).toBe('请输入标签文字')
  await page.type('请添加标签', '喜欢聊天')
  fail(addEvaluateTag, { msg: '' })
  await page.tap('确认')
  expect(page.toast).toBe('操作失败')
  fail(addEvaluateTag, null)
  await page.tap('确认')
  expect([page.toast, page.has('喜欢聊天')]).toEqual(['添加成功', true])
  await page.hold('准时')
  await page.tapAll('确定')
  expect([page.toast, page.has('准时'), sent(deleteValuateTag).length]).toEqual(['删除成功', false, 1])
  await page.tap('确定')
  expect(bodiesOf(addAppriseRecord).map(evaluationOf)).toMatchObject([{ score: 5, content: '', objServiceTagList: [] }])
})

test('without its order nothing is sent', async () => {
  fail(getOrderDetail, { msg: '订单不存在' })
  const page = await open(route, about, { as: 'technician' })
  await page.tap('确定')
  expect(sent(addAppriseRecord)).toEqual([])
})

test('after a lost answer it asks before it sends again', async () => {
  const page = await open(route, about, { as: 'technician' })
  fail(addAppriseRecord, 'silent')
  await page.tap('确定')
  fail(addAppriseRecord, null)
  await page.tap('确定')
  expect([page.has('上次提交没有收到回应'), sent(addAppriseRecord).length]).toEqual([true, 1])
  await page.tap('继续')
  expect([page.toast, sent(addAppriseRecord).length]).toEqual(['提交成功', 2])
})

test('who the member is stands beside the order', async () => {
  const member = { customerNickname: '林晓燕', customerMobilePhone: '13800138000' }
  answer(getOrderDetail, () => ({ order: served, items: [], member }))
  const page = await open(route, about, { as: 'technician' })
  expect(page.has('客户名称：林晓燕联系方式：13800138000')).toBe(true)
})

test('without the server’s ok nothing is saved, whatever the code', async () => {
  answer(addAppriseRecord, () => null)
  const page = await open(route, about, { as: 'technician' })
  await page.type('请输入评价描述', '手法要轻')
  await page.tap('确定')
  expect(page.toast).toBe('提交失败')
  await page.wait(2000)
  expect([page.route, page.field('请输入评价描述').value]).toEqual([route, '手法要轻'])
})
