import { expect, test } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { openHolder } from '#demo/kit/holder'
import { answer, fail, sent } from '#demo/kit/testing'
import { stores } from '#demo/store/stores'
import { getStoreDetail } from '@/common/net/generalApi'
import { NO_NETWORK } from '@/common/net/Service'
import { openPage } from '@/shell'
import { useOpenBilling } from './openBilling'
import perfectStore from './perfectStore.vue'

const form = { customer: { id: 501, customerName: '林晓燕', customerPhone: '13857126604' } }

const holder = defineComponent(() => {
  const popup = ref<InstanceType<typeof perfectStore>>()
  const openBilling = useOpenBilling(() => popup.value)
  return () => [
    h('button', { onClick: () => openBilling() }, '开单'),
    h('button', { onClick: () => openBilling(form) }, '为会员开单'),
    h(perfectStore, { ref: popup }),
  ]
})

test('a complete store gets to billing', async () => {
  const page = await openHolder(holder)
  await page.tap('为会员开单')
  expect([page.route, page.query]).toEqual(['pages/singStore-home/billing/billing', { form }])
})

test.each(['province', 'address', 'businessLicense'] as const)(
  'a store without its %s completes it first',
  async key => {
    const page = await openHolder(holder)
    const store = Object.assign(stores.find(34)!, { [key]: '' })
    await page.tap('为会员开单')
    await page.tap('暂时不填')
    expect([page.route, sent(getStoreDetail).length]).toEqual(['pages/holder', 1])
    // the form of the last member is kept
    await page.tap('开单')
    await page.tap('去完善')
    expect(page.query).toEqual({ userInfo: store, source: 'order', form })
  },
)

test('without an answer nobody is sent to complete what may be complete', async () => {
  const page = await openHolder(holder)
  fail(getStoreDetail, 'empty')
  await page.tap('开单')
  expect([page.toast, page.has('去完善')]).toEqual([NO_NETWORK, false])
  fail(getStoreDetail, null)
  Object.assign(stores.find(34)!, { province: '' })
  await page.tap('开单')
  fail(getStoreDetail, 'empty')
  await page.tap('去完善')
  expect([page.toast, page.route]).toEqual([NO_NETWORK, 'pages/holder'])
})

test('whoever has gone elsewhere meanwhile stays there', async () => {
  fail(getStoreDetail, { delay: 500 })
  const page = await openHolder(holder)
  await page.tap('开单')
  await openPage('pages/opener')
  await page.wait(500)
  expect(page.route).toBe('pages/opener')
})

test('a store that the server knows nothing of has no profile to complete', async () => {
  answer(getStoreDetail, () => null as never)
  const page = await openHolder(holder)
  await page.tap('开单')
  await page.tap('去完善')
  expect([page.toast, page.route]).toEqual([NO_NETWORK, 'pages/holder'])
})
