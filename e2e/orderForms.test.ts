/*
 * Runs one test per row of `forms`: it carries out the row's deeds on the form, adds a picture and
 * submits. A second start then opens the matching list and looks for the new order. Both starts
 * share a random `world`, while the rows don't share one among themselves. The constants and
 * helpers above the table are pieces of deeds that the rows put together in the order the form
 * needs.
 */
import { randomUUID } from 'node:crypto'
import { expect, test } from 'vitest'
import { start } from './app'

/** Each form takes an order, which then stands in its list. */

/** A tap, or what is typed into which field. */
type Deed = string | Record<string, string>

const store = ['归属门店：', '花间美肤西湖店', '确定选择']
/**
 * The first confirmation closes the choice of service, the second accepts the time the picker
 * offers.
 */
const booked = ['服务项目：', '额部芳香按摩', '确定', '预约时间：', '确定']
/**
 * The object in the middle fills the search field; the strings around it are taps.
 */
const goods = ['商品名称：', { 请输入商品名称: '植萃' }, '搜索', '规格选择', '增加', '增加', '确定', '确定']
const card = ['项目卡：', '补水护理套卡', '确定']
/**
 * The row's label differs between forms, so it can be passed in; the rest of the choice is the
 * same.
 */
const member = (row = '客户名称：') => [row, '赵倩', '确定']
/**
 * The two shares, 60 and 40, add up to 100.
 */
const sellers = (row = '销售人：') => [row, { 周敏: '60', 王璐: '40' }, '确定']
/** The least that may be paid, and not from an empty wallet. */
const paid = (row: string, amount: string) => [{ [row]: amount }, '余额（￥0）', '确定', '微信']

/**
 * Both paths leave out `pages/`, which is added at the start. `shows` holds texts that have to be
 * together in one card of the list.
 */
const forms: [list: string, form: string, as: string, deeds: Deed[], shows: string[]][] = [
  [
    'order_store/bookTimeOrder/bookTimeOrder',
    'order_store/bookTimeOrder/createBookTimeOrder',
    'companyAdmin',
    [...store, ...booked, ...member('会员名称：'), ...paid('请输入实付金额', '42'), ...sellers()],
    ['赵倩', '42.00'],
  ],
  [
    'serverOrder/serverOrder',
    'serverOrder/createServerOrder/createServerOrder',
    'technician',
    [...booked, ...member('会员名称：'), ...sellers()],
    ['额部芳香按摩'],
  ],
  [
    'order_store/serviceOrder/serviceOrder',
    'order_store/serviceOrder/createServerOrder/createServerOrder',
    'storeAdmin',
    [...booked, ...member('会员名称：')],
    ['额部芳香按摩'],
  ],
  [
    'order_store/saleOrder/saleOrder',
    'order_store/saleOrder/createSalesOrder/createSalesOrder',
    'companyAdmin',
    [...store, ...goods, ...member(), ...paid('请输入实付金额(元)', '63'), ...sellers('单点业绩：')],
    ['赵倩', '63'],
  ],
  [
    'techSalesOrder/techSalesOrder',
    'techSalesOrder/createTechSalesOrder/createTechSalesOrder',
    'technician',
    [...goods, ...member(), ...paid('请输入实付金额', '63'), ...sellers()],
    ['植萃氨基酸洁面乳', '实付：￥63'],
  ],
  [
    'order_store/projectCardOrder/projectCardOrder',
    'order_store/projectCardOrder/createProjectOrder/createProjectOrder',
    'companyAdmin',
    [...store, ...card, ...member(), ...paid('请输入实付金额(元)', '1386'), ...sellers('单点业绩：')],
    ['赵倩', '1386'],
  ],
  [
    'techProjectOrder/techProjectOrder',
    'techProjectOrder/createProjectOrder/createProjectOrder',
    'technician',
    [...card, ...member(), ...paid('请输入实付金额', '1386'), ...sellers()],
    ['赵倩', '1386'],
  ],
  [
    'order_store/rechargeOrder/rechargeOrder',
    'order_store/rechargeOrder/createRechargeOrder/createRechargeOrder',
    'companyAdmin',
    [...store, ...member(), { '请输入充值金额(元)': '512.5' }, ...sellers('单点业绩：')],
    ['赵倩', '512.5'],
  ],
  [
    'rechargeOrder/rechargeOrder',
    'rechargeOrder/createRechargeOrder/createRechargeOrder',
    'technician',
    [...member(), { 请输入充值金额: '512.5' }, ...sellers()],
    ['赵倩', '512.5'],
  ],
]

// `%s` takes the first element, so a test is named after its list.
test.each(forms)('%s', async (list, form, as, deeds, shows) => {
  const world = randomUUID()
  const { page, context, tap, see, faults } = await start({ as, world, route: `pages/${form}` })
  const top = page.locator('.frame:not(.covered)')
  // Deeds run strictly in turn, since one often opens what the next acts on. A string matches part
  // of a text or an exact label, an object's key a placeholder or label. `last` takes the match
  // furthest down the document, and `top` is looked up anew each time.
  for (const deed of deeds)
    if (typeof deed === 'string')
      await top
        .getByText(deed)
        .or(top.getByLabel(deed, { exact: true }))
        .last()
        .tap()
    else
      for (const [field, text] of Object.entries(deed))
        await top.getByPlaceholder(field).or(top.getByLabel(field)).last().fill(text)
  const chooser = page.waitForEvent('filechooser')
  await top.getByText('上传图片').tap()
  // A relative path is resolved against the working directory, so the tests have to run from the
  // folder that holds `demo`.
  await (await chooser).setFiles('demo/static/static-html/room.png')
  await tap('确定')
  await see('创建成功')
  await context.close()

  // The first context is closed by now, so the order can't come from that page's memory.
  const after = await start({ as, world, route: `pages/${list}` })
  const cards = after.page.locator('article')
  // Each text narrows the cards further: for the first row, an article has to contain both the
  // customer and 42.00.
  await shows
    .reduce((found, hasText) => found.filter({ hasText }), cards)
    .first()
    .waitFor()
  expect([...faults, ...after.faults]).toEqual([])
  await after.context.close()
})
