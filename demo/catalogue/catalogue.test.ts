/*
 * Runs services, cards, suits and goods through one life: created, taken off sale, changed and put
 * back, then removed. `kinds` hides the different requests behind the same few functions, so a
 * single test covers all four. After each step the test asks every place that offers the item and
 * compares the number of hits, and it checks the price or the catalogue where the step affects
 * them. The steps share one item and depend on their order.
 */
import { beforeEach, expect, test } from 'vitest'
import * as general from '@/common/net/generalApi'
import * as order from '@/common/net/orderApi'
import type { GoodsBody, ServiceGoodsBody, SuitBody, TreatmentCardBody } from '@/common/net/records/catalogue'
import type { Id } from '@/common/net/records/common'
import type { ApiReply } from '@/common/net/Service'
import { signInAs } from '../kit/sessions'

type Rows = { id?: Id; goodsId?: Id; goodsName?: string; name?: string; price?: unknown; salePrice?: unknown }[]
/**
 * Replies hold their rows directly, under `records` or under `list`; `rowsOf` levels the three.
 */
type Answered = Promise<ApiReply<Rows | { records?: Rows; list?: Rows } | null>>

interface Kind {
  /**
   * Without an id it creates, with one it updates. The price goes out as text, as a form would
   * send it.
   */
  save(id: Id | undefined, price: string, isSale: string): Promise<ApiReply>
  /** How its own list is asked for it. */
  catalogue(): Answered
  /** Where it is sold, given and booked. */
  offers: (() => Answered)[]
  /**
   * Ends the sale but leaves the item in its catalogue, whereas `remove` takes it out of there
   * too.
   */
  takeOff(id: Id): Promise<ApiReply>
  remove(id: Id): Promise<ApiReply>
}

/**
 * Every search uses this name and expects a single hit, so no sample item may contain it.
 */
const name = '雪松暖敷'
const where = { storeId: 34, customerId: '' }
/**
 * The requests name page and size differently; one object with all the spellings serves them all.
 */
const page = { pageNo: 1, pageNum: 1, current: 1, pageSize: 20, size: 20 }
const common = { commissionMode: '0', saleFee: '5', mainUrl: '/static-html/care.png' }

const kinds: Record<string, Kind> = {
  service: {
    save(id, price, isSale) {
      const goods = { ...common, id, goodsName: name, price, isSale, typeName: '保湿|焕亮' }
      const body = { commissionMode: '0', goods, serviceTypeIds: [8111, 8112], steps: [], previews: [] }
      return (id ? general.updateServiceGoods : general.addServiceGoods)(body as unknown as ServiceGoodsBody)
    },
    // An empty `isSale` sets no limit, so the item is found here after it has left the sale.
    catalogue: () => general.getServiceGoodsList({ ...page, goodsName: name, isSale: '' }),
    offers: [
      () => order.getServicePage({ ...page, ...where, keyword: name, orderSource: '' }),
      () => order.getStoreAllGoods({ ...page, keyword: name }),
      () => general.getServiceGoodsList({ ...page, isSale: 1, goodsName: name }),
      () => general.getStoreAllGoods({ storeId: 34, keyword: name }),
    ],
    takeOff: id => general.updateServiceGoodsSale({ id, isSale: '0' }),
    remove: general.delServiceGoods,
  },
  card: {
    save(id, salePrice, isSale) {
      const services = [{ goodsId: 7001, goodName: '深层补水护理', itemCount: 2, sendCount: 0 }]
      const body: TreatmentCardBody = { id, name, type: 'common', salePrice, isSale, treatmentCardServices: services }
      return (id ? general.editCard : general.addCard)(body)
    },
    catalogue: () => general.getCardPage({ ...page, keyword: name, isSale: '', type: '', isMiniAppShow: '' }),
    offers: [
      () => order.getProjectCardPage({ ...page, ...where, keyword: name, isSale: 1, isPeriodType: true }),
      () => order.getProjecCardOperatorOrStoreList({ ...page, storeId: 34, keyword: name, source: 1 }),
      () => general.getProjectCardOperatorOrStore({ ...page, isSale: 1, name }),
    ],
    // Saving a card rebuilds its services from what is sent. The full detail is therefore loaded
    // first and sent back with `isSale` changed, rather than the flag alone.
    async takeOff(id) {
      const { data } = await general.getProjectCardDetailYm(id)
      return general.editCard({ ...data!, isSale: '0' })
    },
    remove: general.delCard,
  },
  suit: {
    save(id, salePrice, isSale) {
      const suitRuleItemList = [{ itemId: 7001, goodsName: '深层补水护理' }]
      const body = {
        id,
        name,
        salePrice,
        isSale,
        suitRuleList: [{ name: '任选', maxVal: 1, selectVal: 1, suitRuleItemList }],
      }
      return (id ? general.suitUpdateSuit : general.suitInsert)(body as unknown as SuitBody)
    },
    catalogue: () => order.getSuitPage({ ...page, keyWord: name, status: '', storeId: 34 }),
    offers: [() => order.getSuitPage({ ...page, ...where, keyWord: name })],
    takeOff: general.suitLower,
    remove: general.delSuit,
  },
  goods: {
    save(id, price, isSale) {
      // One spec with one value makes a single variant, so there is just one price to check.
      const specItemList = [{ specItemName: '大' }]
      const body = { id, name, isSale, categoryId: 71, goodsImagesObj: [], goodsDetailObj: {} }
      const specs = { specList: [{ specName: '装量', specItemList }], goodsInfoList: [{ price, fileld_0: '大' }] }
      return order.goodsSave({ ...body, ...specs } as unknown as GoodsBody)
    },
    catalogue: () => general.getGoodsFindPage({ ...page, keyword: name, storeId: 34 }),
    offers: [
      () => order.getGoodsList({ ...page, ...where, keyword: name }),
      () => general.getGoodsFindPage({ ...page, isSale: 1, keywords: name }),
    ],
    takeOff: id => general.cosmeticsUpDown({ ids: [id], isSale: '0' }),
    remove: general.goodsDelete,
  },
}

/**
 * A reply without data counts as no rows.
 */
async function rowsOf(answered: Answered) {
  const { data } = await answered
  return Array.isArray(data) ? data : (data?.records ?? data?.list ?? [])
}

beforeEach(() => signInAs('storeAdmin'))

test.each(Object.entries(kinds))('a %s is sold as the catalogue has it', async (kind, { save, offers, ...item }) => {
  // Gives the number of hits per place, in the order of `offers`, so a failure shows which place
  // disagrees.
  const found = async () => (await Promise.all(offers.map(ask => rowsOf(ask())))).map(rows => rows.length)
  const priceAt = async () => {
    const [row] = await rowsOf(offers[0]!())
    // The price of goods belongs to a variant, so it is read from the detail instead of the row.
    if (kind !== 'goods') return row?.price ?? row?.salePrice
    return (await order.getGoodsDetail(row!.id!)).data?.goodsSpecPrices[0]?.goodsPrice
  }
  // As long as the list of offers: three places expect [1, 1, 1], and the suit's one place expects
  // [1].
  const everywhere = offers.map(() => 1)
  const nowhere = offers.map(() => 0)

  // The text "50.50" must come back as the number 50.5.
  await save(undefined, '50.50', '1')
  expect([await found(), await priceAt()]).toEqual([everywhere, 50.5])
  // The id is taken from the catalogue, because the reply to saving is not relied on for it.
  const { id } = (await rowsOf(item.catalogue()))[0]!
  await item.takeOff(id!)
  expect([await found(), (await rowsOf(item.catalogue())).length]).toEqual([nowhere, 1])
  // Saving under the old id has to change the item and return it to sale; a second copy would make
  // the counts 2.
  await save(id, '60', '1')
  expect([await found(), await priceAt()]).toEqual([everywhere, 60])
  await item.remove(id!)
  expect([await found(), await rowsOf(item.catalogue())]).toEqual([nowhere, []])
})
