import type { Id } from '@/common/net/records/common'
import type { Reward } from '@/common/net/records/gift'
import type { VerifyConsume, VerifyItem, VerifyLineCmd } from '@/common/net/records/verify'
import { now } from '@/common/utils/day'
import { listOf } from '@/common/utils/listOf'
import { type Money, sum, times } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { goods, pricesOf } from '../catalogue/goods'
import { services } from '../catalogue/items'
import { newId, refuse, table } from '../kit/server'
import { onCard, serviceOf, worthOf } from '../member/holdings'
import { heldCards } from '../member/memberCards'
import { faces, members } from '../member/members'
import { orders } from '../order/orders'
import signature from '../pictures/signature.svg?inline'
import { accounts, me } from '../staff/people'
import { ago } from '../store/openingHours'
import { stores } from '../store/stores'

/** What stores have served. Those of an order are its own records, too. */

type Technicians = VerifyLineCmd['techList']
const feesOf = (technicians: Technicians) => sum(technicians.map(({ serviceFee }) => serviceFee))

/** A service that was consumed at this amount a time. */
export function lineOf(goodsId: Id, amount: Money, technicians: Technicians = [], num = 1): VerifyItem {
  const { goodsName, mainUrl, typeName, price = 0 } = serviceOf(goodsId)!
  const fee = feesOf(technicians)
  return {
    id: newId(),
    serviceId: goodsId,
    serviceName: goodsName,
    itemImage: mainUrl,
    itemType: typeName,
    num,
    onceServicePrice: amount,
    servicePrice: times(amount, num),
    onceServiceFee: fee,
    serviceFee: fee,
    servicePriceList: [{ costAmount: price }],
    techItemList: technicians.map(({ techId, serviceFee }) => {
      const name = accounts.find(techId)?.realName ?? ''
      return { techId, verifyTechName: name, techName: name, onceServiceFee: serviceFee, serviceFee }
    }),
  }
}

export type Entered = Partial<VerifyConsume> & { itemList: VerifyItem[] }

/** All that follows from what was entered. */
export function recordOf(entered: Entered): Omit<VerifyConsume, 'id'> {
  const { customerId, storeId, itemList } = entered
  const served = itemList.flatMap(({ techItemList }) => techItemList ?? [])
  const techIds = [...new Set(served.map(({ techId }) => `${techId}`))]
  const { nickname = '散客', mobilePhone } = members.find(customerId) ?? {}
  return {
    verifyConsumeType: 'has_service',
    verifyStatus: '0',
    autograph: '',
    appriseStatus: '0',
    serviceLogs: '',
    serviceLogsResList: [],
    rewards: [],
    ...entered,
    storeName: stores.find(storeId)?.name ?? '',
    customerId: customerId || '',
    customerName: nickname,
    customerPhone: mobilePhone,
    customerAvatar: faces[customerId ?? ''],
    freeFlag: customerId ? 0 : 1,
    serviceFee: feesOf(served.map(({ techId, serviceFee = 0 }) => ({ techId, serviceFee }))),
    techList: techIds.map(id => ({
      id: Number(id),
      techName: accounts.find(id)?.realName ?? '',
      serviceFee: sum(served.filter(({ techId }) => same(techId, id)).map(({ serviceFee }) => serviceFee)),
    })),
  }
}

const zhou = (serviceFee: Money) => ({ techId: 3002, serviceFee })
const chen = (serviceFee: Money) => ({ techId: 3102, serviceFee })

function cardLine(cardId: number, goodsId: Id, technicians: Technicians, origin: number, sent = 0): VerifyItem {
  const card = heldCards.find(cardId)!
  return {
    ...lineOf(goodsId, worthOf(card, goodsId), technicians, origin + sent),
    ...onCard(card, goodsId, origin, sent),
  }
}

function gifts(): Reward[] {
  const cream = goods.rows[0]!
  return [
    { id: 6811, itemType: 'score', itemCount: 20 },
    {
      id: 6812,
      itemType: 'coupon',
      itemCount: 2,
      item: { id: 902, name: '护理八折券', useRule: 2, spendingPrice: 100, reductionRate: 8, validateDays: 60 },
    },
    {
      id: 6813,
      itemType: 'goods',
      itemCount: 1,
      item: { id: cream.id, name: cream.name, imageUrl: cream.imageUrl, goodsSpecPrices: pricesOf(cream).slice(0, 1) },
    },
  ]
}

const log = {
  serviceLogs:
    '两颊偏干、T 区出油，先做清洁再导入补水精华。顾客反馈左侧颧骨处轻微泛红，已冷敷十分钟。下次建议间隔两周，家用面霜改为无香款，并提前一天提醒避免去角质。',
  serviceLogsResList: [{ url: '/static-html/care.png' }, { url: '/static-html/room.png' }],
  logsCreateName: '周敏',
}
const signed = { autograph: signature }

const seeds = (): (Entered & { hours: number })[] => [
  { hours: 1, customerId: 501, verifyType: 'service', itemList: [lineOf(7001, 320, [zhou(12), chen('8.50')])] },
  {
    hours: 3,
    customerId: 501,
    verifyType: 'card',
    itemList: [cardLine(5904, 7001, [zhou(20)], 1, 1), cardLine(5904, 7003, [chen(22)], 1)],
    ...signed,
    ...log,
    rewards: gifts(),
  },
  { hours: 5, customerId: 503, verifyType: 'service', itemList: [lineOf(7002, 199)], ...signed, verifyStatus: '1' },
  {
    hours: 6,
    verifyType: 'service',
    verifyConsumeType: 'no_service',
    itemList: [lineOf(7011, 268, [{ techId: 3105, serviceFee: 25 }]), lineOf(7015, 99.9)],
  },
  {
    hours: 26,
    customerId: 504,
    verifyType: 'service',
    verifyConsumeType: 'no_service',
    itemList: [lineOf(7003, 138)],
    verifyStatus: '2',
  },
  {
    hours: 28,
    customerId: 505,
    verifyType: 'meituan',
    itemList: [{ ...lineOf(7014, 88, [chen(18)]), verifyCode: '30001' }],
    ...signed,
    appriseStatus: '1',
  },
  {
    hours: 50,
    customerId: 502,
    verifyType: 'card',
    itemList: [cardLine(5902, 7013, [zhou(27)], 2)],
    ...signed,
    serviceLogs: '经络偏紧，力度中等。',
    logsCreateName: '周敏',
    verifyStatus: '3',
  },
  { hours: 52, storeId: 35, customerId: 501, verifyType: 'service', itemList: [lineOf(7013, 188)], ...signed, ...log },
  ...Array.from({ length: 26 }, (_, at) => ({
    hours: 74 + at * 22,
    customerId: at % 3 ? 506 + at : 501,
    verifyType: 'service' as const,
    itemList: [lineOf(7001 + (at % 5), 99 + at, at % 4 ? [zhou(20)] : [])],
    ...(at % 2 ? signed : {}),
    ...(at % 3 ? {} : log),
    appriseStatus: `${at % 2}`,
  })),
]

/** An order tells less of what was served of it than the record does. */
const ofOrders = () =>
  orders.rows.flatMap(({ consumed = [], storeId, customerId }) =>
    consumed.map(record => {
      const technicians = listOf(record.techList).map(({ id: techId, serviceFee = 0 }) => ({ techId, serviceFee }))
      const itemList = listOf(record.itemList).map((item, at) => {
        const { goodsId } = services.rows.find(one => one.goodsName === item.serviceName)!
        const card = heldCards.rows.find(({ cardNo }) => cardNo === item.verifyCode)
        const line = lineOf(goodsId, item.servicePrice ?? 0, at ? [] : technicians)
        return { ...line, ...(card && onCard(card, goodsId, 1)), ...item }
      })
      return Object.assign(record, recordOf({ ...record, storeId, customerId, itemList }))
    }),
  )

export const consumptions = table<VerifyConsume>(() =>
  [
    ...seeds().map(({ hours, ...entered }, at) => {
      const createTime = ago(hours)
      return {
        id: 6701 + at,
        verifyCode: `XH${createTime.replace(/\D/g, '')}`,
        createTime,
        modifyTime: createTime,
        creatorName: '林夕',
        ...recordOf({ storeId: 34, ...entered }),
        ...(entered.serviceLogs && { logsCreateTime: createTime }),
      }
    }),
    ...ofOrders(),
  ].sort((one, other) => (other.createTime ?? '').localeCompare(one.createTime ?? '')),
)

export const recorded = (id: unknown) => consumptions.find(id) ?? refuse('消耗记录不存在')

export function addConsumption(entered: Entered, id = newId()): VerifyConsume {
  const verifyCode = `XH${now().replace(/\D/g, '')}${id % 100}`
  const record = { id, verifyCode, modifyTime: now(), creatorName: me().realName, ...recordOf(entered) }
  consumptions.rows.unshift(record)
  return record
}
