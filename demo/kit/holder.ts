import type { Component } from 'vue'
import { definePages } from '@/shell/pages'
import type { Role } from './sessions'
import { open } from './testing'

/** Opens a page made for one test, to try what pages place on themselves. */
export function openHolder(holder: Component, as: Role = 'storeAdmin') {
  const blank = { render: () => null }
  definePages({ files: { 'pages/holder': async () => ({ default: holder }) }, tabs: [], missing: blank, quit() {} })
  return open('pages/holder', {}, { as })
}
