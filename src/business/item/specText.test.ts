import { expect, test } from 'vitest'
import { specText } from './specText'

test.each([
  ['{"颜色":"红","容量":"50ml"}', '红/50ml'],
  ['{颜色=红, 容量=50ml}', '红/50ml'],
  ['{套餐=面霜, 精华, 浓度=pH=5}', '面霜, 精华/pH=5'],
  ['{"容量":"a=b"}', 'a=b'],
  ['{}', ''],
  ['标准装', '标准装'],
  ['{标准装', '{标准装'],
  ['50', '50'],
  ['', ''],
  [null, ''],
  [undefined, ''],
])('%s reads %s', (goodsSpec, text) => expect(specText(goodsSpec, '/')).toBe(text))
