import { expect, test } from 'vitest'
import { firstNumber, plainAmount, plainNumber, wholeNumber } from './numbers'

test.each([
  ['12.345', '12.34', '12345'],
  ['a5', '5', '5'],
  ['1..2', '1.', '12'],
  ['-3', '3', '3'],
  ['abc5x', '5', '5'],
  ['007', '007', '7'],
  ['.5', '5', '5'],
  ['', '', ''],
])('%s reads %s as an amount, %s as a count', (text, amount, count) => {
  expect([firstNumber(text), wholeNumber(text)]).toEqual([amount, count])
})

test.each([
  ['1,280.505', '1280.50', '1280.505'],
  ['00.5', '0.5', '0.5'],
  ['0012', '12', '12'],
  ['00', '0', '0'],
  ['1..2.3', '1.2', '1.2'],
  ['.5', '.5', '.5'],
])('%s is tidied to %s while it is typed, as a quantity to %s', (text, amount, quantity) => {
  expect([plainAmount(text), plainNumber(text)]).toEqual([amount, quantity])
})
