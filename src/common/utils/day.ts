import $day from 'dayjs'

/** Dates in local time; a week runs from Sunday to Saturday. */
export { $day }

export const today = () => $day().format('YYYY-MM-DD')
export const now = () => $day().format('YYYY-MM-DD HH:mm:ss')
