import { commonToThousands, commonToThousandsCount } from '@/common/utils/commonUtils'
import { exact, type Money } from '@/common/utils/money'

/** "1,234.50"; nothing known is "0.00". */
export const thousands = (amount?: Money | null) => commonToThousands(exact(amount).toNumber())
/** "12,345" */
export const counted = (many?: Money | null) => commonToThousandsCount(exact(many).toNumber())
