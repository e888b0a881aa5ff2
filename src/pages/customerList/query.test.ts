import { expect, test } from 'vitest'
import { type CustomerMarks, customerQuery, labelsOf, marksFor, noMarks } from './query'

test.each<[what: string, marks: Partial<CustomerMarks>, asked: object]>([
  ['nothing', {}, {}],
  ['the lowest amount alone', { averageCustomerPrice: { fieldOne: '100', fieldTwo: '' } }, {}],
  [
    'two amounts',
    { averageCustomerPrice: { fieldOne: '100', fieldTwo: '900' } },
    { averageCustomerPrice: { fieldOne: '100', fieldTwo: '900' } },
  ],
  [
    'two days',
    { registrationTime: ['2026-12-01', '2026-12-05'] },
    { registrationTime: { beginDate: '2026-12-01 00:00:00', endDate: '2026-12-05 23:59:59' } },
  ],
  [
    'some grades and a kind',
    { customerGradeIdList: [21], activeViewType: 3 },
    { customerGradeIdList: [21], activeViewType: 3 },
  ],
])('%s asks for %j', (_, marks, asked) =>
  expect(customerQuery('林', { ...noMarks(), ...marks })).toEqual({ keyword: '林', ...asked }),
)

test.each<[date: string, kind: string, marked: Partial<CustomerMarks>]>([
  ['', '1', {}],
  ['2026-03-15', '1', { activeViewType: 1, lastNotInStoreTime: ['2025-10-01', '2026-03-31'] }],
  ['2026-3-1', '2', { activeViewType: 2, lastNotInStoreTime: ['2025-10-01', '2026-03-31'] }],
  ['2026-03-15', '3', { activeViewType: 3 }],
  ['2026-03-31', '', { lastConsumeTime: ['2026-03-01', '2026-03-31'] }],
])('an analysis of %j and the kind %j marks %j', (date, kind, marked) =>
  expect(marksFor(date, kind)).toEqual({ ...noMarks(), ...marked }),
)

test.each([
  ['["敏感肌","VIP"]', ['敏感肌', 'VIP']],
  ['敏感肌', []],
  [null, []],
])('the labels %j read %j', (text, labels) => expect(labelsOf(text)).toEqual(labels))
