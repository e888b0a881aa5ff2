/*
 * Holds sample reward activities and answers their list, details, switching and deletion. All but
 * the list go through find, so an unknown id is refused in one way. Switching and deleting change
 * the shared table, and the next list shows it; both reply with done(), which has an empty
 * message.
 */
import {
  delRewardActivity,
  getRewardActivityDetail,
  getRewardActivityPage,
  toChangeRewardActivityStatus,
} from '@/common/net/generalApi'
import type { RewardActivity } from '@/common/net/records/activity'
import { $day } from '@/common/utils/day'
import { isOn, same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, bare, paged, refuse, table } from '../kit/server'
import leaf from '../pictures/leaf.svg?inline'
import stone from '../pictures/stone.svg?inline'

/** What customers are rewarded for: each kind, not started, running and ended. */

const time = (days: number, hour: string) => `${$day().add(days, 'day').format('YYYY-MM-DD')} ${hour}`
/**
 * Days from today until the start, by status: 0 starts in 7 days, 1 began 10 days ago, 2 began 60
 * days ago.
 */
const starts = [7, -10, -60]

/**
 * Each activity lasts 30 days from its start, so the end is in 37 days for status 0, in 20 for
 * status 1, and 30 days ago for status 2. That keeps dates and status in step; a new status needs
 * its own entry in starts.
 */
const activities = table<RewardActivity>(() =>
  [
    {
      name: '圣诞到店有礼',
      type: 'in_store',
      status: 1,
      isEnable: 1,
      itemString: 'coupon:圣诞立减券*1；service:深层补水护理*1',
    },
    { name: '好评返现金券', type: 'discuss', status: 1, isEnable: 0, itemString: 'coupon:好评券*2', isAllCustomer: 1 },
    {
      name: '新客首次护理三人同行送肩颈舒缓按摩（西湖店、钱江店）',
      type: 'new_customer',
      status: 0,
      isEnable: 1,
      itemString: 'service:肩颈舒缓按摩*1；goods:玻尿酸面膜*2',
    },
    { name: '两人拼单送次卡', type: 'group', status: 2, isEnable: 0, itemString: 'card:补水护理次卡*1', isAllStore: 1 },
    // of a kind that came later
    { name: '生日有礼', type: 'birthday', status: 1, isEnable: 1, itemString: null, isAllCustomer: 1, isAllStore: 1 },
    ...Array.from({ length: 9 }, (_, at) => ({
      name: `${9 - at}月到店有礼`,
      type: 'in_store',
      status: 2,
      isEnable: 0,
      itemString: 'coupon:到店券*1',
      isAllCustomer: 1,
    })),
  ].map((activity, at) => ({
    id: 1301 + at,
    isAllCustomer: 0,
    isAllStore: 0,
    startTime: time(starts[activity.status]!, '00:00:00'),
    endTime: time(starts[activity.status]! + 30, '23:59:59'),
    content: '<p>活动期间到店，即可领取一份礼物。</p><ul><li>每位客户限领一次</li><li>礼物当日有效</li></ul>',
    remark: '<p><b>1.</b> 到店后由店员核对手机号。</p><p><b>2.</b> 不与其他优惠同享。</p>',
    resList: [
      { resType: 'image', resUrl: leaf },
      { resType: 'video', resUrl: '/static-html/film.mp4' },
      { resType: 'image', resUrl: stone },
    ],
    ...activity,
  })),
)

const find = (id: unknown) => activities.find(id) ?? refuse('活动不存在')
/** Without words of its own. */
const done = () => bare({ code: 0, msg: '', data: null })

answer(getRewardActivityPage, query => {
  const { keyWord, type, status, isEnable } = query
  // A filter left empty is skipped. The text '0' is truthy and does ask for status 0, while the
  // number 0 would count as no filter.
  const found = activities.rows.filter(
    row =>
      row.name!.includes(keyWord) &&
      (!type || row.type === type) &&
      (!status || same(row.status, status)) &&
      (!isEnable || same(row.isEnable, isEnable)),
  )
  return paged(found, query)
})
answer(getRewardActivityDetail, find)
answer(toChangeRewardActivityStatus, id => {
  const one = find(id)
  // The request brings only an id, so the new state is the opposite of the stored one; sending it
  // twice changes nothing in the end.
  one.isEnable = isOn(one.isEnable) ? 0 : 1
  return done()
})
answer(delRewardActivity, id => {
  // Removes by the id of the row that was found, so an unknown id is refused first.
  activities.remove(find(id).id)
  return done()
})

export const visits: Visits = {
  'pages/awardActivities/awardActivities': { as: 'companyAdmin' },
  'pages/awardActivities/details/details': { as: 'companyAdmin', query: { id: 1301 } },
}
