import { getGoodsStoreDetail, getStoreBaseData } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { GoodsStore, GoodsStoreSaveCmd } from '@/common/net/records/store'
import { type ApiReply, succeeded } from '@/common/net/Service'
import { listOf } from '@/common/utils/listOf'
import { type Region, regionFields, regionOf } from '@/common/utils/region'

/** What is typed or chosen for a store. All else that the server has of it goes back as it came. */
const blank = {
  name: '',
  openingTime: '',
  storeLogo: '',
  shopType: '' as Id,
  roleId: '' as Id,
  roleName: '',
  mobilephone: '',
  linkman: '',
  belongUserId: '' as Id,
  belongUserName: '',
  mainBusiness: '',
  customerPhone: '',
  email: '',
  address: '',
  storeInfo: '',
  roomNum: '',
  bedNum: '',
}
type Answers = typeof blank

export interface StoreForm {
  store: Omit<Partial<GoodsStore>, keyof Answers> & Answers
  region: Region
  logo: string[]
  pictures: string[]
}

export const emptyForm = (): StoreForm => ({
  store: { storeClassify: 1, status: 1, ...blank },
  region: [],
  logo: [],
  pictures: [],
})

/** A store's form, with the place where its region's wheels start and the id of its base data. */
export interface StoredForm extends StoreForm {
  start?: string
  baseId: Id
}

/** A store lies in two places. Saved without one of them, it would lose what that one holds. */
export async function storedForm(storeId: Id): Promise<ApiReply<StoredForm | null>> {
  const { data: store, ...found } = await getGoodsStoreDetail(storeId)
  if (!store || !succeeded(found)) return { ...found, data: null }
  const { data: base, ...looked } = await getStoreBaseData({ storeId })
  // only an answer can tell that it has none
  if (!succeeded(looked)) return { ...looked, data: null }
  const known = Object.entries(store).filter(([, answer]) => answer !== null)
  return {
    code: 0,
    data: {
      store: {
        ...store,
        ...blank,
        ...Object.fromEntries(known),
        roomNum: `${base?.roomNum ?? ''}`,
        bedNum: `${base?.bedNum ?? ''}`,
      },
      region: store.province ? regionOf(store) : [],
      logo: store.storeLogo ? [store.storeLogo] : [],
      pictures: listOf(store.resourceMap?.detailResources).map(({ url }) => url),
      start: store.districtCode,
      baseId: base?.id ?? '',
    },
  }
}

/** With the ids of a store and its base data these are changed, else a new store is made. */
export function bodyOf({ store, region, logo, pictures }: StoreForm, id?: Id, baseId?: Id): GoodsStoreSaveCmd {
  const { bedNum, roomNum } = store
  return {
    baseData: { bedNum, roomNum, ...(id && { id: baseId }) },
    baseInformation: {
      ...store,
      ...(region.length && { ...regionFields(region), region: region.map(({ code }) => code) }),
      storeLogo: logo[0] ?? '',
      detailUrl: pictures.map(url => ({ mediaType: 'image', url })),
      ...(id && { id }),
    },
  }
}
