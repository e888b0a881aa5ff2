import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { notes } from '#demo/member/memberNotes'
import { accounts } from '#demo/staff/people'
import { addMemberLog, getmemberLogList } from '@/common/net/generalApi'
import { hideToast } from '@/shell'

const store = 'pages/singStore-member/memberLog/memberLog'
const company = 'pages/member/memberLog/memberLog'

test.each([
  [store, 0, true],
  [store, 1, false],
  [company, 1, true],
])('%s offers 添加 with the operator flag %i: %s', async (route, flag, offered) => {
  accounts.find(3001)!.storeOperatorFlag = flag
  const page = await open(route, { memberId: 501 })
  expect(page.has('添加')).toBe(offered)
})

test('what staff wrote stays text, and a refresh without notes takes none away', async () => {
  notes.rows[0]!.content = '<img src=x onerror=x()>@{card=501}'
  notes.rows[0]!.memberCommunicateRecordItemList = [{ itemType: 'card', itemId: 501, itemName: '<b>套卡</b>' }]
  const page = await open(store, { memberId: 501 })
  expect(page.text).toContain('<img src=x onerror=x()>@<b>套卡</b>')
  fail(getmemberLogList, { sends: 'data null' })
  await page.tap('添加')
  await page.type('来点沟通记录描述吧～', ' ')
  await page.tap('确认记录')
  expect([bodiesOf(addMemberLog), sent(getmemberLogList).length]).toEqual([[{ customerId: '501', content: ' ' }], 2])
  expect(page.text).toContain('<img src=x')
})

test('a note is sent once, and stands there before it is said to be added', async () => {
  const page = await open(store, { memberId: 501 })
  await page.tap('添加')
  await page.tap('确认记录')
  expect(page.toast).toBe('请填写沟通描述')
  hideToast()
  await page.type('来点沟通记录描述吧～', '下周再约')
  const confirm = page.find('确认记录')
  confirm.click()
  confirm.click()
  await page.settle()
  expect([page.has('下周再约'), page.toast, sent(addMemberLog).length]).toEqual([true, '', 1])
  await page.wait(300)
  expect(page.toast).toBe('添加成功')
})

test('each year stands together, whichever page its notes come on', async () => {
  const times = ['2026-01-05', '2025-12-31', '2026-02-03', '2025-03-09']
  answer(getmemberLogList, ({ current }) => ({
    total: 4,
    records: times
      .slice(Number(current) * 2 - 2, Number(current) * 2)
      .map(day => ({ createTime: `${day} 08:00:00`, creatorName: '林夕', content: `${day}。` })),
  }))
  const page = await open(store, { memberId: 501 })
  await page.scrollDown()
  answer(getmemberLogList, () => ({ total: 4, records: null! }))
  await page.scrollDown()
  expect(page.has('重新加载')).toBe(false)
  expect(page.text.match(/— · \d+年 · —|\d+-\d+-\d+(?=。)/g)).toEqual([
    '— · 2026年 · —',
    '2026-01-05',
    '2026-02-03',
    '— · 2025年 · —',
    '2025-12-31',
    '2025-03-09',
  ])
  expect(page.text).toContain('51月发送人：林夕内容：2026-01-05')
})
