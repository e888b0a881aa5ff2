/*
 * Answers the company's request for one project card: the reply is a copy of the row from
 * `findCard`, with its type and sale state put into words and the first three stores attached.
 */
import { getProjectCardDetail } from '@/common/net/generalApi'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer } from '../kit/server'
import { typeTexts } from '../member/holdings'
import { stores } from '../store/stores'
import { findCard } from './catalogueCards'

/** The project cards as the company's own pages show them. */

answer(getProjectCardDetail, id => {
  const card = findCard(id)
  return {
    ...card,
    cardType: typeTexts[card.type],
    statusName: same(card.isSale, 0) ? '未售卖' : '售卖中',
    treatmentCardStoreList: stores.rows.slice(0, 3).map(({ name }) => ({ storeName: name })),
  }
})

const as = 'companyAdmin' as const
export const visits: Visits = {
  'pages/projectCard/projectCardManage': { as },
  'pages/projectCard/projectCardDetails': { as, query: { id: 501 } },
}
