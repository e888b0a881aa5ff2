/*
 * Holds sample promotions in one table and answers their list, details and change of status. A
 * status set here stays in the table, so the list and the details both show it afterwards.
 */
import { promotionsinfo, promotionsMaster, promotionsstatus } from '@/common/net/generalApi'
import type { Promotion } from '@/common/net/records/activity'
import { $day } from '@/common/utils/day'
import type { Visits } from '../kit'
import { answer, paged, refuse, table } from '../kit/server'
import leaf from '../pictures/leaf.svg?inline'
import water from '../pictures/water.svg?inline'

/** Promotions for new customers, in every state. */

const time = (days: number, hour: string) => `${$day().add(days, 'day').format('YYYY-MM-DD')} ${hour}`

/**
 * The first four rows start in 3 days and end in 30. From the fifth on, each row lies 30 days
 * earlier than the one before: the fifth runs from 27 days ago until today, the sixth from 57 to
 * 30 days ago. The row's own fields are spread last, which lets the sixth have no image.
 */
const promotions = table<Promotion>(() =>
  [
    { promotionsName: '新年注册送 50 元现金券', status: 0 },
    { promotionsName: '注册即送深层补水护理体验一次（全门店通用，新客专享）', status: 1 },
    { promotionsName: '好友同行注册双倍积分', status: 2 },
    { promotionsName: '会员日注册礼', status: 3 },
    { promotionsName: '双十一注册礼', status: 4 },
    { promotionsName: '周年庆注册礼', status: 5, mainImage: null },
    ...Array.from({ length: 8 }, (_, at) => ({ promotionsName: `${8 - at}月注册礼`, status: 4 })),
  ].map((promotion, at) => ({
    id: 1201 + at,
    mainImage: at % 2 ? water : leaf,
    startTime: time(3 - 30 * Math.max(0, at - 3), '09:00:00'),
    endTime: time(30 - 30 * Math.max(0, at - 3), '22:00:00'),
    promotionsSuperposition: at % 2,
    repeatCount: 1 + (at % 3),
    weight: 10,
    ...promotion,
  })),
)

answer(promotionsMaster, query => {
  const found = promotions.rows.filter(({ promotionsName }) => promotionsName!.includes(query.promotionsName))
  // This request answers with rows where paged gives records, so the field is renamed.
  const { records: rows, total } = paged(found, query)
  return { rows, total }
})
answer(promotionsinfo, id => promotions.find(id) ?? refuse('活动不存在'))
// The status comes first and the id second; the status is stored as a number.
answer(promotionsstatus, (status, id) => {
  const one = promotions.find(id) ?? refuse('活动不存在')
  one.status = Number(status)
})

export const visits: Visits = {
  'pages/activity/activity': { as: 'companyAdmin' },
  'pages/activity/activityinfo/activityinfo': { as: 'companyAdmin', query: { activityId: 1202 } },
  // these have their samples themselves
  'pages/techActivity/techActivity': { as: 'companyAdmin' },
  'pages/techActivity/techActivityDetail/techActivityDetail': { as: 'companyAdmin' },
}
