import { beforeEach, expect, test } from 'vitest'
import { fail, open, sent } from '#demo/kit/testing'
import { accounts } from '#demo/staff/people'
import { switches } from '#demo/store/settings'
import { settingConfig, settingSave } from '@/common/net/generalApi'
import { goBack, openPage } from '@/shell'

const route = 'pages/singStore-mine/configurations/configurations'
const key = (name: string) => ({ companyCode: '0,12', dataType: 'number', name })
// a company that has never saved one
beforeEach(() => {
  switches.value = {}
})

const on = () => [...document.querySelectorAll('[aria-checked=true]')].map(row => row.textContent)

test.each([
  [0, [7, 5, 5, 1]],
  [1, [6, 4, 4, 1]],
])('with the operator flag %s the groups have %j switches', async (storeOperatorFlag, counts) => {
  accounts.find(3001)!.storeOperatorFlag = storeOperatorFlag
  await open(route)
  const groups = [...document.querySelectorAll('.group')]
  expect(groups.map(group => group.querySelectorAll('[role=switch]').length)).toEqual(counts)
})

test('a switch is saved as it is moved, the second time over its own record', async () => {
  switches.value = { serviceDirections: '0', carddescription: '1', suitShowDetail: '2' }
  const page = await open(route)
  expect([on(), sent(settingConfig).length]).toEqual([['详情描述', '详情图'], 18])
  await page.tap('开单凭证是否必传')
  await page.tap('开单凭证是否必传')
  const change = { ...key('isShowUploadVoucher'), status: 1 }
  expect(sent(settingSave)).toEqual([
    [{ ...change, dataValue: '1' }],
    [{ ...change, id: 'isShowUploadVoucher', dataValue: '0' }],
  ])
  expect(on()).toEqual(['详情描述', '详情图'])
})

test('a switch can be moved back once it is saved', async () => {
  const page = await open(route)
  fail(settingSave, { delay: 500 })
  await page.tapAll('轮播图', '轮播图')
  await page.wait(500)
  expect([on(), switches.value]).toEqual([['轮播图'], { serviceCarousel: '1' }])
  await page.tap('轮播图')
  await page.wait(500)
  expect([on(), switches.value]).toEqual([[], { serviceCarousel: '0' }])
})

test('a switch whose save was refused or lost stands as the server has it', async () => {
  const page = await open(route)
  fail(settingSave, { msg: '没有权限' })
  await page.tap('轮播图')
  expect([page.toast, on()]).toEqual(['没有权限', []])
  // it arrived, but nobody heard
  switches.value = { serviceCarousel: '1' }
  fail(settingSave, 'silent')
  await page.tap('轮播图')
  expect(on()).toEqual(['轮播图'])
})

test('a switch that could not be read is read before it is saved', async () => {
  switches.value.serviceCarousel = '0'
  fail(settingConfig, { msg: '系统繁忙' })
  const page = await open(route)
  await page.tap('轮播图')
  expect([page.toast, sent(settingSave)]).toEqual(['系统繁忙', []])
  fail(settingConfig, null)
  await page.tap('轮播图')
  expect(sent(settingSave)).toMatchObject([[{ id: 'serviceCarousel' }]])
})

test('a switch can be moved once it is known, or once nobody tells', async () => {
  fail(settingConfig, { delay: 500 })
  const page = await open(route)
  const row = page.find('轮播图').closest('button')!
  expect(row.disabled).toBe(true)
  await page.wait(500)
  expect(row.disabled).toBe(false)
  for (const how of [{ msg: '系统繁忙' }, 'silent'] as const) {
    fail(settingConfig, how)
    const again = await open(route)
    expect([again.find('轮播图').closest('button')!.disabled, on()]).toEqual([false, []])
  }
})

test('an answer from before the tap does not move the switch back', async () => {
  const page = await open(route)
  await openPage('pages/opener')
  fail(settingConfig, { delay: 500 })
  goBack()
  await page.settle()
  fail(settingConfig, null)
  await page.tap('轮播图')
  await page.wait(500)
  expect([on(), switches.value]).toEqual([['轮播图'], { serviceCarousel: '1' }])
})
