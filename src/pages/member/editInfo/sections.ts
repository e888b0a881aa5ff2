import { archiveAnswers, archiveOffered, bodyAnswers, bodyTypes, offeredOf } from '@/business/member/form/answers'
import { getCustomerGrade, getOrderSource, getServiceItemType, getUserOperatorList } from '@/common/net/generalApi'
import {
  getCustomerHobbiesList,
  getCustomerIndustryList,
  getMemberBaseInfo,
  getMemberBodyInfoChoiceList,
  getMemberBoydInfo,
  getMemberFileInfo,
  getMemberFileInfoChoiceList,
} from '@/common/net/memberRecordApi'
import type { Id } from '@/common/net/records/common'
import { type ApiReply, succeeded } from '@/common/net/Service'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'
import { byDictCode, byId, type Option } from '@/components/forms/options'
import { answerOf } from '@/components/loading/answerOf'
import { baseForm } from './base'

type Asked = Record<string, () => Promise<ApiReply>>
type Come<Lists extends Asked> = { [Name in keyof Lists]: Awaited<ReturnType<Lists[Name]>>['data'] }

/**
 * Loads a tab's data together with the lists that they are matched with. It has come only when all of it has, or a save
 * would wipe what is missing. A list that has come isn't asked for again.
 */
function loader<Lists extends Asked, Stored, Section>(
  lists: Lists,
  getStored: () => Promise<ApiReply<Stored>>,
  sectionOf: (lists: Come<Lists>, stored: Stored | null | undefined) => Section | undefined,
) {
  const come: Partial<Come<Lists>> = {}

  async function getList(name: keyof Lists) {
    if (name in come) return
    const reply = await answerOf(lists[name]!)
    if (!succeeded(reply)) return { reply }
    come[name] = reply?.data as Come<Lists>[typeof name]
  }
  return async (): Promise<ApiReply<Section> | undefined> => {
    const [stored, ...missing] = await Promise.all([answerOf(getStored), ...Object.keys(lists).map(getList)])
    const failed = missing.find(Boolean) ?? (succeeded(stored) ? undefined : { reply: stored })
    if (failed) return failed.reply as ApiReply<Section> | undefined
    const data = sectionOf(come as Come<Lists>, stored?.data)
    return data && { code: 0, data }
  }
}

/** What a member has stays on offer, also where the list lacks it. */
const withOwn = (options: Option[], code: Id | null | undefined, name?: string | null): Option[] =>
  (code ?? '') === '' || options.some(option => same(option.code, code))
    ? options
    : [...options, { code: code!, name: name || `${code}` }]

export const baseLoader = (memberId: Id) =>
  loader(
    {
      origins: getOrderSource,
      grades: getCustomerGrade,
      technicians: () => getUserOperatorList({ isMentorAndTechnician: true }),
      hobbies: getCustomerHobbiesList,
    },
    () => getMemberBaseInfo(memberId),
    (lists, stored) => {
      // nobody is a member without a record
      if (!stored) return
      const origins = byDictCode(lists.origins)
      const grades = byId(lists.grades)
      const hobbies = listOf(stored.hobbiesList).reduce(
        (options, { id, hobbiesName }) => withOwn(options, id, hobbiesName),
        byId(listOf(lists.hobbies?.records).map(({ id, hobbiesName: name }) => ({ id, name }))),
      )
      const form = baseForm(stored, { origins, grades, technicians: byId(lists.technicians), hobbies })
      const technicians = listOf(lists.technicians).map(({ id, name, companyVo }) => ({
        id,
        name: companyVo?.name ? `${name}(${companyVo.name})` : name,
      }))
      return {
        stored,
        form,
        origins: withOwn(origins, form.origin, stored.originName),
        grades,
        technicians: withOwn(byId(technicians), form.technician, stored.technicianName),
        hobbies,
      }
    },
  )

export const archiveLoader = (userId: Id) =>
  loader(
    { conditions: getMemberFileInfoChoiceList, services: getServiceItemType, industries: getCustomerIndustryList },
    () => getMemberFileInfo({ userId }),
    ({ conditions, services, industries }, stored) => ({
      answers: archiveAnswers(stored),
      offered: archiveOffered(conditions, services, industries),
    }),
  )

export const bodyLoader = (memberId: Id) =>
  loader(
    { dictionaries: () => getMemberBodyInfoChoiceList(bodyTypes) },
    () => getMemberBoydInfo(memberId),
    ({ dictionaries }, stored) => ({ answers: bodyAnswers(stored), offered: offeredOf(dictionaries) }),
  )
