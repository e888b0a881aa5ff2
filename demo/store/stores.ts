import { getNearlyStoreList, getStoreDetail, goodsStoreFindList, saveImproveInformation } from '@/common/net/generalApi'
import type { GoodsStore } from '@/common/net/records/store'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, refuse, table } from '../kit/server'
import salon from '../pictures/salon.svg?inline'
import spa from '../pictures/spa.svg?inline'
import water from '../pictures/water.svg?inline'

/** The company's stores. What it keeps of each beside its profile is in `storeManage.ts`. */

const hangzhou = { province: '浙江省', provinceCode: '330000', city: '杭州市', cityCode: '330100' }
const guangzhou = { province: '广东省', provinceCode: '440000', city: '广州市', cityCode: '440100' }
const westLake = { ...hangzhou, district: '西湖区', districtCode: '330106' }
const riverside = { ...hangzhou, district: '滨江区', districtCode: '330108' }
const tianhe = { ...guangzhou, district: '天河区', districtCode: '440106' }

/** Nobody has filled in more than its name. */
export const JUST_SIGNED = 38

export type SampleStore = Omit<GoodsStore, 'companyId'> & { id: number }

export const storeTypes = ['美容院', '养生会所', '皮肤管理中心', '商场专柜'].map((name, at) => ({ id: 81 + at, name }))

/** The one that they belong to. */
export const COMPANY = { id: 12, name: '花间美肤连锁' }
export const codeOf = ({ id }: { id: number }) => `0,${COMPANY.id},${id}`

/** What a store tells that has filled in everything. */
const inFull: Partial<SampleStore> = {
  storeCode: 'MD20210034',
  roleId: 301,
  roleName: '管理员',
  linkman: '林夕',
  belongUserId: 3002,
  belongUserName: '周敏',
  customerPhone: '400-820-3400',
  email: 'westlake@huajian.example',
  mainBusiness: '面部护理、身体护理、皮肤管理',
  storeInfo: '临近地铁 2 号线，独立护理房 6 间，可提前预约停车位。',
  parking: '前两小时免费，之后每小时 5 元',
  tags: ['免费停车', '独立护理房', '24 小时热水淋浴'].map(labelName => ({ labelName })),
  advers: [spa, salon, water],
  resourceMap: { detailResources: [spa, salon, water].map(url => ({ url })) },
  latitude: 30.27619,
  longitude: 120.12753,
}

const linkmen = ['林夕', '何青', '孙悦', '郑好', '', '梁文静', '黄佩珊', '许诺', '沈月华', '罗曼']

export const stores = table<SampleStore>(() =>
  [
    { id: 34, name: '花间美肤西湖店', ...westLake, address: '文三路 259 号昌地火炬大厦 1 层', storeLogo: spa },
    { id: 35, name: '花间美肤滨江店', ...riverside, address: '江南大道 228 号星光国际广场 3 层', storeLogo: salon },
    {
      id: 36,
      name: '云水谣养生会所（西溪湿地国际度假区旗舰店）',
      ...westLake,
      address: '天目山路 518 号西溪湿地国家公园东区福堤南入口游客中心旁',
      businessLicense: '',
    },
    { id: 37, name: '花间美肤城西店', ...westLake, address: '', storeLogo: spa },
    { id: 38, name: '云水谣钱江店', address: '' },
    { id: 39, name: '花间美肤天河店', ...tianhe, address: '体育西路 103 号维多利广场 A 塔', storeLogo: salon },
    { id: 40, name: '花间美肤珠江新城店', ...tianhe, address: '华夏路 28 号富力盈信大厦 2 层' },
    { id: 41, name: 'Spa Lab 滨江体验店', ...riverside, address: '滨盛路 1870 号', storeLogo: spa },
    { id: 42, name: '云水谣文三店', ...westLake, address: '文三路 478 号华星时代广场 B 座', storeLogo: salon },
    { id: 43, name: '花间美肤龙湖天街店', ...riverside, address: '江汉路 1515 号龙湖天街 4 层' },
  ].map((store, at) => ({
    companyCode: codeOf(store),
    businessLicense: store.address && '/static-html/licence.svg',
    status: [1, 1, 1, 3, 2, 1, 1, 0, 1, 1][at],
    storeClassify: at % 3 === 2 ? 2 : 1,
    ...(store.id !== JUST_SIGNED && {
      shopType: storeTypes[at % 4]!.id,
      shopTypeName: storeTypes[at % 4]!.name,
      openingTime: '09:30-21:30',
      mobilephone: `0571-8795${1200 + at * 31}`,
      linkman: linkmen[at],
      email: `store${store.id}@huajian.example`,
    }),
    ...(at === 0 && inFull),
    ...store,
  })),
)

export const companyOf = (id: unknown) => (same(id, COMPANY.id) ? COMPANY : stores.find(id))

const MOST_USED = 37

answer(getStoreDetail, id => stores.find(id) ?? refuse('门店不存在'))
answer(saveImproveInformation, ({ id, ...profile }) => {
  Object.assign(stores.find(id) ?? {}, profile)
})
answer(goodsStoreFindList, () =>
  stores.rows.map(store => ({ ...store, companyId: store.id, companyCode: codeOf(store) })),
)
answer(getNearlyStoreList, ({ keyword, provinceId, cityId, districtId }) => ({
  mostStore: stores.find(MOST_USED),
  companyVoList: stores.rows.filter(
    store =>
      store.name?.includes(keyword) &&
      (!provinceId || store.provinceCode === provinceId) &&
      (!cityId || store.cityCode === cityId) &&
      (!districtId || store.districtCode === districtId),
  ),
}))

export const visits: Visits = {
  'pages/home/operatorAndStoreHomeStatistics/selectStore': { as: 'companyAdmin', query: { companyId: 34 } },
}
