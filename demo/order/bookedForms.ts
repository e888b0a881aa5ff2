/*
 * Takes booking orders entered by staff. Two requests, whose commands differ slightly, share the
 * handler `book`: it finds the service, settles the price, takes a use from the card if one pays,
 * and passes the order to `add`.
 */
import { addServerOrder, addServerOrderStore } from '@/common/net/orderApi'
import type { BookingOrderAddCmd, OlderBookingOrderAddCmd } from '@/common/net/records/order'
import { services } from '../catalogue/items'
import type { Visit, Visits } from '../kit'
import { answer, newId, refuse } from '../kit/server'
import { takeUses } from '../member/holdings'
import { accounts } from '../staff/people'
import { add, inCompany, inStore } from './orderForms'

/** Booking orders that staff enter. They wait for examination, as those of the other forms do. */

function book(command: BookingOrderAddCmd | OlderBookingOrderAddCmd) {
  const { goodsId, bookDate, bookTime, techId, userId, payMode, treatmentCardNo } = command
  const service = services.rows.find(one => `${one.goodsId}` === `${goodsId}`) ?? refuse('服务项目不存在')
  const { goodsName, mainUrl: goodsImg, typeName, price = 0 } = service
  // A price entered by hand replaces the list price for what is paid, while `totalPrice` keeps the
  // list price. An empty or zero entry counts as none.
  const paid = ('customPayPrice' in command && command.customPayPrice) || price
  // Stands before `add`, so that no order is entered if taking the use fails.
  if (payMode === 'card') takeUses(newId(), userId, treatmentCardNo ?? '', goodsId, 1, paid)
  // The certificate may be one value or a list; flattening makes it a list either way. The empty
  // `sellers` yields to the command's own.
  const whole = { sellers: [], ...command, certificate: [command.certificate].flat() }
  // With a technician chosen the order starts at '1', waiting for them to take it, otherwise at
  // '0', waiting for dispatch.
  return add(whole, paid, {
    orderType: 'booking',
    tradeType: 'OFFLINE',
    totalPrice: price,
    items: [{ goodsId, goodsName, goodsImg, typeName, goodsNum: 1, goodsPrice: price }],
    bookDate,
    bookTime,
    techId,
    techName: accounts.find(techId)?.realName,
    receivingStatus: techId ? '1' : '0',
    techAppriseStatus: '0',
  })
}

answer(addServerOrderStore, book)
answer(addServerOrder, book)

const service = { selectProject: [services.rows[1]!] } satisfies Visit['picked']
const technician = { selectTech: [{ id: 3002, name: '周敏' }] } satisfies Visit['picked']

export const visits: Visits = {
  'pages/order_store/bookTimeOrder/createBookTimeOrder': {
    as: 'companyAdmin',
    picked: { ...inCompany, ...service, ...technician },
  },
  'pages/order_store/serviceOrder/createServerOrder/createServerOrder': {
    picked: { selectMember: inStore.selectMember, ...service, ...technician },
  },
  'pages/serverOrder/createServerOrder/createServerOrder': {
    as: 'technician',
    picked: { ...inStore, ...service },
    taps: ['项目卡支付'],
  },
}
