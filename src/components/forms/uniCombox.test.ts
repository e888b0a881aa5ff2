import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import uniCombox from './uniCombox.vue'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const candidates = ['linxi', 'linyue', 'zhoumin']

function box(props: InstanceType<typeof uniCombox>['$props'] = {}) {
  const wrapper = mount(uniCombox, { props: { candidates, ...props }, attachTo: document.body })
  const field = wrapper.find('input')
  return Object.assign(wrapper, {
    field,
    shown: () => field.element.value,
    list: () => wrapper.findAll('.pop > *').map(one => one.text()),
    icon: (name: string) => wrapper.find(`[aria-label=${name}]`),
    async type(text: string) {
      await field.setValue(text)
      await vi.advanceTimersByTimeAsync(0)
    },
    /** What each event has told. */
    told: () => ['input', 'update:modelValue', 'selector'].map(name => wrapper.emitted(name)?.flat() ?? []),
  })
}

test('lists what contains the typed text; only a pick is a choice', async () => {
  const combox = box()
  combox.field.element.focus()
  await combox.type('lin')
  expect(combox.list()).toEqual(['linxi', 'linyue'])
  await combox.type('linz')
  expect(combox.list()).toEqual([])
  await combox.type('li')
  await combox.findAll('.pop button')[1]!.trigger('click')
  const heard = ['lin', 'linz', 'li', 'linyue']
  expect(combox.told()).toEqual([heard, heard, ['linyue']])
  expect([combox.shown(), combox.list()]).toEqual(['linyue', []])
})

test('text that is still being composed is not told', async () => {
  const combox = box()
  const compose = async (text: string, event: string) => {
    combox.field.element.value = text
    await combox.field.trigger(event)
    await vi.advanceTimersByTimeAsync(0)
  }
  await compose('', 'compositionstart')
  await compose('zhou', 'input')
  expect(combox.told()[0]).toEqual([])
  await compose('周', 'compositionend')
  expect(combox.told()[0]).toEqual(['周'])
})

test('what is picked or cleared stays, also over a text that is still being composed', async () => {
  const combox = box({ isClear: true, value: 'lin' })
  const { element } = combox.field
  // a browser ends the composition as the field is left
  vi.spyOn(element, 'blur').mockImplementation(() => {
    element.dispatchEvent(new Event('compositionend'))
    HTMLElement.prototype.blur.call(element)
  })
  for (const [tap, left] of [
    [() => combox.find('.pop button').trigger('click'), 'linxi'],
    [() => combox.icon('清除').trigger('click'), ''],
  ] as const) {
    element.focus()
    await combox.field.trigger('compositionstart')
    element.value += 'y'
    await combox.field.trigger('input')
    await tap()
    await vi.advanceTimersByTimeAsync(200)
    expect([combox.shown(), combox.told().map(heard => heard.at(-1))]).toEqual([left, [left, left, left]])
  }
})

test('the arrow opens all candidates, marks the current one, and they stay until the field is left', async () => {
  const combox = box({ isDropDown: true, value: 'linxi' })
  await combox.icon('展开').trigger('click')
  expect(combox.list()).toEqual(candidates)
  expect(combox.find('.current').text()).toBe('linxi')
  await combox.icon('收起').trigger('click')
  expect(combox.list()).toEqual([])

  await combox.icon('展开').trigger('click')
  combox.field.element.blur()
  await vi.advanceTimersByTimeAsync(152)
  expect(combox.list()).toEqual(candidates)
  await vi.advanceTimersByTimeAsync(1)
  expect(combox.list()).toEqual([])

  await combox.setProps({ candidates: [], emptyTips: '暂无数据' })
  await combox.icon('展开').trigger('click')
  expect(combox.list()).toEqual(['暂无数据'])
})

test('offers matches again after the x, and after the arrow has closed the full list', async () => {
  const combox = box({ isClear: true, isDropDown: true })
  combox.field.element.focus()
  await combox.type('zhou')
  await combox.icon('清除').trigger('click')
  expect(combox.list()).toEqual(candidates)
  for (const name of ['展开', '收起']) await combox.icon(name).trigger('click')
  await combox.type('zhou')
  expect(combox.list()).toEqual(['zhoumin'])
})

test('takes over what its holder sets without a word, and the x empties it aloud', async () => {
  const combox = box({ isClear: true })
  expect(combox.icon('清除').exists()).toBe(false)
  await combox.setProps({ value: 13800138000 })
  expect([combox.shown(), combox.told()]).toEqual(['13800138000', [[], [], []]])
  await combox.icon('清除').trigger('click')
  expect([combox.shown(), combox.told()]).toEqual(['', [[''], [''], ['']]])
  await combox.setProps({ value: null as never })
  expect(combox.shown()).toBe('')
})
