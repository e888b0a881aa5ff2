import { expect, test } from 'vitest'
import { grant, isTicked, type MenuNode, menuIdsOf, toggle, treeOf } from './menuTree'

const menus = [
  { id: 1, name: '首页' },
  {
    id: 2,
    name: '会员',
    subMenu: [
      {
        id: 21,
        name: '会员列表',
        subMenu: [
          { id: 211, name: '新增' },
          { id: 212, name: '编辑', subMenu: [] },
        ],
      },
      { id: 22, name: '标签', subMenu: null },
    ],
  },
  { id: 3, name: '工作台', subMenu: [{ id: 31, name: '订单' }] },
]

const flat = (tree: MenuNode[]): MenuNode[] => tree.flatMap(node => [node, ...flat(node.subMenu)])

/** Grants, taps, and what is then chosen, partly chosen and worth a question. */
test.each([
  ['', '211', '211', '2,21', false],
  ['', '211,212', '21,211,212', '2', true],
  ['', '211,212,22', '2,21,211,212,22', '', true],
  ['', '2', '2,21,211,212,22', '', true],
  // partly chosen becomes chosen, with all below it
  ['211', '21', '21,211,212', '2', true],
  ['211', '211', '', '', false],
  // a stored menu stays until something below a top one is tapped
  ['2,211', '', '2,211', '21', true],
  ['2,211', '1', '1,2,211', '21', true],
  ['2,211', '31', '211,3,31', '2,21', true],
  ['1', '31', '1,3,31', '', true],
  ['1,999', '1', '', '', false],
])('granted "%s", tapped "%s": chosen "%s", in part "%s"', (granted, taps, chosen, partly, asks) => {
  const tree = treeOf(menus)
  const ids = (list: string) => list.split(',').filter(Boolean)
  grant(
    tree,
    ids(granted).map(resourceId => ({ resourceId })),
  )
  for (const id of ids(taps)) toggle(tree, flat(tree).find(node => `${node.id}` === id)!)
  const mixed = flat(tree).filter(node => node.mixed && !node.checked)
  expect([menuIdsOf(tree), mixed.map(({ id }) => id).join(), isTicked(tree)]).toEqual([chosen, partly, asks])
})
