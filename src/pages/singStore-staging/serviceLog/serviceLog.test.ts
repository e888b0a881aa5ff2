import { expect, test, vi } from 'vitest'
import { bodiesOf, open, sent } from '#demo/kit/testing'
import { consumptions } from '#demo/verify/consumptions'
import { findServiceLogsPageList, getVerifyDetail } from '@/common/net/generalApi'

const route = 'pages/singStore-staging/serviceLog/serviceLog'
const details = 'pages/singStore-staging/serviceLog/details'

test('a long log unfolds by itself; the rest of the card leads to its details, the head to the member', async () => {
  consumptions.rows.splice(0, Number.POSITIVE_INFINITY, ...[6702, 6707].map(id => consumptions.find(id)!))
  vi.spyOn(Element.prototype, 'scrollHeight', 'get').mockImplementation(function (this: Element) {
    return this.textContent!.length > 20 ? 88 : 22
  })
  const page = await open(route)
  expect(page.text.match(/更多/g)).toHaveLength(1)
  await page.tap('更多')
  expect([page.route, page.has('收起')]).toEqual([route, true])
  await page.tap('两颊偏干')
  expect([page.route, page.query]).toEqual([details, { id: '6702' }])
  await page.tap('返回')
  await page.tap('林晓燕')
  expect([page.route, page.query]).toEqual(['pages/singStore-member/memberDetails/memberDetails', { memberId: '501' }])
})

test('of one member only, nobody is named', async () => {
  const page = await open(route, { memberId: 501 })
  expect(bodiesOf(findServiceLogsPageList)).toEqual([{ current: 1, size: 20, memberId: '501' }])
  expect([page.has('两颊偏干'), page.has('林晓燕')]).toEqual([true, false])
})

test('details tell the state and the log; without an id they ask for nothing', async () => {
  Object.assign(consumptions.find(6703)!, { modifyTime: undefined, serviceLogs: null })
  const page = await open(details, { id: 6703 })
  expect(page.text).toContain('回撤中')
  expect(page.text).toContain('¥199x1服务日志--日志图片-创建人--')
  expect(page.text).not.toContain('消耗时间')
  await open(details)
  expect([page.has('待签名'), sent(getVerifyDetail).length]).toEqual([true, 1])
})
