import { expect, test } from 'vitest'
import { $day } from '@/common/utils/day'
import { activityText } from './activity'

const HOUR = 1 / 24

test.each([
  [undefined, ''],
  [12 * HOUR, '1天内'],
  [36 * HOUR, '1天前'],
  [3.5, '3天前'],
  [4.01, 'date'],
  [-1, 'date'],
])('active %s days ago reads %s', (days, text) => {
  const time = days === undefined ? undefined : $day().subtract(days * 24 * 60, 'minute')
  expect(activityText(time?.format('YYYY-MM-DD HH:mm:ss'))).toBe(text === 'date' ? time?.format('YYYY-MM-DD') : text)
})
