import {
  CalendarCheck,
  CalendarClock,
  CalendarHeart,
  CreditCard,
  FileText,
  ListChecks,
  MonitorPlay,
  ScanFace,
  ShoppingBag,
  Stamp,
  Wallet,
  WandSparkles,
} from '@lucide/vue'

/** What a store's details lead to, each with its `storeId`; `type` tells which orders. */
export const functionList = [
  { name: '服务列表', icon: ListChecks, opens: 'pages/storeManage/serviceList' },
  { name: '美容设备', icon: WandSparkles, opens: 'pages/storeManage/beautyDevice' },
  { name: '播放设备', icon: MonitorPlay, opens: 'pages/storeManage/payDevice' },
  { name: '检测设备', icon: ScanFace, opens: 'pages/storeManage/checkDevice' },
  { name: '审批', icon: Stamp, opens: 'pages/storeManage/examine' },
  { name: '日报', icon: FileText, opens: 'pages/storeManage/daily' },
  { name: '排班', icon: CalendarClock, opens: 'pages/singStore-scheduling/singStore-scheduling' },
  { name: '预约订单', icon: CalendarCheck, opens: 'pages/storeManage/orderList', type: 'booking' },
  { name: '销售订单', icon: ShoppingBag, opens: 'pages/storeManage/orderList', type: 'goods' },
  { name: '年卡订单', icon: CalendarHeart, opens: 'pages/storeManage/orderList', type: 'year' },
  { name: '项目卡订单', icon: CreditCard, opens: 'pages/storeManage/orderList', type: 'card' },
  { name: '充值订单', icon: Wallet, opens: 'pages/storeManage/orderList', type: 'recharge' },
]
