import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import { goodsStoreFindList, verifyConsumeRollback } from '@/common/net/generalApi'
import { verifyConsumeDetail, verifyConsumeList } from '@/common/net/orderApi'
import type { VerifyConsume } from '@/common/net/records/verify'
import { pageAt } from '@/shell'

const route = 'pages/chargeOffOrder/chargeOffOrderRecord'
const as = 'companyAdmin'
const all = { customerKeyWord: '', current: 1, size: 20, typeList: [], statusList: [], storeId: 34 }
const last = () => bodiesOf(verifyConsumeList).at(-1)
const card = (text: string) => [...document.querySelectorAll('article')].find(one => one.textContent!.includes(text))!
const buttons = (of: Element) => [...of.querySelectorAll('.acts button')].map(one => one.textContent!.trim())
const show = (...records: Partial<VerifyConsume>[]) =>
  answer(verifyConsumeList, () => ({ total: records.length, records: records.map((one, id) => ({ id, ...one })) }))

test('marks hold from the next load on, and the list is asked for as its store and search say', async () => {
  const page = await open(route, {}, { as })
  expect(last()).toEqual(all)
  await page.tapAll('筛选', '已拒绝', '待审核', '项目卡', '关闭')
  expect(sent(verifyConsumeList)).toHaveLength(1)
  await page.type('会员名称/消耗编号', '林晓燕')
  expect(sent(verifyConsumeList)).toHaveLength(1)
  await page.tap('搜索')
  const marks = { typeList: ['card'], statusList: ['1', '3'] }
  expect(last()).toEqual({ ...all, customerKeyWord: '林晓燕', ...marks })
  await page.tapAll('筛选', '重置')
  expect(last()).toEqual({ ...all, customerKeyWord: '林晓燕' })
  pageAt(0)!.offers.bindPickerChange!(...([{ companyId: '', companyName: '' }] as never[]))
  await page.settle()
  const { storeId: _, ...everywhere } = all
  expect(last()).toEqual({ ...everywhere, customerKeyWord: '林晓燕' })
})

const press = async (page: Screen, of: Element, name: string) => {
  ;[...of.querySelectorAll('button')].find(one => one.textContent!.trim() === name)!.click()
  await page.settle()
}

test('a consumption is taken back step by step; a button never opens the detail', async () => {
  const page = await open(route, {}, { as })
  fail(verifyConsumeRollback, { msg: '该消耗已回撤' })
  await press(page, card('待审核'), '拒绝')
  await page.tap('确定')
  expect([page.toast, page.route, sent(verifyConsumeList).length]).toEqual(['该消耗已回撤', route, 1])
  fail(verifyConsumeRollback, null)
  await press(page, card('待审核'), '同意')
  await page.tap('确定')
  expect([page.toast, page.route, card('待审核')]).toEqual(['回撤成功！', route, undefined])
  card('回撤完成').click()
  await page.settle()
  expect([page.route, page.has('回撤状态：回撤完成')]).toEqual([
    'pages/chargeOffOrder/recordDetails/recordDetails',
    true,
  ])
})

const person = { techId: 1, verifyTechName: '周敏' }
test.each<[record: Partial<VerifyConsume>, has: string[], lacks: string[]]>([
  [
    {
      verifyType: 'service',
      verifyStatus: '0',
      itemList: [
        {
          id: 1,
          servicePrice: 5,
          techItemList: [
            { ...person, serviceFee: 10 },
            { ...person, serviceFee: '2.5' },
          ],
        },
      ],
    },
    ['周敏,周敏', '手工费：¥12.50', '总服务价格：¥5.00', '自购项目消耗'],
    ['回撤状态', '会员签名', '创建时间'],
  ],
  [
    {
      verifyType: 'card',
      verifyStatus: '3',
      order: {},
      itemList: [
        {
          id: 1,
          servicePrice: 5,
          techItemList: [
            { ...person, serviceFee: 10 },
            { ...person, serviceFee: 20 },
          ],
        },
      ],
    },
    ['手工费：¥30', '消耗金额：5.00元', '回撤状态：回撤拒绝', '创建时间'],
    ['总服务价格', '¥30.00'],
  ],
  [
    { verifyType: 'meituan', itemList: [{ id: 1, verifyCode: '30001' }] },
    ['价格：0.00', '消耗券码：30001', '手工费：¥0'],
    [],
  ],
])('the detail of %j', async (record, has, lacks) => {
  answer(verifyConsumeDetail, () => ({ id: 1, ...record }))
  const page = await open('pages/chargeOffOrder/recordDetails/recordDetails', { verifyId: '1' }, { as })
  expect(has.filter(text => !page.has(text))).toEqual([])
  expect(lacks.filter(text => page.has(text))).toEqual([])
})

test('what a card says and offers', async () => {
  show(
    {
      verifyType: 'card',
      verifyStatus: '0',
      autograph: '',
      verifyCode: 'N1',
      itemList: [
        { id: 1, cardType: 'degree', verifyCode: 'K9', cardName: '十次卡', servicePrice: 1000 },
        { id: 2, servicePrice: 20.5 },
      ],
    },
    { verifyType: 'meituan', verifyStatus: '1', verifyCode: 'N2', itemList: [{ id: 1 }] },
    { verifyType: 'service', verifyStatus: '2', verifyCode: 'N3', autograph: 'a.png' },
  )
  await open(route, {}, { as })
  const texts = ['次 卡 K9', '十次卡', '手工费：0元', '消耗金额：1020.50元', '消耗金额￥1,000.00', '美容师：-']
  for (const text of texts) expect(card('N1').textContent).toContain(text)
  expect([buttons(card('N1')), card('N1').textContent!.includes('已签名')]).toEqual([['回撤', '签名'], false])
  expect([buttons(card('N2')), card('N2').textContent]).toEqual([
    ['拒绝', '同意'],
    expect.stringMatching(/券码.*待审核/s),
  ])
  expect([buttons(card('N3')), card('N3').textContent]).toEqual([[], expect.stringMatching(/0\.00元.*已签名/s)])
})

test('of one member it is only to be read, and ids stay as they are', async () => {
  const page = await open(route, { memberId: '9007199254740993' }, { as })
  expect(last()).toEqual({ ...all, memberId: '9007199254740993' })
  expect(() => page.find('新增消耗')).toThrow()
  show({ verifyStatus: '0', verifyCode: 'N1' })
  const other = await open(route, { memberId: '501' }, { as: 'storeAdmin' })
  expect([buttons(card('N1')), other.has('搜索')]).toEqual([[], true])
})

test('a company without stores asks for no records, and can still add one', async () => {
  answer(goodsStoreFindList, () => [])
  const page = await open(route, {}, { as })
  expect([page.has('暂无数据'), sent(verifyConsumeList)]).toEqual([true, []])
  await page.tap('新增消耗')
  expect([page.route, page.query]).toEqual([
    'pages/chargeOffOrder/chargeOffOrder',
    { isSelectStore: 'true', storeId: '' },
  ])
})
