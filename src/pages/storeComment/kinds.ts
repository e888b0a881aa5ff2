/** What is evaluated, and what its score is called in the list and in full. */
export const kinds = [
  { code: 'member', name: '会员', inList: '综合评分', inFull: '描述相符' },
  { code: 'staff', name: '技师', inList: '综合评分', inFull: '综合评分' },
  { code: 'store', name: '门店', inList: '门店满意度', inFull: '门店满意度' },
  { code: 'goods', name: '项目', inList: '服务态度', inFull: '服务态度' },
]

export const scoreTitle = (kind: string | undefined, where: 'inList' | 'inFull') =>
  kinds.find(({ code }) => code === kind)?.[where] ?? ''
