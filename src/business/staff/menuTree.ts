import type { Id } from '@/common/net/records/common'
import type { RoleResource, SysResource } from '@/common/net/records/role'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'

/** The menus that a role opens, as a tree to tick. */

export interface MenuNode extends Omit<SysResource, 'subMenu'> {
  checked: boolean
  /** A part of what is below is chosen. One that is chosen itself, too, shows as chosen. */
  mixed: boolean
  /** What is below shows. */
  show: boolean
  /** 0 on the top level. */
  parentId: Id
  subMenu: MenuNode[]
}

export const treeOf = (menus: SysResource[] | null | undefined, parentId: Id = 0): MenuNode[] =>
  listOf(menus).map(menu => ({
    ...menu,
    checked: false,
    mixed: false,
    show: parentId === 0,
    parentId,
    subMenu: treeOf(menu.subMenu, menu.id),
  }))

/** All nodes, each before what is below it. */
const flat = (tree: MenuNode[]): MenuNode[] => tree.flatMap(node => [node, ...flat(node.subMenu)])

/** Ticks what the role has been granted. */
export function grant(tree: MenuNode[], resources: RoleResource[] | null | undefined) {
  const granted = new Set(listOf(resources).map(({ resourceId }) => `${resourceId}`))
  for (const node of flat(tree)) {
    node.checked = granted.has(`${node.id}`)
    node.mixed = flat(node.subMenu).some(({ id }) => granted.has(`${id}`))
  }
}

function derive(node: MenuNode) {
  node.checked = node.subMenu.every(({ checked }) => checked)
  node.mixed = !node.checked && node.subMenu.some(({ checked, mixed }) => checked || mixed)
}

export function toggle(tree: MenuNode[], node: MenuNode) {
  const checked = !node.checked
  for (const one of flat([node])) Object.assign(one, { checked, mixed: false })
  if (same(node.parentId, 0)) return
  const nodes = flat(tree)
  for (let { parentId } = node; !same(parentId, 0); ) {
    const parent = nodes.find(({ id }) => same(id, parentId))
    if (!parent) break
    derive(parent)
    parentId = parent.parentId
  }
  for (const top of tree) if (top.subMenu.length) derive(top)
}

/** What is saved: menus that are open in part aren't named. */
export const menuIdsOf = (tree: MenuNode[]) =>
  flat(tree)
    .filter(({ checked }) => checked)
    .map(({ id }) => id)
    .join(',')

/** Whether it is worth a question before it is left: of the first two levels something is chosen. */
export const isTicked = (tree: MenuNode[]) =>
  tree.some(top => top.checked || top.subMenu.some(({ checked }) => checked))

/** What a role has been granted, by top-level menu: the names on the way down to each. What the tree lacks is left out. */
export function grantedIn(tree: MenuNode[], resources: RoleResource[] | null | undefined) {
  const wayTo = (id: Id, nodes: MenuNode[]): string[] | undefined => {
    for (const node of nodes) {
      const below = same(node.id, id) ? [] : wayTo(id, node.subMenu)
      if (below) return [node.name, ...below]
    }
  }
  const granted = tree.map(top => ({
    id: top.id,
    name: top.name,
    ways: listOf(resources).flatMap(({ resourceId }) => {
      const way = wayTo(resourceId, [top])
      return way ? [way.slice(1)] : []
    }),
  }))
  return granted.filter(({ ways }) => ways.length)
}
