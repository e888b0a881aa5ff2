import { expect, test } from 'vitest'
import type { TreatmentCardSource } from '@/common/net/records/item'
import { kindOf, servicesOf, sourceOf } from './projectCard'

const services = [
  { goodName: '补水', itemCount: 5, sendCount: 2 },
  { goodName: '眼周', itemCount: 3, sendCount: 0 },
]

test.each<[type: string, kind: string, services: string[]]>([
  ['common', '套 卡', ['补水 * 5次 - 赠送次数 * 2次', '眼周 * 3次']],
  ['time', '时 卡', ['补水', '眼周']],
  ['course', '暂 无', ['补水', '眼周']],
])('a card of type %s is a "%s" for %j', (type, kind, texts) => {
  expect([kindOf({ type }), servicesOf(type, services)]).toEqual([kind, texts])
})

test.each([
  ['convert', '转卡订单'],
  ['share', '分享赠送'],
  ['gift', ''],
])('a card from %s reads "%s"', (source, text) => {
  expect(sourceOf({ source: source as TreatmentCardSource })).toBe(text)
})
