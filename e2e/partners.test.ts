/*
 * Creates a partner identity in three steps, then changes its basics, duties and benefits
 * separately, and finally reads the details page. Values from the different rounds have to stand
 * there side by side, so a later change may not wipe out an earlier one.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('a partner identity is set up, changed in each of its parts, and its details tell it', async () => {
  const { page, tap, type, see, faults } = await start({
    as: 'companyAdmin',
    route: 'pages/partnership/infoManage/infoManage',
  })
  // Labels match by part: the one for the turnover limit is also contained in the one for its
  // share, and `first` takes the limit.
  const fill = (name: string, text: string) => page.locator('.frame:not(.covered)').getByLabel(name).first().fill(text)

  await tap('创建合伙身份', '机构合伙', '自选合伙产品')
  await see('深层补水护理')
  for (const name of ['深层补水护理', '眼周护理']) await page.getByRole('button', { name }).tap()
  await tap('批量设置')
  await type('输入', '8')
  await tap('确定', '需要缴合伙费用')
  await type('请输入定义的缴费额度', '300')
  await tap('到平台账户', '下一步')
  await fill('每月新客人数最低标准', '30')
  await tap('下一步')
  const chooser = page.waitForEvent('filechooser')
  await page.getByText('上传图片').tap()
  await (await chooser).setFiles('demo/static/static-html/room.png')
  // The button to remove the picture shows that it has been taken in; only then does the form go
  // on.
  await page.getByLabel('删除').waitFor()
  await tap('每月营业额阶梯分成')
  await fill('营业额满足以内', '10000')
  await fill('营业额满足以内分成比例', '5')
  await tap('确认保存')
  await see('成功创建合伙身份')

  // the list has it first
  await see('¥300到平台账户')
  // Found by fee and destination, which none of the edits below change, so the same locator serves
  // throughout.
  const card = page.locator('.frame:not(.covered) article', { hasText: '¥300到平台账户' })
  await card.getByText('更多').tap()
  await tap('编辑', '三年', '下一步')
  await fill('每月客流量应满足', '80')
  await tap('下一步', '根据新客数量分成')
  await fill('一个新客对应给予', '50')
  await tap('确认保存')
  await see('修改成功')
  // Three years are shown as 36 months.
  await card.getByText('36个月').waitFor()

  await card.getByText('修改职责').tap()
  await fill('每月的客户成交额最低标准', '50000')
  await tap('保存修改')
  await see('修改成功')

  await card.getByText('修改权益').tap()
  await tap('按照产品分成', '请选择')
  await see('深层补水护理')
  await fill('分成比例', '12')
  await tap('确定')
  await see('分成比例：12%')
  await tap('保存修改')
  await see('修改成功')

  await card.getByText('超级合伙人机构合伙').tap()
  for (const told of ['36个月', '¥300到平台账户', '深层补水护理', '眼周护理']) await see(told)
  await tap('合伙权益', '每月营业额阶梯分成', '按照产品分成', '根据新客数量分成')
  for (const told of ['营业额满足10000元以内，分成比例为 5%', '分成比例12%', '一个新客对应给予50元']) await see(told)
  await tap('合伙职责')
  // 30 was entered on creation, 80 in the first edit, and 50000 with the duties.
  for (const told of ['30人', '50000元', '80人']) await see(told)
  expect(faults).toEqual([])
})
