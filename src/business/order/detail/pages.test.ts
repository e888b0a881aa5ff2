import { expect, test } from 'vitest'
import { open } from '#demo/kit/testing'
import { orders, type SampleOrder } from '#demo/order/orders'

const goods = 'pages/techSalesOrder/techSalesOrderDetail/techSalesOrderDetail'
const card = 'pages/techProjectOrder/techProjectOrderDetail/techProjectOrderDetail'
const recharge = 'pages/rechargeOrder/rechargeOrderDetail/rechargeOrderDetail'
const privateCard = 'pages/order_store/privateProjectCardOrder/privateProjectCardOrderDetail'
const exchange = 'pages/order_store/exchangeOrder/exchangeOrderDetail'

const customer = '客户名称：林晓燕联系方式：13900001111'
const paidAs = '订单信息收起收款方式：余额微信组合订单编号：XK1｜复制订单来源：门店下单时间：12-01支付时间：12-02'
const inParts = '余额 56元 + 微信 100 元'
const service = { goodName: '眼周护理', itemCount: 5, sendCount: 0 }
const services = [service, { ...service, sendCount: 2 }]
const item = { goodsName: '十次卡', effectiveTime: '90天', treatmentCarMemberGoodsServiceList: services }

const order: Partial<SampleOrder> = {
  items: [item],
  totalPrice: 256,
  presentPrice: 90.5,
  vipDiscountPrice: 9.5,
  paymentPointsPrice: 0,
  payMode: 'wxAndWallet',
  walletPayPrice: 56,
  payPrice: 100,
  customerNickname: '林晓燕',
  customerMobilePhone: '13900001111',
  orderCode: 'XK1',
  cardNo: 'NO7',
  createTime: '12-01',
  payTime: '12-02',
  remark: '周末来店',
  sellers: [],
  certificate: '',
}

test.each<[string, route: string, changes: Partial<SampleOrder>, told: string[], untold: string[]]>([
  [
    'goods',
    goods,
    { items: [{ goodsName: '补水精华', goodsNum: 2, goodsPrice: 128 }] },
    [
      `商品名称：补水精华销售数量：2￥128订单金额：¥256优惠金额：¥100.00支付金额：${inParts}会员信息收起${customer}订单信息`,
      `${paidAs}凭证图片：`,
    ],
    ['归属人', '备注'],
  ],
  [
    'a card',
    card,
    {},
    [
      `项目卡订单详情`,
      `卡名称：十次卡卡号：NO7出售金额：¥256优惠金额：¥100.00支付金额：${inParts}`,
      `${paidAs}归属人：周敏凭证图片：备注：周末来店`,
    ],
    ['有效期'],
  ],
  [
    'a recharge that is not paid yet',
    recharge,
    { items: [], sendPrice: 20.1, orderStatus: 'paying', examineStatus: 0 },
    [
      `充值信息收起${customer}订单金额：¥256优惠金额：¥100.00赠送金额：¥20.1支付金额：¥100订单信息`,
      '审核状态：待审核充值方式：余额微信组合支付状态：支付中订单编号：XK1｜复制订单来源：门店充值时间：12-02归属人：周敏',
    ],
    ['会员信息'],
  ],
  ['a recharge in a state of its own', recharge, { examineStatus: 3 }, ['支付状态：已支付'], ['审核状态']],
  [
    'a private card',
    privateCard,
    {},
    [
      '私人项目卡订单详情',
      `卡名称：十次卡卡号：NO7有效期：90天销售单价：¥256.00优惠金额：¥100.00支付金额：${inParts}`,
      '服务项目收起眼周护理 - 5次眼周护理 - 5次*赠送2次会员信息',
      `${paidAs}凭证图片：备注：周末来店`,
    ],
    ['兑换前内容', '分段业绩'],
  ],
  [
    'an exchange for a card of the catalogue',
    exchange,
    { convertFlag: 1, counselor: 3301, counselorName: '', convertLinkRecordDataVo: {} },
    ['项目卡订单详情', `补充差额：${inParts}会员信息`, '分段业绩收起销售人：-订单信息'],
    ['私人项目卡', '服务项目', '修改提成', '同意'],
  ],
  [
    'an exchange for a private card',
    exchange,
    {
      isPersonal: '1',
      convertFlag: 1,
      convertLinkRecordDataVo: {
        personalList: [{ itemName: '生日卡', residueAmount: 800.5, cardResidueDay: 3 }],
        serviceList: [
          { itemName: '肩颈舒缓', serviceNum: null },
          { itemName: '眼周护理', residueAmount: 20, serviceNum: 3 },
        ],
        cardList: [{ itemName: '年卡', cardDetail: { cardId: 1, type: 'time' } }],
      },
    },
    [
      '私人项目卡订单详情',
      '服务项目收起眼周护理 - 5次',
      '兑换前内容项目卡收起时卡 年卡有效期 0 天¥0服务项目收起服务项目 肩颈舒缓¥0x1服务项目 眼周护理¥20x3私人项目卡收起私人项目卡 生日卡有效期 3 天¥800.5',
    ],
    ['分段业绩'],
  ],
])('tells of %s', async (_, route, changes, told, untold) => {
  const sample = Object.assign(orders.rows.find(({ customerId }) => customerId === 501)!, { examineStatus: '0' })
  const page = await open(route, { id: Object.assign(sample, order, changes).id })
  for (const text of told) expect(page.text).toContain(text)
  for (const text of untold) expect(page.text).not.toContain(text)
})
