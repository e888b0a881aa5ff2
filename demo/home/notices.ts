/*
 * Keeps two tables of notices, one for the stores and one for company administrators, and answers
 * the lists, counts and details from them. own() chooses the kinds and rows by the caller's type,
 * of() narrows them to one kind and unread() to what is still new; the answers are built from
 * these three. Marking as read changes the rows themselves, so later counts and lists follow.
 * Nothing sorts by time: the first row of a kind passes for its latest, so rows have to be entered
 * newest first.
 */
import {
  getBMessageType,
  getMessageDetailList,
  getMessageList,
  getMessageType,
  getUnreadNotice,
  getUnreadNoticeDetail,
  messageRecipientModifyRead,
} from '@/common/net/generalApi'
import type { MessageMaster, MessageRecipient } from '@/common/net/records/notice'
import { $day, now } from '@/common/utils/day'
import type { Visits } from '../kit'
import { answer, paged, refuse, table } from '../kit/server'
import { orders } from '../order/orders'
import leaf from '../pictures/leaf.svg?inline'
import { me } from '../staff/people'
import { ago } from '../store/openingHours'
import { stores } from '../store/stores'

/** What the server tells the staff, by kind: everybody in the stores the same, company administrators what is theirs. */

interface Notice extends MessageRecipient {
  id: number
  /**
   * Ties the notice to its kind; a code that is missing in the caller's kinds never shows up in
   * the lists by kind.
   */
  code: string
}

const kinds: Pick<MessageMaster, 'code' | 'title'>[] = [
  { code: 'order', title: '订单通知' },
  { code: 'booking', title: '预约提醒' },
  { code: 'system', title: '系统公告' },
]

/** What would come later today came not long ago. */
function day(daysAgo: number, time: string) {
  // Both are texts with the year first and the seconds last, so comparing them as strings compares
  // the times. At 08:00, today's 09:05:33 is still to come and gives way to ago(1).
  const told = `${$day().subtract(daysAgo, 'day').format('YYYY-MM-DD')} ${time}`
  return told > now() ? ago(1) : told
}

/**
 * A function, since both tables add this notice and its date is counted back from the moment they
 * are filled.
 */
const upgraded = () => ({
  code: 'system',
  title: '系统升级完成',
  content: '本次升级不影响已有数据。',
  createTime: day(420, '08:30:00'),
  readStatus: '1',
})
const about: [itemType: string, title: string, content: string][] = [
  ['goods', '商品订单待审核', '林晓燕购买的草本净肤乳等3件商品已提交，请尽快审核。'],
  ['service', '服务订单待审核', '赵倩的深层补水护理订单已提交，请尽快审核。'],
  ['card', '项目卡订单待审核', '何丽华购买的肩颈舒缓10次卡已提交，请尽快审核。'],
]

export const notices = table<Notice>(() =>
  [
    ...Array.from({ length: 12 }, (_, at) => {
      const [itemType, title, content] = about[at % 3]!
      // The first is from today, then 1, 3, 5 and so on up to 21 days ago. The leading at && keeps
      // the first at 0, where the formula alone would give -1.
      const createTime = day(at && at * 2 - 1, '09:05:33')
      // The first three are unread, one of each item type.
      return { code: 'order', title, content, createTime, readStatus: at < 3 ? '0' : '1', itemType, itemId: 88010 + at }
    }),
    {
      code: 'booking',
      title: '预约变更',
      content: '欧阳若曦把预约改到了今天 16:30，美容师周敏。',
      createTime: day(1, '18:20:07'),
      readStatus: '1',
      itemType: 'booking',
      itemId: 6601,
    },
    {
      code: 'system',
      title: '春节期间营业安排',
      content: '请各门店在节前完成排班，并在预约看板中关闭休息日。',
      createTime: day(400, '10:00:00'),
      readStatus: '1',
      itemType: 'notice',
      redirectUrl: '/pages/singStore-scheduling/singStore-scheduling?from=notice',
    },
    { ...upgraded(), itemType: 'recharge' },
  ].map((notice, at) => ({ id: 4001 + at, msgId: 4001 + at, ...notice })),
)

const companyKinds: typeof kinds = [
  { code: 'booking', title: '预约提醒' },
  { code: 'order', title: '订单通知' },
  { code: 'activity', title: '会员日#优惠活动' },
  { code: 'system', title: '系统公告' },
]

/**
 * Each itemType has to equal the orderType of existing orders, because aboutOrders looks them up
 * by it.
 */
const companyAbout: [itemType: string, title: string][] = [
  ['goods', '新的商品订单'],
  ['service', '新的服务订单'],
  ['card', '新的项目卡订单'],
  ['recharge', '新的充值订单'],
]

/** Messages about orders that exist, one after the other. */
const aboutOrders = (code: string, many: number, unread: number, about: typeof companyAbout) =>
  Array.from({ length: many }, (_, at) => {
    // Goes round the item types, one message each.
    const [itemType, title] = about[at % about.length]!
    const found = orders.rows.filter(({ orderType }) => orderType === itemType)
    // Moves on to the next order of a type after each full round and starts over when they run
    // out: with four types, message 5 is about the second service order. At least one order of the
    // type must exist, or there is nothing to take apart here.
    const {
      id: itemId,
      customerNickname = '散客',
      payPrice,
      storeId,
    } = found[Math.trunc(at / about.length) % found.length]!
    return {
      code,
      title,
      content: `${stores.find(storeId)?.name} ${customerNickname}，¥${payPrice}，请留意。`,
      // today, yesterday, earlier this year and last year
      createTime: day(at < 3 ? 0 : at < 5 ? 1 : at * 9, `${['14', '11', '09'][at % 3]}:05:33`),
      readStatus: at < unread ? '0' : '1',
      itemType,
      itemId,
    }
  })

/**
 * Ids run on from 8001 in the order of the rows: 8001 to 8025 are about orders, 8026 to 8155 about
 * bookings. The stores' table starts at 4001, so the two don't overlap.
 */
const companyNotices = table<Notice>(() =>
  [
    ...aboutOrders('order', 25, 9, companyAbout),
    ...aboutOrders('booking', 130, 120, [['booking', '预约变更']]),
    {
      code: 'activity',
      title: '会员日开始报名',
      content: '各门店可在后台报名参加元旦会员日，报名截止到本月底。',
      createTime: day(0, '08:00:00'),
      readStatus: '0',
      itemType: 'activity',
      redirectUrl: '/pages/memberdata/memberdata',
    },
    { ...upgraded(), itemType: 'notice', redirectUrl: '' },
  ].map((notice, at) => ({ id: 8001 + at, msgId: 8001 + at, ...notice })),
)

/**
 * Asked anew at each call, so the choice follows whoever is signed in.
 */
const own = () =>
  me().type === 'companyAdmin' ? { kinds: companyKinds, rows: companyNotices.rows } : { kinds, rows: notices.rows }
const of = (code: string) => own().rows.filter(notice => notice.code === code)
/**
 * Whatever isn't marked '1' counts as unread, a missing status too.
 */
const unread = (rows: Notice[]) => rows.filter(({ readStatus }) => readStatus !== '1')

answer(getBMessageType, () =>
  own().kinds.map(kind => {
    // Undefined for a kind without notices; the row then remains, without content and time.
    const [latest] = of(kind.code)
    // nobody counts announcements
    const messageCount = kind.code === 'system' ? undefined : unread(of(kind.code)).length
    return { ...kind, content: latest?.content, createTime: latest?.createTime, messageCount }
  }),
)

// A query without a code becomes the text 'undefined', which matches no kind and gives an empty
// page.
answer(getMessageDetailList, query => paged(of(`${query.code}`), query))

answer(messageRecipientModifyRead, (msgId, code) => {
  // With a msgId only that notice is marked, without one the whole kind. Ids are compared as
  // texts, so a number and its string form both match.
  for (const notice of msgId ? own().rows.filter(({ id }) => `${id}` === `${msgId}`) : of(`${code}`))
    notice.readStatus = '1'
})

/** The latest of each kind, as a home tab shows them in turn. */
answer(getUnreadNotice, () => ({ messagesList: own().kinds.flatMap(({ code }) => unread(of(code)).slice(0, 4)) }))
// Here the id must already be a string, as only the notice's side is converted. The search stays
// within the caller's own rows, so an id from the other table is refused.
answer(getUnreadNoticeDetail, id => own().rows.find(notice => `${notice.id}` === id) ?? refuse('通知不存在'))

answer(getMessageType, () =>
  own().kinds.map(({ code, title: name }) => {
    const [latest] = of(code)
    // The same latest notice as in getBMessageType in another shape: the code serves as id and the
    // title as name.
    return { id: code, name, url: leaf, updateTime: latest?.createTime, content: latest?.content }
  }),
)
answer(getMessageList, ({ codeName, keyword, ...query }) => {
  // This list is asked for by the title of a kind, not its code. A title that matches none brings
  // the notices of all the caller's kinds.
  const code = own().kinds.find(({ title }) => title === codeName)?.code
  const asked = code ? of(code) : own().rows
  return paged(
    asked.filter(({ title }) => title.includes(keyword)),
    query,
  )
})

/**
 * The id 8001 is the first row of the company's table, which is why that page is opened as a
 * company administrator.
 */
export const visits: Visits = {
  'pages/techNotice/techNotice': { as: 'companyAdmin' },
  'pages/techNotice/techNoticeDetail/techNoticeDetail': {
    as: 'companyAdmin',
    query: { typeName: '订单通知', messageTypeCode: 'order' },
  },
  'pages/message/messageTypeList/messageTypeList': { as: 'companyAdmin' },
  'pages/message/messageList/messageList': { as: 'companyAdmin', query: { codeName: '订单通知' } },
  'pages/mine/noticeDetail': { as: 'companyAdmin', query: { id: 8001 } },
  'pages/singStore-home/notify/notify': {},
  'pages/singStore-home/notify/detail': { query: { typeName: '订单通知', messageTypeCode: 'order' } },
}
