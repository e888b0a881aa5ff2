import type { Component } from 'vue'
import type { EntryName } from '@/business/home/entryIcons'

export type Fact = [label: string, text?: string]

/** How something that a member has consumed, or not yet, stands in a list. */
export interface ItemFace {
  icon: EntryName
  kind: string
  code?: string
  /** A coupon's picture is "ticket". */
  items: { picture?: string; facts: Fact[] }[]
  /** A coupon's, and the arrows while they are folded and unfolded. */
  rules?: string[]
  arrows?: [folded: Component, unfolded: Component]
  source: string
  worth: [label: string, amount: string]
}
