import { getCustomerPage, getMemberList } from '@/common/net/orderApi'
import type { Visits } from './kit'
import { answer, paged, table } from './kit/server'

/** The stores' customers. Their money moves when orders are billed. */

interface SampleMember {
  id: number
  name: string
  nickname: string
  mobilePhone: string
  avatar: string
  gender: string
  storeId: number
  balance: number
  presentAmount: number
}

const named: [name: string, phone: string, gender: string, balance: number, gift: number][] = [
  ['林晓燕', '13857126604', '0', 500, 0],
  ['何丽华', '13606518827', '0', 50, 20],
  ['欧阳若曦', '15268840193', '0', 0, 0],
  ['赵倩', '', '0', 0, 0],
  ['阿依古丽·买买提江·欧阳若曦', '13957100218', '0', 1280.5, 100],
  ['周建国', '13705811120', '1', 0.1, 0.2],
]

export const members = table<SampleMember>(() =>
  Array.from({ length: 32 }, (_, index) => {
    const known = named[index]
    const [nickname, mobilePhone, gender, balance, presentAmount] = known ?? [
      `会员${index + 1}`,
      `138${10000000 + index * 137}`,
      '0',
      0,
      0,
    ]
    return {
      id: 501 + index,
      name: nickname,
      nickname,
      mobilePhone,
      gender,
      balance,
      presentAmount,
      avatar: '',
      storeId: 34,
    }
  }),
)

const matches = (member: SampleMember, keyword = '') =>
  member.nickname.includes(keyword) || member.mobilePhone.includes(keyword)

answer(getMemberList, query =>
  paged(
    members.rows.filter(member => matches(member, query.keyword)),
    query,
  ),
)

answer(getCustomerPage, query => {
  const found = members.rows.filter(member => matches(member, query.keyWord))
  const customers = found.map(({ id, nickname, mobilePhone, avatar }) => ({
    id,
    customerName: nickname,
    customerPhone: mobilePhone,
    customerAvatar: avatar,
  }))
  return paged(customers, query)
})

export const visits: Visits = {
  'pages/techSalesOrder/chooseMember/chooseMember': { query: { memberId: 502, storeId: 34 } },
}
