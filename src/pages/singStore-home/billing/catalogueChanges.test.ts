import { expect, test } from 'vitest'
import { answer } from '#demo/kit/testing'
import { emptyForm } from '@/business/order/billing/billingForm'
import { orderBody } from '@/business/order/billing/body'
import type { BillingKind } from '@/business/order/billing/form'
import { chosenWithin } from '@/business/order/billing/lineText'
import { seviceTotal } from '@/business/order/billing/money'
import { renewed } from '@/business/order/billing/soldLines'
import { getOrderEditParams } from '@/common/net/offlineOrderApi'
import { getOrderDetail, getServicePage, getSuitPage } from '@/common/net/orderApi'
import type { BillingLineItem, SuitRule, TreatmentCardService } from '@/common/net/records/item'
import type { Order, OrderDetail, OrderEditItem, OrderEditView } from '@/common/net/records/order'
import { formOf, orderDetails } from './editedOrder'

/** Orders of two pieces each, and a catalogue that has changed since they were made. */

interface Sale {
  kind: BillingKind
  /** One piece, in the list, as it was sent and as it was counted. A course card may have no price of its own. */
  listed?: number
  sent?: number
  costs: number
  /** For both. */
  paid: number
  /** Of a course card. */
  ofService?: number
}

const course = { kind: '项目卡', costs: 268, ofService: 268 } as const
const sales: Record<string, Sale> = {
  'a service': { kind: '服务项目', listed: 398, sent: 398, costs: 398, paid: 796 },
  'a service, with a discount': { kind: '服务项目', listed: 398, sent: 398, costs: 398, paid: 700 },
  'a service, changed': { kind: '服务项目', listed: 398, sent: 350, costs: 350, paid: 700 },
  'a service, given away': { kind: '服务项目', listed: 398, sent: 0, costs: 0, paid: 0 },
  'a service of a private card': { kind: '私人项目卡', listed: 168, sent: 168, costs: 168, paid: 336 },
  'a service of a private card, changed': { kind: '私人项目卡', listed: 168, sent: 100, costs: 100, paid: 200 },
  'a card': { kind: '项目卡', listed: 1980, sent: 1980, costs: 1980, paid: 3960 },
  'a card, with a discount': { kind: '项目卡', listed: 1980, sent: 1980, costs: 1980, paid: 3000 },
  'a card, changed': { kind: '项目卡', listed: 1980, sent: 1800, costs: 1800, paid: 3600 },
  'a course card': { kind: '项目卡', listed: 3980, sent: 3980, costs: 268, paid: 536, ofService: 268 },
  'a course card, with a discount': { kind: '项目卡', listed: 3980, sent: 3980, costs: 268, paid: 500, ofService: 268 },
  'a course card, changed': { kind: '项目卡', listed: 3980, sent: 240, costs: 240, paid: 480, ofService: 268 },
  'a free course card': { ...course, listed: 0, sent: 0, paid: 536 },
  'a free course card, with a discount': { ...course, listed: 0, sent: 0, paid: 200 },
  'a course card without a price': { ...course, paid: 536 },
  'a course card without a price, with a discount': { ...course, paid: 200 },
  'a course card below its service': { ...course, listed: 99, sent: 99, paid: 536 },
  'a course card below its service, with a discount': { ...course, listed: 99, sent: 99, paid: 200 },
  'a course card at its service’s price': { ...course, listed: 268, sent: 268, paid: 536 },
  'a course card at its service’s price, with a discount': { ...course, listed: 268, sent: 268, paid: 200 },
  'a suit': { kind: '套装', listed: 888, sent: 888, costs: 888, paid: 1776 },
  'a suit, with a discount': { kind: '套装', listed: 888, sent: 888, costs: 888, paid: 1700 },
  'a suit, changed': { kind: '套装', listed: 888, sent: 800, costs: 800, paid: 1600 },
  goods: { kind: '商品', listed: 30, sent: 30, costs: 30, paid: 60 },
  'goods, changed': { kind: '商品', listed: 30, sent: 25, costs: 25, paid: 50 },
}

/** What the catalogue says by now. */
interface Today {
  dearer?: number
  isGone?: true
  /** Uses that a card gives on top, and those that it is sold with. */
  sendCount?: number
  itemCount?: number
  /** By how much the platform goes below the list. */
  platform?: number
}
const changes: Record<string, Today> = {
  raised: { dearer: 12 },
  lowered: { dearer: -12 },
  withdrawn: { isGone: true },
  'spec gone': { itemCount: 8 },
  'gift changed': { sendCount: 2 },
  'platform price new': { platform: 40 },
  'raised, platform price new': { dearer: 12, platform: 40 },
}

const id = 7
const rules = [{ id: 1, name: '', suitId: id, maxVal: 1, selectVal: 1, suitRuleItemList: [] }] as SuitRule[]
const types: Partial<Record<BillingKind, Partial<Order>>> = {
  项目卡: { orderType: 'card' },
  私人项目卡: { orderType: 'card', isPersonal: '1' },
  套装: { orderType: 'service', suitFlag: 1 },
  商品: { orderType: 'goods' },
}

/** The item's row in the store's list. */
function rowOf({ kind, listed, ofService = 0 }: Sale, { dearer = 0, platform, itemCount = 10, sendCount = 0 }: Today) {
  const price = (listed ?? 0) + dearer
  const service: TreatmentCardService = { id: 1, goodsId: 71, goodName: '', itemCount, sendCount }
  const rows: Partial<Record<BillingKind, BillingLineItem>> = {
    项目卡: {
      id,
      type: ofService ? 'course' : 'common',
      salePrice: listed === undefined ? undefined : price,
      treatmentCardServices: [{ ...service, salePrice: ofService + dearer }],
    },
    套装: { id, salePrice: price, suitRuleList: rules },
    商品: { id, goodsId: id },
  }
  return rows[kind] ?? { goodsId: id, price, terracePrice: platform && price - platform }
}

function serve(sale: Sale, today: Today) {
  const { kind, listed, sent, paid, ofService } = sale
  const row = rowOf(sale, today)
  const [own] = (!today.isGone && row.treatmentCardServices) || []
  const item = {
    goodsId: id,
    itemId: id,
    goodsName: '',
    goodsNum: 2,
    goodsPrice: listed ?? ofService,
    goodsSpec: '{"容量":"50ml"}',
  }
  const inCard = { goodsId: id, goodName: '', price: listed, itemCount: 2 }
  const order = {
    id: 1,
    orderType: 'service',
    payPrice: paid,
    totalPrice: paid,
    customerId: 5,
    ...types[kind],
  } as Order
  answer(
    getOrderDetail,
    () =>
      ({
        order,
        member: { customerNickname: '林晓燕' },
        store: { id: 3 },
        items: [{ ...item, cardType: row.type, treatmentCarMemberGoodsServiceList: [inCard] }],
      }) as unknown as OrderDetail,
  )
  const sold = { goodsId: 71, originalItemCount: 10, changePrice: ofService }
  const entries: Partial<Record<BillingKind, OrderEditItem>> = {
    项目卡: {
      id,
      type: row.type,
      changePrice: sent,
      orderItemGoodsPrice: listed,
      serviceGoods: ofService ? [sold] : [],
      treatmentCardServices: own && [own],
    },
    私人项目卡: { serviceGoods: [{ goodsId: id, changePrice: sent }] },
    套装: { suit: { id }, goodsCount: 2, changePrice: sent },
    商品: { goodsId: id, specPriceId: today.itemCount ? undefined : 11, changePrice: sent },
  }
  const entry = entries[kind] ?? { serviceId: id, num: 2, changePrice: sent, service: today.isGone ? undefined : row }
  answer(getOrderEditParams, (): OrderEditView => ({ selectItem: [entry] }))
  const records = today.isGone ? [] : [row]
  answer(getServicePage, () => ({ records }) as never)
  answer(getSuitPage, () => ({ records }) as never)
  return row
}

async function read(sale: Sale, today: Today) {
  const row = serve(sale, today)
  const { data } = await orderDetails(1, 3)
  const form = { ...emptyForm(), ...formOf(data!) }
  return { row, form, line: form.service[0]! }
}

const costOf = ({ kind: billingType }: Sale, line: BillingLineItem) =>
  Number(seviceTotal({ billingType, service: [{ ...line, buyNum: 1 }] }))

/** Every price that goes out, and the amount that was received. */
function bodyOf(form: Awaited<ReturnType<typeof read>>['form']) {
  const text = JSON.stringify(orderBody({ ...form, type: 'edit' }, { storeId: 3, payMode: 'wx', inRevenue: true }))
  const all = (name: string) =>
    [...text.matchAll(new RegExp(`"${name}":"?([\\d.]+)`, 'g'))].map(([, found]) => Number(found))
  return { sent: all('changePrice'), paid: all('customPayPrice') }
}

const cases = Object.keys(sales).flatMap(what => Object.keys(changes).map(change => [what, change] as const))

test.each(cases)('%s costs what it was sold for: %s', async (what, change) => {
  const sale = sales[what]!
  const today = changes[change]!
  const { row, form, line } = await read(sale, today)
  expect(costOf(sale, line)).toBe(sale.costs)
  const sent = sale.sent === undefined || (sale.kind === '套装' && today.isGone) ? [] : [sale.sent]
  expect(bodyOf(form)).toEqual({ sent, paid: [sale.paid] })
  const before = sale.ofService ?? sale.listed!
  const isChanged = sale.costs !== before
  expect(line.oldPrice).toBe(isChanged ? before : undefined)

  if (today.isGone) return
  if (sale.ofService) expect(chosenWithin(line)).toContain(`￥${sale.ofService}`)
  expect(costOf(sale, renewed(sale.kind, line, row, true))).toBe(sale.costs)
  // goods take their price along with their spec
  const { dearer = 0, platform = 0 } = sale.kind === '商品' ? {} : today
  const offered = before + dearer - (row.terracePrice === undefined ? 0 : platform)
  expect(costOf(sale, renewed(sale.kind, line, row, false))).toBe(isChanged ? sale.costs : offered)
})
