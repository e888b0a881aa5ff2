/*
 * Answers the customer requests from a table of 32 sample customers. The rows are put together
 * from `named`, which fixes the first six, and `known`, which adds tags, grade and technician to
 * some of those; the rest are generated from their index. The list answers filter through
 * `matches` and differ in paging and in the field names they return. The flag answer writes into
 * the row it finds, so the table is the state that lists and details share.
 */
import { changeConvertorFlag, getMemberDetails, getMemberGrade } from '@/common/net/generalApi'
import { getCustomerPage, getMemberList, getMemberListNew } from '@/common/net/orderApi'
import type { Member } from '@/common/net/records/member'
import { $day } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import type { Visits } from './kit'
import { answer, paged, refuse, table } from './kit/server'
import { accounts } from './people'

/** The stores' customers. Their money moves when orders are billed. */

interface SampleMember extends Member {
  id: number
  name: string
  mobilePhone: string
  avatar: string
  storeId: number
  gradeId?: number
  balance: number
  presentAmount: number
}

/**
 * `known` refers to these ids. A customer whose grade is not listed here gets no `gradeName`.
 */
export const grades = [
  { id: 21, name: '普通会员' },
  { id: 22, name: '银卡会员' },
  { id: 23, name: '金卡会员' },
]

/** What the others lack: one without anything but a name is there, too. */
const known: Record<string, { tags?: string[]; active?: number; grade?: number; technician?: number; mark?: string }> =
  {
    林晓燕: {
      tags: ['敏感肌', '周末到店', '对香味过敏', '喜欢安静'],
      active: 0.5,
      grade: 23,
      technician: 3002,
      mark: '1',
    },
    何丽华: { tags: ['VIP'], active: 1.5, grade: 22, technician: 3102, mark: '0' },
    欧阳若曦: { active: 5, grade: 22, mark: '2' },
  }

/**
 * The position fixes the id, counted from 501: 林晓燕 is 501 and 何丽华 is 502, which the visit at the
 * end opens. New entries belong at the end, and the `index < 6` further down has to follow the
 * length of this list.
 */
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
    // From index 6 on there is no entry and the defaults apply: index 6 becomes 会员7 with the phone
    // number 13810000822, as 6 * 137 is 822.
    const one = named[index]
    const [nickname, mobilePhone, gender, balance, presentAmount] = one ?? [
      `会员${index + 1}`,
      `138${10000000 + index * 137}`,
      '0',
      0,
      0,
    ]
    // A named customer that `known` lacks has no last visit, which leaves `payTime` empty. A
    // generated one was last active as many days ago as its index says.
    const { tags = [], active, grade, technician, mark = '0' } = known[nickname] ?? (index < 6 ? {} : { active: index })
    // Counts in hours so that half days work: 0.5 becomes 12 hours.
    const ago = (days: number) =>
      $day()
        .subtract(days * 24, 'hour')
        .format('YYYY-MM-DD HH:mm:ss')
    const staff = accounts.find(technician)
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
      createTime: ago(428 - index * 13.5),
      payTime: active === undefined ? '' : ago(active),
      birthday: index % 3 ? '' : '1994-06-18',
      origin: 'friend',
      originName: '老客介绍',
      gradeId: grade,
      gradeName: grades.find(({ id }) => id === grade)?.name,
      belongingTechnician: technician,
      technicianName: staff?.realName,
      technicianAvatar: staff?.avatar,
      tagName: tags,
      convertorFlag: mark,
      customerGradeRecord: { customerId: 501 + index },
    }
  }),
)

/**
 * An empty keyword is part of any string, so a search without one keeps all customers.
 */
const matches = (member: SampleMember, keyword = '') =>
  member.nickname.includes(keyword) || member.mobilePhone.includes(keyword)

answer(getMemberList, query =>
  paged(
    members.rows.filter(member => matches(member, query.keyword)),
    query,
  ),
)

// Not paged: the whole list of one store goes back. `storeId` is split off because it is compared
// by `same`, not searched for.
answer(getMemberListNew, ({ storeId, ...query }) => {
  const { keyword } = query as { keyword?: string }
  return members.rows.filter(member => same(member.storeId, storeId) && matches(member, keyword))
})

answer(getCustomerPage, query => {
  // This request spells its search field `keyWord`, unlike the two lists above.
  const found = members.rows.filter(member => matches(member, query.keyWord))
  const customers = found.map(({ id, nickname, mobilePhone, avatar }) => ({
    id,
    customerName: nickname,
    customerPhone: mobilePhone,
    customerAvatar: avatar,
  }))
  return paged(customers, query)
})

answer(getMemberGrade, () => grades)
answer(getMemberDetails, id => members.find(id) ?? refuse('会员不存在'))
answer(changeConvertorFlag, ({ customerId, convertorFlag }) => {
  // Both ids are turned into strings first, so 503 and '503' mean the same customer.
  const member = members.rows.find(one => `${one.customerGradeRecord?.customerId}` === `${customerId}`)
  Object.assign(member ?? refuse('会员不存在'), { convertorFlag })
})

export const visits: Visits = {
  'pages/techSalesOrder/chooseMember/chooseMember': { query: { memberId: 502, storeId: 34 } },
}
