import { getUserCompanyId, isStoreAdmin } from '@/common/handler/userDataHandler'

/** What a store's administrator sees is about that store alone; everybody else's figures are about all of them. */
export const ownStore = () => (isStoreAdmin() ? { storeId: getUserCompanyId() } : {})
