import { expect, test } from 'vitest'
import { start } from './app'

test('services sold by two at their exact floor are approved and consumed once; others are paid back', async () => {
  const phone = await start({ as: 'companyAdmin', route: 'pages/service_order/service_order' })
  const { page, tap, see, type, faults } = phone
  const consumed: string[] = []
  page.on('request', request => {
    if (request.url().includes('/verifyConsume/order/verify')) consumed.push(request.postData()!)
  })
  const card = (...texts: string[]) =>
    texts.reduce((found, hasText) => found.filter({ hasText }), page.locator('.frame:not(.covered) article')).first()
  const tapOn = (order: ReturnType<typeof card>, text: string) => order.getByText(text, { exact: true }).tap()

  await tap('新增订单', '服务订单')
  await type('客户/手机号码', '赵倩')
  await page.locator('.pop').getByText('赵倩').tap()
  await tap('单点业绩')
  await page.getByLabel('周敏').fill('60')
  await page.getByLabel('王璐').fill('40')
  await tap('确定')
  await see('周敏-占比例60%')
  const chooser = page.waitForEvent('filechooser')
  await page.getByText('上传图片').tap()
  await (await chooser).setFiles('demo/static/static-html/room.png')
  await tap('服务项目')
  await page.getByLabel('足部舒压数量').fill('3')
  await tap('确定')
  await type('输入实付金额（元）', '209.78')
  await tap('确定')
  await see('实付金额不能小于总价格的7折')
  await type('输入实付金额（元）', '209.79')
  const services = (await page.getByText('服务项目', { exact: true }).last().boundingBox())!
  await tap('确定')
  await see('创建成功')
  // what has been sold can't be opened any more
  await page.touchscreen.tap(services.x + 10, services.y + 10)

  const sold = card('足部舒压', '¥209.79')
  await tapOn(sold, '通过')
  await tap('确定')
  await tapOn(sold, '消耗')
  await tap('服务技师', '周敏', '确定')
  const { x, y } = (await page.locator('.sheet').getByText('确定', { exact: true }).last().boundingBox())!
  await page.waitForFunction(() => !document.querySelector('html.hurried'))
  for (const _ of 'two') await page.touchscreen.tap(x + 10, y + 10)
  await see('消耗成功！')
  await sold.getByText('已审核已消耗').waitFor()
  expect(consumed).toHaveLength(1)

  const other = card('赵倩', '深层补水护理')
  await tapOn(other, '退款')
  await type('请输入申请退款原因', '时间安排不过来')
  await tap('确定')
  await tapOn(other, '同意退款')
  await tap('确定')
  await other.getByText('已退款').waitFor()
  expect(faults).toEqual([])
  await phone.context.close()
})
