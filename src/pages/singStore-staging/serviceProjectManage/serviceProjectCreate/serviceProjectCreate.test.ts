import { expect, test } from 'vitest'
import { bodiesOf, fail, open, picture, type Screen, sent } from '#demo/kit/testing'
import { accounts } from '#demo/staff/people'
import { switches } from '#demo/store/settings'
import {
  addServiceGoods,
  addServiceItemType,
  getServiceGoodsDetail,
  settingConfig,
  updateServiceGoods,
} from '@/common/net/generalApi'
import { backKey, goBack, openPage, read, stack } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const folder = 'pages/singStore-staging/serviceProjectManage'
const route = `${folder}/serviceProjectCreate/serviceProjectCreate`
const list = `${folder}/serviceProjectManage`

async function fill(page: Screen) {
  phone.choosePictures.mockResolvedValue([picture('main.png')])
  await page.tap('上传图片（0/1）')
  await page.type('服务项目名称', '雪松暖敷')
  await page.tapAll('服务类型', '手足护理', '面部护理', '确认')
  await page.type('输入售卖价', '198.005')
  await page.type('输入提成金额', '12')
}

test('a new item is saved once with all that was typed, and the list takes the place of its form', async () => {
  const page = await open(route)
  await fill(page)
  await page.tapAll('百分比', '一般', '新客专享', '小程序可见')
  await page.type('输入提成比例', '8')
  await page.type('输入新客专享价格', '99')
  await page.type('输入新客专享限购次数', '01.5')
  await page.type('输入步骤名称', '导入')
  await page.tap('添加使用步骤')
  expect(page.toast).toBe('请输入使用时长')
  await page.type('输入使用时长', '20.5')
  await page.tapAll('配件', '水光导入手柄', '耗材', '玻尿酸原液')
  await page.type('输入数值', '2')
  await page.tap('添加使用步骤')
  expect(page.text).toContain('总时长：20分钟')
  expect(page.text).toContain(
    '名称：导入｜配件：水光导入手柄｜耗材：玻尿酸原液｜耗材使用量：2瓶-0ml｜使用时长：20.5分钟｜描述：-',
  )

  page.find('保存').click()
  await page.tap('保存')
  expect([page.toast, read('serviceFirst')]).toEqual(['新增成功', 1])
  await page.wait(1000)
  expect(stack.map(({ route }) => route)).toEqual(['pages/opener', list])
  expect(bodiesOf(addServiceGoods)).toEqual([
    {
      commissionMode: '1',
      goods: {
        goodsIdentify: '',
        mainUrl: 'https://files.test/main.png',
        goodsName: '雪松暖敷',
        price: '198.00',
        originalPrice: '',
        serviceFee: '',
        manHour: '',
        serviceNum: '',
        customerNum: '',
        commissionMode: '1',
        saleFee: 0,
        saleRate: '8',
        isSale: 1,
        isMiniAppShow: '1',
        isNewCustomer: '1',
        typeName: '面部护理|手足护理',
        uomTime: 0,
        newCustomerPrice: '99',
        newCustomerBuyCount: '15',
        easeOfOperation: 2,
      },
      serviceTypeIds: [811, 813],
      steps: [expect.objectContaining({ step: 1, partsId: 41, consId: 51, useTime: '20.5' })],
      detail: { appDetail: '', serviceItemNote: '' },
      previews: [],
    },
  ])
})

test('a fault opens its section, and a refusal keeps what was typed', async () => {
  const page = await open(route)
  await page.tapAll('基本信息', '保存')
  const section = page.find('基本信息').closest('[aria-expanded]')
  expect([page.toast, section?.getAttribute('aria-expanded')]).toEqual(['请上传服务项目主图', 'true'])
  await fill(page)
  fail(addServiceGoods, { msg: '名称重复' })
  await page.tap('保存')
  expect([page.toast, page.field('服务项目名称').value, page.route]).toEqual(['名称重复', '雪松暖敷', route])
})

test('another item can follow at once; only what is typed for it is asked about', async () => {
  const page = await open(route)
  await fill(page)
  await page.tap('保存并继续')
  await page.wait(1000)
  expect([page.field('服务项目名称').value, page.ticked]).toEqual(['', ['固定提成']])
  await page.type('服务项目名称', '艾草')
  backKey()
  await page.settle()
  expect(page.text).toContain('提示您填写的内容还未保存，是否保留此次填写的内容？')
  await page.tap('保留')
  expect(page.route).toBe('pages/opener')

  await openPage(route, { serviceId: 7001 })
  await page.settle()
  expect(page.field('服务项目名称').value).toBe('深层补水护理')
  goBack()
  await openPage(route)
  await page.settle()
  expect([page.field('服务项目名称').value, read('serviceProject')]).toEqual(['艾草', ''])
})

test('whoever picks an item is back at once with either button', async () => {
  const page = await open(route, { navigateBack: '1' })
  await fill(page)
  await page.tap('保存并继续')
  expect(page.route).toBe('pages/opener')
})

test('an edit goes back to the list that it came from', async () => {
  const page = await open(list)
  await openPage(route, { serviceId: 7001 })
  await page.settle()
  await page.type('输入售卖价', '400')
  await page.tap('保存')
  expect(page.toast).toBe('编辑成功')
  await page.wait(1000)
  expect(stack.map(({ route }) => route)).toEqual(['pages/opener', list])
  expect(page.text).toContain('¥400')
})

test('steps that are only looked at stay with the item', async () => {
  const page = await open(route, { serviceId: 7001 })
  await page.tap('名称：清洁')
  await page.tap('名称：导入')
  expect(page.text).toContain('名称：清洁')
  await page.tap('保存')
  const [body] = bodiesOf(updateServiceGoods)
  expect(body!.steps.map(({ name, useTime }) => [name, useTime])).toEqual([
    ['清洁', '10'],
    ['导入', '20.5'],
  ])
})

test('a step that is being changed gets lost neither by a save nor by a look at another one', async () => {
  const page = await open(route, { serviceId: 7001 })
  await page.tap('名称：清洁')
  await page.type('输入使用时长', '')
  for (const next of ['名称：导入', '保存']) {
    await page.tap(next)
    expect([page.toast, page.field('输入步骤名称').value]).toEqual(['请输入使用时长', '清洁'])
  }
  expect(sent(updateServiceGoods)).toEqual([])
  await page.type('输入使用时长', '12')
  await page.tap('保存')
  expect(bodiesOf(updateServiceGoods)[0]!.steps.map(({ name, useTime }) => [name, useTime])).toEqual([
    ['导入', '20.5'],
    ['清洁', '12'],
  ])
})

test('the back key leaves no edit while it is being sent', async () => {
  const page = await open(route, { serviceId: 7001 })
  fail(updateServiceGoods, { delay: 3000 })
  await page.tap('保存')
  await page.wait(500)
  backKey()
  await page.settle()
  expect(page.route).toBe(route)
  await page.wait(2500)
  expect(page.toast).toBe('编辑成功')
})

test('nothing stored is lost: an edit waits for its record, and for what the company leaves out', async () => {
  fail(getServiceGoodsDetail, { msg: '系统繁忙' })
  fail(settingConfig, { msg: '系统繁忙' })
  const page = await open(route, { serviceId: 7001 })
  expect(page.has('保存')).toBe(false)
  fail(getServiceGoodsDetail, null)
  await page.tap('重新加载')
  await page.tap('保存')
  expect(sent(updateServiceGoods)).toEqual([])
  fail(settingConfig, null)
  await page.tap('保存')
  expect(bodiesOf(updateServiceGoods)).toMatchObject([{ goods: { id: '7001' }, steps: [{}, {}], previews: [{}, {}] }])
})

test('a draft waits for that, too', async () => {
  const page = await open(route)
  await fill(page)
  await page.type('输入使用时长', '20')
  await page.tap('添加使用步骤')
  backKey()
  await page.settle()
  await page.tap('保留')
  fail(settingConfig, { msg: '系统繁忙' })
  await openPage(route)
  await page.settle()
  await page.tap('保存')
  expect(sent(addServiceGoods)).toEqual([])
  fail(settingConfig, null)
  await page.tap('保存')
  expect(bodiesOf(addServiceGoods)).toMatchObject([{ steps: [{ useTime: '20' }] }])
})

test('what the company has switched off is not there', async () => {
  switches.value = Object.fromEntries(Object.keys(switches.value).map(name => [name, '0']))
  const page = await open(route, { serviceId: 7001 })
  for (const text of ['使用步骤', '详情信息', '立即上架', '小程序可见']) expect(page.has(text)).toBe(false)
  // it was for newcomers before: their price stands there all the same
  expect(page.field('输入新客专享价格').value).toBe('99')
})

test('who works for an operator has no say in the mini program', async () => {
  accounts.find(3001)!.storeOperatorFlag = 1
  const page = await open(route, { serviceId: 7002 })
  expect([page.has('立即上架'), page.has('小程序可见')]).toEqual([true, false])
})

test('a type that is missing is added on the way', async () => {
  const page = await open(route)
  await page.tapAll('服务类型', '面部护理', '确认', '服务类型', '添加类型')
  await page.type('输入类型名称', '头部护理')
  await page.tap('保存')
  await page.wait(1000)
  expect([sent(addServiceItemType).length, page.route]).toEqual([1, route])
  expect(page.ticked.map(row => row?.trim())).toEqual(['面部护理'])
  await page.tapAll('头部护理', '确认')
  expect(page.text).toContain('面部护理')
  expect(page.text).toContain('头部护理')
})
