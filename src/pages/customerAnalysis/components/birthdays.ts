import { computed, type Ref } from 'vue'
import { getCustomerBirthDay } from '@/common/net/generalApi'
import type { CustomerAnalysisQuery, CustomerBirthday } from '@/common/net/records/customerAnalysis'
import { $day } from '@/common/utils/day'
import { listOf } from '@/common/utils/listOf'
import { type DayRecord, monthRows } from '@/components/dates/calendar/days'
import { useRecord } from '@/components/loading/useRecord'

/** Who of a store's customers have their birthday in a month. */
export function useBirthdays(asked: Readonly<Ref<CustomerAnalysisQuery>>) {
  const birthdays = useRecord((query: CustomerAnalysisQuery) => getCustomerBirthDay(query), {
    asked,
    fallback: { records: [] as CustomerBirthday[], total: 0 },
  })
  return { birthdays, customers: computed(() => listOf(birthdays.record.value?.records)) }
}

/** Only the weeks that the month has days in. */
export const weeksOf = (day: string) => monthRows(day).filter(week => week.some(({ disable }) => !disable))

/** Who has their birthday on a day of the month; on the days around it nobody has. */
export const birthdaysOn = ({ fullDate, disable }: DayRecord, customers: CustomerBirthday[]) =>
  disable ? [] : customers.filter(({ birthDay }) => birthDay === fullDate)

export const dayName = (day: string) => $day(day).format('YYYY年MM月DD日')

/** A day, and who has their birthday then. */
export interface BirthdayDay {
  dateStr: string
  customerList: CustomerBirthday[]
}
