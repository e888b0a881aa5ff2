import type { CatalogueConsumables } from '@/common/net/records/stock'
import { same } from '@/common/utils/same'

export const isToBeHad = ({ isUse }: CatalogueConsumables) => !same(isUse, 0)
