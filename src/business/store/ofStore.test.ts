import { expect, test } from 'vitest'
import { h, ref } from 'vue'
import { openHolder } from '#demo/kit/holder'
import { sent } from '#demo/kit/testing'
import { changed } from '@/common/changes'
import { goodsStoreFindList } from '@/common/net/generalApi'
import { goBack, openPage } from '@/shell'
import OfStore from './OfStore.vue'

test('the store that was chosen stays after a save, and nobody waits for the list of stores again', async () => {
  const store = ref<InstanceType<typeof OfStore>['$props']['modelValue']>()
  const choose = (now: typeof store.value) => {
    store.value = now
  }
  const page = await openHolder(
    () => h(OfStore, { modelValue: store.value, 'onUpdate:modelValue': choose }),
    'companyAdmin',
  )
  expect(store.value?.companyName).toBe('花间美肤西湖店')
  const other = { companyId: 35, companyName: '花间美肤滨江店' }
  choose(other)
  await openPage('pages/opener')
  changed()
  goBack()
  await page.settle()
  expect([store.value, sent(goodsStoreFindList).length]).toEqual([other, 1])
})
