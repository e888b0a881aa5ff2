import { holdsMoney } from '@/business/order/states'
import { getNotConsumeDetailPage, getNotConsumeTabs } from '@/common/net/dashboardApi'
import type { ConsumePageQuery, ConsumeRecord, ConsumeStatistics } from '@/common/net/records/technicianFigures'
import type { UnusedKind, UnusedQuery, UnusedRecord } from '@/common/net/records/unused'
import { $day, today } from '@/common/utils/day'
import { listOf } from '@/common/utils/listOf'
import { type Money, rounded, sum } from '@/common/utils/money'
import { monthBounds } from '@/common/utils/months'
import { coupons } from '../gift/coupons'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { members } from '../member/members'
import { orders, type SampleOrder } from '../order/orders'
import { ago, whileOpen } from '../store/openingHours'
import { stores } from '../store/stores'
import { consumedIn, type SomeFigures, unusedIn } from './companyFigures'

/** What the figures of consumed and unused things are made of: so many records that they come to what the home says. */

/** Parts of several sizes that come to the whole. */
function partsOf(whole: number, many: number): number[] {
  const weights = Array.from({ length: many }, (_, at) => 3 + ((at * 3) % 5))
  const all = sum(weights)
  let given = 0
  let weighed = 0
  return weights.map((weight, at) => {
    weighed += weight
    const until = at === many - 1 ? whole : Math.round((whole * weighed) / all)
    const part = rounded(until - given)
    given = until
    return part
  })
}

const soldAs = (type: string) =>
  orders.rows.filter(order => holdsMoney(order) && order.orderType === type && order.items.length)
const nth = <One>(list: One[], at: number) => list[at % list.length]!

const customerAt = (at: number) => {
  const { nickname: customerName, mobilePhone: customerPhone } = nth(members.rows, at)
  return { customerName, customerPhone }
}

const couponAt = (at: number) => {
  const { name: couponName, goodsName, useRule, reductionPrice, reductionRate, spendingPrice } = nth(coupons.rows, at)
  const couponGoodsList = listOf(goodsName as string[]).map(one => ({ goodsName: one }))
  const expireTime = $day().add(30, 'day').format('YYYY-MM-DD')
  return { couponName, useRule, reductionPrice, reductionRate, spendingPrice, couponGoodsList, expireTime }
}

const kinds = {
  card: ['cardVerifyAmount', '项目卡'],
  service: ['serviceVerifyAmount', '已购项目'],
  third: ['thirdVerifyAmount', '团购平台'],
  balance: ['walletVerifyAmount', '余额'],
  coupon: ['couponVerifyAmount', '优惠券'],
  give: ['giveVerifyAmount', '赠送'],
} as const
type Kind = keyof typeof kinds

function recordOf(order: SampleOrder, kind: Kind, amount: number, at: number, time: string): ConsumeRecord {
  const { goodsName = '', goodsImg, goodsPrice, typeName } = order.items[0]!
  const item = {
    itemImage: goodsImg,
    itemName: goodsName,
    itemType: kind,
    remark: typeName,
    createTime: time,
    totalAmount: goodsPrice,
    servicePrice: amount,
    practicalAmount: amount,
    verifyItemTypeName: kinds[kind][1],
  }
  return {
    ...customerAt(at),
    id: `${kind}${at}`,
    orderId: order.id,
    orderCode: order.orderCode,
    verifyCode: `XH${time.replace(/\D/g, '')}${at}`,
    verifyType: kind === 'third' ? 'meituan' : kind,
    goodsName,
    discountsAmount: at % 3 ? 0 : 20,
    payTime: time,
    itemList: [item],
    ...(kind === 'balance' && { walletUrl: goodsImg, walletPrice: amount }),
    ...(kind === 'coupon' && {
      ...couponAt(at),
      presentPrice: amount,
      startDate: $day(time).startOf('month').format('YYYY-MM-DD'),
      expireDate: $day(time).endOf('month').format('YYYY-MM-DD'),
      startHour: '09:00',
      expireHour: '21:00',
    }),
  }
}

/** Of one store and kind, the last one first. */
function consumedOf(kind: Kind, query: SomeFigures): ConsumeRecord[] {
  const all = consumedIn(query)
  const amount = all[kinds[kind][0]]
  const counts: Record<string, number> = { service: all.serviceVerifyCount, coupon: all.couponVerifyCount }
  const sold = soldAs(kind === 'card' ? kind : 'service')
  const many = amount && (counts[kind] || Math.ceil(amount / 320))
  const last = $day(query.endDate && query.endDate < today() ? `${query.endDate} 20:30` : undefined)
  const minutes = last.diff(query.beginDate || today(), 'minute')
  // no two kinds or stores begin with the same customer or at the same time
  const apart = Object.keys(kinds).indexOf(kind) * 3 + Number(query.storeId) * 7
  return partsOf(amount, many).map((part, at) => {
    const time = last.subtract((minutes * (at + (apart % 10) / 10)) / many + (apart % 60), 'minute')
    return recordOf(nth(sold, at + apart), kind, part, at + apart, whileOpen(time).format('YYYY-MM-DD HH:mm:ss'))
  })
}

export function consumedBy({ itemType, storeId, ...query }: Partial<ConsumePageQuery>) {
  const asked = (itemType ? [itemType] : Object.keys(kinds)) as Kind[]
  const word = query.customerKeyWord ?? query.keyWord ?? ''
  return stores.rows
    .filter(({ id }) => !storeId || `${id}` === `${storeId}`)
    .flatMap(({ id, name }) =>
      asked.flatMap(kind =>
        consumedOf(kind, { ...(query as SomeFigures), storeId: id }).map(one => ({
          ...one,
          storeId: id,
          storeName: name ?? '',
        })),
      ),
    )
    .filter(({ customerName, customerPhone, orderCode }) =>
      `${customerName} ${customerPhone}${query.keyWord ? ` ${orderCode}` : ''}`.includes(word),
    )
    .sort((one, other) => (other.payTime ?? '').localeCompare(one.payTime ?? ''))
}

export function storesConsumed(query: object): ConsumeStatistics {
  const { serviceVerifyCount: serviceCount, ...figures } = consumedIn(query)
  return { ...figures, serviceCount }
}

const unusedKinds = ['service', 'card', 'give', 'coupon'] as const

function unusedOf(kind: Exclude<UnusedKind, ''>, storeId: SomeFigures['storeId']): UnusedRecord[] {
  const all = unusedIn({ storeId })
  const [amount, many]: [number, number] = {
    service: [all.serviceNotConsumeAmount, all.serviceNotConsumeCount] as [number, number],
    card: [all.cardNotConsumeAmount, Math.ceil(all.cardNotConsumeAmount / 2600)] as [number, number],
    give: [all.sendNotConsumeAmount, Math.ceil(all.sendNotConsumeAmount / 180)] as [number, number],
    coupon: [0, all.couponNotConsumeCount] as [number, number],
  }[kind]
  const time = (at: number) => ago(at * 7)
  return partsOf(amount, many).map((left, at) => {
    const itemType = kind === 'give' ? ['service', 'card'][at % 2]! : kind
    if (kind === 'coupon')
      return { ...customerAt(at), ...couponAt(at), useScope: at % 4 === 3 ? 'goods' : 'all', getTime: time(at) }
    const order = nth(soldAs(itemType), at)
    const { goodsName, goodsImg } = order.items[0]!
    return {
      ...customerAt(at),
      itemType,
      orderId: kind === 'give' ? null : order.id,
      orderCode: kind === 'give' ? null : order.orderCode,
      itemName: goodsName,
      itemUrl: goodsImg,
      payTime: time(at),
      createTime: time(at),
      [itemType === 'card' ? 'cardNotConsumeAmount' : kind === 'give' ? 'costAmount' : 'avgAmount']: left,
    }
  })
}
const unusedBy = (kind: UnusedKind, { storeId, customerKeyWord = '' }: Partial<UnusedQuery>) =>
  stores.rows
    .filter(({ id }) => !storeId || `${id}` === `${storeId}`)
    .flatMap(({ id, name }) => unusedOf(kind || 'service', id).map(one => ({ ...one, storeName: name ?? '' })))
    .filter(({ customerName, customerPhone }) => `${customerName} ${customerPhone}`.includes(customerKeyWord))

answer(getNotConsumeDetailPage, query => paged(unusedBy(query.itemType, query), query.requestPage))
answer(getNotConsumeTabs, query => {
  if (!query.customerKeyWord) return unusedIn({ storeId: query.storeId })
  const [services, cards, given, tickets] = unusedKinds.map(kind => unusedBy(kind, query))
  const left = (rows: UnusedRecord[] = []): Money =>
    sum(
      rows.flatMap(({ avgAmount, costAmount, cardNotConsumeAmount }) => [avgAmount, costAmount, cardNotConsumeAmount]),
    )
  return {
    serviceNotConsumeAmount: left(services),
    serviceNotConsumeCount: services!.length,
    cardNotConsumeAmount: left(cards),
    sendNotConsumeAmount: left(given),
    couponNotConsumeCount: tickets!.length,
  }
})

const month = monthBounds(today())
const at = (name: string) => `pages/home/operatorAndStoreHomeStatistics/${name}`
export const visits: Visits = {
  [at('consumeStatistics')]: { as: 'companyAdmin' },
  [at('consumeStatisticsOther')]: {
    as: 'companyAdmin',
    query: {
      storeName: '花间美肤西湖店',
      searchData: {
        itemType: '',
        storeId: 34,
        beginDate: month.beginDate.slice(0, 10),
        endDate: month.endDate.slice(0, 10),
        refundStatus: 'un_apply',
      },
    },
  },
  [at('notConsumeStatistics')]: { as: 'companyAdmin', query: { type: 'service', storeId: '', companyName: '' } },
}
