import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { h, ref } from 'vue'
import { openHolder } from '#demo/kit/holder'
import kzTabs from '@/components/lists/kzTabs.vue'
import typeBar from '@/components/lists/typeBar.vue'
import singStorePopover from '@/components/popups/singStorePopover.vue'
import KzNumber from './KzNumber.vue'

const tabs = () => ['全部', '待审核', '未支付'].map(name => ({ name }) as { name: string; display?: boolean })

test('kzTabs marks the page’s own entries, is silent on the current tab, and starts anew with another list', async () => {
  const list = tabs()
  const strip = mount(kzTabs, { props: { list, showIndex: 1 } })
  const current = () => strip.find('.on').text()
  expect(list.map(tab => tab.display)).toEqual([false, true, false])

  for (const tap of [1, 2, 2]) await strip.findAll('button')[tap]!.trigger('click')
  expect(strip.emitted('click')).toEqual([[2]])
  expect([current(), list.map(tab => tab.display)]).toEqual(['未支付', [false, false, true]])

  await strip.setProps({ showIndex: 0 })
  expect(current()).toBe('未支付')
  await strip.setProps({ list: tabs() })
  expect(current()).toBe('全部')
})

test('typeBar tells every tap and follows typeIndex', async () => {
  expect(mount(typeBar).text()).toBe('全部')
  const bar = mount(typeBar, { props: { typeList: tabs(), typeIndex: 1 } })
  for (const tap of [1, 2]) await bar.findAll('button')[tap]!.trigger('click')
  expect(bar.emitted('selectType')).toEqual([[1], [2]])
  expect(bar.find('.on').text()).toBe('未支付')
  await bar.setProps({ typeIndex: 0 })
  expect(bar.find('.on').text()).toBe('全部')
})

describe('KzNumber', () => {
  beforeEach(() => void vi.useFakeTimers())
  afterEach(() => void vi.useRealTimers())

  function box(props: Partial<InstanceType<typeof KzNumber>['$props']> = {}) {
    const wrapper = mount(KzNumber, {
      props: {
        modelValue: 3,
        min: 1,
        max: 12,
        'onUpdate:modelValue': (modelValue: number) => wrapper.setProps({ modelValue }),
        ...props,
      },
    })
    return Object.assign(wrapper, {
      tap: (name: string) => wrapper.find(`[aria-label=${name}]`).trigger('click'),
      changes: () => wrapper.emitted('change')?.flat() ?? [],
    })
  }

  test('shows the box for 5 s after the last change', async () => {
    const count = box()
    await count.find('button').trigger('click')
    for (let change = 0; change < 2; change++) {
      await vi.advanceTimersByTimeAsync(4000)
      await count.tap('增加')
    }
    await vi.advanceTimersByTimeAsync(4999)
    expect(count.find('input').exists()).toBe(true)
    await vi.advanceTimersByTimeAsync(1)
    expect([count.text(), count.changes()]).toEqual(['x5', [4, 5]])
  })

  test('hides the box at once when its field is left', async () => {
    const count = box()
    await count.find('button').trigger('click')
    await count.find('input').trigger('blur')
    expect(count.text()).toBe('x3')
    expect(count.emitted('blur')).toHaveLength(1)
  })

  test.each([
    ['7', [7], '7'],
    ['99', [12], '12'],
    ['0', [1], '1'],
    ['a5b', [5], '5'],
    ['', [], '3'],
  ])('typing "%s" is told as %o and ends as %s', async (typed, changes, shown) => {
    const count = box({ showViewNumber: false })
    const field = count.find('input')
    await field.setValue(typed)
    await field.trigger('blur')
    expect([count.changes(), field.element.value]).toEqual([changes, shown])
  })

  test('counts on from a number that the server sent as a text', async () => {
    const count = box({ showViewNumber: false, modelValue: '3' as never })
    await count.tap('增加')
    expect(count.changes()).toEqual([4])
  })

  test('counts on from what an input method is still putting together', async () => {
    const count = box({ showViewNumber: false, max: 20 })
    count.find('input').element.value = '12'
    await count.tap('增加')
    expect([count.changes(), count.find('input').element.value]).toEqual([[13], '13'])
  })

  test('stops at both ends', async () => {
    const count = box({ showViewNumber: false, min: 2, max: 4 })
    for (const name of ['增加', '增加', '减少', '减少', '减少']) await count.tap(name)
    expect(count.changes()).toEqual([4, 3, 2])
  })

  test('goes up as far as is asked for where nobody sets an end', async () => {
    const count = box({ showViewNumber: false, max: undefined, modelValue: 1200 })
    await count.find('input').trigger('blur')
    await count.tap('增加')
    await count.find('input').setValue('25000')
    expect(count.changes()).toEqual([1201, 25000])
  })
})

test('singStorePopover opens within a row without tapping it, and closes by a touch beside its menu', async () => {
  const tapped: string[] = []
  const menu = ref()
  const page = await openHolder(() =>
    h('div', { onClick: () => tapped.push('row') }, [
      h(singStorePopover, { ref: menu }, { default: () => '更多操作', content: () => h('button', '修改') }),
    ]),
  )
  await page.tap('更多操作')
  await page.tap('修改')
  expect([page.has('修改'), tapped]).toEqual([true, []])
  document.querySelector('.layer > div')!.dispatchEvent(new Event('pointerdown'))
  await vi.waitFor(() => page.wait(300).then(() => expect(page.has('修改')).toBe(false)))
  expect(page.has('修改')).toBe(false)
})
