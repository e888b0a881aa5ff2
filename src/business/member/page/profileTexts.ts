import type { CustomerArchivalInformation, CustomerBody } from '@/common/net/records/member'
import { same } from '@/common/utils/same'
import type { ArchiveField, BodyField } from '../form/bodyFields'

/** How a member's profile reads what the form has stored. */

export const NONE = '— —'

export function archiveText(archive: CustomerArchivalInformation, { field, typeCode, several }: ArchiveField) {
  const value = archive[typeCode && !several ? `${field}Value` : field]
  const text = Array.isArray(value)
    ? value
        .map(entry => entry.value)
        .filter(Boolean)
        .join('、')
    : value
  return `${text || NONE}`
}

export function bodyText(body: CustomerBody, { field, unit = '', more }: BodyField) {
  const value = body[field]
  const text = value && !same(value, 0) ? `${value}${unit}` : ''
  const other = more && body[more.field]
  const rest = other ? `${more.after}${other}` : ''
  // an allergy may be told in words of one's own alone
  return field === 'allergyHistory' ? text + rest || NONE : (text || NONE) + rest
}
