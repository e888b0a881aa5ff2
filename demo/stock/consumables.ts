/*
 * Holds the table of consumables and answers the requests to list, add and change them. The names
 * come from the catalogue first and then from a fixed list, and a row's details follow from its
 * name and place. Rows keep the name of their category while the form sends its id, so fieldsOf
 * translates before anything is stored.
 */
import {
  addConsumables,
  getAllConsumables,
  getConsumables,
  getConsumablesCategory,
  updateConsumables,
} from '@/common/net/generalApi'
import type { CatalogueConsumables, ConsumablesBody } from '@/common/net/records/stock'
import { $day, now } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import { consumables as inSteps } from '../catalogue/catalogueServices'
import type { Visits } from '../kit'
import { answer, paged, refuse, table } from '../kit/server'
import stone from '../pictures/stone.svg?inline'
import water from '../pictures/water.svg?inline'

/** What the company uses up: its treatments, its devices and its stores' stock all name these. */

const categories = ['护理用品', '一次性用品', '精油', '仪器配件'].map((name, at) => ({ id: 71 + at, name }))
/**
 * The first match wins: disposable, cotton, towel or paper goods come before oils and lotions, and
 * the rest are 护理用品. No name leads to 仪器配件.
 */
const categoryOf = (name: string) => categories[/一次性|棉|巾|纸/.test(name) ? 1 : /油|露/.test(name) ? 2 : 0]!

/**
 * Barcodes take their consumable from the first twelve by place, so the list must not become
 * shorter than that.
 */
const names = [
  ...inSteps.map(({ name }) => name),
  '一次性床单',
  '棉柔巾',
  '薰衣草精油（500ml 家庭装，附木质滴管）',
  '海藻软膜粉',
  '卸妆棉',
  '导入凝胶',
  '次抛精华',
  '一次性手套',
  '头皮护理液',
  '热敷包',
  '冷敷凝胶',
  '导入棉片',
  '热敷姜泥',
  '身体磨砂膏',
  '护手蜡',
  '足浴盐',
  '一次性拖鞋',
  '面膜刷',
  '玫瑰纯露',
  '刮痧油',
  '艾灸贴',
  '压缩面膜纸',
  '消毒湿巾',
]
const description = '<p>开封后<b>冷藏</b>，七日内用完。</p><ul><li>敏感肌先在耳后试用</li><li>请勿接触眼睛</li></ul>'

type Row = CatalogueConsumables & { id: number }
/**
 * Some rows are made different on purpose of place: the first has a description, the third has
 * isUse '0', and every fourth has no picture.
 */
export const consumables = table<Row>(() =>
  names.map((name, at) => ({
    id: 51 + at,
    name,
    unit: ['瓶', '片', '件', '包'][at % 4]!,
    usableNumber: 10 + at * 5,
    consumablesTypeName: categoryOf(name).name,
    url: at % 4 === 3 ? '' : at % 2 ? stone : water,
    description: at ? '' : description,
    isUse: at === 2 ? '0' : '1',
    createTime: $day().subtract(at, 'day').format('YYYY-MM-DD 09:30:00'),
  })),
)
export const consumableOf = (id: unknown) => consumables.find(id) ?? refuse('耗材不存在')

/**
 * Leaves out the id, so a change can't touch the row's own. The number is converted because the
 * rows keep a number, and a category that doesn't exist is refused.
 */
const fieldsOf = ({ id, categoryId, ...body }: ConsumablesBody) => ({
  ...body,
  usableNumber: Number(body.usableNumber),
  consumablesTypeName: categories.find(one => same(one.id, categoryId))?.name ?? refuse('分类不存在'),
})
answer(getConsumables, ({ name, ...query }) =>
  paged(
    consumables.rows.filter(row => row.name.includes(name)),
    query,
  ),
)
// For 'unit' the answer is the catalogue's own list and not the rows of this table.
answer(getAllConsumables, ({ calculationMode }) => (calculationMode === 'unit' ? inSteps : consumables.rows))
answer(getConsumablesCategory, () => ({ records: categories, total: categories.length }))
answer(addConsumables, body => void consumables.add({ ...fieldsOf(body), isUse: '1', createTime: now() }))
// Both arguments are worked out before anything is assigned, so a refused id or category leaves
// the row as it was.
answer(updateConsumables, body => void Object.assign(consumableOf(body.id), fieldsOf(body)))

/**
 * The first row, as it is the one with a description to show.
 */
const item = consumables.rows[0]!
export const visits: Visits = {
  'pages/stockManage/consumablesManage/consumablesManage': { as: 'companyAdmin' },
  'pages/stockManage/consumablesManage/ConsumablesDetails/ConsumablesDetails': { as: 'companyAdmin', query: { item } },
  'pages/stockManage/consumablesManage/AddConsumables/AddConsumables': { as: 'companyAdmin', query: { item } },
}
