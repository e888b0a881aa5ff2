import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer } from '#demo/kit'
import { bodiesOf, fail, open, picture, type Screen, sent } from '#demo/kit/testing'
import { getCustomerAsset } from '@/common/net/generalApi'
import { createOrder, getMemberBalance } from '@/common/net/offlineOrderApi'
import { openPage } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/singStore-staging/changeCard/create'
const list = 'pages/singStore-staging/changeCard/changeCard'

/** 林晓燕 gives up three uses of a service and the second of two cards that are called the same. */
async function giveUp(page: Screen) {
  await page.tapAll('选择客户', '林晓燕', '选择资产', '眼周护理', ['增加', 2], ['增加', 2], ['十次卡', 1], '确认')
}

const supplement = (page: Screen) => page.field('请输入补充差价').value

test('assets go for a project card: it stands in the list and the order, and they are gone', async () => {
  const page = await open(list)
  await page.tap('新增订单')
  await giveUp(page)
  expect([page.has('已选2项'), supplement(page)]).toEqual([true, ''])
  await page.tapAll('选择项目', '补水护理套卡', '确认')
  // 1980 less 3 × 99.9 and 6 × 128.88
  expect([page.has('转成的卡售价：1980'), supplement(page)]).toEqual([true, '907.02'])
  await page.tapAll('余额(¥500.00) + 微信(¥407.02)', '销售人', '周敏', '确认', '分段业绩', '叶知秋', '老客介绍')
  await page.type('添加备注', '生日当天')
  await page.tap('确认转卡')

  const body = {
    createType: 'card',
    counselor: 3301,
    revenueFlag: 1,
    convertFlag: 1,
    treatmentCardOrderSaveCmd: {
      storeId: 34,
      userId: 501,
      payMode: 'wxAndWallet',
      couponCode: '',
      sellers: [{ saleId: 3002, type: 1 }],
      counselor: '',
      certificate: [],
      orderSource: 'friend',
      createTime: '2026-12-22 14:26:08',
      remark: '生日当天',
      treatmentCardId: 501,
      convertOrderParams: {
        isSupplementAmount: true,
        supplementAmount: '907.02',
        selectAssetList: [
          { itemId: 503, itemType: 'customer_card', averageAmount: 128.88, num: 1, cardNo: 'XK20260105961' },
          { itemId: 7003, itemType: 'customer_service', averageAmount: 99.9, num: 3 },
        ],
      },
    },
  }
  expect(bodiesOf(createOrder)).toEqual([body])
  expect([page.route, page.toast, page.has('转成：补水护理套卡')]).toEqual([list, '', true])
  await page.wait(1000)
  expect(page.toast).toBe('转卡成功！')
  await page.tap('兑换前内容')
  expect(page.has('服务项目：眼周护理项目卡：十次卡')).toBe(true)
  await page.tap('转成：补水护理套卡')
  expect(page.has('兑换的资产内容（共2项')).toBe(true)

  const next = await open(route)
  await next.tapAll('选择客户', '林晓燕', '选择资产')
  expect([next.has('服务项目（共3项，已选0项）'), next.has('项目卡（共4项，已选0项）')]).toEqual([true, true])
})

test('asks for one thing at a time, from top to bottom, and makes a private project card', async () => {
  phone.choosePictures.mockResolvedValueOnce([picture('card.png')])
  const page = await open(route, {}, { as: 'companyAdmin' })
  const steps: [missing: string, mend: () => Promise<unknown>][] = [
    ['请选择门店', () => page.tapAll('选择门店', '花间美肤西湖店')],
    ['请选择客户', () => page.tapAll('选择客户', '何丽华')],
    ['请选择要兑换的资产', () => page.tapAll('选择资产', '肩颈舒缓 60分钟', '确认')],
    ['请选择要转成的项目卡', () => page.tap('转成私人项目卡')],
    ['请选择服务项目', () => page.tapAll('选择项目', '深层补水护理', '确认')],
    ['请填写项目卡名称', () => page.type('项目卡名称', '生日礼')],
    ['请填写有效期天数', () => page.type('有效期天数', '30.5')],
    ['请选择收款方式', () => page.type('请输入补充差价', '')],
    ['请输入补充差价', () => page.type('请输入补充差价', '0')],
    ['请选择收款方式', () => page.tap('补充差价')],
  ]
  for (const [missing, mend] of steps) {
    await page.tap('确认转卡')
    expect(page.toast).toBe(missing)
    await mend()
  }
  expect([page.has('收款方式'), page.has('订单来源'), bodiesOf(createOrder)]).toEqual([false, false, []])
  await page.type('购买次数', '2')
  await page.type('赠送次数', '1')
  await page.tapAll('上传图片', '计入门店营收', '确认转卡')
  expect(bodiesOf(createOrder)).toEqual([
    {
      createType: 'personal_card',
      counselor: '',
      revenueFlag: 0,
      convertFlag: 1,
      personalTreatmentCardOrderSaveCmd: expect.objectContaining({
        storeId: 34,
        userId: 502,
        payMode: '',
        cardName: '生日礼',
        effectiveDay: 30,
        salePrice: 796,
        revenueFlag: 0,
        treatmentCardServiceList: [{ goodName: '深层补水护理', goodsId: 7001, itemCount: 2, sendCount: 1 }],
        url: 'https://files.test/card.png',
        convertOrderParams: {
          isSupplementAmount: false,
          supplementAmount: '',
          selectAssetList: [{ itemId: 7011, itemType: 'customer_service', averageAmount: 268, num: 1 }],
        },
      }),
    },
  ])
})

test('nothing is given away twice; a refusal leaves the form, and no answer frees the button', async () => {
  const page = await open(route)
  await giveUp(page)
  await page.tapAll('选择项目', '补水护理套卡', '确认', '微信')
  const before = page.text
  fail(createOrder, { msg: '系统繁忙' })
  await page.tap('确认转卡')
  expect([page.toast, page.loading, page.text]).toEqual(['系统繁忙', '', `${before} 系统繁忙`])
  // once an answer was lost, it asks before each further try
  for (const [how, ...taps] of [['silent'], ['empty', '继续']] as const) {
    fail(createOrder, how)
    await page.tapAll('确认转卡', ...taps)
    expect([page.route, page.loading, page.toast]).toEqual([route, '', '网络开小差啦，请稍后再试'])
  }

  fail(createOrder, { delay: 300 })
  await page.tapAll('确认转卡', '继续', '确认转卡')
  await page.wait(0)
  expect(page.loading).toBe('加载中...')
  page.find('确认转卡').click()
  await page.wait(300)
  const [first, ...others] = bodiesOf(createOrder)
  expect(others).toEqual([first, first, first])
  expect(page.route).toBe('pages/opener')
})

test('an exchange that ends below another page closes when it shows again', async () => {
  const page = await open(route)
  await giveUp(page)
  await page.tapAll('选择项目', '补水护理套卡', '确认', '微信')
  fail(createOrder, { delay: 300 })
  page.find('确认转卡').click()
  await openPage(list)
  await page.wait(300)
  expect(page.route).toBe(list)
  await page.tap('返回')
  expect([page.route, bodiesOf(createOrder).length]).toEqual(['pages/opener', 1])
})

test('the supplement follows what is given and taken, and the wallet the supplement', async () => {
  const page = await open(route)
  const isChosen = (text: string) => page.find(text).getAttribute('aria-pressed')
  await page.tap('选择资产')
  expect(page.toast).toBe('请先选择客户')
  await page.tapAll('选择客户', '何丽华', '选择资产', '补水护理套卡')
  expect(page.has('-¥1980.00')).toBe(true)
  await page.tapAll('确认', '转成私人项目卡', '选择项目', '深层补水护理', '确认')
  // worth more than the new card
  expect([supplement(page), page.has('转成的卡售价：398'), page.has('余额(¥50.00)')]).toEqual(['0', true, true])
  await page.type('购买次数', '5')
  expect([supplement(page), page.has('余额(¥50.00) + 支付宝')]).toEqual(['10.00', false])
  await page.type('购买次数', '6')
  expect(supplement(page)).toBe('408.00')
  await page.tap('余额(¥50.00) + 支付宝(¥358.00)')
  // given uses cost nothing; a typed amount stays until something else changes, and is what the wallet counts with
  await page.type('请输入补充差价', '100.5')
  await page.type('赠送次数', '2')
  expect([supplement(page), isChosen('余额(¥50.00) + 支付宝(¥50.50)')]).toEqual(['100.50', 'true'])
  await page.tap('删除', 1)
  expect([supplement(page), page.has('转成的卡售价：-')]).toEqual(['', true])
})

test('another member, kind or store takes along what depended on it', async () => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  await page.tapAll('选择门店', '花间美肤西湖店')
  await giveUp(page)
  await page.tapAll('选择项目', '补水护理套卡', '确认', '转成私人项目卡', '选择项目', '深层补水护理', '确认')
  await page.type('项目卡名称', '生日礼')
  await page.tapAll('转成项目卡', '转成私人项目卡')
  expect([page.has('深层补水护理'), page.has('十次卡')]).toEqual([false, true])
  await page.tap('选择项目')
  await page.tapAll('深层补水护理', '确认', '销售人', '周敏', '确认')
  await page.tapAll('选择客户', '何丽华')
  expect([page.has('十次卡'), page.has('深层补水护理'), page.has('周敏')]).toEqual([false, false, true])
  await page.tapAll('选择门店', '花间美肤滨江店')
  expect([page.has('何丽华'), page.has('周敏')]).toEqual([false, false])
  // who holds nothing there can give up nothing
  await page.tapAll('选择客户', '何丽华', '选择资产')
  expect(page.has('私人项目卡（共0项，已选0项）')).toBe(true)
})

test('the picker gives back just what is ticked in it', async () => {
  const page = await open(route)
  await giveUp(page)
  await page.tap('选择要兑换的资产')
  const uses = () => [...document.querySelectorAll<HTMLInputElement>('.sheet .count input')].map(({ value }) => value)
  expect([page.has('服务项目（共4项，已选1项）'), page.has('项目卡（共5项，已选1项）'), uses()]).toEqual([
    true,
    true,
    ['1', '1', '3', '1'],
  ])
  await page.tapAll('生日礼遇私享卡', '关闭')
  expect(page.has('已选2项')).toBe(true)

  await page.tapAll('选择要兑换的资产', '生日礼遇私享卡')
  await page.type('输入项目/卡名称搜索', '十次')
  await page.tap('搜索')
  expect([page.has('服务项目（共0项，已选1项）'), page.has('项目卡（共2项，已选1项）')]).toEqual([true, true])
  await page.tapAll(['十次卡', 1], '确认')
  expect([page.has('已选2项'), page.has('生日礼遇私享卡'), page.has('十次卡')]).toEqual([true, true, false])
  await page.tapAll('选择要兑换的资产', '重置')
  expect(uses()).toEqual(['1', '1', '1', '1'])
  await page.tap('确认')
  expect(page.has('已选')).toBe(true)
  expect(page.has('眼周护理')).toBe(false)
})

test('no other assets are there to tap, whatever becomes of the request', async () => {
  const page = await open(route)
  await giveUp(page)
  fail(getCustomerAsset, { msg: '系统繁忙' })
  await page.tap('选择要兑换的资产')
  expect([page.toast, page.has('重新加载'), page.has('十次卡')]).toEqual(['系统繁忙', true, false])
  await page.tap('确认')
  expect(page.has('已选2项')).toBe(true)
  await page.tapAll('选择客户', '何丽华', '选择资产')
  expect(page.has('十次卡')).toBe(false)
  fail(getCustomerAsset, null)
  await page.tap('重新加载')
  expect([page.has('肩颈舒缓 60分钟'), page.has('私人项目卡（共0项，已选0项）')]).toEqual([true, true])
  expect(sent(getCustomerAsset).at(-1)).toEqual([{ customerId: '502', storeId: '34' }])
})

test('an asset without a name stands among the others and can be given up', async () => {
  const nameless = { itemId: 1, itemType: 'customer_service', itemName: null, price: 10, itemCount: 2 }
  answer(getCustomerAsset, () => ({ serviceItemList: [nameless] }))
  const page = await open(route)
  await page.tapAll('选择客户', '林晓燕', '选择资产', '-¥10', '确认')
  expect([page.has('已选1项'), page.has('-¥10')]).toEqual([true, true])
})

test('a balance that comes late belongs to the member it was asked for', async () => {
  const page = await open(route)
  fail(getMemberBalance, { delay: 500 })
  await page.tapAll('选择客户', '林晓燕')
  fail(getMemberBalance, null)
  await page.tapAll('选择客户', '何丽华')
  await page.wait(500)
  expect([page.has('余额(¥50.00)'), page.has('余额(¥500.00)')]).toEqual([true, false])
})

test('an answer that names no assets takes none from the form', async () => {
  const page = await open(route)
  const held = { itemId: 1, itemType: 'customer_service', itemName: '眼周护理', price: 10, itemCount: 2 }
  answer(getCustomerAsset, () => ({ serviceItemList: [held] }))
  await page.tapAll('选择客户', '林晓燕', '选择资产', '眼周护理', '确认')
  answer(getCustomerAsset, () => null)
  await page.tap('选择要兑换的资产')
  expect(page.has('重新加载')).toBe(true)
  await page.tap('确认')
  expect(page.has('眼周护理')).toBe(true)
})
