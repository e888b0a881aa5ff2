import { readdirSync, readFileSync } from 'node:fs'
import ts from 'typescript'
import { expect, test } from 'vitest'

/** An endpoint answers refusals, too: whoever calls it plainly and goes on takes them for done. */

const read = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(file => /\.(vue|ts)$/.test(file) && !file.endsWith('.test.ts'))
    .map(file => [`${folder}/${file.replaceAll('\\', '/')}`, readFileSync(`${folder}/${file}`, 'utf8')] as const)

/** Those that are marked, and those of which nobody has said what their reply brings: they aren't called for that. */
const saving = new Map<string, { name: string; once: boolean }>()
/** `generalApi` passes on what lies in the folder beside it. Two catalogue modules may use one name. */
const moduleOf = (file: string) => (file.includes('general') ? 'general' : file.replace(/.*\/|\.ts$/g, ''))
for (const [file, text] of read('src/common/net')) {
  const { statements } = ts.createSourceFile(file, text, ts.ScriptTarget.Latest)
  for (const { name, initializer } of statements
    .filter(ts.isVariableStatement)
    .flatMap(one => one.declarationList.declarations)) {
    if (!initializer || !ts.isCallExpression(initializer) || !ts.isIdentifier(name)) continue
    const { expression, arguments: given, typeArguments } = initializer
    const once = ts.isIdentifier(expression) && /^once/.test(expression.text)
    if (once || (given.length && !typeArguments?.[1]))
      saving.set(`${moduleOf(file)}.${name.text}`, { name: name.text, once })
  }
}

const IMPORTED = /^import \{([^}]+)\} from '@\/common\/net\/([\w/]+)'/gm
const COMMENT = /\/\*[\s\S]*?\*\/|<!--[\s\S]*?-->|(?<=^|\s)\/\/.*/gm

function plainCalls(text: string) {
  const imported = [...text.matchAll(IMPORTED)].flatMap(([, names = '', module = '']) =>
    names.split(',').map(name => `${moduleOf(module)}.${name.trim()}`),
  )
  return imported
    .flatMap(name => saving.get(name) ?? [])
    .flatMap(({ name, once }) =>
      [...text.replace(COMMENT, '').matchAll(new RegExp(`^.*?(?<![\\w.])${name}\\(.*`, 'gm'))]
        .map(([line]) => line.trim())
        // a method of the same name
        .filter(line => !/^(async )?\w+\([^)]*\) \{$/.test(line))
        // a reply that is kept and looked at; what nobody waits for
        .filter(line => once || !new RegExp(`= await ${name}\\(|\\bvoid ${name}\\(`).test(line)),
    )
}

test('what saves is called by way of `send`: await send(addMember, form), or its reply is kept: const reply = await …', () => {
  const calls = read('src').flatMap(([file, text]) => plainCalls(text).map(line => `${file}: ${line}`))
  expect(calls).toEqual([])
})
