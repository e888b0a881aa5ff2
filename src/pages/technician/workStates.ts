import type { Flag } from '@/common/net/records/common'

/** Whether technicians are in the store now, by `status`. */
export const workStates = [
  { code: '0', name: '上班中', colour: '#D32F2F' },
  { code: '1', name: '休假中', colour: '#B5299A' },
  { code: '3', name: '已下班', colour: '#0B63C5' },
] as const

export const workStateOf = (status: Flag | undefined) => workStates.find(({ code }) => code === `${status}`)
