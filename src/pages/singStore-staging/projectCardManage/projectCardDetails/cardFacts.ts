import type { TreatmentCard } from '@/common/net/records/item'
import { getProjectCardType } from '@/common/utils/commonUtils'
import { $day } from '@/common/utils/day'
import { type Money, twoDecimals } from '@/common/utils/money'
import { isOn } from '@/common/utils/same'

const labels: Record<string, string> = {
  cooperation: '合作项目',
  retention: '留客卡',
  upgrade: '升级卡',
  other: '其他',
}
const periods: Record<string, string> = { 0: '每周', 1: '每月', 2: '每季' }

function getValidityTxt({ periodType, periodOfValidity, periodOfValidityDate }: Partial<TreatmentCard>) {
  if (`${periodType}` === '3') return `首次使用后${periodOfValidity ?? 0}天有效`
  if (`${periodType}` === '1') return '永久有效'
  // the last day counts to its end
  if (`${periodType}` === '2')
    return periodOfValidityDate ? $day(periodOfValidityDate).format('YYYY-MM-DD 23:59:59') : '-'
  return `${periodOfValidity ?? 0}天`
}

const orZero = (amount?: Money) => (amount ? twoDecimals(amount) : '0')

/** What a card's page tells of it, row by row. Courses are sold by the services that they are made of. */
export function factsOf(card: TreatmentCard, showNewPeopleCard: boolean): [label: string, text: string][] {
  const { useType } = card
  const isCourse = card.type === 'course'
  const facts: [label: string, text: string, isShown: boolean][] = [
    ['卡项标签', labels[card.tagCode ?? ''] ?? '-', true],
    ['项目卡类型', getProjectCardType(card.type), !isCourse],
    ['项目卡分类', card.cardLinkCategoryVo?.typeName || '-', isCourse],
    ['项目卡品牌', card.brandName || '-', isCourse],
    ['原价', `¥${twoDecimals(card.originalPrice)}元`, !isCourse],
    ['新客专享价', `¥${twoDecimals(card.newCustomerPrice)}元`, showNewPeopleCard && !isCourse],
    ['新客限购次数', `${card.newCustomerBuyCount ?? 0}次`, isOn(card.isNewCustomer)],
    isOn(card.commissionMode)
      ? ['销售提成比例', `${orZero(card.saleRate)}%`, !isCourse]
      : ['销售固定提成', `¥${orZero(card.saleFee)}`, !isCourse],
    ['发放数量', `${card.sendCount ?? '-'}张`, true],
    ['使用频次', `${periods[`${useType}`] ?? '-'}可使用${card.useFrequency ?? 0}次`, (useType ?? '') !== ''],
    ['有效期', getValidityTxt(card), true],
  ]
  return facts.filter(([, , isShown]) => isShown).map(([label, text]) => [label, text])
}
