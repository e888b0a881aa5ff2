/** Refunds are asked for by their state. */
export const revenueOf = (type: string) =>
  type === 'finished' ? ({ refundStatus: type } as const) : ({ type, refundStatus: 'un_apply' } as const)
