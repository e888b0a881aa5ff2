import { mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { h, ref } from 'vue'
import { openHolder } from '#demo/kit/holder'
import { fail } from '#demo/kit/testing'
import { getStaffDetail } from '@/common/net/generalApi'
import FilterSheet from '@/components/lists/FilterSheet.vue'
import { type FilterSection, marked } from '@/components/lists/filters'
import FirstHint from '@/components/page/FirstHint.vue'
import TextPopup from '@/components/popups/TextPopup.vue'
import { backKey, goBack, openPage, read, relaunch, replacePage } from '@/shell'
import MoneyField from './MoneyField.vue'
import { useDraft } from './useDraft'

test.each([
  ['¥12a.5', '12.5', '12.50', {}],
  ['12.345', '12.345', '12.35', {}],
  ['1.2.3', '1.2', '1.20', {}],
  ['１2。5', '12.5', '12.50', {}],
  ['120', '120', 100, { max: 100 }],
  ['7.9', '7.9', 7, { places: 0 }],
])('an amount typed as %s is %s, and %s once the field is left', async (typed, meanwhile, end, props) => {
  const field = mount(MoneyField, {
    props: { ...props, modelValue: '', 'onUpdate:modelValue': modelValue => field.setProps({ modelValue }) },
  })
  await field.find('input').setValue(typed)
  expect([field.props('modelValue'), field.element.value]).toEqual([meanwhile, meanwhile])
  await field.trigger('blur')
  expect([field.props('modelValue'), field.element.value]).toEqual([end, `${end}`])
})

test('an amount is left alone while it is being composed, and counts once it stands there', async () => {
  const field = mount(MoneyField, {
    props: { modelValue: '5', 'onUpdate:modelValue': modelValue => field.setProps({ modelValue }) },
  })
  field.element.value = "5yi'bai"
  await field.trigger('input', { isComposing: true })
  expect([field.element.value, field.props('modelValue')]).toEqual(["5yi'bai", '5'])
  field.element.value = '５100'
  await field.trigger('compositionend')
  expect([field.element.value, field.props('modelValue')]).toEqual(['5100', '5100'])
})

test('a money field that is only looked into tells nothing, also after the form has put another amount there', async () => {
  const field = mount(MoneyField, {
    props: { modelValue: '', 'onUpdate:modelValue': modelValue => field.setProps({ modelValue }) },
  })
  await field.setValue('70')
  await field.trigger('blur')
  await field.setProps({ modelValue: '50.00' })
  const told = field.emitted('update:modelValue')!.length
  await field.trigger('focus')
  await field.trigger('blur')
  expect(field.emitted('update:modelValue')).toHaveLength(told)
})

const empty = { pay: [] as string[], source: '' as string | number, from: '', to: '' }
type Marks = typeof empty
const sections: FilterSection<Marks>[] = [
  {
    title: '收款方式',
    key: 'pay',
    options: [
      { code: 'wx', name: '微信' },
      { code: 'ali', name: '支付宝' },
    ],
  },
  {
    title: '处理方式',
    key: 'source',
    options: [
      { code: 0, name: '线上订单' },
      { code: 1, name: '线下订单' },
    ],
  },
  { title: '创建时间', dates: ['from', 'to'] },
]
const start: Marks = { ...empty, pay: ['wx'], from: '2026-12-01' }
const tapped: Marks = { ...start, pay: ['wx', 'ali'], source: 0 }

test.each<[variant: string, props: object, button: string, marks: Marks, loads: number, open: boolean]>([
  ['as a rule', {}, '关闭', tapped, 0, false],
  ['as a rule', {}, '重置', empty, 0, true],
  ['as a rule', {}, '确定', tapped, 1, false],
  ['apart', { apart: true }, '关闭', start, 0, false],
  ['apart', { apart: true }, '重置', start, 0, true],
  ['apart', { apart: true }, '确定', tapped, 1, false],
  ['where 重置 confirms', { apart: true, resets: true }, '重置', empty, 1, false],
])('filters %s %o, after %s', async (_, props, button, end, loads, open) => {
  const marks = ref(structuredClone(start))
  let loaded = 0
  const page = await openHolder(() =>
    h(FilterSheet<Marks>, {
      ...props,
      sections,
      modelValue: marks.value,
      'onUpdate:modelValue': next => {
        marks.value = next
      },
      onConfirm: () => loaded++,
    }),
  )
  await page.tap('筛选')
  await page.tap('支付宝')
  await page.tap('线上订单')
  await page.tap(button)
  expect(marks.value).toEqual(end)
  expect([loaded, page.has('收款方式')]).toEqual([loads, open])
})

test('a query names only what is marked, the first option included', () => {
  expect(marked(tapped)).toEqual({ pay: ['wx', 'ali'], source: 0, from: '2026-12-01' })
})

async function askText(props: object, save = (_: string): unknown => undefined) {
  const open = ref(false)
  const said: string[] = []
  const page = await openHolder(() =>
    h(TextPopup, {
      ...props,
      modelValue: open.value,
      'onUpdate:modelValue': now => {
        open.value = now
      },
      onConfirm(text) {
        said.push(text)
        return save(text)
      },
    }),
  )
  const ask = () => {
    open.value = true
    return page.settle()
  }
  await ask()
  return { page, ask, said }
}

test('a reason has to be given, and is asked for anew each time', async () => {
  const { page, ask, said } = await askText({ title: '拒绝退款', label: '请填写拒绝退款理由', placeholder: '理由' })
  await page.tap('确定')
  expect([page.toast, said]).toEqual(['请填写拒绝退款理由', []])
  await page.type('理由', '已经使用过一次')
  expect(page.has('7/200')).toBe(true)
  await page.tap('确定')
  expect([said, page.has('拒绝退款')]).toEqual([['已经使用过一次'], false])
  await ask()
  expect(page.has('0/200')).toBe(true)
})

test.each([
  ['a text that may be missing', { placeholder: '备注' }, ['']],
  ['a text that is only confirmed', { label: '理由', given: '买错了' }, ['买错了']],
])('%s', async (_, props, expected) => {
  const { page, said } = await askText(props)
  await page.tap('确定')
  expect([said, page.has('取消')]).toEqual([expected, false])
})

test.each<[how: string, save: () => unknown]>([
  ['is answered with a no', async () => false],
  ['is refused', () => Promise.reject({ code: 500 })],
  ['gets no answer', () => getStaffDetail(1)],
])('a reason whose save %s stays with its popup, until it is saved', async (_, save) => {
  fail(getStaffDetail, 'silent')
  const saves = [save, () => true]
  const { page, ask, said } = await askText({ placeholder: '理由' }, () => saves.shift()!())
  await page.type('理由', '已经使用过一次')
  await page.tap('确定')
  expect(page.field('理由').value).toBe('已经使用过一次')
  await page.tap('确定')
  expect([said, page.has('取消')]).toEqual([['已经使用过一次', '已经使用过一次'], false])
  await ask()
  expect(page.field('理由').value).toBe('')
})

test('a first-use hint is gone for good once its page is left, or after a tap', async () => {
  const text = '点击去新增订单'
  let gone = 0
  const hint = () => openHolder(() => h(FirstHint, { name: 'billingFirst', text, onGo: () => gone++ }))
  let page = await hint()
  expect(page.has(text)).toBe(true)
  goBack()
  await page.settle()
  expect(read('billingFirst')).toBe(1)

  localStorage.clear()
  page = await hint()
  // the clock stands: a tap in the moment of drawing would reach the innermost element alone
  await page.wait(1)
  await page.tap('去新增')
  expect([gone, page.has(text), read('billingFirst')]).toEqual([1, false, 1])
  expect((await hint()).has(text)).toBe(false)
})

test('pressing back again and again throws nothing away that was typed', async () => {
  const page = await openHolder({
    setup() {
      useDraft({ key: 'draft', filled: () => true, form: () => 'typed' })
      return () => h('p', 'form')
    },
  })
  for (let times = 0; times < 3; times++) backKey()
  await page.settle()
  expect(page.route).toBe('pages/holder')
  await page.tap('保留')
  expect([page.route, read('draft')]).toMatchObject(['pages/opener', { form: 'typed' }])
})

test('a form that the phone has no room for stays open', async () => {
  const page = await openHolder({
    setup() {
      useDraft({ key: 'draft', filled: () => true, form: () => 'typed' })
      return () => h('p', 'form')
    },
  })
  const phone = localStorage
  const setItem = () => {
    throw new DOMException('full', 'QuotaExceededError')
  }
  vi.stubGlobal('localStorage', { getItem: (key: string) => phone.getItem(key), setItem })
  backKey()
  await page.settle()
  await page.tap('保留')
  expect([page.route, page.toast]).toEqual(['pages/holder', '内容过多，无法保留'])
  await relaunch('pages/singStore-login/index')
  vi.stubGlobal('localStorage', phone)
  expect(page.route).toBe('pages/singStore-login/index')
})

test('where the sign-in expires over a form, what was typed is kept, also below another page', async () => {
  const filled = { draft: true, blank: false, saved: true }
  const page = await openHolder({
    setup() {
      const drafts = Object.entries(filled).map(([key, on]) => useDraft({ key, filled: () => on, form: () => 'typed' }))
      drafts.at(-1)!.disarm()
      return () => h('p', 'form')
    },
  })
  await openPage('pages/picker')
  await relaunch('pages/singStore-login/index')
  await page.settle()
  expect([read('draft'), read('blank'), read('saved')]).toMatchObject([{ form: 'typed' }, '', ''])
})

test.each([
  ['with something in it only after the question', true, 'typed'],
  ['empty at once', false, ''],
])('a form that gives way to another page does so %s', async (_, begun, kept) => {
  const page = await openHolder({
    setup() {
      useDraft({ key: 'draft', filled: () => begun, form: () => 'typed', leave: () => replacePage('pages/picker') })
      return () => h('p', 'form')
    },
  })
  backKey()
  await page.settle()
  expect(page.route).toBe(begun ? 'pages/holder' : 'pages/picker')
  if (begun) await page.tap('保留')
  expect([page.route, (read<{ form: string }>('draft') || undefined)?.form ?? '']).toEqual(['pages/picker', kept])
})
