import { onScopeDispose } from 'vue'
import { within } from '@/shell/errand'
import { type Offers, pageAt } from '@/shell/pages'
import { usePage } from '@/shell/usePage'
import type { BoardTechOption, TimeRange } from './net/records/booking'
import type { GreetingMaster } from './net/records/greeting'
import type { GoodsChoice, StoreGoods, TreatmentCard, TreatmentCardDetail } from './net/records/item'
import type { Member } from './net/records/member'
import type { PersonalCardService } from './net/records/order'
import type { CompanyUser, SellerShare } from './net/records/staff'

/** A record, or the empty record where nothing was chosen. */
export type Choice<Row> = Row | Record<string, never>

/**
 * What pages hand each other: a picker or form calls these on the page below it, then goes back. A page offers those
 * that it has; one that it hasn't is skipped (`pageBelow().updateData?.()`). An empty record is a value: it clears the
 * choice.
 */
export interface HandBack {
  /** Both texts empty: all stores. */
  bindPickerChange(store: { companyId: number | string; companyName: string }): void
  updateData(): void
  /** An order was approved ("1") or refused ("2") on its detail. */
  setExamineStatus(orderId: number | string, examineStatus: string): void
  /** A booking was changed; `true` where it was done from the list of a technician's bookings. */
  update(fromSheet?: boolean): void
  /** The step is 30 or 60 minutes. */
  updateBoard(timeType: string, technicians: BoardTechOption[]): void
  updateRange(ranges: TimeRange[]): void
  updateList(): void
  upDateList(): void
  goHomeFn(): void
  selectMember(member: Choice<Member>): void
  /** Somebody who has just been added. */
  handleSelectMember(member: Member): void
  upDateMember(member: Member): void
  selectProject(service: Choice<StoreGoods>): void
  /** A card to sell. */
  selectProjectCard(card: Choice<TreatmentCard>): void
  /** A card that the member holds. */
  selectCard(card: Choice<TreatmentCardDetail>): void
  selectService(services: PersonalCardService[]): void
  selectTemplate(template: GreetingMaster): void
  selectTech(technician: Choice<Pick<CompanyUser, 'id' | 'name'>>): void
  selectGoods(goods: GoodsChoice[]): void
  /** Their shares add up to 100. */
  selectSaleList(sellers: SellerShare[]): void
  /** What was recommended for a member has been done. */
  updateSmartRecommendRecord(done: string): void
}

/** Offers methods for as long as the page, or the component on it that offers them, lives. */
export function offer(methods: Partial<HandBack>) {
  const page = usePage()
  const { offers } = page
  for (const [name, method] of Object.entries<(...values: never[]) => unknown>(methods)) {
    // what it sets going is this page's own, not that of the page above, which is about to close
    const own: Offers[string] = (...values: never[]) => within({ at: { page } }, () => method(...values))
    offers[name] = own
    onScopeDispose(() => offers[name] === own && delete offers[name])
  }
}

export const pageBelow = (depth = 1) => (pageAt(depth)?.offers ?? {}) as Partial<HandBack>
