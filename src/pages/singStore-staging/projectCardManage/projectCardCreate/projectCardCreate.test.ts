import '#demo/kit/namedDays'
import { beforeEach, expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, picture, type Screen, sent } from '#demo/kit/testing'
import { switches } from '#demo/store/settings'
import { addCard, editCard, getProjectCardDetailYm, settingConfig } from '@/common/net/generalApi'
import { getProjectCardPage } from '@/common/net/orderApi'
import type { TreatmentCardBody } from '@/common/net/records/catalogue'
import { goBack, openPage, read } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const folder = 'pages/singStore-staging/projectCardManage'
const route = `${folder}/projectCardCreate/projectCardCreate`
const list = `${folder}/projectCardManage`
const price = (page: Screen) => page.field('输入售卖价').value

beforeEach(() => void phone.choosePictures.mockImplementation(async () => [picture('card.png')]))

/** Two services, of which the first is in the card twice, and once more for nothing. */
async function choose(page: Screen) {
  await page.tapAll('选择项目', '深层补水护理', ['增加', 0], ['增加', 1], '眼周护理', '确认')
}

/** All that a card needs. */
async function fill(page: Screen, name = '焕亮套卡') {
  await page.tap('上传图片')
  await page.type('输入项目卡名称', name)
  await page.type('输入售卖价', '1680.005')
  await page.type('购买后', '365')
  await choose(page)
}

test('a new card is on sale as it was typed, and stands in the list', async () => {
  const page = await open(list)
  await openPage(route)
  await page.settle()
  await fill(page)
  await page.type('输入原价', '1980')
  await page.tapAll('新客专享', '百分比', '每周')
  await page.type('输入新客专享价', '998')
  await page.type('输入新客限购次数', '1')
  await page.type('输入提成比例', '8')
  await page.type('输入使用频次', '02')
  await page.type('填写适合人群', '换季干燥的客人')
  await page.type('填写详情描述', '连做三次')
  await page.tapAll(['上传图片', 0], '图片', ['小程序可见', 0])
  await page.tapAll('保存', '保存')
  const [body] = bodiesOf(addCard)
  const link = 'https://files.test/card.png'
  expect(body).toEqual({
    url: link,
    name: '焕亮套卡',
    type: 'common',
    useCount: '',
    salePrice: '1680.00',
    originalPrice: '1980',
    newCustomerPrice: '998',
    newCustomerBuyCount: '1',
    commissionMode: '1',
    saleFee: 0,
    saleRate: '8',
    sendCount: 999999,
    isSale: '1',
    isMiniAppShow: '1',
    isAllStore: 0,
    treatmentCardStoreList: [{ storeId: 34, storeName: 'linxi' }],
    detailImg: '',
    text: '连做三次',
    treatmentCardServices: [
      { goodName: '深层补水护理', goodsId: 7001, itemCount: 2, sendCount: 1, consumedAmount: null },
      { goodName: '眼周护理', goodsId: 7003, itemCount: 1, sendCount: 0, consumedAmount: null },
    ],
    periodType: 0,
    periodOfValidity: '365',
    consumptionComputeType: 1,
    useType: 0,
    useFrequency: '2',
    treatmentCardMediaRecordImg: [link],
    otherDetail: { nursingPrinciples: '', suitable: '换季干燥的客人', homeCareSuggestions: '' },
  })
  expect([page.toast, sent(addCard).length, read('cardFirst')]).toEqual(['新增成功', 1, 1])
  await page.wait(1000)
  expect([page.route, page.has('焕亮套卡售卖中套 卡售卖价：¥1680｜已售：0')]).toEqual([list, true])
  const { data } = (await getProjectCardPage({ pageNum: 1, pageSize: 20, keyword: '焕亮套卡' } as never))!
  expect(data).toMatchObject({ total: 1 })
})

test('asks for one thing after the other, and marks all that is missing', async () => {
  const page = await open(route)
  await page.tapAll('次卡', '每月', '新客专享', '按自定义耗卡金额消耗')
  const steps: [missing: string, mend: () => Promise<unknown>][] = [
    ['请选择项目卡主图', () => page.tap('上传图片')],
    ['输入项目卡名称', () => page.type('输入项目卡名称', '十次卡')],
    ['请输入使用频次', () => page.type('输入使用频次', '4')],
    ['请输入使用总次数', () => page.type('输入使用总次数', '12000.5')],
    ['输入新客专享价', () => page.type('输入新客专享价', '1')],
    ['输入新客限购次数', () => page.type('输入新客限购次数', '1')],
    ['请输入有效期', () => page.tapAll('选择日期', '关闭')],
    ['请选择有效日期', () => page.tapAll('选择日期', '确定')],
    ['请选择使用服务', () => page.tapAll('选择项目', '眼周护理', '确认').then(() => page.type('输入金额', '0'))],
    ['请输入自定义耗卡金额', () => page.type('输入金额', '68.5').then(() => page.type('输入原价', '50'))],
    ['原价不能小于售卖价', () => page.type('输入原价', '68.5')],
  ]
  await page.tap('保存')
  expect(document.querySelectorAll('.wrong')).toHaveLength(8)
  for (const [missing, mend] of steps) {
    await page.tap('保存')
    expect([page.toast, sent(addCard).length]).toEqual([missing, 0])
    await mend()
  }
  await page.tap('保存')
  expect(bodiesOf(addCard)).toMatchObject([
    { type: 'degree', useCount: 9999, salePrice: 68.5, periodType: 2, periodOfValidityDate: '2026-12-22' },
  ])
})

test('the price is made of what each paid use is worth', async () => {
  const page = await open(route)
  await page.type('输入售卖价', '9')
  await choose(page)
  await page.tap('按自定义耗卡金额消耗')
  expect(price(page)).toBe('964')
  await page.type('自定义耗卡金额', '0.1')
  await page.tap('删除', 1)
  expect(price(page)).toBe('0.2')
  await page.tap('增加')
  expect(price(page)).toBe('0.3')
  // a tap on what is chosen leaves all as it is
  await page.tapAll('按自定义耗卡金额消耗', '套卡')
  expect(price(page)).toBe('0.3')
  await page.tap('次卡')
  expect(price(page)).toBe('0.1')
  // an amount that was typed survives another choice of services
  await page.tapAll('选择项目', '眼周护理', '确认')
  expect(price(page)).toBe('168.1')
  await page.tap('时卡')
  expect([price(page), page.has('按自定义耗卡金额消耗'), page.has('自定义耗卡金额：')]).toEqual(['', false, false])
})

test('a choice of services counts once it is confirmed, whatever was searched for', async () => {
  const page = await open(route)
  await choose(page)
  await page.tap('选择项目')
  await page.type('搜索服务项目名称', '舒敏')
  await page.tapAll('搜索', '舒敏修护', '已选：3个', '深层补水护理', '关闭', '关闭')
  expect([page.has('已选 2 项'), page.has('深层补水护理')]).toEqual([true, true])

  await page.tap('选择项目')
  await page.type('搜索服务项目名称', '舒敏')
  await page.tapAll('搜索', '舒敏修护', '确认')
  expect(page.has('已选 3 项')).toBe(true)
  await page.tap('选择项目')
  await page.tapAll(['增加', 0], '添加项目')
  goBack()
  await page.settle()
  await page.tap('确认')
  const counts = [...document.querySelectorAll<HTMLInputElement>('[aria-label=数量]')].map(({ value }) => value)
  expect(counts).toEqual(['3', '1', '1', '0', '1', '0'])
})

/** What the editor sends for a stored card, beside what it is told to send for any. */
const kept = ({ id, name, type, periodType, isSale, isMiniAppShow }: Partial<TreatmentCardBody>) => ({
  id,
  name,
  type,
  periodType,
  isSale,
  isMiniAppShow,
})
test.each([
  [501, { periodOfValidity: 365, originalPrice: 2680, text: '<p>连做三次，<b>补水更持久</b>。</p>' }],
  [502, { periodOfValidity: 90, useType: 0, useFrequency: 2, consumptionComputeType: 1, saleRate: 8, saleFee: 0 }],
  [
    503,
    {
      useCount: 10,
      treatmentCardServices: [
        { goodsId: 7013, itemCount: 0 },
        { goodsId: 7021, itemCount: 0 },
      ],
    },
  ],
  [506, { newCustomerPrice: 99, newCustomerBuyCount: 1, treatmentCardServices: [{ consumedAmount: 98 }, {}] }],
  [507, { useType: 1, useFrequency: 4 }],
])('card %s is saved as it was stored when nothing is changed', async (cardId, fields) => {
  const { data } = (await getProjectCardDetailYm(cardId))!
  phone.choosePictures.mockResolvedValueOnce([picture('card.png')])
  const page = await open(route, { cardId })
  if (!data!.url) await page.tap('上传图片')
  await page.tap('保存')
  expect([page.toast, page.has('保存并继续')]).toEqual(['编辑成功', false])
  const [body] = bodiesOf(editCard)
  expect(body).toMatchObject({ ...kept(data!), ...fields })
  expect('periodOfValidity' in body!).toBe(cardId !== 507)
  expect('useType' in body!).toBe('useType' in fields)
})

test('a course keeps what only its stored card knows of its services', async () => {
  const { data } = (await getProjectCardDetailYm(504))!
  const page = await open(route, { cardId: 504 })
  expect(page.ticked.filter(name => /[套时次]卡/.test(name!))).toEqual([])
  await page.tap('保存')
  expect(bodiesOf(editCard)).toMatchObject([{ type: 'course', treatmentCardServices: data!.treatmentCardServices }])
})

test('what is stored is never saved away while something about it is unknown', async () => {
  fail(settingConfig, { msg: '系统繁忙' })
  fail(getProjectCardDetailYm, { msg: '项目卡加载失败' })
  const page = await open(route, { cardId: 501 })
  expect([page.has('项目卡加载失败') || page.toast, page.has('保存')]).toEqual([true, false])
  fail(getProjectCardDetailYm, null)
  await page.tapAll('重新加载', '保存')
  expect([page.toast, sent(editCard).length]).toEqual(['系统繁忙', 0])
  fail(settingConfig, null)
  switches.value.cardwimmediately = '0'
  switches.value.carddescription = '0'
  await page.tap('保存')
  expect(bodiesOf(editCard)).toMatchObject([
    { isSale: 1, text: '', detailImg: '/static-html/care.png,/static-html/film.mp4' },
  ])
})

test('one card after the other; what is typed of the next one is not lost', async () => {
  const page = await open(route)
  await fill(page)
  fail(addCard, { msg: '名称已存在' })
  await page.tap('保存并继续')
  expect([page.toast, page.field('输入项目卡名称').value]).toEqual(['名称已存在', '焕亮套卡'])
  fail(addCard, null)
  await page.tap('保存并继续')
  expect([page.toast, page.field('输入项目卡名称').value, page.has('已选 0 项')]).toEqual(['新增成功', '', true])
  await page.wait(1000)
  await fill(page, '第二张')
  await page.type('首次使用后', '30')
  goBack()
  await page.settle()
  expect(page.text).toContain('解释说明您填写的内容还未保存，是否保留此次填写的内容？')
  await page.tap('保留')
  expect([page.route, read('cardProject') !== undefined]).toEqual(['pages/opener', true])
  await openPage(route, { navigateBack: 1 })
  await page.settle()
  expect([page.field('输入项目卡名称').value, page.has('已选 2 项')]).toEqual(['第二张', true])
  await page.tap('保存并继续')
  expect(page.route).toBe('pages/opener')
  expect(bodiesOf(addCard).slice(1)).toMatchObject([
    { isSale: '1', periodType: 0, periodOfValidity: '365' },
    { isSale: '0', periodType: 3, periodOfValidity: '30' },
  ])
})

test('an untouched form is left without a question', async () => {
  const page = await open(route)
  await page.tap('详情信息')
  goBack()
  await page.settle()
  expect(page.route).toBe('pages/opener')
})

test('what the kinds and the modes mean is told without choosing them', async () => {
  const page = await open(route)
  await page.tap('项目卡类型说明')
  expect(page.text).toContain('【次卡】: 限制卡可用的次数。')
  await page.tapAll('我知道了', '按自定义耗卡金额消耗规则')
  expect(page.text).toContain('规则描述')
  await page.tap('关闭')
  expect(page.ticked).toContain('按单项目售价比例均摊')
})

test('cases that came only as the page of the card shows them are kept', async () => {
  const { data } = (await getProjectCardDetailYm(501))!
  answer(getProjectCardDetailYm, () => ({ ...data!, treatmentCardMediaRecordImg: null as never }))
  const page = await open(route, { cardId: 501 })
  await page.tap('保存')
  expect(bodiesOf(editCard)[0]!.treatmentCardMediaRecordImg).toEqual(data!.mediaRecordList!.map(({ url }) => url))
})
