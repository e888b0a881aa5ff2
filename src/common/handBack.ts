import { onScopeDispose } from 'vue'
import { here, type Offers, stack, usePage, within } from '@/shell'
import type { BoardTechOption, TimeRange } from './net/records/booking'
import type { Suit } from './net/records/catalogue'
import type { DeviceProduct, ProductDevice } from './net/records/device'
import type { BookedCardService } from './net/records/expenseCard'
import type { PromoCoupon } from './net/records/gift'
import type { CustomGreeting, GreetingMaster, GreetingRecipients } from './net/records/greeting'
import type { GoodsChoice, StoreGoods, SuitRuleItem, TreatmentCard, TreatmentCardDetail } from './net/records/item'
import type { Member } from './net/records/member'
import type { PersonalCardService, ServiceChoice } from './net/records/order'
import type { PartnerProductChoice } from './net/records/partner'
import type { CompanyUser, ExchangeSeller, SellerShare } from './net/records/staff'
import type { ReviewCustomer, SpeechArt } from './net/records/visitTask'

/** A record, or the empty record where nothing was chosen. */
export type Choice<Row> = Row | Record<string, never>

/**
 * What pages hand each other: a picker or form calls these on the page below it, then goes back. A page offers those
 * that it has; one that it hasn't is skipped (`pageBelow().selectMember?.(member)`). An empty record is a value: it clears the
 * choice.
 */
export interface HandBack {
  /** Both texts empty: all stores. */
  bindPickerChange(store: { companyId: number | string; companyName: string }): void
  /** The step is 30 or 60 minutes. */
  updateBoard(timeType: string, technicians: BoardTechOption[]): void
  updateRange(ranges: TimeRange[]): void
  goHomeFn(): void
  selectMember(member: Choice<Member>): void
  /** Somebody who has just been added. */
  handleSelectMember(member: Member): void
  upDateMember(member: Member): void
  selectProject(service: Choice<StoreGoods>): void
  /** A card to sell; for an older booking, one that the member holds. */
  selectProjectCard(card: Choice<TreatmentCard> | Choice<TreatmentCardDetail>): void
  /** A card that the member holds. */
  selectCard(card: Choice<TreatmentCardDetail>): void
  selectService(services: PersonalCardService[]): void
  /** Services of the member's card. */
  selectServe(services: BookedCardService[]): void
  selectTemplate(template: GreetingMaster): void
  /** Whom a greeting goes to. */
  selectRecipients(recipients: GreetingRecipients): void
  /** The coupons or the project cards that it brings along. */
  selectGifts(gifts: Partial<Pick<CustomGreeting, 'couponList' | 'cardList'>>): void
  /** A coupon was edited: as it was saved. */
  updateCoupon(coupon: PromoCoupon): void
  selectTech(technician: Choice<Pick<CompanyUser, 'id' | 'name'>>): void
  selectGoods(goods: GoodsChoice[]): void
  serviceList(services: ServiceChoice[]): void
  selectSuitData(suit: Suit): void
  /** The services that the suit's rules let choose. */
  selectSuitSpec(services: SuitRuleItem[]): void
  /** Their shares add up to 100. */
  selectSaleList(sellers: SellerShare[]): void
  /** For an exchange: those who sold it, or one whose performance it counts toward. */
  handleSelectedSaleman(people: ExchangeSeller[], key: 'sellers' | 'counselor'): void
  selectProduct(product: Choice<DeviceProduct>): void
  selectDevice(device: Choice<ProductDevice>): void
  /** The draft that is to be published, by its `mediaId`. */
  selectUpdatePic(mediaId: string): void
  /** Products for a partner; the name says what they are for. */
  otherFun(products: PartnerProductChoice[], name: string): void
  /** Whom a return visit is planned for. */
  selectCustomer(customers: ReviewCustomer[]): void
  /** What to say there. */
  selectTem(script: Pick<SpeechArt, 'id' | 'title'>): void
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

/** The methods of the page below the one that asks, wherever the user is by then. */
export function pageBelow(depth = 1) {
  const { page } = here().at
  const at = page ? stack.indexOf(page) : stack.length - 1
  return (stack[at - depth]?.offers ?? {}) as Partial<HandBack>
}
