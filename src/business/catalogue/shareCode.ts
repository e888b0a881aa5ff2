import { getUserCompanyId, isTechnician } from '@/common/handler/userDataHandler'
import { getAppQrCode } from '@/common/net/generalApi'
import type { ShareQuery } from '@/common/net/records/catalogue'
import type { Id } from '@/common/net/records/common'
import { read } from '@/shell'

/** The code that leads a customer to an item. What she buys there counts for the technician who has sent it. */
export const getShareCode = (shareType: ShareQuery['shareType'], shareId: Id) =>
  getAppQrCode({
    shareType,
    shareId,
    shareStoreId: getUserCompanyId(),
    techId: isTechnician() ? read<Id>('userId') : '',
  })
