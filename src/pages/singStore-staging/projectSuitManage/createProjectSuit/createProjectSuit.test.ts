import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, picture, type Screen, sent } from '#demo/kit/testing'
import { accounts } from '#demo/staff/people'
import { switches } from '#demo/store/settings'
import { changed } from '@/common/changes'
import {
  getAllServiceGoodsList,
  getServiceSuitDetail,
  settingConfig,
  suitInsert,
  suitUpdateSuit,
} from '@/common/net/generalApi'
import { backKey, goBack, openPage, read, stack } from '@/shell'
import { phone } from '@/shell/phone/doubles'
import { emptySuit, faultsOf, formOf, type SuitForm } from './suitForm'

const folder = 'pages/singStore-staging/projectSuitManage'
const route = `${folder}/createProjectSuit/createProjectSuit`
const list = `${folder}/projectSuitManage`

const rule = { name: '面部', maxVal: 2, selectVal: 1, suitRuleItemList: [] }
const filled = { mainUrl: ['/care.png'], name: '暖冬', salePrice: '10', saleFee: '1', suitRuleList: [rule] }
test.each<[Partial<SuitForm>, string[]]>([
  [{}, []],
  [emptySuit(), ['请上传套装主图', '请填写套装名称', '套装售卖价必须大于0', '提成金额必须大于0', '请选择套装规格']],
  [{ salePrice: '0.00', saleFee: '0' }, ['套装售卖价必须大于0', '提成金额必须大于0']],
  [{ originalPrice: '9.50' }, ['原价不能小于售卖价']],
  [{ originalPrice: '10.00' }, []],
  [{ salePrice: '9.50', originalPrice: '10' }, []],
  [{ commissionMode: 1, saleFee: '' }, ['提成比例必须大于0']],
  [{ commissionMode: '1', saleRate: 8, saleFee: '' }, []],
])('%j lacks %j', (answers, said) =>
  expect(faultsOf({ ...emptySuit(), ...filled, ...answers }).map(({ say }) => say)).toEqual(said),
)

test.each([
  ['', []],
  [undefined, []],
  ['/a.png,/b.png', ['/a.png', '/b.png']],
])('of the pictures "%s" the form holds %j', (detailImg, held) =>
  expect(formOf({ id: 603, name: '暖冬', detailImg }).detailImg).toEqual(held),
)

async function addRule(page: Screen, name: string, services: string[], count: string) {
  await page.type('输入规格名称', name)
  await page.tapAll('所含的服务项目', ...services, '确认')
  await page.type('输入可选项数', count)
  await page.tap('添加规格')
}
async function fill(page: Screen) {
  phone.choosePictures.mockResolvedValue([picture('main.png')])
  await page.tap('上传图片（0/1）')
  await page.type('输入套装名称', '雪松双选')
  await page.type('输入售卖价', '198.005')
  await page.type('输入提成金额', '12')
  await addRule(page, '面部', ['深层补水护理', '眼周护理'], '1')
}

test('a new suit is saved once with all that was typed, and the list takes the place of its form', async () => {
  const page = await open(route)
  await fill(page)
  await addRule(page, '身体', ['经络疏通'], '1')
  await page.tapAll('百分比', '小程序可见')
  await page.type('输入提成比例', '150')
  await page.type('添加详情描述', '早到')
  expect(page.has('规格1: 面部( 2选1 ) ，深层补水护理-¥398面部护理')).toBe(true)
  page.find('保存').click()
  await page.tap('保存')
  expect([page.toast, read('suitFirst')]).toEqual(['新增成功', 1])
  await page.wait(1000)
  expect(stack.map(({ route }) => route)).toEqual(['pages/opener', list])
  const service = (itemId: number, goodsName: string, goodsPrice: number, typeName: string) => ({
    itemId,
    goodsName,
    goodsPrice,
    typeName,
    itemType: 'service',
  })
  expect(bodiesOf(suitInsert)).toEqual([
    {
      name: '雪松双选',
      mainUrl: 'https://files.test/main.png',
      salePrice: '198.01',
      srcPrice: '',
      newCustomerPrice: '',
      commissionMode: 1,
      saleCommissionPrice: 12,
      saleRate: 100,
      isSale: '1',
      isMiniAppShow: '1',
      isNewCustomer: '0',
      $commissionMode: '百分比',
      $isSale: '1',
      $isMiniAppShow: '1',
      $isNewCustomer: '0',
      isAllStore: '1',
      storeList: [{ storeId: 34, storeName: read('user_name_key') }],
      content: '早到',
      suitRuleList: [
        {
          itemType: 'service',
          name: '面部',
          maxVal: 2,
          selectVal: 1,
          suitRuleItemList: [
            service(7001, '深层补水护理', 398, '面部护理'),
            service(7003, '眼周护理', 168, '面部护理'),
          ],
        },
        {
          itemType: 'service',
          name: '身体',
          maxVal: 1,
          selectVal: 1,
          suitRuleItemList: [service(7013, '经络疏通', 188, '身体护理')],
        },
      ],
    },
  ])
})

test('a rule asks for all that it needs, and for no more services than it has', async () => {
  const page = await open(route)
  await page.tap('添加规格')
  expect(page.toast).toBe('规格名称不能为空')
  await page.type('输入规格名称', '任选')
  await page.tap('添加规格')
  expect(page.toast).toBe('请选择服务项目')
  await page.tapAll('所含的服务项目', '深层补水护理', '眼周护理', '经络疏通', '确认')
  await page.type('输入可选项数', '0')
  await page.tap('添加规格')
  expect(page.toast).toBe('可选项必须大于0')
  await page.type('输入可选项数', '2.7')
  expect(page.field('输入可选项数').value).toBe('2')
  await page.type('输入可选项数', '5')
  expect(page.field('输入可选项数').value).toBe('3')
  await page.tap('收起', 2)
  expect([page.has('已选3项'), page.has('眼周护理')]).toEqual([true, false])
  await page.tapAll('展开', '删除', '添加规格')
  expect([page.has('规格1: 任选( 2选2 )'), page.has('深层补水护理'), page.has('已选')]).toEqual([true, false, false])
  await page.tap('删除规格')
  expect(page.has('规格1')).toBe(false)
})

test('a fault opens its section, and a refusal keeps what was typed', async () => {
  const page = await open(route)
  const isOpen = (title: string) => page.find(title).closest('[aria-expanded]')!.getAttribute('aria-expanded')
  await page.tapAll('基本信息', '保存')
  expect([page.toast, isOpen('基本信息')]).toEqual(['请上传套装主图', 'true'])
  await fill(page)
  await page.tapAll('删除规格', '套装规格', '保存')
  expect([page.toast, isOpen('套装规格')]).toEqual(['请选择套装规格', 'true'])
  await addRule(page, '面部', ['深层补水护理'], '1')
  fail(suitInsert, { msg: '名称重复' })
  await page.tap('保存')
  expect([page.toast, page.field('输入套装名称').value, page.route]).toEqual(['名称重复', '雪松双选', route])
})

test('an untouched form is left at once; else it asks, and comes back once', async () => {
  const page = await open(route)
  backKey()
  expect(page.route).toBe('pages/opener')
  await openPage(route)
  await page.settle()
  await page.tap('立即上架')
  backKey()
  await page.settle()
  expect(page.has('解释说明您填写的内容还未保存，是否保留此次填写的内容？')).toBe(true)
  await page.tap('不保留')
  await openPage(route)
  await page.settle()
  expect(page.ticked).toContain('立即上架')

  await page.type('输入规格名称', '任选')
  await page.tapAll('所含的服务项目', '深层补水护理', '确认')
  backKey()
  await page.settle()
  await page.tap('保留')
  await openPage(route, { id: 601 })
  await page.settle()
  await page.type('输入套装名称', '双选')
  backKey()
  expect(page.route).toBe('pages/opener')
  const names: string[] = []
  for (let times = 0; times < 2; times++) {
    await openPage(route)
    await page.settle()
    names.push(`${page.field('输入规格名称').value}${page.has('已选1项')}`)
    goBack()
  }
  expect(names).toEqual(['任选true', 'false'])
})

test('another suit can follow at once', async () => {
  const page = await open(route)
  await fill(page)
  await page.tapAll('百分比', '立即上架', '固定提成', '保存并继续')
  await page.wait(1000)
  expect([page.route, page.field('输入套装名称').value, page.has('规格1')]).toEqual([route, '', false])
  expect(page.ticked).toEqual(['固定提成', '立即上架'])
  expect(bodiesOf(suitInsert)).toMatchObject([{ isSale: '0' }])
})

test('an edit sends its rules back as they came, and goes back to the list', async () => {
  const page = await open(list)
  const { data: before } = (await getServiceSuitDetail({ suitId: 603 }))!
  await openPage(route, { id: 603 })
  await page.settle()
  await page.type('输入售卖价', '600')
  await page.tap('保存')
  expect(page.toast).toBe('编辑成功')
  await page.wait(1000)
  expect(stack.map(({ route }) => route)).toEqual(['pages/opener', list])
  expect(page.has('¥600')).toBe(true)
  const [{ name, maxVal, selectVal, suitRuleItemList }] = before!.suitRuleList as [never]
  const items = (suitRuleItemList as object[]).map(item => {
    const { itemId, goodsName, goodsPrice, itemCount, typeName } = item as Record<string, unknown>
    return { itemId, goodsName, goodsPrice, itemCount, typeName, itemType: 'service' }
  })
  expect(bodiesOf(suitUpdateSuit)).toMatchObject([
    {
      id: '603',
      detailImg: before!.detailImg,
      content: before!.content,
      commissionMode: '1',
      suitRuleList: [{ name, maxVal, selectVal, suitRuleItemList: items }],
    },
  ])
})

test('what the company leaves out is not there; an edit takes its text away', async () => {
  Object.assign(switches.value, { suitShowDetail: '0', suitShowDescription: '0', suitImmediately: '0' })
  accounts.find(3001)!.storeOperatorFlag = 1
  const page = await open(route, { id: 603 })
  expect(['详情信息', '立即上架', '小程序可见', '新客专享'].map(page.has)).toEqual([false, false, false, true])
  await page.tap('保存')
  const [body] = bodiesOf(suitUpdateSuit)
  expect(body).toMatchObject({ content: '' })
  expect(body).not.toHaveProperty('detailImg')
})

test('as long as a switch is not known, nothing is taken away', async () => {
  fail(settingConfig, { msg: '系统繁忙' })
  const page = await open(route, { id: 603 })
  await page.tap('保存')
  expect(bodiesOf(suitUpdateSuit)).toMatchObject([{ content: expect.stringContaining('热石') }])
})

test.each([
  ['was refused', { msg: '系统繁忙' }],
  ['came without data', { sends: 'data null' }],
  ['came empty', { sends: 'data {}' }],
] as const)('a suit that %s can’t be saved until it has come', async (_, how) => {
  fail(getServiceSuitDetail, how)
  const page = await open(route, { id: 603 })
  expect(page.has('保存')).toBe(false)
  fail(getServiceSuitDetail, null)
  await page.tapAll('重新加载', '保存')
  expect(bodiesOf(suitUpdateSuit)).toMatchObject([{ id: '603', name: '冬日暖养套装' }])
})

test('of the services only those that the search shows are handed over', async () => {
  const page = await open(route)
  await page.tapAll('所含的服务项目', '深层补水护理', '眼周护理', '已选：2个', '深层补水护理')
  expect(page.has('搜索')).toBe(false)
  await page.tap('眼周护理')
  // the last one closes the list of them
  expect([page.has('未选'), page.has('添加服务项目')]).toEqual([true, true])
  await page.tapAll('深层补水护理', '眼周护理')
  await page.type('搜索服务项目名称', '眼周')
  await page.tap('搜索')
  expect([page.has('已选：1个'), sent(getAllServiceGoodsList).length]).toEqual([true, 1])
  await page.tap('确认')
  expect([page.has('已选1项'), page.has('眼周护理')]).toEqual([true, true])
})

test('the services of a rule stay while no list has come', async () => {
  const page = await open(route)
  await page.tapAll('所含的服务项目', '深层补水护理', '眼周护理', '确认')
  fail(getAllServiceGoodsList, { delay: 500 })
  await page.tapAll('所含的服务项目', '确认')
  expect(page.has('已选2项')).toBe(true)
  fail(getAllServiceGoodsList, { msg: '系统繁忙' })
  await page.tapAll('所含的服务项目', '确认')
  expect(page.has('已选2项')).toBe(true)
})

test('a service that is missing is added on the way', async () => {
  const page = await open(route)
  await page.tapAll('所含的服务项目', '深层补水护理', '确认', '所含的服务项目', '眼周护理', '添加服务项目')
  expect([page.route, page.query]).toEqual([
    'pages/singStore-staging/serviceProjectManage/serviceProjectCreate/serviceProjectCreate',
    {},
  ])
  answer(getAllServiceGoodsList, () => [
    { id: 7001, goodsName: '深层补水护理' },
    { id: 7003, goodsName: '眼周护理' },
    { id: 7200, goodsName: '雪松暖敷' },
  ])
  changed()
  goBack()
  await page.settle()
  expect([page.has('雪松暖敷'), page.ticked]).toEqual([true, ['深层补水护理-¥0', '眼周护理-¥0']])
})
