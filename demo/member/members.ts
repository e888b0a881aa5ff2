/*
 * Builds the table of 130 members that the other member modules search and change, and answers the
 * plain requests for them. The first 32 belong to store 34, with ids from 501; the other 98 are
 * spread over four stores, with ids from 601. Details come from lists joined by position or by
 * nickname, so order and spelling in them matter. Times are counted back from now, which keeps the
 * new and the active ones so on any day. Changes are written into the rows themselves, and later
 * requests see them.
 */
import { changeConvertorFlag, getMemberDetails, getMemberGrade } from '@/common/net/generalApi'
import { getCustomerPage, getMemberListNew } from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { MemberRecord } from '@/common/net/records/memberDetail'
import { $day } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged, refuse, table } from '../kit/server'
import p1 from '../pictures/p1.svg?inline'
import p2 from '../pictures/p2.svg?inline'
import p3 from '../pictures/p3.svg?inline'
import { accounts } from '../staff/people'
import { ago as hoursAgo } from '../store/openingHours'

/** The stores' customers, most of them those of store 34. Their money moves when orders are billed. */

export interface SampleMember extends MemberRecord {
  /**
   * Repeats fields of the record to make them certain: searching and comparing below rely on their
   * being there.
   */
  id: number
  name: string
  mobilePhone: string
  avatar: string
  storeId: number
  /**
   * Missing for somebody without a grade; otherwise the id of one of `grades`, whose name is
   * copied beside it when the row is built.
   */
  gradeId?: number
  balance: number
  presentAmount: number
}

const ago = (days: number) => hoursAgo(days * 24)

/**
 * By member id. Whoever is not in here gets an empty `avatar`.
 */
export const faces: Record<Id, string> = { 501: p1, 503: p3, 504: p2 }

/** Five of a store on one day, the others on days of their own. */
const bornThisMonth = (index: number) =>
  $day()
    .date(index < 16 ? 18 : index - 15)
    .subtract(20 + index, 'year')
    .format('YYYY-MM-DD')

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

/** What the company's editor knows of the first one. */
const knownBest: Partial<SampleMember> = {
  email: 'linxiaoyan@example.com',
  hobbiesList: [{ id: 7502, hobbiesName: '瑜伽' }, { hobbiesName: '插花' }],
  maritalStatus: 2,
  fertilityStatus: 2,
  familyStatus: 0,
  remark: '到店前一天电话确认',
  district: '330106',
  provinceName: '浙江省',
  cityName: '杭州市',
  districtName: '西湖区',
  address: '文三路 259 号',
  creatorName: '林夕',
  modifierName: '周敏',
  modifyTime: ago(12),
}

/**
 * The place in this list decides the id, 501 for the first, and other modules refer to these ids.
 * A new name belongs at the end, and since it pushes `others` back by one, the length of 32 must
 * grow with it.
 */
const named: [name: string, phone: string, gender: string, balance: number, gift: number][] = [
  ['林晓燕', '13857126604', '0', 500, 0],
  ['何丽华', '13606518827', '0', 50, 20],
  ['欧阳若曦', '15268840193', '0', 0, 0],
  ['赵倩', '', '0', 0, 0],
  ['阿依古丽·买买提江·欧阳若曦', '13957100218', '0', 1280.5, 100],
  ['周建国', '13705811120', '1', 0.1, 0.1],
]

/** Of whom the store knows little more. */
const others =
  '唐雅琴 程雨薇 郭美玲 邓佳宁 曹慧敏 彭思远 曾可欣 萧语嫣 田甜 董淑芬 潘晓岚 袁梦洁 于海燕 余诗涵 叶青青 杜鹃 苏曼 魏莉莎 吕芳菲 丁香凝 任静怡 姚舒婷 卢依依 傅冬梅 钟灵 汪若兰'.split(
    ' ',
  )

/**
 * 14 family names times 7 given names make exactly the 98 members of `elsewhere`, each name once.
 * One more member would find no given name.
 */
const families = ['沈', '陆', '钱', '孙', '吴', '郑', '冯', '蒋', '韩', '许', '金', '陶', '戚', '章']
const given = ['雨桐', '思琪', '嘉怡', '婉儿', '静', '梦瑶', '晓彤']
const inStores = [35, 36, 39, 41]

/** What the company sees beside the members of the first store. */
const elsewhere = () =>
  Array.from({ length: 98 }, (_, index): SampleMember => {
    // The family name changes with every row, the given name after each 14: index 15 takes the
    // second of both, 陆思琪.
    const name = `${families[index % families.length]}${given[Math.floor(index / families.length)]}`
    // Every fourth has no grade and so counts as a visitor. Index 5 gets `grades[2]`, the gold
    // card.
    const grade = index % 4 ? grades[index % 3] : undefined
    // The stores take turns, so store 35 has indexes 0, 4, 8 and so on, and only these rows get a
    // technician.
    const storeId = inStores[index % inStores.length]!
    // store 35 has technicians of its own
    const staff = storeId === 35 ? accounts.find(3307) : undefined
    return {
      id: 601 + index,
      name,
      // "&", "#" and "%" are letters like any other
      nickname: index === 7 ? `${name} & 100% #1` : name,
      mobilePhone: index % 9 ? `139${20000000 + index * 7919}` : '',
      gender: index % 8 ? '0' : '1',
      balance: (index % 5) * 260.5,
      presentAmount: 0,
      avatar: '',
      storeId,
      createTime: ago(3 + index * 6),
      payTime: index % 6 ? ago(index) : '',
      birthday: index % 3 ? '' : $day().add(index, 'day').subtract(30, 'year').format('YYYY-MM-DD'),
      origin: 'meituan',
      originName: '美团',
      gradeId: grade?.id,
      gradeName: grade?.name,
      belongingTechnician: staff?.id,
      technicianName: staff?.realName,
      tagName: index % 3 ? [] : ['周末到店'],
      convertorFlag: `${index % 3}`,
      flag: index % 2,
      status: 1,
      customerGradeRecord: { customerId: 601 + index },
    }
  })

/**
 * Only every third has a birthday. Indexes 3 to 15 fall on the 18th of this month, while 18, 21,
 * 24, 27 and 30 give the 3rd, 6th, 9th, 12th and 15th. Joining moves 13.5 days nearer with each
 * row, from 428 days ago to 23 at index 30.
 */
export const members = table<SampleMember>(() => [
  ...Array.from({ length: 32 }, (_, index): SampleMember => {
    // Nothing from index 6 on, where `others` takes over with its own first name; its 26 names
    // fill the table up to 32.
    const one = named[index]
    const [nickname, mobilePhone, gender, balance, presentAmount] = one ?? [
      others[index - named.length]!,
      `138${10000000 + index * 137}`,
      '0',
      0,
      0,
    ]
    // Details are found by nickname, so a name changed in one list must be changed in the other.
    // Indexes 3 to 5 have none and never paid. From 6 on the last payment lies as many days back
    // as the index: 8 days for index 8, and 31 for the last one, who is thus past a limit of 30.
    const { tags = [], active, grade, technician, mark = '0' } = known[nickname] ?? (index < 6 ? {} : { active: index })
    const staff = accounts.find(technician)
    return {
      id: 501 + index,
      name: nickname,
      nickname,
      mobilePhone,
      gender,
      balance,
      presentAmount,
      avatar: faces[501 + index] ?? '',
      storeId: 34,
      // the last one has just joined
      createTime: ago(index < 31 ? 428 - index * 13.5 : 0.1),
      payTime: active === undefined ? '' : ago(active),
      birthday: index % 3 ? '' : index ? bornThisMonth(index) : '1994-06-18',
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
      flag: index % 2,
      status: 1,
      ...(index === 0 && knownBest),
    }
  }),
  ...elsewhere(),
])

/**
 * An empty keyword fits everybody. A part of the nickname or of the phone number is enough.
 */
const matches = (member: SampleMember, keyword = '') =>
  member.nickname.includes(keyword) || member.mobilePhone.includes(keyword)

// Gives the whole list, unpaged, and only for the store asked for.
answer(getMemberListNew, ({ storeId, ...query }) => {
  const { keyword } = query as { keyword?: string }
  return members.rows.filter(member => same(member.storeId, storeId) && matches(member, keyword))
})

answer(getCustomerPage, query => {
  // Searches all stores and renames the fields to what this request's callers read.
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
  // Found by the customer id inside `customerGradeRecord`, not by the row's own id. Both are built
  // equal and must stay so.
  const member = members.rows.find(one => `${one.customerGradeRecord?.customerId}` === `${customerId}`)
  Object.assign(member ?? refuse('会员不存在'), { convertorFlag })
})

export const visits: Visits = {
  'pages/techSalesOrder/chooseMember/chooseMember': { query: { memberId: 502, storeId: 34 } },
}
