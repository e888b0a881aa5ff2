import { expect, test } from 'vitest'
import { h } from 'vue'
import { openHolder } from '#demo/kit/holder'
import { fail, sent } from '#demo/kit/testing'
import { switches } from '#demo/store/settings'
import { getCompanySettingConfig, settingConfig } from '@/common/net/generalApi'
import { useSwitches } from './switches'

/** A page that tells how the switch stands. */
const reader = (who: Parameters<typeof useSwitches>[0]) => ({
  setup() {
    const shown = useSwitches(who, ['isShowUploadVoucher'])
    return () => h('p', `${shown.on.isShowUploadVoucher}`)
  },
})

test.each([
  ['servicesAndCards', settingConfig, '0,12', { '0': false, '1': true, '2': true, unsaved: false, refused: false }],
  ['suits', settingConfig, '0,12', { '0': false, '1': true, '2': true, unsaved: true, refused: true }],
  ['billing', settingConfig, '0,12', { '0': false, '1': true, '2': false, unsaved: false, refused: false }],
  [
    'orderForms',
    getCompanySettingConfig,
    '0,12,34',
    { '0': false, '1': true, '2': false, unsaved: true, refused: true },
  ],
] as const)('%s', async (who, endpoint, companyCode, expected) => {
  for (const [stored, counts] of Object.entries(expected)) {
    switches.value = stored === 'unsaved' ? {} : { isShowUploadVoucher: stored }
    fail(endpoint, stored === 'refused' ? { msg: '系统繁忙' } : null)
    const page = await openHolder(reader(who))
    expect([stored, page.has(`${counts}`)]).toEqual([stored, true])
  }
  expect(sent(endpoint)[0]).toEqual([{ companyCode, dataType: 'number', name: 'isShowUploadVoucher' }])
})
