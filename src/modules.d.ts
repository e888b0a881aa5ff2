declare module 'virtual:pages' {
  import type { Component } from 'vue'

  /** Every page's file by its route. */
  const files: Record<string, () => Promise<{ default: Component }>>
  export default files
}

declare module '@vant/touch-emulator'
