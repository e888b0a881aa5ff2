import type { Flag, Id } from '@/common/net/records/common'
import type { GreetingCmd, GreetingMaster, Recipient, RecipientGroup } from '@/common/net/records/greeting'
import { isOn } from '@/common/utils/same'
import type { Fault } from '@/components/forms/useValidation'
import { isGroup, type RecipientKind } from './recipients'

/** A greeting as it is written, by a technician or for the company. A draft of one comes back in the other's form. */

export interface ChosenGift {
  id: Id
  name: string
  /** How many each member gets. */
  sendCount: number
  /** A project card's. */
  url?: string
  cardType?: string
}

export interface GreetingForm {
  /** One picture at most. */
  mainUrl: string[]
  typeCareValue: Id
  title: string
  content: string
  link: string
  recipient: (Recipient | RecipientGroup)[]
  recipientIndex: RecipientKind
  /** What it started from. */
  templateData: Partial<GreetingMaster>
  isGiveCoupon: Flag
  couponList: ChosenGift[]
  isGiveCard: Flag
  cardList: ChosenGift[]
  isTimingSend: Flag
  /** "YYYY-MM-DD HH:mm:00" */
  sendTime: string
  isSystemMsg: Flag
  isShortMsg: Flag
}

export const DRAFT = 'regardsConcernsData'

const blank = () => ({
  mainUrl: [] as string[],
  typeCareValue: '',
  title: '',
  content: '',
  link: '',
  isSystemMsg: 1,
  isShortMsg: 0,
})

export const emptyGreeting = (): GreetingForm => ({
  ...blank(),
  recipient: [],
  recipientIndex: '',
  templateData: {},
  isGiveCoupon: 0,
  couponList: [],
  isGiveCard: 0,
  cardList: [],
  isTimingSend: 0,
  sendTime: '',
})

/** 清空 leaves whom it goes to, what it brings along and when. */
export const cleared = (form: GreetingForm): GreetingForm => ({ ...form, ...blank() })

/** A template brings no link. */
export const withTemplate = (form: GreetingForm, template: GreetingMaster): GreetingForm => ({
  ...form,
  templateData: template,
  typeCareValue: template.typeId ?? '',
  mainUrl: template.url ? [template.url] : [],
  title: template.title ?? '',
  content: template.content ?? '',
})

/** What is missing, in the order in which it is asked for. */
export function faultsOf(form: GreetingForm): Fault[] {
  const needed: [field: keyof GreetingForm, isMissing: boolean, say: string][] = [
    ['mainUrl', !form.mainUrl.length, '请选择主图'],
    ['typeCareValue', !form.typeCareValue, '请选择关怀类型'],
    ['title', !form.title, '请选择标题'],
    ['content', !form.content, '请选择正文'],
    ['recipient', !form.recipient.length, '请选择接收人'],
    ['couponList', isOn(form.isGiveCoupon) && !form.couponList.length, '请选择赠送优惠券'],
    ['cardList', isOn(form.isGiveCard) && !form.cardList.length, '请选择赠送项目卡'],
    ['sendTime', isOn(form.isTimingSend) && !form.sendTime, '请选择发送时间'],
  ]
  return needed.filter(([, isMissing]) => isMissing).map(([field, , say]) => ({ field, answer: '', say }))
}

/** Whether leaving it would lose something. A gift that is switched on and not chosen yet is nothing. */
export const isBegun = (form: GreetingForm) =>
  Boolean(
    form.mainUrl.length ||
      form.typeCareValue ||
      form.title ||
      form.content ||
      form.link ||
      form.recipient.length ||
      !isOn(form.isSystemMsg) ||
      isOn(form.isShortMsg) ||
      isOn(form.isTimingSend) ||
      form.sendTime ||
      (isOn(form.isGiveCoupon) && form.couponList.length) ||
      (isOn(form.isGiveCard) && form.cardList.length),
  )

export function greetingCmd(form: GreetingForm): GreetingCmd {
  const { recipient, recipientIndex: kind, templateData } = form
  const members = recipient.filter(one => !isGroup(one)) as Recipient[]
  const groupsOf = (wanted: RecipientKind) => (kind === wanted ? recipient.filter(isGroup) : [])
  return {
    ...(templateData.id !== undefined && { templateId: templateData.id }),
    title: form.title,
    imageUrl: form.mainUrl[0] ?? '',
    content: form.content,
    typeId: form.typeCareValue,
    link: form.link,
    memberList: members.map(({ id, avatar, nickname, gradeName, mobilePhone }) => ({
      avatar,
      customerId: id,
      customerNickname: nickname,
      gradeName,
      mobilePhone,
    })),
    dimensionList: groupsOf(1),
    gradeList: groupsOf(2),
    groupList: groupsOf(3),
    isTimingSend: form.isTimingSend,
    sendTime: isOn(form.isTimingSend) ? form.sendTime : '',
    isGiveCoupon: form.isGiveCoupon,
    couponList: !isOn(form.isGiveCoupon)
      ? []
      : form.couponList.map(({ id, name, sendCount }) => ({ couponId: id, couponName: name, sendCount })),
    isGiveCard: form.isGiveCard,
    cardList: !isOn(form.isGiveCard)
      ? []
      : form.cardList.map(({ id, name, sendCount, url, cardType }) => ({
          cardId: id,
          cardName: name,
          sendCount,
          cardImageUrl: url,
          cardType,
        })),
    isSystemMsg: form.isSystemMsg,
    isShortMsg: form.isShortMsg,
  }
}
