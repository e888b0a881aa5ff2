/*
 * Lists how the partnership pages are visited: as a company admin, and where a page needs it, with
 * an identity's id and the labels to tap.
 */
import type { Visits } from '../kit'

const as = 'companyAdmin' as const
/**
 * The first sample identity, the one whose terms are filled in, so the tapped sections have
 * something to show.
 */
const query = { id: 301 }
export const visits: Visits = {
  'pages/partnership/infoManage/details/details': {
    as,
    query,
    taps: ['合伙权益', '每月营业额阶梯分成', '按照产品分成'],
  },
  'pages/partnership/infoManage/editDuty/editDuty': {
    as,
    query,
    taps: ['每月营业额阶梯分成', '按照产品分成', '根据订单分成', '优惠折扣'],
  },
  'pages/partnership/infoManage/editEquity/editEquity': { as, query },
  'pages/partnership/apply/apply': { as },
  'pages/partnership/apply/details/details': { as },
  'pages/partnership/businessData/businessData': { as },
  'pages/partnership/businessData/details/details': { as },
  'pages/partnership/businessData/details/historyData/historyData': { as },
  'pages/partnership/config/config': { as },
  'pages/partnership/config/create/create': { as },
}
