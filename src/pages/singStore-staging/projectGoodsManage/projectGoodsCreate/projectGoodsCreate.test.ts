import { expect, test } from 'vitest'
import { goods } from '#demo/catalogue/goods'
import { bodiesOf, fail, open, picture, type Screen, sent } from '#demo/kit/testing'
import { goodsCategoryFindList, goodsSpecFindList } from '@/common/net/generalApi'
import { getGoodsDetail, goodsSave } from '@/common/net/orderApi'
import { backKey, goBack, stack } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const folder = 'pages/singStore-staging/projectGoodsManage'
const route = `${folder}/projectGoodsCreate/projectGoodsCreate`

/** Types into the value that has just been added: it has the focus. */
async function typeValue(page: Screen, text: string) {
  const input = document.activeElement as HTMLInputElement
  input.value = text
  input.dispatchEvent(new Event('input', { bubbles: true }))
  input.blur()
  await page.settle()
}

async function addValues(page: Screen, spec: string, ...values: string[]) {
  for (const value of values) {
    await page.tap(`添加${spec}参数`)
    await typeValue(page, value)
  }
}

async function describe(page: Screen) {
  await page.type('商品名称', '雪松手工皂')
  await page.tapAll('商品类目', '洁面')
}

/** Fields of one name, from the top. */
const fields = (label: string) =>
  [...document.querySelectorAll<HTMLElement>('.frame:not(.covered) .fields label')]
    .filter(({ textContent }) => textContent!.startsWith(label))
    .map(field => field.querySelector('input')!)
const amounts = (label: string) => fields(label).map(({ value }) => value)

async function fill(page: Screen, label: string, ...texts: string[]) {
  for (const [at, text] of texts.entries()) {
    const field = fields(label)[at]!
    field.value = text
    field.dispatchEvent(new Event('input', { bubbles: true }))
    await page.settle()
    field.dispatchEvent(new Event('blur'))
    await page.settle()
  }
}

test('new goods go out with every combination of their specs, the first spec changing last', async () => {
  const page = await open(route)
  await describe(page)
  await page.type('输入原价', '12.3')
  await page.type('规格名称', '颜色')
  await addValues(page, '颜色', '红', '蓝')
  await page.tap('添加规格')
  // the first one has its name by now
  const name = [...document.querySelectorAll<HTMLInputElement>('[placeholder=规格名称]')].at(-1)!
  name.value = '尺寸'
  name.dispatchEvent(new Event('input'))
  await page.settle()
  await addValues(page, '尺寸', '小', '大')
  await fill(page, '价格', '20', '250000000', '30.5')
  await fill(page, '提成', '150', '3')
  phone.choosePictures.mockResolvedValue([picture('red.png')])
  await page.tap('添加图片')
  await page.tap('保存')

  const spec = (at: number, specName: string, ...values: string[]) => {
    const code = { specCode: `fileld_${at}`, specVal: `fileld_${at}`, specName }
    const specItemList = values.map((specItemName, nth) => ({ ...code, index: nth + 1, specItemName }))
    return { ...code, index: at + 1, specItemName: '', specItemList }
  }
  const info = (index: number, values: [string, string], price: unknown, saleFee: unknown, picture?: string) => {
    const key = { fileld_0: values[0], fileld_1: values[1] }
    const rest = { saleRate: 0, commissionMode: '0', modelProperty: [], LAY_CHECKED: false, LAY_TABLE_INDEX: 0 }
    return { ...key, key, index, price, saleFee, ...(picture && { picture }), ...rest }
  }
  expect(bodiesOf(goodsSave)).toEqual([
    {
      name: '雪松手工皂',
      categoryId: 71,
      imageUrl: '',
      originalPrice: '12.30',
      description: '',
      isSale: '1',
      commissionMode: '0',
      shippingCost: 0,
      specList: [spec(0, '颜色', '红', '蓝'), spec(1, '尺寸', '小', '大')],
      goodsInfoList: [
        info(1, ['红', '小'], 20, 100, 'https://files.test/red.png'),
        info(2, ['红', '大'], 99999999.99, 3),
        info(3, ['蓝', '小'], '30.50', ''),
        info(4, ['蓝', '大'], '', ''),
      ],
      goodsImagesObj: [],
      goodsDetailObj: { webDetail: '', appDetail: '' },
      specification: '0',
      isChangeImages: false,
      isChangeSpec: true,
      isChangeVideo: false,
    },
  ])
  expect(page.toast).toBe('新增成功！')
  await page.wait(1100)
  expect(stack.map(({ route }) => route)).toEqual(['pages/opener', `${folder}/projectGoodsManage`])
})

test('an edit sends back all that was stored', async () => {
  const { data: stored } = await getGoodsDetail(714)
  const page = await open(route, { id: '714' })
  expect([page.has('编辑商品'), page.has('保存并继续')]).toEqual([true, false])
  expect([amounts('价格'), amounts('提成')]).toEqual([
    ['10', '1', '10', '1'],
    ['8', '8', '8', '8'],
  ])
  await page.tap('保存')
  const { id, name, categoryId, description, createTime, imageUrl } = stored!
  const [body] = bodiesOf(goodsSave)
  expect(body).toMatchObject({ id, name, categoryId, description, createTime, imageUrl, commissionMode: '1' })
  expect(body!.goodsInfoList.map(({ price, saleFee, saleRate }) => [price, saleFee, saleRate])).toEqual([
    [10, 0, 8],
    [1, 0, 8],
    [10, 0, 8],
    [1, 0, 8],
  ])
  expect([body!.goodsImagesObj.length, page.toast]).toEqual([2, '编辑成功！'])
})

const refused = { msg: '系统繁忙' }
const bare = { sends: 'data null' } as const
test.each([
  ['goods', refused, getGoodsDetail],
  ['specs', refused, goodsSpecFindList],
  ['categories', refused, goodsCategoryFindList],
  ['goods', bare, getGoodsDetail],
  // its prices say that it has some
  ['specs', bare, goodsSpecFindList],
])('without the stored %s nothing can be saved: %j', async (_, how, endpoint) => {
  fail(endpoint, how)
  const page = await open(route, { id: '702' })
  const reason = how === refused ? '系统繁忙' : '重新加载'
  expect([page.has('保存'), page.text]).toEqual([false, expect.stringContaining(reason)])
  fail(endpoint, null)
  await page.tap('重新加载')
  expect([page.has('保存'), amounts('价格')]).toEqual([true, ['128', '138', '228', '238']])
})

test('a refused save says why and loses nothing; the next one leads back to the very list it came from', async () => {
  await open(`${folder}/projectGoodsManage`)
  const page = await open(route, { id: '702' })
  await page.type('商品名称', '玻尿酸精华')
  fail(goodsSave, { msg: '商品名称重复' })
  await page.tap('保存')
  expect([page.toast, page.field('商品名称').value]).toEqual(['商品名称重复', '玻尿酸精华'])
  fail(goodsSave, null)
  await page.tap('保存')
  await page.wait(1100)
  expect(page.has('玻尿酸精华')).toBe(true)
  expect(stack.filter(({ route }) => route === `${folder}/projectGoodsManage`)).toHaveLength(1)
})

test('what is missing is told in its order, and prices are no part of it', async () => {
  const page = await open(route)
  const told: string[] = []
  const save = async () => {
    await page.tap('保存')
    told.push(page.toast)
  }
  await save()
  await page.type('商品名称', ' ')
  await save()
  await page.type('商品名称', '雪松手工皂')
  await save()
  await page.tapAll('商品类目', '洁面')
  await save()
  await page.type('规格名称', '颜色')
  await addValues(page, '颜色', '红')
  await page.tap('删除红')
  await save()
  await addValues(page, '颜色', '红')
  await save()
  const name = '请填写商品名称/标题'
  expect(told).toEqual([name, name, '请选择商品类目', '请选择规格', '请选择规格', '新增成功！'])
})

test('specs grow only from complete ones, and one that was begun by mistake takes no prices with it', async () => {
  const page = await open(route, { id: '701' })
  const told: string[] = []
  const tap = async (text: string) => {
    await page.tap(text)
    told.push(page.toast)
  }
  await page.tap('添加容量参数')
  await tap('添加容量参数')
  await tap('添加规格')
  await page.tap('删除参数')
  await page.tap('添加规格')
  await tap('添加规格')
  await tap('添加规格参数')
  expect(told).toEqual(['请添加容量参数', '请将规格填写完整', '请将规格填写完整', '请添加规格名称'])
  expect(amounts('价格')).toEqual(['30', '45'])
  await page.tap('保存')
  expect(bodiesOf(goodsSave)[0]!.specList.map(({ specName }) => specName)).toEqual(['容量'])
})

test('another value begins all prices anew, another name of a spec none', async () => {
  const page = await open(route, { id: '701' })
  await page.type('规格名称', '净含量')
  expect(amounts('价格')).toEqual(['30', '45'])
  await addValues(page, '净含量', '200ml')
  expect(amounts('价格')).toEqual(['', '', ''])
})

test('a save that ends the typing of a value sends no goods without their prices unseen', async () => {
  const page = await open(route, { id: '701' })
  await page.tap('添加容量参数')
  const input = document.activeElement as HTMLInputElement
  input.value = '200ml'
  input.dispatchEvent(new Event('input', { bubbles: true }))
  await page.tap('保存')
  expect([sent(goodsSave), amounts('价格')]).toEqual([[], ['', '', '']])
  await fill(page, '价格', '30', '45', '80')
  await page.wait(500)
  await page.tap('保存')
  expect(bodiesOf(goodsSave)[0]!.goodsInfoList.map(({ price }) => price)).toEqual([30, 45, 80])
})

test('more combinations than anybody prices are said to be too many, and take no prices away', async () => {
  const values = (count: number) => Array.from({ length: count }, (_, at) => `${at}`)
  const prices = values(500).map(Number)
  Object.assign(goods.find(701)!, { specs: { 颜色: values(25), 尺寸: values(20) }, prices })
  const page = await open(route, { id: '701' })
  await addValues(page, '尺寸', '更多')
  expect([page.toast, amounts('价格').at(-1)]).toEqual(['规格组合不能超过500种', '499'])
  await page.tap('保存')
  expect([page.toast, sent(goodsSave)]).toEqual(['规格组合不能超过500种', []])
  await page.tapAll('删除更多', '保存')
  expect(bodiesOf(goodsSave)[0]!.goodsInfoList.at(-1)).toMatchObject({ index: 500, price: 499 })
})

test('two specs of one name would be stored as one', async () => {
  const page = await open(route, { id: '702' })
  await page.type('规格名称', '香型')
  await page.tap('保存')
  expect([page.toast, sent(goodsSave)]).toEqual(['规格名称不能重复', []])
})

test('goods without any spec have one price', async () => {
  const page = await open(route, { id: '703' })
  // the first one takes the category out
  await page.tap('删除', 1)
  await fill(page, '价格', '9')
  await page.wait(500)
  await page.tap('保存')
  const [body] = bodiesOf(goodsSave)
  expect([body!.specList, body!.goodsInfoList.map(({ index, price, key }) => [index, price, key])]).toEqual([
    [],
    [[1, 9, {}]],
  ])
})

test('several prices are set at once: an empty field changes none', async () => {
  const page = await open(route, { id: '714' })
  await page.tap('批量设置价格/提成')
  await page.tapAll('青柚/单件', '雪松/两件')
  expect(page.has('已选2项')).toBe(true)
  await fill(page, '价格', '12.345')
  await page.tap('雪松/两件')
  await fill(page, '提成', 'a9x')
  await page.tap('批量设置价格/提成')
  expect([amounts('价格'), amounts('提成')]).toEqual([
    ['10', '12.34', '12.34', '1'],
    ['8', '9', '8', '8'],
  ])

  await page.tap('批量设置价格/提成')
  await fill(page, '价格', '20')
  await page.tap('全选')
  await page.tap('批量设置价格/提成')
  expect([amounts('价格'), amounts('提成')]).toEqual([
    ['20', '20', '20', '20'],
    ['8', '9', '8', '8'],
  ])
})

test('only a film is taken as the film', async () => {
  const page = await open(route)
  phone.choosePictures.mockResolvedValue([picture('bath.png')])
  await page.tapAll('上传视频', '图片')
  expect([page.toast, page.has('上传视频（0/1）')]).toEqual(['请上传视频格式！', true])
  phone.chooseVideo.mockResolvedValue([new File(['x'], 'bath.mp4', { type: 'video/mp4' })])
  await page.tapAll('上传视频', '视频')
  await describe(page)
  await page.type('规格名称', '颜色')
  await addValues(page, '颜色', '红')
  await page.tap('保存')
  const videoUrl = 'https://files.test/bath.mp4'
  const firstImgUrl = `${videoUrl}?x-oss-process=video/snapshot,t_1000,m_fast`
  expect(bodiesOf(goodsSave)[0]!.goodsVideo).toEqual({ videoUrl, firstImgUrl })
})

test('the next goods begin empty, but are paid for alike', async () => {
  const page = await open(route)
  await describe(page)
  await page.tapAll('百分比', '立即上架')
  await page.type('规格名称', '颜色')
  await addValues(page, '颜色', '红')
  await page.tap('保存并继续')
  expect([page.field('商品名称').value, page.field('规格名称').value, amounts('价格')]).toEqual(['', '', []])
  expect(page.ticked).toEqual(['百分比', '立即上架'])
  expect(bodiesOf(goodsSave)[0]).toMatchObject({ commissionMode: '1', isSale: '0' })
})

test('what was typed is kept where the user wants it', async () => {
  const page = await open(route)
  await page.type('规格名称', '颜色')
  await backKey()
  expect(page.route).toBe('pages/opener')

  await open(route)
  await describe(page)
  await page.type('规格名称', '颜色')
  await addValues(page, '颜色', '红')
  await fill(page, '价格', '20')
  goBack()
  await page.settle()
  expect(page.text).toContain('您填写的内容还未保存，是否保留此次填写的内容？')
  await page.tap('保留')
  await open(route)
  expect([page.field('商品名称').value, page.has('洁面'), amounts('价格')]).toEqual(['雪松手工皂', true, ['20']])
})

test('a category that is missing is filed without leaving the form for good', async () => {
  const page = await open(route, { id: '701' })
  await page.type('商品名称', '洁面慕斯')
  await page.tapAll('商品类目', '添加类型')
  await page.type('输入类型名称', '慕斯')
  await page.tap('保存')
  await page.wait(1000)
  await page.tap('慕斯')
  expect([page.route, page.field('商品名称').value]).toEqual([route, '洁面慕斯'])
  await page.tap('保存')
  const { data: all } = await goodsCategoryFindList({})
  expect(bodiesOf(goodsSave)[0]!.categoryId).toBe(all!.find(({ name }) => name === '慕斯')!.id)
})
