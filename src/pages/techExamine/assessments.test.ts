import { expect, test } from 'vitest'
import { answer, bodiesOf, open } from '#demo/kit/testing'
import { getAssessRecord, getAssessRecordList } from '@/common/net/generalApi'
import type { AssessRecord } from '@/common/net/records/assessment'
import { read, write } from '@/shell'

test('one word finds technicians and results', async () => {
  const page = await open('pages/assessManage/assessManage', {}, { as: 'companyAdmin' })
  await page.type('请输入考核技师/考核结果', '不通过')
  await page.tap('搜索')
  expect(bodiesOf(getAssessRecord).at(-1)).toEqual({ pageNum: '1', keyword: '不通过', result: '不通过' })
})

test('a technician sees her own, and opens one only with the right to', async () => {
  const page = await open('pages/techExamine/techExamineList', {}, { as: 'technician' })
  expect(bodiesOf(getAssessRecordList)[0]).toEqual({ techId: '3002', current: '1' })
  const held = read<string[]>('Permissions') || []
  write(
    'Permissions',
    held.filter(code => code !== 'appAdminOprStoreDataExamineDetails'),
  )
  await page.tap('深层补水护理')
  expect(page.route).toBe('pages/techExamine/techExamineList')
  write('Permissions', [...held, 'appAdminOprStoreDataExamineDetails'])
  await page.tap('深层补水护理')
  expect([page.route, page.has('恭喜你通过考核')]).toEqual(['pages/techExamine/techExamineDetail', true])
})

test.each<[AssessRecord['result'], company: string, own: string, full: string, verdict: string]>([
  ['pass', '通过', '通过', '通过', '恭喜你通过考核'],
  ['通过', '不通过', '通过', '通过', '恭喜你通过考核'],
  ['un_pass', '不通过', '不通过', '未通过', '很遗憾考核未通过'],
  ['不通过', '不通过', '不通过', '未通过', '很遗憾考核未通过'],
  ['', '不通过', '暂无', '未通过', '很遗憾考核未通过'],
])(
  'the result "%s" reads %s to the company, %s and %s to the technician',
  async (result, company, own, full, verdict) => {
    const record = { techId: 1, result, checkStyle: 2 } as AssessRecord
    answer(getAssessRecordList, ({ current }) => ({ records: `${current ?? 1}` === '1' ? [record] : [], total: 1 }))
    const texts: string[] = []
    for (const [route, query] of [
      ['pages/assessManage/assessManage', {}],
      ['pages/techExamine/techExamineList', {}],
      ['pages/techExamine/techExamineDetail', { selectItem: record }],
    ] as const) {
      const page = await open(route, query, { as: 'technician' })
      texts.push(page.text)
    }
    expect(texts.map(text => /考核结果：(.*)$/.exec(text)?.[1])).toEqual([company, own, full])
    expect(texts.map(text => text.includes('其他'))).toEqual([true, true, true])
    expect(texts[2]).toContain(verdict)
  },
)
