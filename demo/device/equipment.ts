/*
 * Answers requests for product categories, for the filtered device list and for status changes.
 * The list and the changes go to the same table of devices: one filters on the status field that
 * the other sets.
 */
import { getProductCategory, getProductDeviceData, updateProductDevice } from '@/common/net/generalApi'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, listed } from '../kit/server'
import { categories, devices, products, record } from './devices'

/** The equipment of the company and of those below it. */

const codeOf = (productId: unknown) => products.find(({ id }) => same(id, productId))?.categoryCode

answer(getProductCategory, () => categories)
// Status is tested against undefined so that 0 still filters, while an empty category counts as no
// filter.
answer(getProductDeviceData, ({ keyword, status, categoryCode, ...query }) => {
  const rows = devices.rows.filter(
    one =>
      [one.deviceAlias, one.productName].some(name => name?.includes(keyword)) &&
      (status === undefined || same(one.status, status)) &&
      (!categoryCode || codeOf(one.productId) === categoryCode),
  )
  return listed(rows.map(record), query)
})
answer(updateProductDevice, changes => {
  // An id that isn't found writes to a throwaway object, so the remaining changes still go
  // through.
  for (const { id, status } of changes) Object.assign(devices.find(id) ?? {}, { status })
})

const as = 'companyAdmin'
export const visits: Visits = {
  'pages/storeEquipmentManage/storeEquipmentManage': { as },
  'pages/storeEquipmentManage/addStoreEquipment': { as, taps: ['多极射频紧致仪'] },
}
