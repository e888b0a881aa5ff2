/**
 * For checks with a real clock: in their time zone it is early afternoon, whenever they run. Sample data knows a morning
 * with sales and an evening with bookings by then.
 */
const ahead = 14 - new Date().getUTCHours()
// these zones count the other way round
process.env.TZ = `Etc/GMT${ahead < 0 ? '+' : '-'}${Math.abs(ahead)}`

export const timezoneId = process.env.TZ
