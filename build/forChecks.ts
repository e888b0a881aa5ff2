import type { Plugin } from 'vite'

/** A build for the checks can be worked from outside: `inApp` opens its pages. */
export const forChecks = (): Plugin => ({
  name: 'for-checks',
  apply: (_, { command, mode }) => command === 'build' && mode === 'check',
  transform: {
    filter: { id: /\/src\/main\.ts$/ },
    handler: code => ({ code: `${code}\nvoid import('/build/inApp.ts')`, map: null }),
  },
})
