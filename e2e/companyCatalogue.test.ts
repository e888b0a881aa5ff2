import { randomUUID } from 'node:crypto'
import { expect, test } from 'vitest'
import { type Phone, start } from './app'

/** Sends the poster of the item on the page to a customer, and goes back. */
async function share({ page, tap }: Phone) {
  await page.evaluate(() => {
    navigator.share = async ({ files = [] } = {}) => {
      document.body.dataset.shared = `${(await createImageBitmap(files[0]!)).width > 0}`
    }
  })
  await tap('分享', '微信')
  await page.locator('body[data-shared=true]').waitFor()
  await page.evaluate(() => delete document.body.dataset.shared)
  await tap('关闭', '返回')
}

test('the company finds what it sells, shares it and takes it off sale', async () => {
  const world = randomUUID()
  const phone = await start({ as: 'companyAdmin', route: 'pages/operate/operate', world })
  const { tap, type, see } = phone

  await tap('服务项目')
  await type('请输入服务项目名称', '眼周护理')
  await tap('搜索', '项目名称：眼周护理')
  await share(phone)
  await tap('下架', '确定')
  await see('已下架')

  await tap('返回', '项目卡')
  await type('请输入卡名称', '补水护理套卡')
  await tap('搜索', '补水护理套卡')
  await share(phone)

  await tap('返回', '套装')
  await type('套餐名称', '焕新双选套装')
  await tap('搜索', '下架', '确定')
  await see('下架成功')
  await tap('已下架')
  await see('焕新双选套装')

  const other = await start({
    as: 'companyAdmin',
    route: 'pages/cosmeticsManagement/cosmeticsManagement',
    world,
  })
  await other.type('商品名称', '精华')
  await other.tap('搜索', '玻尿酸补水精华')
  await share(other)
  await other.page.locator('article', { hasText: '玻尿酸补水精华' }).getByText('上架', { exact: true }).tap()
  await other.tap('确定')
  await other.see('下架成功')
  await other.tap('已下架')
  await other.see('玻尿酸补水精华')
  expect([...phone.faults, ...other.faults]).toEqual([])
})
