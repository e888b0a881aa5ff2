import { expect, test } from 'vitest'
import { bodiesOf, open } from '#demo/kit/testing'
import { geReviewRecord } from '@/common/net/memberRecordApi'

test.each([
  ['companyAdmin', {}],
  ['storeAdmin', { storeId: '34' }],
] as const)('a %s asks for return visits with %o', async (as, store) => {
  const page = await open('pages/member/memberReviewRecord/memberReviewRecord', { memberId: 501 }, { as })
  expect(bodiesOf(geReviewRecord)).toEqual([{ memberId: '501', current: '1', size: '10', ...store }])
  expect(page.text.match(/\| .{3}/g)).toEqual(['| 未回访', '| 已完成', '| 已超时'])
})
