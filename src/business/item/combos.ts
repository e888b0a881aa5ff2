import type { TreatmentCardDetail } from '@/common/net/records/item'

const tags: Record<string, { tag: string; tone: 'blue' | 'wait' }> = {
  0: { tag: '单卡', tone: 'blue' },
  1: { tag: '套卡', tone: 'wait' },
}

/** Whether a member's card is good for one service or for a set of them, as `ItemLine` shows it. */
export const comboOf = ({ cardCombo }: Pick<TreatmentCardDetail, 'cardCombo'>) => tags[`${cardCombo}`]
