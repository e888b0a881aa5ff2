import { expect, test } from 'vitest'
import { codeIn, codeTextOf, deviceIn, isDevice } from './code'

test.each([
  [{ productKey: 'P', deviceCode: 'D"1' }, '{"deviceCode":"D\\"1","productKey":"P"}'],
  [{ deviceCode: null }, '{"deviceCode":"","productKey":""}'],
])('the code of %o says %s', (device, text) => expect(codeTextOf({ id: 1, ...device })).toBe(text))

test.each([
  ['{"deviceCode":"D1","productKey":"P1","more":1}', 'P1', 'D1', true],
  ['D2', 'own', 'D2', true],
  ['{"deviceCode":"D1"}', '', 'D1', false],
  ['{"deviceCode":"a/+/b","productKey":"P1"}', 'P1', 'a/+/b', false],
  ['https://example.test/#/x', 'own', 'https://example.test/#/x', false],
])('%s is a device: %s %s %s', (text, productKey, deviceCode, isOne) => {
  const device = deviceIn(text, 'own')!
  expect([device, isDevice(device.productKey, device.deviceCode)]).toEqual([{ productKey, deviceCode }, isOne])
})

test('a broken code is none', () => expect(deviceIn('{"deviceCode":')).toBeUndefined())

test.each([
  ['H1', 'H1'],
  ['6901234567892', '6901234567892'],
  ['null', 'null'],
  ['{"deviceCode":', '{"deviceCode":'],
  ['{"id":1}', '{"id":1}'],
  ['{"deviceCode":"H2"}', 'H2'],
])('the consumable on a label %s is %s', (text, code) => expect(codeIn(text)).toBe(code))
