const labels: Record<string, string> = {
  companyAdmin: '公司管理员',
  staff: '员工',
  distributorAdmin: '经销商管理员',
  storeAdmin: '门店管理员',
  technician: '美容师',
  supportStaff: '客服',
  mentor: '技术导师',
  consultingDirector: '咨询主管',
  consultingAssistant: '咨询助理',
  deputyManager: '副店长',
  finance: '财务',
  operate: '运营',
  consultant: '美容顾问',
}

/** What an account's type is called; any other type has no name. */
export const flterType = (type: string) => labels[type] ?? ''
