import { expect, test } from 'vitest'
import type { Component } from 'vue'
import { openHolder } from '../kit/holder'

const pages = import.meta.glob<{ default: Component }>('./*.vue')

test.each(Object.keys(pages))('%s opens', async file => {
  const page = await openHolder((await pages[file]!()).default)
  expect(page.text).not.toBe('')
})
