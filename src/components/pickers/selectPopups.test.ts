import { expect, test } from 'vitest'
import { h, ref } from 'vue'
import { openHolder, openPopup } from '#demo/kit/holder'
import { fail } from '#demo/kit/testing'
import { getStoreAllGoods } from '@/common/net/generalApi'
import selectPopup from './selectPopup.vue'
import selectService from './selectService.vue'

test('service items: what the keyword hides is not handed over', async () => {
  let chosen: unknown
  const { page, popup } = await openPopup(selectService, {
    storeId: 34,
    onSelectBack: list => (chosen = list.map(({ goodsId }) => goodsId)),
  })
  popup.open([{ goodsId: '7001' }, { goodsId: 7003 }])
  await page.settle()
  expect(page.has('已选：2个')).toBe(true)
  await page.tap('舒敏修护')
  await page.type('输入服务项目名称搜索', '眼周')
  await page.tap('搜索')
  await page.tap('确认')
  expect(chosen).toEqual([7003])
})

test('service items: what the form holds stays as long as no list has come, also none that was searched for', async () => {
  const held = [{ goodsId: 7001 }, { goodsId: 7003 }]
  const chosen: unknown[] = []
  const { page, popup } = await openPopup(selectService, {
    storeId: 34,
    onSelectBack: list => chosen.push(list.map(({ goodsId }) => ({ goodsId }))),
  })
  fail(getStoreAllGoods, { delay: 500 })
  popup.open(held)
  await page.settle()
  await page.tap('确认')
  fail(getStoreAllGoods, null)
  popup.open(held)
  await page.settle()
  fail(getStoreAllGoods, { msg: '系统繁忙' })
  await page.type('输入服务项目名称搜索', '眼周')
  await page.tapAll('搜索', '确认')
  expect(chosen).toEqual([held, held])
})

test('service items: what is ticked stays so while others are searched for', async () => {
  const { page, popup } = await openPopup(selectService, { storeId: 34 })
  popup.open([{ goodsId: 7001 }])
  await page.settle()
  await page.tap('舒敏修护')
  await page.tap('深层补水护理')
  await page.type('输入服务项目名称搜索', '眼周')
  await page.tap('搜索')
  await page.tap('眼周护理')
  await page.tap('清除')
  expect(page.ticked).toEqual(['眼周护理面部护理', '舒敏修护面部护理'])
})

test('service items: all at once, and a review that ends with the last of them', async () => {
  const { page, popup } = await openPopup(selectService, { storeId: 34 })
  popup.open()
  await page.settle()
  await page.tap('全选')
  expect(page.has('已选：53个')).toBe(true)
  await page.tap('全选')
  await page.tap('眼周护理')
  await page.tap('已选：1个')
  expect(page.has('全选')).toBe(false)
  await page.tap('眼周护理')
  expect(page.has('全选')).toBe(true)
  await page.tap('已选：0个')
  expect(page.has('全选')).toBe(true)
})

const grades = ['普通', '银卡', '金卡'].map((label, value) => ({ label, value }))

test('one of a list: confirmed at once, the choice is what was given', async () => {
  const popup = ref<InstanceType<typeof selectPopup>>()
  const chosen: unknown[] = []
  const page = await openHolder(() =>
    h(selectPopup, {
      ref: popup,
      valueKey: 'value',
      nameKey: 'label',
      isSearch: false,
      onQueryList: (number: number) => popup.value!.complete(number === 1 ? grades : []),
      onSelectItem: choice => chosen.push(choice),
    }),
  )
  for (const tap of ['', '金卡']) {
    popup.value!.show({ value: '1' })
    await page.settle()
    expect(page.ticked).toEqual(['银卡'])
    if (tap) await page.tap(tap)
    await page.tap('确认选择')
  }
  expect(chosen).toEqual([{ value: '1' }, grades[2]])
})

test('several of a list: no more than the limit, and the list of the holder stays as it is', async () => {
  const popup = ref<InstanceType<typeof selectPopup>>()
  const before = grades.slice(0, 2)
  const page = await openHolder(() =>
    h(selectPopup, {
      ref: popup,
      valueKey: 'value',
      nameKey: 'label',
      isMultiple: true,
      limit: 2,
      onQueryList: (number: number) => popup.value!.complete(number === 1 ? grades : []),
    }),
  )
  popup.value!.show(before)
  await page.settle()
  await page.tap('金卡')
  expect([page.toast, page.ticked]).toEqual(['最多只能选择2个', ['普通', '银卡']])
  await page.tap('普通')
  await page.tap('金卡')
  expect(page.ticked).toEqual(['银卡', '金卡'])
  expect(before).toHaveLength(2)
})

test('a late page of an earlier keyword never stands under a new one that fails', async () => {
  const popup = ref<InstanceType<typeof selectPopup>>()
  const end: Record<string, () => void> = {}
  const page = await openHolder(() =>
    h(selectPopup, {
      ref: popup,
      async onQueryList(_: number, keyword: string) {
        await new Promise<void>(resolve => Object.assign(end, { [keyword || 'all']: resolve }))
        if (!keyword) popup.value!.complete([{ id: 1, name: '周敏' }])
      },
    }),
  )
  popup.value!.show()
  await page.settle()
  await page.type('输入关键字', 'lin')
  await page.tap('搜索')
  end.all!()
  await page.settle()
  end.lin!()
  await page.settle()
  expect([page.has('周敏'), page.has('重新加载')]).toEqual([false, true])
})
