/*
 * Makes up the replies about label and item sales, and keeps no state: rows are worked out anew
 * for each call from the clock, the label's number and the row's position. itemsOf builds the rows
 * behind one label, figuresOf adds them up into the label's totals, and found filters them for the
 * detail lists, so totals and details agree because both go through itemsOf. The rankings take
 * another path, through checked, which gives catalogue rows figures that fall with their position.
 */
import {
  getBrandList,
  getCardItemAnalysis,
  getProjectAnalysisList,
  getProjectAnalysisStatus,
  getProjectCardAnalysisList,
  getProjectCardAnalysisStatus,
  getSerivecStautsDetails,
} from '@/common/net/generalApi'
import type { LabelItem, LabelItemQuery, SelfCheckItem, SelfCheckQuery } from '@/common/net/records/labelAnalysis'
import { $day, today } from '@/common/utils/day'
import { type Money, sum, times } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { members } from '../member/members'
import { whileOpen } from '../store/openingHours'
import { cards, services } from './items'

/** How services and project cards do: by their labels and one by one. */

const labels = ['引流', '主推', '高端']
const states = ['payed', 'finished', 'un_pay', 'apprised', 'cancel']
const kinds = ['service', 'card', 'meituan']
/** What has labels, and how much of it was sold this month and the last one. Before that nothing had any. */
const sold = {
  service: {
    counts: [17, 9],
    items: () => services.rows.slice(0, 15).map(({ goodsName: name, price }) => ({ name, price })),
  },
  card: { counts: [13, 6], items: () => cards.rows.map(({ name, salePrice: price }) => ({ name, price })) },
}
type Kind = keyof typeof sold

/** A label's sales ("1"), consumptions ("2") or what isn't used yet ("3", "4"), as its figures count them. */
function itemsOf(kind: Kind, view: unknown, label: number, { beginDate }: { beginDate: string }): LabelItem[] {
  // Whole months back from this one: 0 reads the first of counts, 1 the second. Another month
  // finds undefined there, which becomes 0 below and so an empty list.
  const ago = $day().startOf('month').diff($day(beginDate), 'month')
  const last = ago ? $day(beginDate).endOf('month') : $day()
  // of cards, too, services are what is used
  const items = sold[same(view, 1) ? kind : 'service'].items()
  // Later labels sell less, and less is consumed than sold: services this month have 17, 13 and 9
  // sales but 14, 10 and 6 consumptions. The third label's consumptions last month come to 9 - 8 -
  // 3 = -2, which Math.max turns into none.
  const count = (sold[kind].counts[ago] ?? 0) - label * 4 - (same(view, 2) ? 3 : 0)
  // Row 15 repeats the time and codes of row 14 too, since all of them derive from at. Only the
  // first label's services this month are long enough to reach it.
  return Array.from({ length: Math.max(0, count) }, (_, nth) => {
    // one customer has bought the same twice
    const at = nth === 15 ? 14 : nth
    const { name, price } = items[(label * 4 + at) % items.length]!
    const { nickname, avatar, mobilePhone } = members.rows[(label * 5 + at) % 20]!
    const time = whileOpen(last.subtract(at * 26, 'minute'))
    const customer = {
      customerName: nickname,
      customerAvatar: avatar,
      customerMobilePhone: mobilePhone,
      createTime: time.format('YYYY-MM-DD HH:mm:ss'),
    }
    const code = time.format('YYYYMMDDHHmm')
    // view is a number from figuresOf but the query's own value from found, hence same and not
    // ===. Each view returns just its own fields, so a sum has to name a key of the view it asks
    // for.
    if (same(view, 1)) {
      // Rows 0, 3, 6 and so on have 20 taken off, so a price of 100 leaves a payPrice of 80; the
      // two add up to totalPrice again.
      const presentPrice = at % 3 ? 0 : 20
      const payPrice = sum([price, -presentPrice])
      return {
        ...customer,
        orderCode: `${kind === 'card' ? 'XK' : 'FW'}${code}`,
        orderStatus: states[at % 5],
        totalPrice: price,
        payPrice,
        presentPrice,
      }
    }
    if (same(view, 2))
      return { ...customer, verifyCode: `XH${code}`, verifyConsumeType: kinds[at % 3], servicePrice: price }
    // From 1 to 4 and never 0, as these rows stand for what is still unused: row 2 has 3 left,
    // which at a price of 100 makes 300 waiting.
    const remainingNum = (at % 4) + 1
    return {
      ...customer,
      serviceName: name,
      remainingNum,
      serviceAvgAmount: price,
      serviceWaitConsumeAmount: times(price, remainingNum),
    }
  })
}

const figuresOf = (kind: Kind) => (month: { beginDate: string }) =>
  labels.flatMap((labelName, at) => {
    const add = (view: number, key: keyof LabelItem) =>
      sum(itemsOf(kind, view, at, month).map(item => item[key] as Money | undefined))
    const orderAmount = add(1, 'totalPrice')
    if (!orderAmount) return []
    return {
      labelCode: `L${at + 1}`,
      labelName,
      orderAmount,
      verifyAmount: add(2, 'servicePrice'),
      unconsumedAmount: add(3, 'serviceWaitConsumeAmount'),
      unconsumedNum: add(3, 'remainingNum'),
    }
  })
answer(getProjectAnalysisStatus, figuresOf('service'))
answer(getProjectCardAnalysisStatus, figuresOf('card'))

function found(kind: Kind, label: string | undefined, query: LabelItemQuery) {
  const { topDataItemViewType, keyword, verifyConsumeType, serviceId } = query
  const service = services.rows.find(({ goodsId }) => same(goodsId, serviceId))
  // Undoes the labelCode made in figuresOf: L1 is label 0. Without a code the number is NaN, which
  // gives a list of length 0.
  return itemsOf(kind, topDataItemViewType, Number(label?.slice(1)) - 1, query).filter(
    item =>
      [item.customerName, item.customerMobilePhone, item.orderCode, item.verifyCode].join(' ').includes(keyword) &&
      (!verifyConsumeType || item.verifyConsumeType === verifyConsumeType) &&
      (!serviceId || item.serviceName === service?.goodsName),
  )
}
answer(getSerivecStautsDetails, (current, query) =>
  paged(found('service', query.serviceTagCode, query), { current, size: 15 }),
)
answer(getCardItemAnalysis, (current, query) => {
  // servicePrice is set before the spread so that consumptions, which bring one of their own, keep
  // it; set after, it would replace theirs with undefined.
  const items = found('card', query.cardTagCode, query).map(
    ({ remainingNum: unconsumedNum, serviceAvgAmount, serviceWaitConsumeAmount: unconsumedAmount, ...item }) => ({
      servicePrice: serviceAvgAmount,
      ...item,
      unconsumedNum,
      unconsumedAmount,
    }),
  )
  return paged(items, { current, size: 15 })
})

const brands = ['花间', '云水谣', '草本集', '肌源', '安护', '沐光', '本色', '素颜', '清和', '暖玉', '青岚', '知微'].map(
  (name, at) => ({ code: `B${at + 1}`, name }),
)
answer(getBrandList, query => paged(brands, query))

interface Checked {
  id: number
  /** Types of a service, or the kind of a card. */
  types: unknown[]
}

/** The rows of a catalogue with how they do, the best first. */
function checked<Row extends Checked>(rows: Row[], query: SelfCheckQuery) {
  const { fiveSquareAttitudeList: attitudes, brandCodeList, sortColumnList } = query
  const types = query.serviceTypeIdList ?? query.typeList
  // Without a list everything passes, but an empty list lets nothing through, since some finds no
  // match in it.
  const isAmong = (list: unknown[] | undefined, values: unknown[]) =>
    !list || list.some(one => values.some(value => same(one, value)))
  // Figures are given before filtering, so a row keeps its own whatever the query. Row 2 has a
  // saleAmount of 12800 - 1201 = 11599.
  const all = rows
    .map((row, at) => ({
      ...row,
      fiveSquareAttitude: ['A', 'B', 'C', ''][at % 4]!,
      brand: brands[at % 12]!.code,
      saleAmount: sum([12800, -at * 600.5]),
      salesRatio: sum([22.4, -at]),
      consumedRatio: 18 - at,
      consumedCardRatio: 64 - at,
      repeatPurchasesRatioList: [
        { fieldOne: 2, fieldTwo: 31 },
        { fieldOne: 3, fieldTwo: 8.5 },
      ].slice(at % 3),
      penetrationRatio: 12.6,
      customerBuyNum: 40 - at,
      grossMarginAmount: 8600 - at * 400,
      grossMarginRatio: 67.2,
    }))
    .filter(
      item =>
        isAmong(attitudes, [item.fiveSquareAttitude]) &&
        isAmong(brandCodeList, [item.brand]) &&
        isAmong(types, item.types),
    )
  // The rows already fall in value, so ascending is simply the reverse, whichever column is named;
  // only the first sort entry is looked at.
  return sortColumnList?.[0]?.sortType === 'asc' ? all.reverse() : all
}

answer(getProjectAnalysisList, (current, query) => {
  // Stopping at fourteen rows keeps consumedRatio, 18 - at, at 5 or more.
  const rows = services.rows.slice(0, 14).map(({ id, goodsName, typeIds }) => ({ id, goodsName, types: typeIds }))
  const items: SelfCheckItem[] = checked(rows, query).filter(({ goodsName }) => goodsName.includes(query.keyword))
  return paged(items, { current, size: 10 })
})
answer(getProjectCardAnalysisList, (current, query) => {
  const rows = cards.rows.map(({ id, name, type }) => ({ id, name, types: [type] }))
  const items: SelfCheckItem[] = checked(rows, query).filter(({ name }) => name.includes(query.keyword))
  return paged(items, { current, size: 10 })
})

const details = (topDataItemViewType: number, figure: string) => ({
  query: { time: today(), topDataItemViewType, serviceTagCode: 'L1', title: `引流-${figure}` },
})
const visitsOf = (folder: string): Visits => ({
  [`pages/${folder}/index`]: {},
  [`pages/${folder}/components/serviceList`]: { query: { time: today().slice(0, 7) }, taps: ['展开'] },
  [`pages/${folder}/components/salePriceDetails`]: details(1, '销售金额'),
  [`pages/${folder}/components/consumptionAmountDetail`]: details(2, '消耗金额'),
  [`pages/${folder}/components/notConsumptionAmountDetail`]: details(3, '未消耗金额'),
})
export const visits: Visits = { ...visitsOf('projectAnalysis'), ...visitsOf('projectCardAnalysis') }
