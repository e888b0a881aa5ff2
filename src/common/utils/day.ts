import $day from 'dayjs'

/** Dates in local time; a week runs from Sunday to Saturday. */
export { $day }

export const today = () => $day().format('YYYY-MM-DD')
export const now = () => $day().format('YYYY-MM-DD HH:mm:ss')

/** 日 to 六, for behind 周 or 星期. */
export const weekday = (date: string) => '日一二三四五六'[$day(date).day()] ?? ''
