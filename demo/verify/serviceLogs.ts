import {
  addServiceLogs,
  findServiceLogsPageList,
  getHandleMessagePageList,
  mobileMessageGetCount,
} from '@/common/net/generalApi'
import { now } from '@/common/utils/day'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { type Account, accounts, me } from '../staff/people'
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

const untold = ({ id: who, realName }: Pick<Account, 'id' | 'realName'>) =>
  consumptions.rows.filter(
    ({ serviceLogs, verifyStatus, techList, creatorName }) =>
      !serviceLogs &&
      same(verifyStatus, 0) &&
      (creatorName === realName || listOf(techList).some(({ id }) => same(id, who))),
  )

answer(mobileMessageGetCount, () => untold(me()).length)
answer(getHandleMessagePageList, query => {
  const account = accounts.find(query.recipientId) ?? me()
  return paged(
    untold(account).map(({ id, customerAvatar, customerName, customerPhone, createTime: verifyTime }) => ({
      itemId: id,
      customerAvatar,
      customerName,
      customerPhone,
      name: account.realName,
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
