import type { Plugin } from 'vite'

const origin = (address: string | undefined) =>
  /^(https?|wss?):\/\//.test(address ?? '') ? new URL(address!).origin : ''

/** Scripts come from the app alone; it talks to its own servers; pictures, films and articles may come from anywhere. */
export function contentPolicy(): Plugin {
  let env: Record<string, string> = {}
  let serving = false
  let deployed = false
  return {
    name: 'content-policy',
    configResolved(config) {
      env = config.env
      serving = config.command === 'serve'
      deployed = config.mode === 'production'
    },
    transformIndexHtml() {
      const broker = env.VITE_BROKER_HOST && `wss://${env.VITE_BROKER_HOST}`
      const servers = [env.VITE_SERVER_URL, env.VITE_FILE_URL, broker].map(origin).filter(Boolean)
      const policy = {
        'default-src': ["'self'"],
        'script-src': ["'self'"],
        'style-src': ["'self'", "'unsafe-inline'"],
        'img-src': ["'self'", 'https:', 'http:', 'data:', 'blob:'],
        'font-src': ["'self'", 'data:'],
        'media-src': ["'self'", 'https:', 'http:', 'blob:'],
        'frame-src': ["'self'", 'https:', 'http:'],
        'connect-src': ["'self'", 'blob:', ...servers, ...(serving ? ['ws:'] : [])],
        'object-src': ["'none'"],
        'base-uri': ["'self'"],
        // phones load nothing over plain http, and many pictures still come with such an address
        ...(deployed && { 'upgrade-insecure-requests': [] }),
      }
      const content = Object.entries(policy)
        .map(([name, values]) => [name, ...new Set(values)].join(' '))
        .join('; ')
      return [{ tag: 'meta', attrs: { 'http-equiv': 'Content-Security-Policy', content }, injectTo: 'head-prepend' }]
    },
  }
}
