/*
 * Turns the command of a new order into the fields that depend on what is sold. The entry of sold
 * named like the command's createType reads its own part of the command and looks the goods up in
 * the catalogue, so names, pictures and list prices come from there and not from the caller. The
 * result has two views of the same lines: items, as the order shows them, and selectItem, in the
 * shape of an edit form. An id that the catalogue lacks ends in refuse.
 */
import type { Id } from '@/common/net/records/common'
import type { OfflineOrderCreateCmd, OrderEditItem, OrderItem } from '@/common/net/records/order'
import { same } from '@/common/utils/same'
import { goods, pricesOf } from '../catalogue/goods'
import { cards, services, suits } from '../catalogue/items'
import { refuse } from '../kit/server'
import type { SampleOrder } from './orders'

type Body = OfflineOrderCreateCmd
type Sold = Partial<SampleOrder> & { items: OrderItem[]; selectItem?: OrderEditItem[] }

/**
 * Compares as text, so 7001 and '7001' find the same service. The match is on goodsId, not on the
 * row's own id.
 */
const serviceOf = (goodsId?: Id) =>
  services.rows.find(one => `${one.goodsId}` === `${goodsId}`) ?? refuse('服务项目不存在')

/** What an order sells, by the command of its kind. */
export const sold: Record<Body['createType'], (body: Body) => Sold> = {
  service({ serviceOrderSaveCmd }) {
    // The line keeps the fields of the command next to the found service, since selectItem hands
    // the whole line on while items picks from both.
    const lines = serviceOrderSaveCmd!.serviceList.map(line => ({ ...line, service: serviceOf(line.serviceId) }))
    return {
      orderType: 'service',
      items: lines.map(
        ({ service: { id, goodsId, goodsName, mainUrl, typeName, price, terracePrice }, num, changePrice }) => ({
          id,
          goodsId,
          goodsName,
          goodsImg: mainUrl,
          typeName,
          goodsNum: num,
          goodsPrice: price,
          // unless it was changed the platform's price counts
          goodsPayPrice: same(changePrice, price) ? (terracePrice ?? price) : changePrice,
        }),
      ),
      selectItem: lines,
    }
  },
  card({ treatmentCardOrderSaveCmd }) {
    const { cards: ordered, treatmentCardId } = treatmentCardOrderSaveCmd!
    // An exchange names its card by treatmentCardId and has no list of cards. It becomes a single
    // line without a changed price, so its goodsPayPrice stays undefined and goodsPrice carries
    // the card's price.
    const exchanged = { cardId: treatmentCardId, num: 1, changePrice: undefined, cardServiceList: [] }
    // With no cardServiceList nothing counts as chosen, and the items then list the card's whole
    // set of services.
    const lines = (ordered ?? [exchanged]).map(({ cardId, cardServiceList = [], ...line }) => {
      const card = cards.find(cardId) ?? refuse('项目卡不存在')
      const services = card.treatmentCardServices ?? []
      return {
        ...line,
        card,
        services,
        chosen: services.filter(({ id }) => cardServiceList.some(one => one.cardServiceId === id)),
      }
    })
    // For course card 504 sent with 3980, its own sale price, and service 5042 chosen,
    // goodsPayPrice becomes that service's 268. Any other changePrice stands as sent. The items
    // fall back to the whole set of services when none was chosen, but selectItem keeps the choice
    // itself, which may be empty.
    return {
      orderType: 'card',
      items: lines.map(({ card, num, changePrice, services, chosen }) => ({
        id: card.id,
        itemId: card.id,
        goodsName: card.name,
        goodsImg: card.url,
        cardType: card.type,
        originAvailableTimes: card.useCount,
        periodOfValidity: card.periodOfValidity,
        goodsNum: num,
        goodsPrice: card.salePrice,
        // a course card costs what its service does, but comes with the price of the whole card unless that was changed
        goodsPayPrice:
          (card.type === 'course' && same(changePrice, card.salePrice) && chosen[0]?.salePrice) || changePrice,
        treatmentCarMemberGoodsServiceList: (chosen.length ? chosen : services).map(({ salePrice: price, ...one }) => ({
          ...one,
          price,
          originalItemCount: one.itemCount,
        })),
      })),
      selectItem: lines.map(({ card, changePrice, chosen }) => ({
        id: card.id,
        type: card.type,
        changePrice,
        orderItemGoodsPrice: card.salePrice,
        serviceGoods: chosen.map(({ goodsId, itemCount, salePrice }) => ({
          goodsId,
          originalItemCount: itemCount,
          changePrice: salePrice,
        })),
        treatmentCardServices: card.treatmentCardServices,
      })),
    }
  },
  personal_card({ personalTreatmentCardOrderSaveCmd }) {
    const { cardName, url, effectiveDay, salePrice, treatmentCardServiceList } = personalTreatmentCardOrderSaveCmd!
    // The price of a service comes from the catalogue. A changePrice is taken out here and
    // survives in selectItem alone.
    const services = treatmentCardServiceList.map(({ goodName = '', changePrice, ...one }) => ({
      ...one,
      goodName,
      price: serviceOf(one.goodsId).price,
    }))
    // There is no catalogue card behind it, so the item has no id, and the name and price are
    // those typed in. The validity arrives as text: '30' becomes 30.
    return {
      orderType: 'card',
      isPersonal: '1',
      treatmentCardName: cardName,
      items: [
        {
          goodsName: cardName,
          goodsImg: url,
          goodsNum: 1,
          goodsPrice: salePrice,
          periodOfValidity: Number(effectiveDay),
          treatmentCarMemberGoodsServiceList: services,
        },
      ],
      selectItem: [
        {
          serviceGoods: treatmentCardServiceList.map(({ goodsId, changePrice }) => ({
            goodsId: goodsId!,
            changePrice,
          })),
        },
      ],
    }
  },
  suit({ createOrderBySuitParams }) {
    // The first entry of a suit supplies its count and price; the later ones add just their
    // choices. Two entries for suit 601 with count 2 thus make one line of 2.
    const { paramsList } = createOrderBySuitParams!
    // each rule of a suit comes as an entry of its own
    const lines = paramsList.filter(({ goodsId }, at) => paramsList.findIndex(one => one.goodsId === goodsId) === at)
    return {
      orderType: 'service',
      suitFlag: 1,
      items: lines.map(({ goodsId, goodsCount, changePrice }) => {
        const {
          name: goodsName,
          mainUrl: goodsImg,
          salePrice: goodsPrice,
          suitRuleList = [],
        } = suits.find(goodsId) ?? refuse('套装不存在')
        // Gathers the choices from every entry of the suit, including those dropped from lines.
        const chosen = paramsList.filter(one => one.goodsId === goodsId).flatMap(one => one.suitSelectList)
        return {
          goodsId,
          goodsName,
          goodsImg,
          goodsNum: goodsCount,
          goodsPrice,
          goodsPayPrice: changePrice,
          treatmentCarMemberGoodsServiceList: chosen.map(one => {
            const rule = suitRuleList.find(({ id }) => same(id, one.suitRuleId))
            // The service is looked up within the rule it was chosen for, as its count and price
            // belong to that rule. Without a match the line stays, with an empty name, no price
            // and a count of 1.
            const item = rule?.suitRuleItemList.find(({ itemId }) => same(itemId, one.goodsId))
            const { goodsName: goodName = '', goodsPrice: price, itemCount = 1 } = item ?? {}
            return { goodsId: one.goodsId, goodName, price, itemCount }
          }),
        }
      }),
      selectItem: lines.map(({ goodsId: id, goodsCount, changePrice }) => ({
        suit: { id },
        goodsCount,
        changePrice,
        suitSelectList: paramsList
          .filter(({ goodsId }) => goodsId === id)
          .flatMap(one => one.suitSelectList.map(({ goodsId }) => ({ goodsId }))),
      })),
    }
  },
  goods({ goodsOrderSaveCmd }) {
    const lines = goodsOrderSaveCmd!.goodsList
    return {
      orderType: 'goods',
      items: lines.map(({ goodsId, goodsNum, goodsSpecId, changePrice }) => {
        const one = goods.find(goodsId) ?? refuse('商品不存在')
        // The price depends on the specification, so a product without the one asked for is
        // refused as well. Ids must match in type here, unlike in serviceOf.
        const { goodsSpec, goodsPrice } = pricesOf(one).find(({ id }) => id === goodsSpecId) ?? refuse('规格不存在')
        const { name: goodsName, imageUrl: goodsImg } = one
        return { goodsId, goodsName, goodsImg, goodsSpec, goodsNum, goodsPrice, goodsPayPrice: changePrice }
      }),
      selectItem: lines.map(({ goodsSpecId: specPriceId, ...line }) => ({ ...line, specPriceId })),
    }
  },
  // Brings money instead of goods, so there are no items; sendPrice is the part given on top.
  recharge: ({ topOrderSaveCmd }) => ({ orderType: 'recharge', items: [], sendPrice: topOrderSaveCmd!.sendPrice }),
}
