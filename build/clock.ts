/**
 * The clock of all checks: it begins early on a Tuesday afternoon in the app's own time zone, when sample data knows a
 * morning with sales and an evening with bookings, and runs on from there. `TODAY=2027-02-01 npm test` is another day.
 */
const at = (day: string) => Date.parse(`${day}T14:26:08+08:00`)
export const TUESDAY = at('2026-12-22')
export const begin = new Date(process.env.TODAY ? at(process.env.TODAY) : TUESDAY)

export const timezoneId = 'Asia/Shanghai'
process.env.TZ = timezoneId

// processes that are started later take it over, so that the server, its browsers and the tests agree
process.env.CLOCK_AHEAD ??= `${begin.getTime() - Date.now()}`
export const ahead = Number(process.env.CLOCK_AHEAD)

/** Sets the clock of a process or, as an init script, of a page: once in each. */
export function setClock(ms: number) {
  const { now } = Date
  Date.now = () => now() + ms
  globalThis.Date = new Proxy(Date, {
    // as an arrow function it would need a helper of tsx, which no page has
    construct(type, given, made) {
      return Reflect.construct(type, given.length ? given : [type.now()], made)
    },
  })
}
