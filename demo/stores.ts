import {
  getNearlyStoreList,
  getStoreAllGoods,
  getStoreDetail,
  goodsStoreFindList,
  saveImproveInformation,
} from '@/common/net/generalApi'
import type { GoodsStore, StoreService } from '@/common/net/records/store'
import type { Visits } from './kit'
import { answer, refuse, sample, table } from './kit/server'
import leaf from './pictures/leaf.svg?inline'
import salon from './pictures/salon.svg?inline'
import spa from './pictures/spa.svg?inline'
import stone from './pictures/stone.svg?inline'
import water from './pictures/water.svg?inline'

/** The company's stores and the service items that they offer. */

const hangzhou = { province: '浙江省', provinceCode: '330000', city: '杭州市', cityCode: '330100' }
const guangzhou = { province: '广东省', provinceCode: '440000', city: '广州市', cityCode: '440100' }
const westLake = { ...hangzhou, district: '西湖区', districtCode: '330106' }
const riverside = { ...hangzhou, district: '滨江区', districtCode: '330108' }
const tianhe = { ...guangzhou, district: '天河区', districtCode: '440106' }

type SampleStore = Omit<GoodsStore, 'companyId'> & { id: number }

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
  ].map(store => ({ businessLicense: store.address && '/static-html/licence.svg', ...store })),
)

const MOST_USED = 37

answer(getStoreDetail, id => stores.find(id) ?? refuse('门店不存在'))
answer(saveImproveInformation, ({ id, ...profile }) => {
  Object.assign(stores.find(id) ?? {}, profile)
})
answer(goodsStoreFindList, () => stores.rows)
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

const offered: [typeName: string, mainUrl: string, ...names: string[]][] = [
  ['面部护理', water, '深层补水护理', '肌底焕活精华导入护理（加强）', '眼周护理', '舒敏修护', '清洁焕亮护理'],
  ['身体护理', stone, '肩颈舒缓 60分钟', '热石背部放松 90分钟', '经络疏通', '头皮养护舒缓 45分钟', '足部舒压'],
  ['手足护理', leaf, '草本净肤护理', '手足养护', '手部嫩肤', '足部去角质', '美甲基础护理'],
]

export const storeServices = sample<StoreService[]>(() =>
  offered.flatMap(([typeName, picture, ...names], type) =>
    names.map((goodsName, at) => ({
      goodsId: 7001 + type * 10 + at,
      goodsName,
      typeName,
      mainUrl: at === 1 ? '' : picture,
    })),
  ),
)

answer(getStoreAllGoods, ({ keyword }) => storeServices.value.filter(service => service.goodsName.includes(keyword)))

export const visits: Visits = {
  'pages/home/operatorAndStoreHomeStatistics/selectStore': { as: 'companyAdmin', query: { companyId: 34 } },
}
