/** Where the tiles of a company's home lead, by their captions. The last four stand on phones that were arranged long ago. */
export const ways: Partial<Record<string, string>> = {
  预约订单: 'pages/order_store/bookTimeOrder/bookTimeOrder',
  服务订单: 'pages/service_order/service_order',
  私人卡订单: 'pages/order_store/privateProjectCardOrder/privateProjectCardOrder',
  项目卡订单: 'pages/order/treatmentCardOeder?orderType=card',
  化妆品订单: 'pages/order_store/saleOrder/saleOrder',
  充值订单: 'pages/order/treatmentCardOeder?orderType=recharge',
  设备管理: 'pages/devices/devicesList/devicesList',
  门店管理: 'pages/store/store',
  库存管理: 'pages/stockManage/stockManage',
  优惠券管理: 'pages/coupons/coupons',
  关怀问候: 'pages/caringGreetings/caringGreetings',
  会员数据: 'pages/memberdata/memberdata',
  预约看板: 'pages/bookTimeBulletinBoard/bookTimeBulletinBoard',
  预约管理: 'pages/bookingManagement/bookingManagement',
  分享提成: 'pages/shareCommission/shareCommission',

  活动管理: 'pages/activity/activity',
  项目卡管理: 'pages/projectCard/projectCardManage',
  分润管理: 'pages/profitManage/profitManage',
  年卡订单: 'pages/order/treatmentCardOeder?orderType=year',
}
