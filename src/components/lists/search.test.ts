import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import { h, ref } from 'vue'
import { openHolder } from '#demo/kit/holder'
import searchList from '@/components/pickers/searchList.vue'
import search from './search.vue'
import singStoreSearch from './singStoreSearch.vue'

test.each([
  ['search', search, {}, true],
  ['search', search, { searchBtn: false }, false],
  ['singStoreSearch', singStoreSearch, {}, false],
  ['singStoreSearch', singStoreSearch, { showConfirm: true }, true],
])('%s with its own button or without', (_, bar, props, shown) => {
  expect(mount(bar, { props }).text()).toBe(shown ? '搜索' : '')
})

test.each([
  ['search', search],
  ['singStoreSearch', singStoreSearch],
])('%s tells each change, and searches by itself once it is empty', async (_, component) => {
  const heard: string[] = []
  const bar = mount(component, {
    props: { onSearchInput: text => heard.push(`typed ${text}`), onToSearch: text => heard.push(`search ${text}`) },
  })
  const clear = () => bar.find('[aria-label=清除]')
  for (const text of ['a', 'ab', 'a', '']) await bar.find('input').setValue(text)
  expect(heard.splice(0)).toEqual(['typed a', 'typed ab', 'typed a', 'typed ', 'search '])
  expect(clear().exists()).toBe(false)

  // as a page does that opens with a keyword
  bar.vm.searchInput({ target: { value: '护理' } as HTMLInputElement })
  bar.vm.toSearch()
  await bar.find('form').trigger('submit')
  await clear().trigger('click')
  expect(heard).toEqual(['typed 护理', 'search 护理', 'search 护理', 'search '])
  expect(clear().exists()).toBe(false)
})

interface Person {
  id: number | string
  name: string
  isSelect?: boolean
}

async function openList(isMultipleChoose: boolean, dataList: Person[]) {
  const list = ref<{ openPopup(): void }>()
  const results: Person[][] = []
  const page = await openHolder(() =>
    h(searchList<Person>, { ref: list, dataList, isMultipleChoose, onResult: chosen => results.push(chosen) }),
  )
  const openPopup = () => {
    list.value!.openPopup()
    return page.settle()
  }
  await openPopup()
  const chosen = () => dataList.filter(({ isSelect }) => isSelect).map(({ name }) => name)
  return { page, openPopup, chosen, results }
}

test('a list of several: marks are the page’s own, also when it is closed without 确定', async () => {
  const people: Person[] = [
    { id: 1, name: '周敏' },
    { id: '1', name: '周敏（西湖店）' },
    { id: 2, name: '陈思雨' },
  ]
  const { page, openPopup, chosen, results } = await openList(true, people)
  await page.tap('周敏')
  await page.tap('陈思雨')
  await page.tap('陈思雨')
  await page.tap('关闭')
  expect(results).toEqual([])
  expect(chosen()).toEqual(['周敏', '周敏（西湖店）'])

  await openPopup()
  expect(page.ticked).toEqual(['周敏', '周敏（西湖店）'])
  await page.tap('确定')
  expect(results[0]).toBe(people)
})

test('a list of one: choosing takes the mark from an entry that the keyword hides', async () => {
  const { page, chosen } = await openList(false, [
    { id: 1, name: '周敏', isSelect: true },
    { id: 2, name: '陈思雨' },
  ])
  await page.type('请输入关键字', '思雨')
  expect(page.has('周敏')).toBe(false)
  await page.tap('陈思雨')
  await page.tap('陈思雨')
  expect(chosen()).toEqual(['陈思雨'])
  await page.type('请输入关键字', '王')
  expect(page.has('暂无数据～')).toBe(true)
  await page.tap('清除')
  expect(page.has('周敏')).toBe(true)
})
