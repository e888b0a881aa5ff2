import { expect, test } from 'vitest'
import { sizeTostr } from './fileSize'

test.each([
  [99, '99B'],
  [102.4, '0.10KB'],
  [200, '0.20KB'],
  [1023, '1KB'],
  [1536, '1.50KB'],
  [104857.6, '0.10MB'],
  [3 * 1024 ** 2, '3MB'],
  [107374182.4, '0.10GB'],
  [5 * 1024 ** 4, '5120GB'],
])('%d bytes are %s', (bytes, text) => expect(sizeTostr(bytes)).toBe(text))
