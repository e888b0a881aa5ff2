/*
 * Makes a service, a suit and a card in the workbench, bills them, takes the suit and the card
 * from the shelf and puts them back at another price. Each test has its own bill, which runs the
 * whole way to a saved order and returns to the list it came from, so it can be called again after
 * the edit.
 */
import { expect, test } from 'vitest'
import { type Phone, start } from './app'

async function addPicture({ page }: Phone) {
  // The wait is set up before the tap, because the event could otherwise pass unnoticed; it is
  // awaited only afterwards.
  const chooser = page.waitForEvent('filechooser')
  await page.locator('.frame:not(.covered) .shots button').first().tap()
  await (await chooser).setFiles('demo/static/static-html/room.png')
  // Saving must not begin before the picture is in place.
  await page.locator('.frame:not(.covered)').getByLabel('查看图片').waitFor()
}

test('a service is made, packed into a suit of two rules and billed; the suit goes from the shelf and comes back at another price', async () => {
  const phone = await start({ as: 'storeAdmin', route: 'pages/singStore-staging/index' })
  const { page, tap, type, see, faults } = phone

  // Adds one rule of a suit: a name, the services to choose from, and how many of them may be
  // chosen, here always one.
  async function addRule(name: string, ...services: RegExp[]) {
    await type('输入规格名称', name)
    await tap('所含的服务项目')
    for (const service of services) await page.getByText(service).last().tap()
    await tap('确认')
    await type('输入可选项数', '1')
    await tap('添加规格')
  }
  async function bill(price: string) {
    // The taps start at the home tab, and choose one service for each of the two rules before
    // confirming.
    await tap(
      '首页',
      '开单',
      '选择客户',
      '赵倩',
      '套装',
      '选择项目',
      '冬夜双选',
      '雪松热敷*1',
      '眼周护理*1',
      '确定',
      '确认',
    )
    await see(price)
    await tap('微信', '提交')
    await see('订单列表')
    // Leads back to the list of suits, where the caller goes on.
    await tap('返回', '工作台', '套装')
  }

  await tap('服务项目', '新增')
  await addPicture(phone)
  await type('服务项目名称', '雪松热敷')
  await type('输入售卖价', '128')
  await type('输入提成金额', '10')
  await tap('服务类型', '面部护理', '确认', '保存')
  // The count includes the service just made.
  await see('共66个服务项目')
  await tap('返回')

  await tap('套装', '新增')
  await addPicture(phone)
  await type('输入套装名称', '冬夜双选')
  await type('输入售卖价', '298')
  await type('输入提成金额', '20')
  // The patterns are tied to the start only, so whatever follows the name in the list doesn't
  // matter.
  await addRule('身体', /^雪松热敷/, /^深层补水护理/)
  await addRule('眼部', /^眼周护理/)
  await tap('保存')
  // The second rule holds a single service, hence one of one.
  await see('规格2: 眼部( 1选1 )')
  await tap('返回')
  await bill('298')

  // Found by its name each time it is used, so it fits before and after the new price.
  const suit = page.locator('article').filter({ hasText: '冬夜双选' })
  await suit.getByText('下架', { exact: true }).tap()
  await tap('确定')
  await suit.getByText('未上架').waitFor()
  await suit.getByText('更多操作').tap()
  await tap('编辑')
  await type('输入售卖价', '328')
  // Shelving is chosen in the form itself, so saving both changes the price and puts the suit back
  // on sale.
  await tap('立即上架', '保存')
  await suit.getByText('已上架').waitFor()
  await tap('返回')
  // Billing again shows that new orders take the changed price.
  await bill('328')
  expect(faults).toEqual([])
})

test('a card for two services is made and billed, goes from the shelf and comes back at another price', async () => {
  const phone = await start({ as: 'storeAdmin', route: 'pages/singStore-staging/index' })
  const { page, tap, type, see, faults } = phone

  async function bill(price: string) {
    await tap('开单', '选择客户', '赵倩', '项目卡', '选择项目', '冬夜护理卡', '确认')
    await see(price)
    await tap('微信', '提交')
    await see('订单列表')
    await tap('返回')
    // it has a 项目卡 of its own
    await page.locator('h1', { hasText: '订单列表' }).waitFor({ state: 'detached' })
    await tap('项目卡')
  }

  await tap('项目卡', '新增')
  await type('输入项目卡名称', '冬夜护理卡')
  await type('输入售卖价', '1680')
  await addPicture(phone)
  // This field is found by its label, where the others go by placeholder.
  await page.getByLabel('购买后').last().fill('365')
  await tap('选择项目')
  await page
    .getByText(/^深层补水护理/)
    .last()
    .tap()
  await page
    .getByText(/^眼周护理/)
    .last()
    .tap()
  await tap('确认', '保存')
  const card = page.locator('article').filter({ hasText: '冬夜护理卡' })
  // The card must be in the list before the way back is taken.
  await card.waitFor()
  await tap('返回')
  await bill('1680')

  await card.getByText('下架', { exact: true }).tap()
  await tap('确定')
  await card.getByText('未售卖').waitFor()
  await card.getByText('更多操作').tap()
  await tap('编辑')
  await type('输入售卖价', '1880')
  await tap('立即上架', '保存')
  await card.getByText('售卖中').waitFor()
  await tap('返回')
  // The second order must show 1880 and not the 1680 of the first.
  await bill('1880')
  expect(faults).toEqual([])
})
