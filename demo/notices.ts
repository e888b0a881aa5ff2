/*
 * Keeps the staff's notices in one table and answers three requests from it: a summary of each
 * kind, the paged notices of one kind, and marking a kind as read. All three pick their rows
 * through `of`. The unread counts are not stored but counted from `readStatus` on each request, so
 * marking a kind as read is enough to bring its count to zero.
 */
import { getBMessageType, getMessageDetailList, messageRecipientModifyRead } from '@/common/net/generalApi'
import type { MessageMaster, MessageRecipient } from '@/common/net/records/notice'
import { $day } from '@/common/utils/day'
import type { Visits } from './kit'
import { answer, paged, table } from './kit/server'

/** What the server tells the staff, by kind. */

interface Notice extends MessageRecipient {
  id: number
  code: string
}

const kinds: Pick<MessageMaster, 'code' | 'title'>[] = [
  { code: 'order', title: '订单通知' },
  { code: 'booking', title: '预约提醒' },
  { code: 'system', title: '系统公告' },
]

const day = (ago: number, time: string) => `${$day().subtract(ago, 'day').format('YYYY-MM-DD')} ${time}`

const about: [itemType: string, title: string, content: string][] = [
  ['goods', '商品订单待审核', '林晓燕购买的草本净肤乳等3件商品已提交，请尽快审核。'],
  ['service', '服务订单待审核', '赵倩的深层补水护理订单已提交，请尽快审核。'],
  ['card', '项目卡订单待审核', '何丽华购买的肩颈舒缓10次卡已提交，请尽快审核。'],
]

/**
 * Ids are given by position, from 4001 to 4015. The notice is spread last, so an `id` or `msgId`
 * written in a seed would win over the counted one.
 */
export const notices = table<Notice>(() =>
  [
    ...Array.from({ length: 12 }, (_, at) => {
      const [itemType, title, content] = about[at % 3]!
      // The first order notice is from today, the next ones from 1, 3, 5 and so on up to 21 days
      // ago. The `at &&` keeps index 0 from becoming -1, which would be tomorrow.
      const createTime = day(at && at * 2 - 1, '09:05:33')
      // The first three are unread, so the order kind starts with a count of 3.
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
    {
      code: 'system',
      title: '系统升级完成',
      content: '本次升级不影响已有数据。',
      createTime: day(420, '08:30:00'),
      readStatus: '1',
      itemType: 'recharge',
    },
  ].map((notice, at) => ({ id: 4001 + at, msgId: 4001 + at, ...notice })),
)

const of = (code: string) => notices.rows.filter(notice => notice.code === code)

answer(getBMessageType, () =>
  kinds.map(kind => {
    // Takes the first row as the latest, so the seeds of a kind must stay ordered from new to old.
    // A kind without notices gets no content or time and a count of 0.
    const [latest] = of(kind.code)
    const messageCount = of(kind.code).filter(({ readStatus }) => readStatus !== '1').length
    return { ...kind, content: latest?.content, createTime: latest?.createTime, messageCount }
  }),
)

answer(getMessageDetailList, query => paged(of(`${query.code}`), query))

// The kind comes in the second argument; the first is not used.
answer(messageRecipientModifyRead, (_, code) => {
  for (const notice of of(`${code}`)) notice.readStatus = '1'
})

export const visits: Visits = {
  'pages/singStore-home/notify/notify': {},
  'pages/singStore-home/notify/detail': { query: { typeName: '订单通知', messageTypeCode: 'order' } },
}
