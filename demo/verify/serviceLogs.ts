import { addServiceLogs, findServiceLogsPageList, getHandleMessagePageList } from '@/common/net/generalApi'
import { now } from '@/common/utils/day'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { accounts, me } from '../staff/people'
import { consumptions, recorded } from './consumptions'

/** What was told of each service, and who has still to tell it. */

answer(findServiceLogsPageList, query =>
  paged(
    consumptions.rows.filter(
      ({ serviceLogs, customerId }) => serviceLogs && (!query.memberId || same(customerId, query.memberId)),
    ),
    query,
  ),
)

/** The text is written anew; pictures come to those that are there. */
answer(addServiceLogs, ({ verifyId, serviceLogs, serviceLogsResList }) => {
  const record = recorded(verifyId)
  Object.assign(record, {
    serviceLogs,
    serviceLogsResList: [...listOf(record.serviceLogsResList), ...serviceLogsResList],
    logsCreateName: me().realName,
    logsCreateTime: now(),
    modifyTime: now(),
  })
})

answer(getHandleMessagePageList, query => {
  const name = accounts.find(query.recipientId)?.realName
  const open = consumptions.rows.filter(
    ({ serviceLogs, verifyStatus, techList, creatorName }) =>
      !serviceLogs &&
      same(verifyStatus, 0) &&
      (creatorName === name || listOf(techList).some(({ id }) => same(id, query.recipientId))),
  )
  return paged(
    open.map(({ id, customerAvatar, customerName, customerPhone, createTime: verifyTime }) => ({
      itemId: id,
      customerAvatar,
      customerName,
      customerPhone,
      name,
      verifyTime,
    })),
    query,
  )
})

export const visits: Visits = {
  'pages/singStore-verify/service-log': { query: { id: 6702 } },
  'pages/singStore-staging/serviceLog/serviceLog': {},
  'pages/singStore-staging/serviceLog/details': { query: { id: 6702 } },
  'pages/waitHandle/waitHandle': { as: 'technician' },
  'pages/waitHandle/writeServiceLog': { as: 'technician', query: { id: 6701 } },
}
