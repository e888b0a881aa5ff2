import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import type { Plugin } from 'vite'
import { type CompilerOptions, parse } from 'vue/compiler-sfc'

type Transform = NonNullable<CompilerOptions['nodeTransforms']>[number]
type IconNode = [tag: string, attributes: Record<string, string>]

const SET = '@lucide/vue'
const ELEMENT = { type: 1, ns: 1, tagType: 0 } as const
const require = createRequire(import.meta.url)
const folder = require.resolve(SET).replace(/cjs[\\/][^\\/]+$/, 'esm')
let index: string

/** The lines of an icon, as its package draws them. */
function linesOf(name: string) {
  index ??= readFileSync(`${folder}/lucide-vue.mjs`, 'utf8')
  const file = new RegExp(`default as ${name}\\b[^}]*} from '\\./(.+)'`).exec(index)![1]
  const nodes: IconNode[] = require(`${folder}/${file}`).__iconData.node
  const tags = nodes.map(([tag, { key, ...attributes }]) => {
    const written = Object.entries(attributes).map(([attribute, value]) => `${attribute}="${value}"`)
    return `<${tag} ${written.join(' ')}/>`
  })
  return `<template><svg viewBox="0 0 24 24" aria-hidden="true">${tags.join('')}</svg></template>`
}

/** The names under which a file has icons. */
const iconsIn = (file: string) =>
  [...readFileSync(file, 'utf8').matchAll(new RegExp(`import {([^}]*)} from '${SET}'`, 'g'))]
    .flatMap(([, names]) => names!.split(','))
    .map(name => name.trim())

let icons: string[] = []

/**
 * A third of what a page was built of were icons. An icon that a template names is drawn as it is, without a component:
 * for the vue plugin's `nodeTransforms`.
 */
export const drawIcons: Transform = (node, { filename }) => {
  if (node.type === 0) icons = filename.endsWith('.vue') ? iconsIn(filename) : []
  if (node.type !== ELEMENT.type || !icons.includes(node.tag)) return
  const [svg] = parse(linesOf(node.tag)).descriptor.template!.ast!.children
  if (svg?.type !== ELEMENT.type) return
  // what is parsed is kept for the next file, and the compiler changes what it is given
  const children = structuredClone(svg.children)
  Object.assign(node, ELEMENT, { tag: svg.tag, children, props: [...svg.props, ...node.props] })
}

/** An icon that an expression chooses stays a component, but a small one. */
export function smallIcons(): Plugin {
  return {
    name: 'small-icons',
    load: id =>
      id.endsWith(`${SET}/dist/esm/createLucideIcon.mjs`)
        ? `import { h } from 'vue'
export default ({ node }) => Object.assign(
  props => h('svg', { viewBox: '0 0 24 24', 'aria-hidden': true, ...props }, node.map(([tag, lines]) => h(tag, lines))),
  { inheritAttrs: false },
)`
        : undefined,
  }
}
