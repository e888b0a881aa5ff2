import type { Plugin } from 'postcss'

/** Sizes are given in rpx, 750 to the width of the screen: `28rpx` becomes `calc(28 * var(--rpx))`. */
export const rpx = (): Plugin => ({
  postcssPlugin: 'rpx',
  Declaration(declaration) {
    if (declaration.value.includes('rpx')) {
      declaration.value = declaration.value.replace(/(-?[\d.]+)rpx\b/g, 'calc($1 * var(--rpx))')
    }
  },
})
