import { expect, test } from 'vitest'
import { open, type Role, sent } from '#demo/kit/testing'
import { getClueList, getMemberOperatorlist, getUserBehavior } from '@/common/net/generalApi'
import { geSmartRecommendRecord, getMemberCard } from '@/common/net/memberRecordApi'

test.each<[route: string, as: Role, chosen: string, list: Parameters<typeof sent>[0]]>([
  ['pages/member/member', 'companyAdmin', '客户总数量(人)', getMemberOperatorlist],
  ['pages/cluePool/cluePool', 'companyAdmin', '总线索', getClueList],
  [
    'pages/member/memberSmartRecommendRecord/memberSmartRecommendRecord',
    'companyAdmin',
    '智能推荐(',
    geSmartRecommendRecord,
  ],
  ['pages/singStore-member/memberDetails/card-manage', 'storeAdmin', '目前持有', getMemberCard],
  ['pages/singStore-member/UserBehavior/UserBehavior', 'storeAdmin', '浏览次数', getUserBehavior],
])('%s loads its list anew when what is chosen is tapped again', async (route, as, chosen, list) => {
  const page = await open(route, { id: 501, memberId: 501, member: { id: 501 } }, { as })
  const before = sent(list).length
  await page.tap(chosen)
  expect(sent(list)).toHaveLength(before + 1)
})
