import type { Id } from '@/common/net/records/common'
import type { Member } from '@/common/net/records/member'
import type { CompanyUser } from '@/common/net/records/staff'

export type Technician = Pick<CompanyUser, 'id' | 'name' | 'avatar'>

/** What is asked first of every member. */
export interface Basics {
  name: string
  mobilePhone: string
  /** "0" female, "1" male. */
  gender: string
  birthday: string
  /** A `dictCode`. */
  origin: Id
  technician?: Technician
}

export const noBasics = (): Basics => ({ name: '', mobilePhone: '', gender: '0', birthday: '', origin: '' })

export function basicsOf(member: Member): Basics {
  const { belongingTechnician: id, technicianName, technicianAvatar } = member
  return {
    name: member.nickname ?? '',
    mobilePhone: member.mobilePhone ?? '',
    gender: member.gender ?? '',
    birthday: member.birthday ?? '',
    origin: member.origin ?? '',
    technician: id ? { id, name: technicianName ?? '', avatar: technicianAvatar } : undefined,
  }
}

export const isEmail = (text: string) => /^\w+@[a-z\d]{2,}(\.[a-z]{2,}){1,2}$/i.test(text)

/** Something worth keeping. The technician alone is chosen again in a moment. */
export const isFilled = ({ name, mobilePhone, gender, birthday, origin }: Basics) =>
  Boolean(name || mobilePhone || gender === '1' || birthday || origin !== '')
