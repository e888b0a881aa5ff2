import type { Id } from '@/common/net/records/common'
import type { CustomerArchivalInformation, CustomerBody, ProfileOption } from '@/common/net/records/member'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'
import type { Option } from '@/components/forms/options'
import { archiveFields, bodySections } from './bodyFields'

/** What is typed and chosen for a member's archive or body data, field by field. Several choices are a list. */
export type Answers = Record<string, Id | Id[]>
/** What there is to choose from, by type code. */
export type Offered = Record<string, Option[]>

export const bodyFields = bodySections.flatMap(section => section.fields)

export const optionsOf = (list: ProfileOption[] | null | undefined): Option[] =>
  listOf(list).map(({ id, name, dictName, typeName }) => ({ code: id, name: name || dictName || typeName || `${id}` }))

/** The dictionaries that the body data are chosen from, as they are asked for. */
export const bodyTypes = bodyFields.flatMap(({ typeCode }) => (typeCode ? [{ typeCode }] : []))

/** All of them come in one list. */
export const offeredOf = (dictionaries: ProfileOption[] | null | undefined): Offered =>
  Object.fromEntries(
    bodyTypes.map(({ typeCode }) => [
      typeCode,
      optionsOf(listOf(dictionaries).filter(option => option.typeCode === typeCode)),
    ]),
  )

/** Those of the archive come in three answers. Of a list that is missing nothing is offered. */
export function archiveOffered(
  conditions?: Record<string, ProfileOption[] | null> | null,
  services?: ProfileOption[] | null,
  industries?: ProfileOption[] | null,
): Offered {
  const lists = { service_preference: services, industry_type: industries, ...conditions }
  return Object.fromEntries(Object.entries(lists).map(([typeCode, list]) => [typeCode, optionsOf(list)]))
}

export function archiveAnswers(archive: CustomerArchivalInformation | null = {}): Answers {
  const answers = archiveFields.map(({ field, several }) => {
    const value = archive?.[field]
    if (Array.isArray(value)) return [field, value.map(({ linkId }) => linkId)]
    return [field, several ? [] : `${value ?? ''}`]
  })
  return Object.fromEntries(answers)
}

export function bodyAnswers(body: CustomerBody | null = {}): Answers {
  const answers: Answers = {}
  for (const { field, several, more } of bodyFields) {
    const value = `${body?.[field] ?? ''}`
    answers[field] = several ? value.split(',').filter(Boolean) : value
    if (more) answers[more.field] = `${body?.[more.field] ?? ''}`
  }
  return answers
}

const isAmong = (codes: Id[], id: Id) => codes.some(code => same(code, id))

/** In the order of what is offered. What isn't offered any more stays, behind the rest. */
export function allChosen(answer: Id | Id[] | undefined, offered: Option[] = []): Id[] {
  const given = [answer ?? ''].flat().filter(one => one !== '')
  const codes = offered.map(({ code }) => code)
  return [...codes.filter(code => isAmong(given, code)), ...given.filter(one => !isAmong(codes, one))]
}

/**
 * Only what is offered. Where nothing is, as the list hasn't come, an earlier choice goes as it is, and none is left
 * out: an empty one would wipe what the server has.
 */
export function chosen(answer: Id | Id[] | undefined, offered: Option[] = []): Id[] | undefined {
  const all = allChosen(answer, offered)
  if (!offered.length) return all.length ? all : undefined
  return all.filter(one => offered.some(({ code }) => same(code, one)))
}

export function archiveOf(answers: Answers, offered: Offered): CustomerArchivalInformation {
  const fields = archiveFields.map(({ field, typeCode, several }) => {
    if (!typeCode) return [field, answers[field]]
    const ids = chosen(answers[field], offered[typeCode])
    return [field, several ? ids?.map(linkId => ({ itemType: typeCode, linkId })) : ids?.join()]
  })
  const archive = Object.fromEntries(fields)
  // a position is one of an industry
  return archive.industryType ? archive : { ...archive, position: undefined }
}

export function bodyOf(answers: Answers, offered: Offered, pick: typeof chosen = chosen): CustomerBody {
  const choices = bodyFields.flatMap(({ field, typeCode }) =>
    typeCode ? [[field, pick(answers[field], offered[typeCode])?.join()]] : [],
  )
  return { ...answers, ...Object.fromEntries(choices) }
}
