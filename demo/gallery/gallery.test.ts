/*
 * Checks that each widget page beside this test opens with some text, then tries two of them
 * closely. The first test puts the pickers inside a form page and makes each choice twice; the
 * second edits a price in a popup, once with a failing request and once without.
 */
import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import type { Component } from 'vue'
import { editSuitPrice } from '@/common/net/orderApi'
import { findPage } from '@/others'
import { definePages } from '@/shell'
import { openHolder } from '../kit/holder'
import { fail, open } from '../kit/testing'

/**
 * The glob gives loaders, not modules: a page is imported only when its own test calls the loader.
 */
const pages = import.meta.glob<{ default: Component }>('./*.vue')

test.each(Object.keys(pages))('%s opens', async file => {
  const page = await openHolder((await pages[file]!()).default)
  expect(page.text).not.toBe('')
})

test('an order’s form gets each choice by its name, and each picker knows what the form holds', async () => {
  const { default: form } = await pages['./pickers.vue']!()
  // Only 'pages/form' leads to the widget; other routes still find the real pages, which the
  // pickers may open.
  definePages({ find: async route => (route === 'pages/form' ? form : findPage(route)), tabs: [], quit() {} })
  const page = await open('pages/form')
  const choose = (row: string, ...taps: string[]) => page.tapAll(row, ...taps, '确定')
  for (const [row, choice] of [
    ['会员', '何丽华'],
    ['服务项目', '深层补水护理(30分钟)'],
    ['会员项目卡', '补水护理套卡'],
    ['技师', '陈思雨'],
    ['销售项目卡', '十次卡'],
  ] as const) {
    await choose(row, choice)
    // Opens the picker again and confirms without choosing. A picker that did not know the form's
    // value would lose it here, and the next check would fail.
    await choose(row)
    // The form shows the name without its duration, so '深层补水护理(30分钟)' is looked for as '深层补水护理'.
    expect(page.has(row + choice.split('(')[0])).toBe(true)
  }
  await choose('到店时间', '后一天', '9:00')
  // The first 确定 closes the choice of spec, the one added by choose confirms the goods.
  await choose('商品', '规格选择', '增加', '确定')
  await choose('商品')
  await page.tap('销售人')
  await page.type('周敏', '60')
  await page.type('陈思雨', '40')
  await page.tap('确定')
  await choose('销售人')
  expect(page.text).toMatch('2026-12-23 9:00')
  expect(page.text).toMatch('商品植萃氨基酸洁面乳 x1')
  expect(page.text).toMatch('销售人周敏，占60%、陈思雨，占40%')
})

test('a popup saves what it edits, and the list below it tells the new price', async () => {
  const page = await openHolder((await pages['./saves.vue']!()).default, 'companyAdmin')
  await page.tap('¥')
  await page.type('价格', '88')
  // The request fails until it is set back to null below. Meanwhile the popup must stay open with
  // the 88 that was typed.
  fail(editSuitPrice, { msg: '价格过低' })
  await page.tap('确定')
  expect([page.toast, page.field('价格').value]).toEqual(['价格过低', '88'])
  fail(editSuitPrice, null)
  await page.tap('确定')
  expect([page.toast, page.has('调价 ¥88')]).toEqual(['修改成功', true])
})
