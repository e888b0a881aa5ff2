import type { EntryName } from './entryIcons'

/** Where entries of home grids and menus lead. 开单 isn't here: it looks at the store's profile first. */
export const ways: Partial<Record<EntryName, string>> = {
  预约: 'pages/subscribe/addSub/addSub',
  预约管理: 'pages/subscribe/subscribe',
  排班管理: 'pages/singStore-scheduling/singStore-scheduling',
  消耗: 'pages/singStore-verify/add-verify',
  转卡: 'pages/singStore-staging/changeCard/create',
  订单列表: 'pages/singStore-home/billing/list',
  消耗列表: 'pages/singStore-verify/list',
  转卡列表: 'pages/singStore-staging/changeCard/changeCard',
  商品: 'pages/singStore-staging/projectGoodsManage/projectGoodsManage',
  // these two open an empty form; menus lead to the lists
  服务项目: 'pages/singStore-staging/serviceProjectManage/serviceProjectCreate/serviceProjectCreate',
  项目卡: 'pages/singStore-staging/projectCardManage/projectCardCreate/projectCardCreate',
  套装: 'pages/singStore-staging/projectSuitManage/projectSuitManage',
  员工管理: 'pages/staffManage/staff',
  角色管理: 'pages/roles/index',
  服务日志: 'pages/singStore-staging/serviceLog/serviceLog',
  项目分析: 'pages/projectAnalysis/index',
  卡项分析: 'pages/projectCardAnalysis/index',
  六项指标: 'pages/sixIndicators/sixIndicators',
  任务看板: 'pages/taskPanel/taskPanel',
  顾客分析: 'pages/customerAnalysis/customerAnalysis',
  顾客列表: 'pages/customerList/customerList',
}
