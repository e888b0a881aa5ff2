import { getUserCompanyId, isStoreAdmin } from '@/common/handler/userDataHandler'

/** Whose orders a store's administrator sees; everybody else sees those of all stores. */
export const ownStore = () => (isStoreAdmin() ? { storeId: getUserCompanyId() } : {})
