/*
 * Offers the choices of the registration form and keeps what is entered there. The choices are
 * built once from `offered` and `jobs` with computed ids, while service preferences are read from
 * the catalogue on each request. Saving goes through `keep` for the member's own row and
 * `keepProfile` for habits and body, which are stored by member id. Profiles hold ids only; the
 * reading answers turn them into names with `nameOf`.
 */
import { archiveFields, bodySections } from '@/business/member/form/bodyFields'
import {
  addMember,
  getBodyStatusDicList,
  getCustomerArchivalInformationCondition,
  getCustomerBody,
  getCustomerBodyDetail,
  getCustomerIndustryList,
  getJobList,
  getMemberArchivalInformation,
  getSource,
  getUserOperatorList,
  memberSave,
  serviceItemType,
} from '@/common/net/generalApi'
import type { CustomerArchivalInformation, CustomerBody, Member } from '@/common/net/records/member'
import { now } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import { serviceTypes } from '../catalogue/catalogueServices'
import type { Visits } from '../kit'
import { answer, refuse, sample } from '../kit/server'
import { me } from '../staff/people'
import { staff } from '../staff/staff'
import { entriesOf } from '../store/dictionaries'
import { companyOf } from '../store/stores'
import { members } from './members'

/** What is asked when a member is registered, and what the store keeps of her habits and her body. */

const offered: Record<string, string> = {
  consumer_psychology: '求实 求美 求名 求新 从众',
  price_sensitivity: '高 中 低',
  property_status: '有房 有车 有投资',
  cognitive_level: '高 中 低',
  common_tools: '微信 抖音 小红书 支付宝',
  customer_compactness: '紧密 一般 疏远',
  industry_type: '教育 医疗 金融 互联网',
  workload: '轻 中 重',
  working_pressure: '小 适中 大',
  sleep_time: '6小时以下 6-8小时 8小时以上',
  sleep_quality: '好 一般 差 失眠',
  drinking_habits: '很少喝水 适量 经常喝水',
  food_taste: '清淡 偏咸 偏甜 偏辣 油腻',
  dietary_preferences: '蔬菜 水果 肉类 海鲜 奶制品 甜食 油炸 烧烤 冷饮 咖啡 火锅',
  defecation: '正常 便秘 腹泻',
  physiological_cycle: '正常 提前 推迟 紊乱 已绝经',
  gastrointestinal_function: '正常 胃寒 胃胀 消化不良',
  blood_circulation: '正常 手脚冰凉 气血不足',
  spiritual_sustenance: '平和 易怒 焦虑 低落',
  resistance: '强 一般 弱',
  breast: '正常 胀痛 增生',
  leucorrhea: '正常 量多 异味',
  gynecological_diseases: '无 有',
  allergy: '无 花粉 海鲜 药物 化妆品',
  medical_aesthetics: '无 有',
  previous_history: '无 有',
  head_neck: '正常 头痛 颈椎不适 失眠多梦',
  shoulder_arm_hand: '肩周不适 手臂酸痛 手指麻木',
  chest_back: '胸闷 背部酸痛 富贵包',
  lower_limbs: '膝盖不适 水肿 静脉曲张',
  waist_hip: '腰肌劳损 腰椎突出 髋部疼痛',
  physique: '平和质 气虚质 阳虚质 阴虚质 痰湿质 湿热质 血瘀质 气郁质 特禀质',
}
/**
 * The keys must be names from `industry_type` above. An industry missing here would get a single
 * position with an empty name.
 */
const jobs: Record<string, string> = { 教育: '教师 行政', 医疗: '医生 护士', 金融: '柜员 经理', 互联网: '工程师 运营' }

/**
 * Each list has room for 20 ids, so a longer one would run into the next. 中 of `price_sensitivity`
 * is list 1, place 1, and gets 7021. A list inserted in the middle shifts the ids of those after
 * it.
 */
const options = Object.entries(offered).flatMap(([typeCode, names], list) =>
  names.split(' ').map((name, place) => ({ id: 7000 + list * 20 + place, typeCode, name })),
)
/** What members prefer are the catalogue's own types of services. */
const preferences = () =>
  serviceTypes.rows
    .filter(({ parentId }) => !parentId)
    .map(({ id, typeName: name }) => ({ id, typeCode: 'service_preference', name }))
/**
 * Preferences are fetched anew on each call, so a change to the catalogue's types shows without a
 * restart.
 */
const listOf = (typeCode: string) => [...options, ...preferences()].filter(option => option.typeCode === typeCode)
/**
 * Ten ids per industry: 教育 is 7120, so its positions are 71200 and 71201.
 */
const positions = listOf('industry_type').flatMap(({ id: industryId, name: industry }) =>
  (jobs[industry] ?? '').split(' ').map((name, place) => ({ id: industryId * 10 + place, industryId, name })),
)
/**
 * Options and positions are searched before the catalogue's types. An id found nowhere gives an
 * empty string, never undefined.
 */
const nameOf = (id: unknown) =>
  [...options, ...positions].find(one => same(one.id, id))?.name ?? serviceTypes.find(id)?.typeName ?? ''

answer(getSource, () => entriesOf('member_origin'))
answer(getCustomerArchivalInformationCondition, () =>
  Object.fromEntries(archiveFields.slice(0, 6).map(({ typeCode = '' }) => [typeCode, listOf(typeCode)])),
)
// asked by kind, only the topmost
answer(serviceItemType, ({ itemType }) =>
  itemType ? listOf('service_preference').map(({ id, name: typeName }) => ({ id, typeName })) : serviceTypes.rows,
)
answer(getCustomerIndustryList, () => listOf('industry_type'))
answer(getJobList, query => positions.filter(({ industryId }) => same(industryId, query.industryId)))
answer(getBodyStatusDicList, asked =>
  asked.flatMap(({ typeCode }) => listOf(typeCode).map(({ name: dictName, ...option }) => ({ ...option, dictName }))),
)

/**
 * The two halves are saved and read apart from each other, so one may hold data while the other is
 * still empty.
 */
interface Profile {
  archive: CustomerArchivalInformation
  body: CustomerBody
}

const bodyFields = bodySections.flatMap(section => section.fields)

function wellKnown(): Profile {
  // Picks places 0, 2, 4 and so on where several may be chosen, otherwise just place 1. From 高 中 低
  // that is 高 and 低, or 中 alone.
  const chosen = (typeCode: string, several?: boolean) =>
    listOf(typeCode)
      .filter((_, place) => (several ? place % 2 === 0 : place === 1))
      .map(({ id }) => id)
  const archive = archiveFields.map(({ field, typeCode = '', several }) => {
    const ids = chosen(typeCode, several)
    // A multiple choice is a list of links, a single one the id as text. A single-choice list
    // needs at least two names, as the second is the one picked.
    return [field, several ? ids.map(linkId => ({ itemType: typeCode, linkId })) : `${ids[0]}`]
  })
  // Body choices are ids joined by commas, the form that `getCustomerBodyDetail` splits again.
  const body = bodyFields.map(({ field, typeCode = '', several }) => [field, chosen(typeCode, several).join(',')])
  // The values written out by hand follow the spread and so replace generated ones of the same
  // name. `positions[2]` is 医生, the first position of the second industry.
  return {
    archive: { ...Object.fromEntries(archive), subordinateCompanies: '杭州第二中学', position: positions[2]!.id },
    body: {
      ...Object.fromEntries(body),
      height: 165,
      weight: 52.5,
      waistline: 68,
      hip: 26,
      rhr: 72,
      bodyFat: 24.5,
      otherEatingHabits: '不吃香菜',
      otherGynecologicalDiseases: '已治愈',
      otherAllergyHistory: '酒精',
      otherMedicalAesthetics: '2024年做过光子嫩肤',
      otherAnamnesis: '低血压',
    },
  }
}

/** By their members' ids. Of most nothing is known. */
const profiles = sample<Record<string, Profile>>(() => ({ 501: wellKnown() }))

answer(getMemberArchivalInformation, ({ userId }) => {
  const archive = profiles.value[userId]?.archive
  if (!archive) return null
  // The names go into a copy, so they don't end up in the stored archive.
  const named: CustomerArchivalInformation = { ...archive }
  // Lists get a name inside each entry, single values get a sibling field: `position` 71210 is
  // joined by `positionValue` 医生.
  for (const [field, value] of Object.entries(archive))
    if (Array.isArray(value)) named[field] = value.map(entry => ({ ...entry, value: nameOf(entry.linkId) }))
    else named[`${field}Value`] = nameOf(value)
  return named
})
answer(getCustomerBody, id => profiles.value[id]?.body ?? null)
answer(getCustomerBodyDetail, id => {
  const body = profiles.value[id]?.body
  if (!body) return null
  // Only fields with a `typeCode` hold ids; height, weight and the free texts pass through
  // unchanged. '7240,7242' becomes 清淡、偏甜.
  const named = bodyFields
    .filter(({ typeCode }) => typeCode)
    .map(({ field }) => [field, `${body[field] ?? ''}`.split(',').map(nameOf).join('、')])
  return { ...body, ...Object.fromEntries(named) }
})

/**
 * Adds a member when there is no id and otherwise changes the existing row in place. In both cases
 * the fields in `basics` are written even if the form left them out, so a missing phone becomes ''
 * and a missing gender '0'.
 */
function keep(id: unknown, { name = '', belongingTechnician, ...given }: Partial<Member>) {
  const technician = staff.find(belongingTechnician)
  const basics = {
    ...given,
    name,
    nickname: given.nickname || name,
    mobilePhone: given.mobilePhone ?? '',
    gender: `${given.gender ?? 0}`,
    originName: entriesOf('member_origin').find(({ dictCode }) => dictCode === given.origin)?.dictName ?? '',
    belongingTechnician: technician?.id,
    technicianName: technician?.name,
    technicianAvatar: technician?.avatar,
  }
  // An unknown id is refused rather than added. The id is written back as a number because
  // requests may bring it as text.
  if (id) return Object.assign(members.find(id) ?? refuse('会员不存在'), basics, { id: Number(id) })
  // These defaults come before `basics`, so a value from the form wins over them. `convertorFlag`
  // comes last and is '0' whatever the form says.
  const fresh = { avatar: '', storeId: me().companyId, balance: 0, presentAmount: 0, createTime: now(), tagName: [] }
  const added = members.add({ ...fresh, ...basics, convertorFlag: '0' })
  // Has to follow `add`, since the record needs the new member's id.
  added.customerGradeRecord = { customerId: added.id }
  return added
}

/** What is left out stays as it is. */
export function keepProfile(id: unknown, { archive, body }: Partial<Profile>) {
  const before = profiles.value[`${id}`]
  // Spreading undefined adds nothing, so saving only the body leaves the archive as it was, and a
  // first save needs no profile beforehand. The merge is one level deep: a list of links is
  // replaced whole.
  profiles.value[`${id}`] = { archive: { ...before?.archive, ...archive }, body: { ...before?.body, ...body } }
}

answer(addMember, ({ id, gender, ...given }) => keep(id, { ...given, gender: `${gender ?? 0}` }))
answer(memberSave, ({ detailDto: { id, ...given }, customerArchivalInformation: archive, customerBody: body }) => {
  // The member must be kept first: a new one has no id before that, and the profile is stored
  // under it.
  const kept = keep(id, given)
  keepProfile(kept.id, { archive, body })
})

// Without a type both technicians and mentors are offered. The keyword may stand anywhere in the
// name, and an empty one matches everybody.
answer(getUserOperatorList, ({ companyId, type, keyword = '' }) =>
  staff.rows
    .filter(
      person =>
        (type ? [type] : ['technician', 'mentor']).includes(person.type!) &&
        (!companyId || `${person.companyId}` === `${companyId}`) &&
        person.name.includes(keyword),
    )
    .map(person => ({ ...person, companyVo: { name: companyOf(person.companyId)?.name ?? '' } })),
)

export const visits: Visits = {
  'pages/singStore-member/save-member/save-member': { query: { id: 501 } },
  'pages/singStore-member/addMember/addMember': {},
  'pages/member/addMember/addMember': {},
  'pages/member/addCustomer/addCustomer': { query: { source: 'bookTime', storeId: 34 } },
}
