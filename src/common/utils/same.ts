/** Ids, codes and states come as numbers here and as texts there: both are one. */
export const same = (one: unknown, other: unknown) => `${one}` === `${other}`
