import type { Visits } from '../kit'

const ofCompany = { as: 'companyAdmin' } as const

/** These pages have their sample figures themselves. */
export const visits: Visits = {
  'pages/storeStatistics/storeStatistics': ofCompany,
  'pages/deviceStatistics/deviceStatistics': ofCompany,
  'pages/memberStatistics/memberStatistics': ofCompany,
  'pages/memberStatistics/history/history': ofCompany,
  'pages/businessStatistics/businessStatistics': ofCompany,
  'pages/operatorStatistics/TechBusinessRanking/TechBusinessRanking': ofCompany,
  'pages/operatorStatistics/inOutStatistics/inOutStatistics': ofCompany,
  'pages/operatorStatistics/inOutStatistics/history/history': ofCompany,
  'pages/operatorStatistics/visitorStatistics/visitorStatistics': ofCompany,
  'pages/operatorStatistics/visitorStatistics/history/history': ofCompany,
  'pages/operatorStatistics/techDataStatistics/techDataStatistics': ofCompany,
  'pages/operatorStatistics/techDataStatistics/history/history': ofCompany,
  'pages/operatorStatistics/techDataStatistics/listDetail/listDetail': ofCompany,
}
