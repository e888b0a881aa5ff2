import type { Id } from '@/common/net/records/common'
import type { AmountRange, CustomerAggQuery, CustomerTimes } from '@/common/net/records/customer'
import { $day } from '@/common/utils/day'
import { byPlace, type Option } from '@/components/forms/options'

/** What customers are narrowed by, and how the server is asked. */

/** "YYYY-MM-DD" twice, or nothing. */
type Days = string[]
type Amounts = 'averageCustomerPrice' | 'cumulativeConsumePrice'
type Many =
  | 'customerGradeIdList'
  | 'originList'
  | 'bundledTechUserIdList'
  | 'buyTreatmentCardIdList'
  | 'buyServiceIdList'
  | 'buyGoodsIdList'

export interface CustomerMarks extends Record<CustomerTimes, Days>, Record<Amounts, AmountRange>, Record<Many, Id[]> {
  activeViewType: Id
}

export const activities: Option[] = byPlace([
  '流失顾客',
  '沉睡顾客',
  '现有有效顾客',
  '现有顾客',
  '新客留存顾客',
  '留客转化',
]).map(({ code, name }) => ({ code: code + 1, name }))

export const times: Record<CustomerTimes, string> = {
  lastConsumeTime: '最近有消费',
  lastNotConsumeTime: '最近无消费',
  lastNotInStoreTime: '最近无到店',
  retainLockRecordOneTime: '新客留存',
  retainLockRecordTwoTime: '留存转化',
  registrationTime: '注册时间',
  birthdayTime: '生日',
}
const timeKeys = Object.keys(times) as CustomerTimes[]
const amountKeys: Amounts[] = ['averageCustomerPrice', 'cumulativeConsumePrice']
const manyKeys: Many[] = [
  'customerGradeIdList',
  'originList',
  'bundledTechUserIdList',
  'buyTreatmentCardIdList',
  'buyServiceIdList',
  'buyGoodsIdList',
]

const each = <Key extends string, Value>(keys: Key[], value: (key: Key) => Value) =>
  Object.fromEntries(keys.map(key => [key, value(key)])) as Record<Key, Value>

export const noMarks = (): CustomerMarks => ({
  ...each(timeKeys, (): Days => []),
  ...each(amountKeys, () => ({ fieldOne: '', fieldTwo: '' })),
  ...each(manyKeys, (): Id[] => []),
  activeViewType: '',
})

/** An analysis leads here with a month, and mostly with a kind of customers. */
export function marksFor(curDate = '', activeViewType = ''): CustomerMarks {
  const marks = noMarks()
  if (!curDate) return marks
  const month = $day(curDate)
  const from = (monthsBefore: number) => [
    month.subtract(monthsBefore, 'month').startOf('month').format('YYYY-MM-DD'),
    month.endOf('month').format('YYYY-MM-DD'),
  ]
  if (['1', '2'].includes(activeViewType)) marks.lastNotInStoreTime = from(5)
  if (!activeViewType) marks.lastConsumeTime = from(0)
  marks.activeViewType = activities.find(({ code }) => `${code}` === activeViewType)?.code ?? ''
  return marks
}

/** What isn't marked is left out. One amount alone asks for nothing. */
export function customerQuery(keyword: string, marks: CustomerMarks): CustomerAggQuery {
  const ranges = timeKeys.flatMap(key => {
    const [first, last = first] = marks[key]
    return first ? [[key, { beginDate: `${first} 00:00:00`, endDate: `${last} 23:59:59` }]] : []
  })
  const amounts = amountKeys.filter(key => marks[key].fieldOne && marks[key].fieldTwo).map(key => [key, marks[key]])
  const chosen = manyKeys.filter(key => marks[key].length).map(key => [key, marks[key]])
  const { activeViewType } = marks
  return {
    keyword,
    ...Object.fromEntries([...ranges, ...amounts, ...chosen]),
    ...(activeViewType && { activeViewType }),
  }
}

/** They come as JSON text; one that isn't says nothing. */
export function labelsOf(text?: string | null): string[] {
  try {
    const labels: unknown = JSON.parse(text ?? '')
    return Array.isArray(labels) ? labels.map(String) : []
  } catch {
    return []
  }
}
