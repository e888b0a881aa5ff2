/*
 * Looks up items for sale in the company's catalogue, shares some of them as a poster and takes
 * some off sale. The tests that share use one helper, which must start on the item's page and ends
 * one page further back.
 */
import { expect, test } from 'vitest'
import { type Phone, start } from './app'

/** Sends the poster of the item on the page to a customer, and goes back. */
async function share({ page, tap }: Phone) {
  await page.evaluate(() => {
    navigator.share = async ({ files = [] } = {}) => {
      // The picture is really decoded: with no file, or one that is no image, the call rejects,
      // the mark is never set and the wait below times out.
      document.body.dataset.shared = `${(await createImageBitmap(files[0]!)).width > 0}`
    }
  })
  await tap('分享', '微信')
  await page.locator('body[data-shared=true]').waitFor()
  await tap('关闭', '返回')
}

const operate = { as: 'companyAdmin', route: 'pages/operate/operate' }

test('a service item is found, shared and taken off sale', async () => {
  const phone = await start(operate)
  await phone.tap('服务项目')
  await phone.type('请输入服务项目名称', '眼周护理')
  await phone.tap('搜索', '项目名称：眼周护理')
  await share(phone)
  await phone.tap('下架', '确定')
  await phone.see('已下架')
  expect(phone.faults).toEqual([])
})

test('a project card is found and shared', async () => {
  const phone = await start(operate)
  await phone.tap('项目卡')
  await phone.type('请输入卡名称', '补水护理套卡')
  await phone.tap('搜索', '补水护理套卡')
  await share(phone)
  expect(phone.faults).toEqual([])
})

test('a suit is taken off sale', async () => {
  const { tap, type, see, faults } = await start(operate)
  await tap('套装')
  await type('套餐名称', '焕新双选套装')
  await tap('搜索', '下架', '确定')
  await see('下架成功')
  await tap('已下架')
  await see('焕新双选套装')
  expect(faults).toEqual([])
})

test('cosmetics are found, shared and taken off sale', async () => {
  const phone = await start({ as: 'companyAdmin', route: 'pages/cosmeticsManagement/cosmeticsManagement' })
  await phone.type('商品名称', '精华')
  await phone.tap('搜索', '玻尿酸补水精华')
  await share(phone)
  // The label tells the present state and not the deed: tapping 上架 and confirming takes the item
  // off sale.
  await phone.page.locator('article', { hasText: '玻尿酸补水精华' }).getByText('上架', { exact: true }).tap()
  await phone.tap('确定')
  await phone.see('下架成功')
  await phone.tap('已下架')
  await phone.see('玻尿酸补水精华')
  expect(phone.faults).toEqual([])
})
