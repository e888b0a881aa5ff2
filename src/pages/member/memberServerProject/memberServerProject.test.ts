import { expect, test } from 'vitest'
import { answer, open, sent } from '#demo/kit/testing'
import { getUserServicePage } from '@/common/net/memberRecordApi'

const route = 'pages/member/memberServerProject/memberServerProject'

test('services stand there with the uses left, a used up one too', async () => {
  const records = [{ serviceName: '深层补水护理', residueCount: 3 }, { serviceName: '经络疏通' }]
  answer(getUserServicePage, ({ current }) => ({ records: Number(current) === 1 ? records : [], total: 2 }))
  const page = await open(route, { memberId: 501 }, { as: 'companyAdmin' })
  expect(page.text).toContain('深层补水护理3次经络疏通0次')
  expect(sent(getUserServicePage)[0]).toEqual([{ userId: '501', current: '1' }])
})
