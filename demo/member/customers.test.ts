import { beforeEach, expect, test } from 'vitest'
import * as api from '@/common/net/generalApi'
import * as editor from '@/common/net/memberRecordApi'
import { signInAs } from '../kit/sessions'

/** What is done with members on one page shows on all others. */

const page = { current: 1, size: 10 }
const scope = { userId: 503, storeId: '', follower: '' }

beforeEach(() => signInAs('storeAdmin'))

test('many customers go to another technician at once', async () => {
  const [first, second, third] = await Promise.all(
    [1, 2, 3].map(at => api.getCustomerAggPageList(10, at, { keyword: '' })),
  )
  const cusotmerIdList = [first, second, third].flatMap(reply => reply!.data!.records.map(({ id }) => id))
  expect(new Set(cusotmerIdList).size).toBe(30)
  await api.batchBundledTechnicianId({ cusotmerIdList, technicianId: 3106 })
  const told = await Promise.all([501, 530].map(id => api.getMemberDetails(id)))
  expect(told.map(({ data }) => data?.technicianName)).toEqual(['徐静怡', '徐静怡'])
})

test('an archive that the company saves is the store’s, too', async () => {
  const consumerPsychology = [{ itemType: 'consumer_psychology', linkId: 7000 }]
  await editor.setMemberFileInfo({ userId: 502, consumerPsychology, subordinateCompanies: '云栖小镇' })
  const { data } = await api.getMemberArchivalInformation({ userId: 502 })
  expect(data).toMatchObject({ consumerPsychology: [{ value: '求实' }], subordinateCompanies: '云栖小镇' })
})

test('a clue is followed up until it is finished', async () => {
  const clue = { clueTitle: '肩颈', clueContent: '想做@{service=7001}', userId: 503 }
  await api.clueCreate({ ...clue, follower: '' })
  const states: unknown[] = []
  const look = async () => {
    const { data } = await api.getClueList({ ...page, ...scope, status: '', keyWord: '' })
    states.push(data?.records.map(({ status, followCount }) => `${status} ${followCount}`).join())
    return data!.records[0]!.id
  }
  const clueId = await look()
  await api.clueUpdateFollower({ clueId, follower: 3102 })
  await look()
  await api.addFollow({ clueId, followContent: '约好周六', followStatus: 2, followResList: [] })
  await look()
  expect(states).toEqual(['0 0', '1 0', '2 1'])
  const { data } = await api.getClueDetail({ clueId })
  expect(data?.contentItemList).toEqual([{ itemType: 'service', itemId: '7001', itemName: '深层补水护理' }])
})

test('a card that is changed is gone, and the new one is held', async () => {
  const query = { memberId: 502, pageNum: 1, status: '1' } as const
  const before = (await api.getMemberProjectCardList(query)).data!.records
  const { cardNo } = before[0]!
  expect((await api.swivelClamp({ cardNo, cardId: 503 })).data).toBeTypeOf('number')
  await api.memberTreatmentCardChanage({ cardNo, newCardId: 503, userId: 502 })
  const after = (await api.getMemberProjectCardList(query)).data!.records
  expect(after.map(({ source }) => source)).toEqual(['convert', ...before.slice(1).map(({ source }) => source)])
})
