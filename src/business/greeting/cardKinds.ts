/** Project cards that a greeting can bring along, by the tabs over them. */
export const cardKinds = [
  { code: '', name: '全部' },
  { code: 'common', name: '套卡' },
  { code: 'degree', name: '次卡' },
  { code: 'time', name: '时卡' },
]
