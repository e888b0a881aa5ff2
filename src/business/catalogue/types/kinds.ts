import type { Endpoint } from '@/common/net/endpoint'
import {
  addServiceItemType,
  delServiceItemType,
  getServiceItemTypeTreeList,
  goodsCategoryDelete,
  goodsCategoryFindList,
  goodsCategorySave,
  updateServiceItemType,
} from '@/common/net/generalApi'
import type { GoodsCategory, ServiceItemType } from '@/common/net/records/catalogue'
import type { Id } from '@/common/net/records/common'
import type { ApiReply } from '@/common/net/Service'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'
import { send } from '@/components/forms/useSubmit'

/** What items are filed under. Services say types and goods say categories, and both lie in a tree of any depth. */
export interface Type {
  id: Id
  typeName: string
  /** None or 0 at the top. */
  parentId?: Id | null
}

/** A type that others are filed under. Ids from the top down to it tell what it lies in, where that is known. */
export type Parent = Pick<Type, 'id' | 'typeName'> & { within?: Id[] }

/** As much of it as a picker needs. */
export type TypeTree<Of extends Type> = Pick<TypeKind<Of>, 'top' | 'picker' | 'isSearchedWhole' | 'load'>

/** What the two have of their own. */
export interface TypeKind<Of extends Type> {
  title: string
  searchHint: string
  /** The server searches the whole tree; else only the level on the screen is searched. */
  isSearchedWhole: boolean
  /** Names the top level. */
  top: string
  /** Full route. */
  form: string
  picker: {
    title: string
    /** Taps on the mask don't close it. */
    locked: boolean
    /** Where one is chosen, a tap beside its name opens the level below; else it chooses, too. */
    opensBesideName: boolean
  }
  /** All of them in one list, a parent before its children. */
  load(keyword?: string): Promise<ApiReply<Of[] | null>>
  save(typeName: string, parentId: Id | undefined, edited: Of | undefined): Promise<unknown>
  remove: Endpoint<Id>
  /** After the toast that says so, in ms. */
  reloadsAfter: number
  /** After a save the level stays that was shown. */
  staysAfterSave: boolean
  /** Where an edited one lies, as far as its form tells. */
  parentOf(edited: Of): Parent | undefined
}

type ServiceType = ServiceItemType & { parentTypeName?: string }

const flat = (tree: ServiceItemType[] | null | undefined, parentTypeName?: string): ServiceType[] =>
  listOf(tree).flatMap(type => [{ ...type, parentTypeName }, ...flat(type.child, type.typeName)])

export const serviceTypes: TypeKind<ServiceType> = {
  title: '服务类型管理',
  searchHint: '搜索服务类型',
  isSearchedWhole: true,
  top: '一级分类',
  form: 'pages/singStore-staging/serviceProjectManage/typeManage/addType',
  picker: { title: '选择类型', locked: false, opensBesideName: true },
  async load(keyword = '') {
    const reply = await getServiceItemTypeTreeList({ keyword })
    return { ...reply, data: reply.data && flat(reply.data) }
  },
  save: (typeName, parentId, edited) =>
    edited
      ? send(updateServiceItemType, { id: edited.id, typeName, parentId })
      : send(addServiceItemType, { typeName, parentId }),
  remove: delServiceItemType,
  reloadsAfter: 1000,
  staysAfterSave: true,
  parentOf: ({ parentId, parentTypeName = '' }) =>
    parentId && !same(parentId, 0) ? { id: parentId, typeName: parentTypeName } : undefined,
}

export type Category = GoodsCategory & Type

export const categoryOf = (category: GoodsCategory): Category => ({ ...category, typeName: category.name ?? '' })

export const goodsCategories: TypeKind<Category> = {
  title: '商品类目管理',
  searchHint: '搜索商品类目',
  isSearchedWhole: false,
  top: '一级分类名称',
  form: 'pages/singStore-staging/projectGoodsManage/typeManage/addType',
  picker: { title: '选择类目', locked: true, opensBesideName: false },
  async load() {
    const reply = await goodsCategoryFindList({})
    return { ...reply, data: reply.data && listOf(reply.data).map(categoryOf) }
  },
  // one that is edited keeps its place
  save(name, parentId, edited) {
    if (!edited) return send(goodsCategorySave, { name, parentId })
    const { typeName, ...record } = edited
    return send(goodsCategorySave, { ...record, name, parentId: edited.parentId || 0 })
  },
  remove: goodsCategoryDelete,
  reloadsAfter: 1200,
  staysAfterSave: false,
  parentOf: () => undefined,
}
