import type { Flag } from '../net/records/common'

/** Ids, codes and states come as numbers here and as texts there: both are one. */
export const same = (one: unknown, other: unknown) => `${one}` === `${other}`

/** Whether a flag of the server is set. The text "0" is a no, too. */
export const isOn = (flag: Flag | null | undefined) => same(flag, 1)
