/*
 * Holds the tables of service items, project cards and suits, with the helpers the rest of the
 * catalogue reads them by. `finder` gives one row or refuses, `current` and `onSale` give lists,
 * `found` narrows a list by a word, and `create` adds a row. Cards and suits are seeded from
 * `services.rows` by place and copy names and prices from there, so the service items have to be
 * available first and their order has to hold. For the same reason a deletion marks a row and
 * leaves it where it is.
 */
import { getOrderSourceList } from '@/common/net/offlineOrderApi'
import { getProjectCardPage, getStoreAllGoods } from '@/common/net/orderApi'
import type { ServiceGoods, Suit } from '@/common/net/records/catalogue'
import type { Flag, Id } from '@/common/net/records/common'
import type {
  BillingLineItem,
  CompanyCard,
  Origin,
  StoreGoods,
  SuitRule,
  TreatmentCardService,
} from '@/common/net/records/item'
import { $day, now } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, newId, paged, refuse, table } from '../kit/server'
import leaf from '../pictures/leaf.svg?inline'
import stone from '../pictures/stone.svg?inline'
import water from '../pictures/water.svg?inline'
import { me } from '../staff/people'
import { entriesOf } from '../store/dictionaries'

/** What store 34 serves: service items, project cards and suits. Orders are made of them, and of `goods`. */

/** Rows stay in their tables once they are deleted: orders and cards tell of them, also by their place. */
export interface Kept extends Origin {
  /**
   * Absent on a row that is still there; readers test for it, as the tables themselves keep both
   * kinds.
   */
  isDeleted?: 1
}

/** Finds what the catalogue still has. */
export const finder =
  <Row extends Kept>({ find }: { find: (id: unknown) => Row | undefined }, what: string) =>
  (id: unknown) => {
    // `find` was taken out of its object and is called alone, so it must not depend on `this`.
    // Passing it in lets `findService` look up by goods id with the same check for deleted rows.
    const one = find(id)
    // Deleted and unknown ids end in the same refusal, so callers go on with a row and need no
    // check for undefined.
    return one && !one.isDeleted ? one : refuse(`${what}不存在`)
  }

/** Whether a type is this one or lies below it. */
export function isWithin(
  types: { find: (id: unknown) => { parentId?: Id | null } | undefined },
  id: unknown,
  top: unknown,
): boolean {
  // Climbs from the type to its parents: 81111 is within 811 by way of 8111. An unknown type, or
  // one with parent 0 or none, ends the climb, and an unknown id can still equal `top`. Parents
  // must not form a ring, or the climb might not end.
  const parentId = types.find(id)?.parentId
  return same(id, top) || Boolean(parentId && isWithin(types, parentId, top))
}

/** Whether a filter lets a value through. */
export const isAsked = (asked: unknown, held: unknown) => asked === undefined || asked === '' || same(asked, held)

/** What the catalogue has, the newest first. */
export const current = <Row extends Kept>(rows: Row[]) =>
  rows
    .filter(({ isDeleted }) => !isDeleted)
    .reverse()
    .sort((a, b) => (b.createTime ?? '').localeCompare(a.createTime ?? ''))

/** What is sold of it: billing, bookings and gifts offer nothing else. */
export const onSale = <Row extends Kept & { isSale?: Flag }>(rows: Row[]) =>
  current(rows).filter(({ isSale }) => !same(isSale, 0))

/** Puts a new item behind the others, as its maker's. */
export function create<Row extends Kept & { id: number }>(rows: Row[], item: Omit<Row, 'id' | keyof Origin>) {
  // Id, company and time come after the spread and so replace the same fields in `item`. The cast
  // is needed because the compiler can't tell that the parts make up a full row.
  const made = { ...item, id: newId(), companyCode: me().companyCode, createTime: now() } as unknown as Row
  rows.push(made)
  // This is the object that was pushed, so a caller can go on filling it, as adding a service item
  // does with `goodsId`.
  return made
}

/** Some of what a store sells is its own, some the company's. */
export const origin = (at: number): Origin => ({
  companyCode: at % 3 === 2 ? '0,12' : '0,12,34',
  createTime: $day()
    .subtract(at * 3 + 1, 'day')
    .format('YYYY-MM-DD 10:20:30'),
})

/**
 * Carries two numbers: `id` names the store's listing and `goodsId` the catalogue's item. Lookups
 * have to use the right one, since they differ on seeded rows.
 */
type Service = StoreGoods &
  Omit<ServiceGoods, 'id'> &
  Pick<BillingLineItem, 'mostUsedFlag' | 'existFlag'> &
  Kept & { id: number; goodsId: number; typeIds: Id[] }

/** What sellers get. */
export const fixed = { commissionMode: '0', saleFee: 12 }
/**
 * Seeds spread one of these two and may override a value after it, as card 501 does with a fee of
 * 60 instead of 12. A value written before the spread would be lost.
 */
export const percent = { commissionMode: '1', saleRate: 8 }
/**
 * One price for each of the fifteen items in `offered`, counted through its three groups.
 */
const prices = [398, 199, 168, 268, 128, 268, 458, 188, 218, 99.9, 1280.5, 128, 88, 78, 68]

/**
 * Each group needs exactly five names, because places are counted as group times 5 plus position;
 * a sixth would share its number and id with the first of the next group.
 */
const offered: [typeId: number, typeName: string, mainUrl: string, ...names: string[]][] = [
  [811, '面部护理', water, '深层补水护理', '肌底焕活精华导入护理（加强）', '眼周护理', '舒敏修护', '清洁焕亮护理'],
  [812, '身体护理', stone, '肩颈舒缓 60分钟', '热石背部放松 90分钟', '经络疏通', '头皮养护舒缓 45分钟', '足部舒压'],
  [813, '手足护理', leaf, '草本净肤护理', '手足养护', '手部嫩肤', '足部去角质', '美甲基础护理'],
]
/**
 * Each group needs exactly two body parts, since places are counted in twos. Where there are
 * several types, the name joins theirs with a comma.
 */
const treated: [typeIds: number[], typeName: string, ...names: string[]][] = [
  [[8111], '保湿', '额部', '颊部'],
  [[81111, 8112], '敏感肌专用,焕亮', '鼻翼', '下颌'],
  [[8121], '肩背', '背部', '腰部'],
  [[81211], '久坐人群', '腰椎', '臂膀'],
  [[813], '手足护理', '小腿', '脚踝'],
]
/**
 * Each is combined with the ten body parts above, which makes fifty items.
 */
const treatments = ['芳香按摩', '温热敷养', '冷敷镇静', '刮痧拨筋', '砭石推拿']

/**
 * Places 0 to 14 hold the offered items and 15 to 64 the combinations. `inCard` and `rule` point
 * at these places, so a new item belongs at the end; put in earlier, it would change what the
 * seeded cards and suits contain.
 */
export const services = table<Service>(() => [
  ...offered.flatMap(([typeId, typeName, picture, ...names], type) =>
    names.map((goodsName, place): Service => {
      // The first item of the second group has place 5, and with it listing id 8006, goods id 7011
      // and a price of 268.
      const at = type * 5 + place
      // Remainders of the place vary the rows, so that some lack a picture, a duration or an
      // original price. A condition that fails spreads nothing: only place 2, priced 168, gets a
      // platform price of 138.
      return {
        id: 8001 + at,
        goodsId: 7001 + type * 10 + place,
        goodsName,
        typeIds: [typeId],
        typeName,
        mainUrl: place === 1 ? '' : picture,
        price: prices[at]!,
        uomTime: at === 4 ? undefined : 30 + (at % 4) * 15,
        serviceFee: 20 + at,
        mostUsedFlag: at % 5 === 0 ? 1 : 0,
        existFlag: at % 5 === 1 ? 1 : 0,
        ...(at % 2 ? percent : fixed),
        // sold on the platform for less
        ...(at === 2 && { terracePrice: 138 }),
        isSale: 1,
        isMiniAppShow: at % 2,
        saleCount: 320 - at * 17,
        originalPrice: at % 4 ? undefined : prices[at]! + 100,
        easeOfOperation: at % 4,
        remark: at % 3 ? '' : '先清洁，再导入精华，最后锁水。适合干燥、缺水的肌肤，孕期请先咨询技师。',
        saleTime: '10:00-21:00',
        ...(at === 0 && {
          isNewCustomer: 1,
          newCustomerPrice: 99,
          newCustomerBuyCount: 1,
          manHour: 1.5,
          serviceNum: 1,
        }),
        ...origin(at),
      }
    }),
  ),
  ...treatments.flatMap((treatment, turn) =>
    treated.flatMap(([typeIds, typeName, ...parts], group) =>
      parts.map((part, place): Service => {
        // Counts from 0 again within the combinations. 腰部温热敷养 has turn 1, group 2 and place 1, so
        // 15: listing id 8031, goods id 7116, price 120, and off sale because 15 leaves 3 when
        // divided by 4.
        const at = turn * 10 + group * 2 + place
        // Listing ids carry on from the fifteen before, and `origin(15 + at)` continues the dates,
        // so these rows are older than the offered ones.
        return {
          id: 8016 + at,
          goodsId: 7101 + at,
          goodsName: `${part}${treatment}`,
          typeIds,
          typeName,
          mainUrl: [leaf, stone, water][at % 3],
          price: 60 + at * 4,
          uomTime: 30,
          serviceFee: 15,
          ...(at % 2 ? percent : fixed),
          isSale: at % 4 === 3 ? 0 : 1,
          isMiniAppShow: at % 2,
          saleCount: at,
          ...origin(15 + at),
        }
      }),
    ),
  ),
])

function inCard(id: number, at: number, itemCount: number, sendCount = 0): TreatmentCardService {
  // `at` is a place in `services.rows`, not an id, and has to exist. Name and price are copied, so
  // a later change to the service item does not reach the card.
  const { goodsId, goodsName, price } = services.rows[at]!
  return { id, goodsId, goodName: goodsName, salePrice: price, itemCount, sendCount, ...percent }
}

type Card = CompanyCard & Kept & { id: number }

/**
 * A function, so that service items are read and the date of card 508 is counted when the table is
 * filled, not when the module loads. Seeds leave out what `cards` supplies.
 */
const seedCards = (): Omit<Card, keyof Origin>[] => [
  {
    id: 501,
    name: '补水护理套卡',
    type: 'common',
    url: water,
    salePrice: 1980,
    periodOfValidity: 365,
    ...fixed,
    saleFee: 60,
    mostUsedFlag: 1,
    treatmentCardServices: [inCard(5011, 0, 5, 1), inCard(5012, 2, 3)],
    originalPrice: 2680,
    detailImg: '/static-html/care.png,/static-html/film.mp4',
    text: '<p>连做三次，<b>补水更持久</b>。</p>',
    otherDetail: { nursingPrinciples: '先导入，再封护。', suitable: '换季干燥、妆前卡粉的客人' },
    treatmentCardMediaRecordImg: ['/static-html/room.png'],
    mediaRecordList: [{ url: '/static-html/room.png' }],
  },
  {
    id: 502,
    name: '肩颈畅享时卡',
    type: 'time',
    url: stone,
    salePrice: 2680,
    periodOfValidity: 90,
    ...percent,
    periodType: 3,
    useType: 0,
    useFrequency: 2,
    treatmentCardServices: [inCard(5021, 5, 1)],
  },
  {
    id: 503,
    name: '十次卡',
    type: 'degree',
    salePrice: 1288.8,
    useCount: 10,
    periodOfValidity: 180,
    ...percent,
    existFlag: 1,
    treatmentCardServices: [inCard(5031, 7, 1), inCard(5032, 10, 1)],
  },
  {
    id: 504,
    name: '肌底焕活疗程卡（含精华导入与舒敏修护，二选一）',
    type: 'course',
    url: leaf,
    salePrice: 3980,
    periodOfValidity: 365,
    ...fixed,
    saleFee: 120,
    treatmentCardServices: [inCard(5041, 1, 12, 2), inCard(5042, 3, 10)],
  },
  {
    id: 505,
    name: '肩颈舒缓套卡',
    type: 'common',
    url: stone,
    salePrice: 880.5,
    periodOfValidity: 180,
    ...percent,
    treatmentCardServices: [inCard(5051, 5, 4)],
  },
  {
    id: 506,
    name: '新客焕肤体验卡',
    type: 'common',
    url: water,
    salePrice: 298,
    originalPrice: 398,
    isNewCustomer: 1,
    newCustomerPrice: 99,
    newCustomerBuyCount: 1,
    periodOfValidity: 30,
    ...fixed,
    consumptionComputeType: 2,
    treatmentCardServices: [
      { ...inCard(5061, 2, 1), consumedAmount: 98 },
      { ...inCard(5062, 4, 2), consumedAmount: 100 },
    ],
  },
  {
    id: 507,
    name: '全年畅享时卡',
    type: 'time',
    url: leaf,
    salePrice: 6800,
    ...percent,
    periodType: 1,
    useType: 1,
    useFrequency: 4,
    treatmentCardServices: [inCard(5071, 6, 1)],
  },
  {
    id: 508,
    name: '年末答谢套卡',
    type: 'common',
    url: stone,
    salePrice: 666,
    ...fixed,
    periodType: 2,
    periodOfValidityDate: $day().add(60, 'day').format('YYYY-MM-DD'),
    isSale: '0',
    treatmentCardServices: [inCard(5081, 8, 2, 1)],
  },
  {
    id: 509,
    name: '足底放松八次卡',
    type: 'degree',
    salePrice: 720,
    useCount: 8,
    periodOfValidity: 60,
    ...percent,
    isSale: '0',
    treatmentCardServices: [inCard(5091, 9, 1)],
  },
]

/**
 * Defaults come before the seed, so 502 keeps its `periodType` of 3 and 508 stays off sale.
 * `cardCombo` is '1' only for a common card with more than one service: 501 has it, 505 with its
 * single service does not, nor does 504, which is a course.
 */
export const cards = table<Card>(() =>
  seedCards().map((card, at) => ({
    periodType: 0,
    consumptionComputeType: 1,
    cardCombo: card.type === 'common' && card.treatmentCardServices!.length > 1 ? '1' : '0',
    isSale: '1',
    isMiniAppShow: `${at % 2}`,
    sendCount: 999999,
    saleNum: 86 - at * 7,
    tagCode: ['cooperation', 'retention', 'upgrade', 'other'][at % 4],
    ...(card.type === 'course' && { brandName: '花间美肤', cardLinkCategoryVo: { typeName: '抗衰疗程' } }),
    ...card,
    ...origin(at),
  })),
)

/**
 * Builds a rule to choose `selectVal` out of the items at the given places: rule 6011 asks for 2
 * of 4. Item ids are the rule's id times 10 plus the position, 60110 to 60113 here, so a rule can
 * hold ten before they meet those of the next. Counts alternate between 1 and 2.
 */
const rule = (id: number, suitId: number, name: string, selectVal: number, of: number[]): SuitRule => ({
  id,
  suitId,
  name,
  selectVal,
  maxVal: of.length,
  suitRuleItemList: of.map((at, place) => {
    // Copies the item's present name, price and picture; later changes to the service item leave
    // the rule as it is.
    const { goodsId, goodsName, price: goodsPrice, mainUrl: goodsImg, typeName } = services.rows[at]!
    return {
      id: id * 10 + place,
      itemId: goodsId,
      ruleId: id,
      goodsName,
      goodsPrice,
      goodsImg,
      typeName,
      itemCount: 1 + (place % 2),
    }
  }),
})

type SampleSuit = Suit & Pick<BillingLineItem, 'mostUsedFlag'> & Kept & { id: number; status: string }

/**
 * The five suits cover the states '1' to '4'. Suit 605 waits with an adjusted price of 298 beside
 * its sale price of 328, so it can be approved or refused.
 */
const seedSuits = (): Omit<SampleSuit, keyof Origin>[] => [
  {
    id: 601,
    name: '焕新双选套装',
    mainUrl: water,
    salePrice: 888,
    srcPrice: 1288,
    commissionMode: '0',
    saleCommissionPrice: 40,
    mostUsedFlag: 1,
    status: '3',
    suitRuleList: [rule(6011, 601, '面部', 2, [0, 1, 2, 3]), rule(6012, 601, '身体', 1, [5, 6])],
  },
  {
    id: 602,
    name: '初次体验套装',
    mainUrl: leaf,
    salePrice: 99,
    ...percent,
    status: '3',
    isNewCustomer: '1',
    newCustomerPrice: 59,
    newCustomerBuyCount: 1,
    detailImg: '/static-html/care.png,/static-html/film.mp4',
    content: '<p>三项任选一项，<b>仅限首次到店</b>。</p>',
    suitRuleList: [rule(6021, 602, '任选', 1, [2, 11, 13])],
  },
  {
    id: 603,
    name: '冬日暖养套装',
    mainUrl: stone,
    salePrice: 568,
    ...percent,
    status: '4',
    detailImg: '/static-html/room.png,/static-html/care.png',
    content: '热石与草本同做，适合久坐怕冷的客人。',
    suitRuleList: [rule(6031, 603, '暖身', 1, [6, 7])],
  },
  {
    id: 604,
    name: '双人同行套装',
    mainUrl: leaf,
    salePrice: 1080,
    commissionMode: '0',
    saleCommissionPrice: 60,
    status: '2',
    suitRuleList: [rule(6041, 604, '两位任选', 2, [5, 8, 9])],
  },
  {
    id: 605,
    name: '周末舒压套装',
    salePrice: 328,
    srcPrice: 428,
    adjustPrice: 298,
    ...percent,
    status: '1',
    suitRuleList: [rule(6051, 605, '舒压', 1, [8, 9])],
  },
]

/**
 * The seed overrides the defaults, which lets 602 keep its new-customer mark. Dates start one step
 * later than in the other tables, so the first suit is four days old.
 */
export const suits = table<SampleSuit>(() =>
  seedSuits().map((suit, at) => ({
    isMiniAppShow: `${at % 2}`,
    isNewCustomer: '0',
    saleCount: 42 - at * 9,
    ...suit,
    ...origin(at + 1),
  })),
)

/** Endpoints spell the word that is searched for in two ways. */
export function found<Row extends { name?: string; goodsName?: string }>(rows: Row[], query: unknown) {
  // With neither spelling given the word is empty and each row passes; `keyword` wins if both are
  // there, even when it is empty. A row needs a `goodsName` or a `name`. The filter returns a new
  // array, which callers may sort.
  const { keyword, keyWord } = query as Record<string, string | undefined>
  return rows.filter(row => (row.goodsName ?? row.name)!.includes(keyword ?? keyWord ?? ''))
}

answer(getStoreAllGoods, ({ status = 2, ...query }) => {
  // Status 2, also taken when none is sent, gives what is on sale; another status gives only what
  // is off sale. Deleted items are left out either way.
  const offered = same(status, 2)
    ? onSale(services.rows)
    : current(services.rows).filter(({ isSale }) => same(isSale, 0))
  return paged(found(offered, query), query)
})
answer(getProjectCardPage, query => {
  // Without a type, cards of each kind pass; those off sale, such as 508 and 509, are gone before
  // the type is looked at.
  const ofType = onSale(cards.rows).filter(({ type }) => !query.type || type === query.type)
  return paged(found(ofType, query), query)
})
answer(getOrderSourceList, () => entriesOf('orderSource'))

/**
 * The first page is given the listing id 8001 and the second the goods id 7001; both mean the
 * first seeded service item.
 */
export const visits: Visits = {
  'pages/serverOrder/chooseServerProject/chooseServerProject': { query: { projectId: 8001, storeId: 34 } },
  'pages/serverOrder/chooseProjectCard/chooseProjectCard': {
    query: { memberId: 502, projectId: 7001, cardCardNo: 'XK20260801001' },
  },
  'pages/techProjectOrder/chooseProjectCard/chooseProjectCard': { query: { projectCardId: 502, storeId: 34 } },
}
