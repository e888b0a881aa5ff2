/*
 * Keeps roles as sets of menu ids and turns them into permission codes. Each code belongs to the
 * menu with the longest matching word; permissionsOf collects the menus of a person's roles and
 * lets through the codes that belong to them. The requests below edit the same roles table, so a
 * change shows in the permissions worked out at the next sign-in.
 */
import {
  addRole,
  delRole,
  getAllCompanyRoleOperator,
  getFindMenuTree,
  getRoleDetail,
  getRoleFindPage,
  getRroleResource,
} from '@/common/net/generalApi'
import type { Role, SysResource } from '@/common/net/records/role'
import { $day } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged, refuse, table } from '../kit/server'
import { companyCodes, staffCodes } from './permissions'

/** What staff may see and do: each role opens menus, and each menu the permission codes that begin with its words. */

type Menu = [id: number, name: string, codes: string, within?: Menu[]]

/** The company's side knows more about members. */
const files = staffCodes.filter(code => code.startsWith('appAdminMemberDetails')).join(' ')

/**
 * Ids of inner menus begin with the digits of their heading, 1321 under 1320 under 1300, and the
 * samples below select by those digits. An empty codes string marks a heading that owns no codes
 * itself.
 */
const menus: Menu[] = [
  [
    1100,
    '首页',
    'singStoreHome',
    [
      [1110, '经营数据', 'singStoreHomeBusinessData'],
      [1120, '预约数据', 'singStoreHomeBookData'],
      [1130, '消息与扫码', 'singStoreHomeMessage singStoreHomeScanCode'],
      [1140, '应用中心', 'singStoreHomeApplication singStoreHomeBanner singStoreHomeAbout'],
    ],
  ],
  [
    1200,
    '会员',
    'singStoreMember',
    [
      [1210, '新增会员', 'singStoreMemberAdd'],
      [1220, '编辑会员', 'singStoreMemberEdit singStoreMemberBuildRelationships'],
      [1230, '会员标签', 'singStoreMemberEditLabels'],
      [1240, '赠送优惠券', 'singStoreMemberGiveCoupon'],
      [1250, '开单', 'singStoreMemberOpenOrder'],
      [1260, '日志', 'singStoreMemberDaily singStoreMemberServiceLog'],
    ],
  ],
  [
    1300,
    '工作台',
    'singStoreStaging',
    [
      [1310, '预约管理', 'singStoreStagingBook'],
      [
        1320,
        '开单与核销',
        'singStoreStagingOrderAnd',
        [
          [1321, '开单', 'singStoreStagingOpenOrder'],
          [1322, '订单列表', 'singStoreStagingOrderList singStoreStagingChangeCard'],
          [1323, '核销', 'singStoreStagingWriteOff singStoreStagingServiceLog'],
        ],
      ],
      [
        1330,
        '项目与商品',
        '',
        [
          [1331, '服务项目', 'singStoreServicer singStoreStagingservice singStoreStagingServiceAnalysis'],
          [1332, '项目卡', 'singStoreCard singStoreStagingCard singStoreStagingProjectCard'],
          [1333, '套装', 'singStoreSuit singStoreStagingSuit'],
          [1334, '商品', 'singStoreGoods singStoreStagingGoods'],
        ],
      ],
      [
        1340,
        '员工与角色',
        'singStoreStagingStaffAnd',
        [
          [1341, '员工管理', 'singStoreStaff singStoreStagingStaffManage'],
          [1342, '角色管理', 'singStoreRoles singStoreStagingRole'],
          [1343, '排班管理', 'singStoreStagingScheduling'],
        ],
      ],
      [
        1350,
        '客户与指标',
        '',
        [
          [1351, '客户列表', 'singStoreStagingCustomer'],
          [1352, '六大指标', 'singStoreStagingSix singStoreStagingTask'],
        ],
      ],
    ],
  ],
  [1400, '我的', 'singStoreMine'],
  [
    1500,
    '美容师端',
    '',
    [
      [1510, '首页', 'beauticianHome beauticianShowHome'],
      [1520, '会员', 'beauticianMember beauticianShowMember'],
      [1530, '工作台', 'beautician'],
    ],
  ],
  [
    1600,
    '运营端',
    '',
    [
      [1610, '首页', 'operatorHome'],
      [1620, '会员', 'operatorMember'],
      [1630, '工作台', 'operator'],
    ],
  ],
  [
    1700,
    '会员档案',
    `${files} appAdminStoregoodsOrder stagingVerify analysis behavior document evaluate log meeting record report thread`,
  ],
  [
    1800,
    '企业端',
    '',
    [
      [1810, '首页', 'appAdminHome'],
      [1820, '会员', 'appAdminMember'],
      [1830, '运营', 'appAdminOpr'],
      [1840, '统计', 'appAdminStatistics'],
      [1850, '我的', 'appAdminMine'],
    ],
  ],
]

const treeOf = (list: Menu[]): SysResource[] =>
  list.map(([id, name, , within]) => (within ? { id, name, subMenu: treeOf(within) } : { id, name, subMenu: [] }))

/**
 * Flattens the tree with each heading ahead of what is in it.
 */
const idsOf = (list: Menu[]): number[] => list.flatMap(([id, , , within = []]) => [id, ...idsOf(within)])

/** By the longest word that the code begins with. */
const wordsOf = (list: Menu[]): [word: string, id: number][] =>
  list.flatMap(([id, , codes, within = []]) => [
    ...codes
      .split(' ')
      .filter(Boolean)
      .map((word): [string, number] => [word, id]),
    ...wordsOf(within),
  ])
/**
 * Longest first, because find stops at the first match: singStoreStagingBook also begins with
 * singStoreStaging, but has to belong to 1310 and not to 1300. Empty words were dropped before,
 * since every code begins with an empty string.
 */
const words = wordsOf(menus).sort(([one], [other]) => other.length - one.length)
/**
 * Undefined when no word fits; permissionsOf counts on that not happening, so a new code needs a
 * word in menus.
 */
const menuOf = (code: string) => words.find(([word]) => code.startsWith(word))?.[1]

/** Menus that are open in part: their heading and their tab show, or nobody would find what is in them. */
const above = (list: Menu[], chosen: string[]): number[] =>
  list.flatMap(([id, , , within = []]) =>
    idsOf(within).some(one => chosen.includes(`${one}`)) ? [id, ...above(within, chosen)] : [],
  )
/**
 * Looks anywhere in the code and minds capitals, so singStoreStagingStaffAnd and
 * beauticianShowHome both count.
 */
const isFrame = (code: string) => /Show|And/.test(code)

interface SampleRole extends Role {
  id: number
  /**
   * Joined by commas; accounts name roles, and roles name menus, in the same form.
   */
  menuIds: string
}

export const ADMINISTRATOR = 301
export const BEAUTICIAN = 302
export const RECEPTION = 303

const time = (days: number) => $day().subtract(days, 'day').format('YYYY-MM-DD 10:24:36')
/**
 * Picks menus by their first digits: within(131) gives only 1310, while within(13) gives the whole
 * of 1300. 1130 isn't matched by 13, as the digits must stand at the start.
 */
const within = (...ids: number[]) =>
  idsOf(menus)
    .filter(id => ids.some(one => `${id}`.startsWith(`${one}`)))
    .join(',')

/**
 * No sample role opens 1800. Only the administrator has a code, and that is what protects it from
 * deletion.
 */
export const roles = table<SampleRole>(() => [
  {
    id: RECEPTION,
    name: '前台',
    remark: '接待、预约与开单',
    dataScope: 2,
    createTime: time(12),
    // a part of 工作台 and of 会员
    menuIds: `${within(11, 131, 14)},1210,1250,1321`,
  },
  {
    id: BEAUTICIAN,
    name: '美容师',
    remark: '',
    dataScope: 4,
    createTime: time(40),
    menuIds: within(11, 12, 13, 14, 15, 17),
  },
  {
    id: ADMINISTRATOR,
    name: '管理员',
    remark: '系统内置',
    dataScope: 1,
    code: 'admininstrator',
    createTime: time(400),
    menuIds: within(11, 12, 13, 14, 15, 16, 17),
  },
])

/**
 * Ids without a role are skipped, so an account may still name a role that has been removed.
 */
export const rolesOf = (ids = '') => ids.split(',').flatMap(id => roles.find(id) ?? [])

/** What those roles allow together. */
export function permissionsOf(roleIds?: string) {
  // These are strings while menu ids are numbers, hence the conversions in the comparisons. A menu
  // opened by two roles appears twice, which does no harm.
  const chosen = rolesOf(roleIds).flatMap(({ menuIds }) => menuIds.split(','))
  const partly = above(menus, chosen)
  // The Set keeps a code that is in both lists from being returned twice; codes outside the two
  // lists can't be granted.
  return [...new Set([...staffCodes, ...companyCodes])].filter(code => {
    const menu = menuOf(code)!
    // Reception has 1321 but neither 1300 nor 1320, so above yields both headings. A code
    // beginning with singStoreStagingOrderAnd then passes through 1320, while codes of 1300
    // without Show or And stay closed.
    return chosen.includes(`${menu}`) || (partly.includes(menu) && isFrame(code))
  })
}

/**
 * Lists and details go out without menuIds; getRroleResource tells them separately.
 */
const told = ({ menuIds, ...role }: SampleRole) => role

answer(getFindMenuTree, () => treeOf(menus))
// Keywords is taken off before the rest goes to paged, and filtering comes first so that total
// counts the matches only.
answer(getRoleFindPage, ({ keywords = '', ...query }) => {
  const { records, total } = paged(
    roles.rows.filter(({ name }) => name.includes(keywords)),
    query,
  )
  return { records: records.map(told), total }
})
answer(getAllCompanyRoleOperator, () => roles.rows.map(told))
answer(getRoleDetail, id => told(roles.find(id) ?? refuse('角色不存在')))
// An unknown role or one without menus answers an empty list; the filter removes the empty string
// that split makes of it.
answer(getRroleResource, ({ roleId }) =>
  (roles.find(roleId)?.menuIds ?? '')
    .split(',')
    .filter(Boolean)
    .map(id => ({ resourceId: Number(id) })),
)
answer(addRole, ({ id, ...role }) => {
  // A role may keep its own name when edited, so its own id is left out of the comparison.
  if (roles.rows.some(one => one.name === role.name && !same(one.id, id ?? ''))) refuse('角色名称已存在')
  // Only an undefined id creates a role. Otherwise the fields sent are written over the existing
  // one, and those not sent stay as they are.
  if (id === undefined) roles.add({ ...role, createTime: $day().format('YYYY-MM-DD HH:mm:ss') })
  else Object.assign(roles.find(id) ?? refuse('角色不存在'), role)
})
answer(delRole, id => {
  // Has to come before the removal, and relies on refuse ending the request.
  if (roles.find(id)?.code) refuse('内置角色不能删除')
  roles.remove(id)
})

export const visits: Visits = {
  'pages/roles/index': {},
  'pages/roles/roles-detail': { query: { id: 303 } },
  'pages/roles/add-roles': { query: { id: 303 } },
  'pages/roles/treeData': {},
}
