import type { Member } from '@/common/net/records/member'
import { same } from '@/common/utils/same'

const conversions = ['未转', '已转', '无需转']

/** Whether a member is converted, as the company tells it. */
export const conversionOf = ({ convertorFlag }: Pick<Member, 'convertorFlag'>) =>
  conversions.find((_, flag) => same(convertorFlag, flag))
