import { type Ref, ref, watch } from 'vue'
import { type Choice, offer } from '@/common/handBack'
import type { Id } from '@/common/net/records/common'
import type { StoreGoods, TreatmentCardDetail } from '@/common/net/records/item'
import type { Member } from '@/common/net/records/member'
import { same } from '@/common/utils/same'

/** The service item that a card has to hold. */
export type PaidService = () => Choice<Pick<StoreGoods, 'goodsId'>>

/** A member's card that pays. Another item empties the choice, another member can't use it. */
export function useHeldCard(selectMember: Ref<Choice<Member>>, service: PaidService | undefined, emptied: () => void) {
  const selectCard = ref<Choice<TreatmentCardDetail>>({})
  const cardHolder = ref<Id>()
  function chooseCard(card: Choice<TreatmentCardDetail>) {
    selectCard.value = card
    cardHolder.value = selectMember.value.id
  }
  if (service) {
    offer({ selectCard: chooseCard })
    // a list of its own each time: the same item may have been chosen again
    watch(
      () => [service()],
      () => {
        selectCard.value = {}
        emptied()
      },
    )
  }
  return {
    selectCard,
    chooseCard,
    holdsCard: () => Boolean(selectCard.value.cardNo) && same(cardHolder.value, selectMember.value.id),
  }
}
