import { type PermissionCode, validPermissions } from '@/common/handler/permissions'
import { getUserInfo, isOfOperator, isTechnician } from '@/common/handler/userDataHandler'
import type { Id } from '@/common/net/records/common'
import type { Money } from '@/common/utils/money'

/** Where an item's buttons stand. Kinds differ in what they ask and offer there. */
export type Place = 'list' | 'detail'

export interface Item {
  id: Id
  /** Of the store or company that made it: only they change it. */
  companyCode?: string | null
  createTime?: string | null
}

/** `waits`: somebody has to agree before it can be sold; `repriced`: before it costs something else. */
export type State = 'on' | 'off' | 'waits' | 'repriced' | 'other'
/** How a state looks. */
export const toneOf = (state: State) => ({ live: state === 'on', wait: state === 'waits' || state === 'repriced' })

/** How lists say whether items are sold. */
export const shelf = { title: '上架状态', on: '已上架', off: '未上架', sold: '已上架' }
export const sale: typeof shelf = { title: '售卖状态', on: '售卖中', off: '未售卖', sold: '在售中' }

/** How sellers are paid. */
export const commissionModes = [
  { code: '0', name: '固定提成' },
  { code: '1', name: '百分比' },
]

/** Filters by whether customers see an item. */
export const miniAppSection = {
  title: '小程序不/可见状态',
  key: 'isMiniAppShow' as const,
  options: [
    { code: 1, name: '小程序可见' },
    { code: 0, name: '小程序不可见' },
  ],
}

/** What an item is shared with. */
interface ShareCard {
  mainUrl?: string | null
  goodsName?: string | null
  price?: Money | null
}

/** What a kind of items has of its own: service items, project cards, suits, goods. One file each says it. */
export interface Kind<Of extends Item> {
  name: string
  /** Full routes; `key` names the item on the last two. */
  list: string
  detail: string
  editor: string
  key: 'serviceId' | 'cardId' | 'id'
  words: typeof shelf
  /** Remembers that newcomers were shown how to add one. */
  hint: string
  codes: Record<'edit' | 'delete' | 'putOn' | 'takeOff' | 'share', PermissionCode> & { examine?: PermissionCode }
  /** Technicians may do no more than share, at these places. */
  closedToTechnicians: Place[]
  stateOf(item: Of): State
  /** That state in words. */
  stateText(item: Of): string
  /** Whether it may be edited as it stands. */
  isOpen?(item: Of): boolean
  /** These save, once the user has agreed. */
  sell(item: Of, on: boolean): Promise<unknown>
  examine?(item: Of, agreed: boolean): Promise<unknown>
  remove(item: Of): Promise<unknown>
  /** Closes its page after that. */
  gone(): unknown
  /** Where the question before it begins with 是否. */
  whether: Place[]
  /** The toast after a change of the shelf. */
  done(on: boolean): string
  /** As the server numbers them for the code on the poster. */
  shareType: 0 | 1
  card(item: Of): ShareCard
}

/** What the user may do with an item, there. */
export function offersOf<Of extends Item>(kind: Kind<Of>, item: Of, place: Place) {
  const { codes } = kind
  const state = kind.stateOf(item)
  const changes = !(kind.closedToTechnicians.includes(place) && isTechnician())
  const isOwn = item.companyCode === (getUserInfo() || undefined)?.companyCode
  const edit = changes && isOwn && kind.isOpen?.(item) !== false && validPermissions(codes.edit)
  const remove = changes && validPermissions(codes.delete)
  return {
    edit,
    remove,
    more: edit || remove,
    putOn: changes && state === 'off' && validPermissions(codes.putOn),
    takeOff: changes && state === 'on' && validPermissions(codes.takeOff),
    examine: state === 'waits' && Boolean(codes.examine && validPermissions(codes.examine)),
    share: !isOfOperator() && validPermissions(codes.share),
  }
}
