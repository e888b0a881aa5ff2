import { readFileSync } from 'node:fs'
import type { Plugin } from 'vite'

const folder = '@lucide/vue/dist/esm'
let files: Map<string, string> | undefined

/** Where each icon lies, under all of its names. */
function iconFiles() {
  if (files) return files
  files = new Map()
  for (const [, names, file] of readFileSync(`node_modules/${folder}/lucide-vue.mjs`, 'utf8').matchAll(
    /^export \{(.+)\} from '\.\/(icons\/[\w-]+\.mjs)'/gm,
  )) {
    for (const [, name] of names!.matchAll(/default as (\w+)/g)) files.set(name!, file!)
  }
  return files
}

/** A test loads the icons that it shows: all 1,700 take longer than the rest of the app. */
export const icons = (): Plugin => ({
  name: 'icons',
  apply: () => Boolean(process.env.VITEST),
  transform: {
    filter: { code: '@lucide/vue' },
    handler: code =>
      code.replace(/import\s*\{([^}]*)\}\s*from\s*['"]@lucide\/vue['"];?/g, (all, list: string) => {
        const lines = list
          .split(',')
          .filter(one => one.trim())
          .map(one => {
            const [name = '', local = name] = one.trim().split(/\s+as\s+/)
            const file = iconFiles().get(name)
            return file && `import ${local} from '${folder}/${file}';`
          })
        return lines.every(Boolean) ? lines.join(' ') : all
      }),
  },
})
