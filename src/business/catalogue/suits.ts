import { delSuit, suitExamineApproved, suitExamineRefuse, suitLower, suitUpper } from '@/common/net/generalApi'
import type { Suit } from '@/common/net/records/catalogue'
import type { SuitRule } from '@/common/net/records/item'
import { listOf } from '@/common/utils/listOf'
import { send } from '@/components/forms/useSubmit'
import { goBack, pause, toast } from '@/shell'
import { type Kind, type State, shelf } from './kinds'

/** What a suit's own `status` says. */
const held: Record<string, State> = { 1: 'repriced', 2: 'waits', 3: 'on', 4: 'off' }
/** The `status` by which the list is asked for them: on and off the shelf are the other way round there. */
export const asked = { repriced: '1', waits: '2', on: '4', off: '3' }

const texts: Partial<Record<State, string>> = { repriced: '调价待审核', waits: '上架待审核', on: '已上架' }
const stateOf = ({ status }: Suit) => held[status ?? ''] ?? 'other'

export const suits: Kind<Suit> = {
  name: '套装',
  list: 'pages/singStore-staging/projectSuitManage/projectSuitManage',
  detail: 'pages/singStore-staging/projectSuitManage/projectSuitDetails/projectSuitDetails',
  editor: 'pages/singStore-staging/projectSuitManage/createProjectSuit/createProjectSuit',
  key: 'id',
  words: shelf,
  hint: 'suitFirst',
  codes: {
    edit: 'singStoreSuitEdit',
    delete: 'singStoreSuitDelete',
    putOn: 'singStoreSuitRacking',
    takeOff: 'singStoreSuitUndercarriage',
    examine: 'singStoreSuitAgreeRacking',
    share: 'singStoreSuitShare',
  },
  closedToTechnicians: [],
  stateOf,
  stateText: suit => texts[stateOf(suit)] ?? '未上架',
  isOpen: suit => stateOf(suit) !== 'on',
  sell: ({ id }, on) => send(on ? suitUpper : suitLower, id),
  examine: ({ id }, agreed) => send(agreed ? suitExamineApproved : suitExamineRefuse, id),
  remove: ({ id }) => send(delSuit, id),
  async gone() {
    goBack()
    await pause(1000)
    toast('删除成功！')
  },
  whether: ['list', 'detail'],
  done: () => '操作成功！',
  shareType: 0,
  card: ({ mainUrl, name, salePrice }) => ({ mainUrl, goodsName: name, price: salePrice }),
}

/** Each rule's line: out of how many services the buyer chooses how many. */
export const ruleTexts = (rules: Pick<SuitRule, 'name' | 'maxVal' | 'selectVal'>[] | null | undefined, end = ' ) ') =>
  listOf(rules).map(
    ({ name, maxVal, selectVal }, at, { length }) =>
      `规格${at + 1}: ${name ?? ''}( ${maxVal ?? 0}选${selectVal ?? 0}${end}${at < length - 1 ? '，' : ''}`,
  )
