import type { DailyFigures, DailyReport } from '@/common/net/records/dailyReport'
import { listOf } from '@/common/utils/listOf'

/** How a daily report looks on each of the pages that list them. */
export interface ReportLook {
  /** What stands where one is missing; 0, if not said. */
  figures: [label: string, key: keyof DailyFigures, missing?: string][]
  /** Figures stand as they came, and nothing stands for a missing one. */
  asSent?: boolean
  texts: [label: string, key: 'completeJob' | 'unfinishedJob' | 'remark'][]
  /** Stands for a text that is empty. */
  none: string
  /** With the writer's picture; else everybody has the grey head. */
  faces?: boolean
  /** Stands there where no pictures are. */
  noPictures?: string
  /** Attachments without a type don't show. */
  typedOnly?: boolean
  /** Long texts are cut until somebody unfolds them. */
  cuts?: boolean
  /** There is more on a page of its own: long texts are cut, and there are no pictures. */
  short?: boolean
}

const names = {
  allIncome: '总营收',
  reception: '接待客户数',
  serviceCustomer: '服务客户数',
  bookingNum: '预约数量',
  verifyAmount: '消耗金额',
  salesNum: '销售数量',
  reviewNum: '回访数量',
}
type Named = keyof typeof names

/** A day's figures under their usual names, which end in a colon in some places. */
export const called = (keys: Named[], end = '') =>
  keys.map((key): [label: string, key: Named] => [names[key] + end, key])

/** On the page of a member of staff. */
export const ofStaff: ReportLook = {
  figures: [
    ['消耗金额', 'verifyAmount', '0.00'],
    ...called(['salesNum', 'reviewNum', 'reception', 'serviceCustomer', 'bookingNum']),
  ],
  texts: [
    ['今日完成工作：', 'completeJob'],
    ['今日未完成工作：', 'unfinishedJob'],
    ['备注：', 'remark'],
  ],
  none: '-',
  faces: true,
  typedOnly: true,
}

const texts: ReportLook['texts'] = [
  ['今日完成的工作：', 'completeJob'],
  ['今日未完成的工作：', 'unfinishedJob'],
  ['备注：', 'remark'],
]

const ofTechnicians: ReportLook['figures'] = [
  ['销售总额：', 'allIncome'],
  ['接待的客户数：', 'reception'],
  ['服务的客户数：', 'serviceCustomer'],
  ['预约数量：', 'bookingNum'],
  ['销售数量：', 'salesNum'],
  ['回访数量：', 'reviewNum'],
]

/** Among a technician's records. */
export const ofTechnician: ReportLook = {
  figures: [...ofTechnicians, ['耗卡数量：', 'expenseCardNum']],
  texts,
  none: '无',
}

const ofManagers: Named[] = ['allIncome', 'serviceCustomer', 'verifyAmount']

/** On a store's board: those of technicians, and of managers. */
export const onBoard: Record<'technician' | 'manager', ReportLook> = {
  technician: { figures: [...ofTechnicians, ['消耗金额：', 'verifyAmount']], asSent: true, texts, none: '无' },
  manager: { figures: called(ofManagers, '：'), asSent: true, texts, none: '无' },
}

const ofStore: Partial<Record<string, ReportLook['figures']>> = {
  manager: called(ofManagers),
  technician: called([
    'allIncome',
    'reception',
    'serviceCustomer',
    'bookingNum',
    'verifyAmount',
    'salesNum',
    'reviewNum',
  ]),
}

/** Among those of a store, and on the page that it opens. */
export const inStore = ({ type = '' }: Pick<DailyReport, 'type'>, isOpen = false): ReportLook => ({
  figures: ofStore[type] ?? [],
  asSent: true,
  texts: isOpen ? texts : texts.slice(0, 1),
  none: isOpen ? '-' : '无',
  noPictures: '-',
  short: !isOpen,
  faces: true,
})

/** In the history of whoever wrote them. */
export const ofOneself: ReportLook = {
  figures: called(
    ['allIncome', 'reception', 'serviceCustomer', 'reviewNum', 'bookingNum', 'salesNum', 'verifyAmount'],
    '：',
  ),
  texts,
  none: '',
}

/** In the history of a technician, below its own line of figures. */
export const ofTechnicianHerself: ReportLook = {
  figures: [],
  texts: [
    ['今日完成的工作：', 'completeJob'],
    ['未完成的工作：', 'unfinishedJob'],
    ['备注：', 'remark'],
  ],
  none: '-',
  faces: true,
  cuts: true,
}

/** A day's figures in one sentence. */
export function figuresLine(report: DailyFigures) {
  const figures: [label: string, key: keyof DailyFigures, unit?: string][] = [
    ['总营收', 'allIncome', '元'],
    ['接待客户', 'reception'],
    ['服务客户数', 'serviceCustomer'],
    ['预约数量', 'bookingNum'],
    ['消耗金额', 'verifyAmount', '元'],
    ['销售数量', 'salesNum'],
    ['回访数量', 'reviewNum'],
  ]
  return `业绩统计：${figures.map(([label, key, unit = '']) => `「${label} ${report[key] || 0}${unit}」`).join('、')}。`
}

export const isFilm = (address: string) => address.endsWith('.mp4')

/** Addresses of pictures and films: each of the forms names them differently. */
export const attachmentsOf = ({ dailyResVoList }: Pick<DailyReport, 'dailyResVoList'>, typedOnly = false) =>
  listOf(dailyResVoList).flatMap(
    ({ accessory, fileUrl, fileType }) => ((!typedOnly || fileType) && (accessory || fileUrl)) || [],
  )
