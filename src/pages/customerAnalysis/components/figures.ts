/** What an analysis of customers tells, by the keys of the server's figures. */

export interface FigureItem {
  name: string
  key: string
  tips: string
  /** Its changes in percent, against the year and the month before. */
  key1?: string
  key2?: string
  /** The kind of customers that the customer list opens with. */
  opens?: number
}

const changing = (item: FigureItem): FigureItem => ({ ...item, key2: `${item.key}CompareWithLastCycle` })
const changingYearly = (item: FigureItem): FigureItem => ({
  ...changing(item),
  key1: `${item.key}CompareWithLastYearCycle`,
})

export const targetList: FigureItem[] = [
  { name: '现有顾客', key: 'currentCustomerNum', opens: 4, tips: '本店目前的顾客' },
  { name: '现有有效顾客', key: 'activeCustomerNum', opens: 3, tips: '现有顾客中，近期仍然到店的顾客' },
  { name: '沉睡顾客', key: 'sleepCustomerNum', opens: 2, tips: '有一段时间没有到店，需要唤醒的顾客' },
  { name: '流失顾客', key: 'lostCustomerNum', opens: 1, tips: '长期没有到店的顾客' },
  { name: '新客留存顾客', key: 'retainCustomerNum', opens: 5, tips: '首次到店后，再次到店的新顾客' },
  { name: '留客转化', key: 'convertCustomerNum', opens: 6, tips: '留存下来，并且继续消费的顾客' },
  { name: 'A客', key: 'customerNumA', tips: '消费和到店都稳定的顾客' },
  { name: 'B客', key: 'customerNumB', tips: '有潜力成为A客的顾客' },
]

export const devRetainList: FigureItem[] = [
  changingYearly({ name: '新客开发数', key: 'newCustomerNum', tips: '当月首次到店的顾客' }),
  changing({ name: '新客留存数', key: 'retainCustomerNum', tips: '首次到店后，当月再次到店的新顾客' }),
]

export const convertStatisticsList: FigureItem[] = [
  changingYearly({ name: '留客转化数', key: 'convertCustomerNum', tips: '留存下来，并且当月继续消费的顾客' }),
  changing({ name: '升级顾客数', key: 'upgradeCustomerNum', tips: '当月会员等级上升的顾客' }),
]
