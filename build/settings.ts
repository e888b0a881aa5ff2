import type { Plugin } from 'vite'

/** A deployment can't do without these. What the others are for, and that they may be empty, the README tells. */
const addresses = ['VITE_SERVER_URL', 'VITE_STATIC_URL']
/** Gets the token, as the server does. */
const optional = ['VITE_FILE_URL']
const others = ['VITE_BROKER_HOST', 'VITE_BROKER_USER', 'VITE_BROKER_PASSWORD', 'VITE_DEFAULT_PASSWORD']

export function faultsIn(env: Record<string, string>) {
  const missing = [...addresses, ...others].filter(name => !env[name]).map(name => `${name} is not set`)
  const odd = [...addresses, ...optional]
    .filter(name => env[name] && !/^https:\/\/.+\/$/.test(env[name]))
    .map(name => `${name} must be an https address with a "/" at its end`)
  return [...missing, ...odd]
}

/** Ends a production build that no server would answer. */
export const settings = (): Plugin => ({
  name: 'settings',
  apply: 'build',
  configResolved({ env, mode }) {
    const faults = mode === 'production' ? faultsIn(env) : []
    if (faults.length) throw new Error(`Settings (see README):\n  ${faults.join('\n  ')}`)
  },
})
