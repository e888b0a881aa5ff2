import { getUserCompanyId } from '@/common/handler/userDataHandler'
import {
  getCardItemAnalysis,
  getProjectAnalysisStatus,
  getProjectCardAnalysisStatus,
  getSerivecStautsDetails,
} from '@/common/net/generalApi'
import type { AnalysisLabel, LabelItem, LabelItemQuery, MonthBounds } from '@/common/net/records/labelAnalysis'
import type { ApiReply } from '@/common/net/Service'
import type { Money } from '@/common/utils/money'
import type { ListReply } from '@/components/lists/rowsOf'

export interface Analysis {
  title: string
  labels: (month: MonthBounds) => Promise<ApiReply<AnalysisLabel[] | null>>
  /** What a label's figure is made of. */
  items: (page: number, query: LabelItemQuery) => Promise<ListReply<LabelItem>>
  /** What its code is called there. */
  labelKey: 'serviceTagCode' | 'cardTagCode'
  /** What a customer hasn't used yet: how many times, what one is worth, and all of them. */
  left: (item: LabelItem) => [times?: number, price?: Money, amount?: Money]
}

/** Services and project cards are analysed alike. Here stands what differs. */
export const analyses = {
  services: {
    title: '项目分析',
    labels: month => getProjectAnalysisStatus({ ...month, storeId: getUserCompanyId() }),
    items: getSerivecStautsDetails,
    labelKey: 'serviceTagCode',
    left: item => [item.remainingNum, item.serviceAvgAmount, item.serviceWaitConsumeAmount],
  },
  cards: {
    title: '卡项分析',
    labels: getProjectCardAnalysisStatus,
    items: getCardItemAnalysis,
    labelKey: 'cardTagCode',
    left: item => [item.unconsumedNum, item.servicePrice, item.unconsumedAmount],
  },
} satisfies Record<string, Analysis>
