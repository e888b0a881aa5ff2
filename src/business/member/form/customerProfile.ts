import { byPlace, type Option } from '@/components/forms/options'

/** What there is to choose in a customer's short archive. All but the last are told by their places. */
export const profileTexts = {
  consumptionCapacity: byPlace(['2000/月', '3000~5000/月', '5000~10000/月', '10000~20000/月', '20000以上/月']),
  consumptionHabits: byPlace(['线下购买', '网购']),
  familyStatus: byPlace(['低收入', '中等收入', '中等偏上', '高收入']),
  beautyParts: [
    { code: 'head', name: '头' },
    { code: 'hand', name: '手' },
    { code: 'eye', name: '眼' },
    { code: 'face', name: '脸' },
    { code: 'chest', name: '胸' },
    { code: 'belly', name: '腹部' },
    { code: 'buttock', name: '臀' },
  ],
} satisfies Record<string, Option[]>
