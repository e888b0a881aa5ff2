declare module 'virtual:pages' {
  import type { Component } from 'vue'

  interface Area {
    /** Every page's file by its route. */
    default: Record<string, () => Promise<{ default: Component }>>
    /** Where each page leads, in a built app. */
    ways: Record<string, string[]>
  }
  /** The lists of pages by the folders that they are of. */
  const areas: Record<string, () => Promise<Area>>
  export default areas
}

declare module '@vant/touch-emulator'
