import type { Visits } from '../kit'

/** How the types of services and the categories of goods are looked at; their tables lie with what is filed there. */

const services = 'pages/singStore-staging/serviceProjectManage/typeManage'
const goods = 'pages/singStore-staging/projectGoodsManage/typeManage'

export const visits: Visits = {
  [`${services}/typeManage`]: {},
  [`${services}/addType`]: { query: { data: { id: 8111, typeName: '保湿' } } },
  [`${goods}/manageType`]: {},
  [`${goods}/addType`]: { query: { editItem: { id: 721, name: '精华', typeName: '精华', parentId: 72 } } },
}
