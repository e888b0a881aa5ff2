import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, fail, open, picture, type Screen, sent } from '#demo/kit/testing'
import { getCompanySettingConfig } from '@/common/net/generalApi'
import { createOrder, getMemberBalance } from '@/common/net/offlineOrderApi'
import { getCustomerAssets, getOrderList } from '@/common/net/orderApi'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/order_store/exchangeOrder/createExchangeOrder'

const supplement = (page: Screen) => page.field('请输入补充差额').value
async function tapFor(page: Screen, button: string) {
  await page.tap(button)
  return page.toast
}
async function upload(page: Screen) {
  phone.choosePictures.mockResolvedValueOnce([picture('a.png')])
  await page.tap('上传图片')
}

/** A time card and uses of a service, some of them given ones. */
async function giveUp(page: Screen) {
  await page.tapAll('选择客户', '周建国', '确定', '选择资产', '头皮养护舒缓', 'x1')
  for (let uses = 1; uses < 6; uses++) await page.tap('增加')
  await page.tapAll('项目卡', '肩颈畅享时卡', '确认')
}

test('two assets go for a card, which is paid from the wallet and by WeChat and stands in the list', async () => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  expect(await tapFor(page, '下一步')).toBe('请选择门店')
  await page.tap('选择客户')
  expect(page.route).toBe(route)
  await page.tapAll('归属门店', '花间美肤西湖店', '确定')
  expect(await tapFor(page, '选择资产')).toBe('请选择会员')
  expect(await tapFor(page, '下一步')).toBe('请选择会员')
  await giveUp(page)
  expect([page.has('服务项目: 1'), page.has('项目卡: 1'), page.has('x5')]).toEqual([true, true, true])
  expect(await tapFor(page, '下一步')).toBe('选中的时卡其资产价值默认为0元')

  expect(await tapFor(page, '提交')).toBe('请选择兑换商品')
  await page.tapAll('选择项目卡', '十次卡', '补水护理套卡', '确认')
  expect([page.has('已选1项'), page.has('订单金额：¥1980'), supplement(page)]).toEqual([true, true, '1880'])
  await page.tap('余额( ¥0.1) + 微信( ¥1879.9)')
  await page.tap('选择单点业绩人')
  await page.type('周敏提成金额', '30.555')
  await page.tapAll('王璐', '确定', '分段业绩人', '叶知秋', '宋雅雯', '确定')
  expect(await tapFor(page, '提交')).toBe('请上传支付凭证')
  await upload(page)
  await page.type('请输入备注', '生日当天')

  fail(createOrder, { msg: '资产已被兑换，请重新选择' })
  expect(await tapFor(page, '提交')).toBe('资产已被兑换，请重新选择')
  fail(createOrder, null)
  page.find('提交').click()
  expect(await tapFor(page, '提交')).toBe('兑换订单创建成功')
  await page.tap('提交')
  const [refused, ...others] = bodiesOf(createOrder)
  expect(others).toEqual([refused])
  expect(refused).toEqual({
    createType: 'card',
    counselor: 3303,
    revenueFlag: 1,
    convertFlag: 1,
    treatmentCardOrderSaveCmd: {
      storeId: 34,
      userId: 506,
      customPayPrice: '',
      payMode: 'wxAndWallet',
      certificate: ['https://files.test/a.png'],
      remark: '生日当天',
      counselor: 3303,
      revenueFlag: 1,
      createTime: '2026-12-22 14:26:08',
      sellers: [
        { saleId: 3002, amount: '30.56', type: 1 },
        { saleId: 3103, amount: '', type: 1 },
      ],
      treatmentCardId: 501,
      convertOrderParams: {
        isSupplementAmount: 1,
        supplementAmount: 1880,
        selectAssetList: [
          { itemId: 7014, itemType: 'customer_service', averageAmount: 20, num: 5 },
          { itemId: 502, itemType: 'customer_card', averageAmount: 0, num: 1, cardNo: 'XK20261103002' },
        ],
      },
    },
  })
  await page.wait(1500)
  expect([page.route, page.handedBack]).toEqual(['pages/opener', [['renewed']]])

  const reply = await getOrderList({ pageNum: 1, orderType: 'card', convertFlag: 1 } as never)
  expect(reply.data?.records.find(({ customerId }) => `${customerId}` === '506')).toMatchObject({
    walletPayPrice: 0.1,
    payPrice: 1879.9,
  })
  const left = await getCustomerAssets({ storeId: 34, customerId: 506 })
  expect([left.data?.serviceItemList, left.data?.cardItemList?.length]).toEqual([[], 1])
})

test('the card by which it is opened is chosen, and services make up a private one', async () => {
  const query = { type: 'personal', customerId: 506, nickname: '周建国', defaultCardNo: 'XK20260902004' }
  const page = await open(route, query)
  expect([page.has('周建国'), page.has('¥300')]).toEqual([true, true])
  await page.tapAll('下一步', '选择服务项目', '眼周护理', '深层补水护理')
  await page.tapAll('确认')
  // 168 and 398, less the card
  expect(supplement(page)).toBe('266')
  // what is given costs nothing, but a service that is only given counts once
  await page.tapAll(['增加', 1], ['减少', 0])
  expect(supplement(page)).toBe('266')
  await page.tapAll(['增加', 0], ['增加', 0])
  expect(supplement(page)).toBe('434')

  expect(await tapFor(page, '提交')).toBe('请输入项目卡名称')
  await page.type('请输入私人项目卡名称', '生日礼')
  const days = page.field('请输入有效期天数')
  days.dispatchEvent(new Event('focusout', { bubbles: true }))
  await page.settle()
  expect(days.value).toBe('1')
  await page.type('请输入有效期天数', '123456')
  expect(days.value).toBe('99999')
  await page.tapAll('补充差额', '计入门店营收')
  expect(page.has('收款方式')).toBe(false)
  expect(await tapFor(page, '提交')).toBe('请上传支付凭证')
  phone.choosePictures.mockResolvedValueOnce([picture('card.png')]).mockResolvedValueOnce([picture('a.png')])
  await page.tapAll('上传图片', '上传图片', '提交')
  expect(bodiesOf(createOrder)).toEqual([
    {
      createType: 'personal_card',
      counselor: '',
      revenueFlag: 0,
      convertFlag: 1,
      personalTreatmentCardOrderSaveCmd: expect.objectContaining({
        userId: '506',
        payMode: '',
        cardName: '生日礼',
        effectiveDay: 99999,
        salePrice: 734,
        url: 'https://files.test/card.png',
        certificate: ['https://files.test/a.png'],
        treatmentCardServiceList: [
          { goodName: '眼周护理', goodsId: 7003, itemCount: 2, sendCount: 1 },
          { goodName: '深层补水护理', goodsId: 7001, itemCount: 1, sendCount: 0 },
        ],
      }),
    },
  ])
})

test('a card that comes late is not given up for another member', async () => {
  fail(getCustomerAssets, { delay: 500 })
  const page = await open(route, { customerId: 506, nickname: '周建国', defaultCardNo: 'XK20260902004' })
  await page.tapAll('选择客户', '何丽华', '确定')
  await page.wait(500)
  expect([page.has('何丽华'), page.has('已选')]).toEqual([true, false])
})

test('a typed supplement stays until something else changes, and the wallet follows it', async () => {
  const page = await open(route)
  await page.tapAll('选择客户', '何丽华', '确定', '选择资产', '肩颈舒缓', '确认', '下一步')
  await page.tapAll('选择项目卡', '新客焕肤体验卡', '确认')
  const isChosen = (way: string) => page.find(way).getAttribute('aria-pressed')
  expect(supplement(page)).toBe('30')
  await page.tap('余额( ¥50)')
  await page.type('请输入补充差额', '50')
  expect(isChosen('余额( ¥50)')).toBe('true')
  await page.type('请输入补充差额', '50.5')
  expect([page.has('余额( ¥50) + 支付宝( ¥0.5)'), await tapFor(page, '提交')]).toEqual([true, '请选择收款方式'])
  await page.tapAll('上一步', 'x1', '增加', '下一步')
  expect([supplement(page), isChosen('余额( ¥50)')]).toEqual(['0', 'false'])
})

test('another member takes the assets along, the same one keeps them', async () => {
  const page = await open(route)
  await giveUp(page)
  await page.tapAll('选择客户', '确定')
  expect(page.has('已选2项')).toBe(true)
  fail(getCustomerAssets, { msg: '系统繁忙' })
  await page.tap('选择资产')
  expect([page.toast, page.has('肩颈畅享时卡')]).toEqual(['系统繁忙', true])
  await page.tapAll('关闭', '选择客户', '何丽华', '确定')
  expect(page.has('已选')).toBe(false)
  await page.tap('选择资产')
  expect([page.has('重新加载'), page.has('肩颈畅享时卡')]).toEqual([true, false])
})

test('the popups change the form only when they are confirmed', async () => {
  const page = await open(route)
  await giveUp(page)
  await page.tapAll('选择资产', '重置', '关闭')
  expect(page.has('已选2项')).toBe(true)
  await page.tap('选择资产')
  expect(page.ticked).toEqual(['肩颈畅享时卡'])
  await page.type('输入项目卡名称搜索', '(')
  expect(page.has('补水护理套卡')).toBe(false)
  await page.type('输入项目卡名称搜索', '套卡')
  await page.tap('查看项目')
  expect(page.has('深层补水护理 - 购买5次 - 赠送1次')).toBe(true)
  await page.tapAll('关闭', '补水护理套卡', '服务项目')
  expect(page.has('x5')).toBe(true)
  await page.tapAll('头皮养护舒缓', '确认')
  expect([page.has('服务项目: 1'), page.has('项目卡: 2')]).toEqual([false, true])
  // the other step takes nothing of it
  await page.tapAll('下一步', '上一步', '选择资产')
  expect(page.field('输入项目名称搜索')).toBeTruthy()
  await page.tap('项目卡')
  expect(page.field('输入项目卡名称搜索').value).toBe('套卡')
})

test('no asset goes without a count, also where the field still has the focus', async () => {
  const page = await open(route)
  await giveUp(page)
  await page.tapAll('选择资产', '服务项目', 'x5')
  const count = page.field('数量')
  count.focus()
  count.value = '0'
  count.dispatchEvent(new Event('input', { bubbles: true }))
  await page.settle()
  await page.tap('确认')
  expect(page.has('x1')).toBe(true)
})

test('while the balance is on its way nothing is sent, and one that doesn’t come holds up nobody', async () => {
  fail(getCompanySettingConfig, { msg: '' })
  const page = await open(route)
  fail(getMemberBalance, { delay: 500 })
  await page.tapAll('选择客户', '何丽华', '确定', '选择资产', '肩颈舒缓', '确认', '下一步')
  await page.tapAll('选择项目卡', '新客焕肤体验卡', '确认', '补充差额', '提交')
  expect(sent(createOrder)).toEqual([])
  await page.wait(500)
  await page.tapAll('补充差额', '余额( ¥50)', '上一步')
  fail(getMemberBalance, 'silent')
  await page.tapAll('选择客户', '林晓燕', '确定', '选择资产', '眼周护理', '确认', '下一步')
  expect(page.has('余额(')).toBe(false)
  await page.tap('微信')
  // the settings are unknown: no voucher and no floor is asked for
  await page.type('请输入补充差额', '1')
  fail(createOrder, 'silent')
  await page.tap('提交')
  expect([page.loading, page.toast]).toEqual(['', '网络开小差啦，请稍后再试'])
  fail(createOrder, 'empty')
  await page.tap('提交')
  expect(sent(createOrder)).toHaveLength(1)
  await page.tap('继续')
  expect(page.toast).toBe('网络开小差啦，请稍后再试')
  fail(createOrder, null)
  await page.tapAll('提交', '继续')
  expect([sent(createOrder).length, page.toast]).toEqual([3, '兑换订单创建成功'])
})
