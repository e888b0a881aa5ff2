import { expect, test } from 'vitest'
import { open } from '#demo/kit/testing'
import { accounts, signedIn } from '#demo/staff/people'
import { saveData } from '@/common/handler/userDataHandler'
import { goBack, read, write } from '@/shell'

test.each([
  ['pages/beautician-workbench/daily-report/index', 'dailyReportData', '请输入今日完成的工作内容'],
  ['pages/beautician-workbench/regards-concerns/create', 'regardsConcernsData', '标题'],
])('on a phone that several use, %s gives a draft back only to who wrote it', async (route, key, name) => {
  /** Answers what the form holds for a technician, who then leaves it and keeps what is in it. */
  async function finds(id: number, typed?: string) {
    saveData(signedIn(accounts.find(id)!))
    const page = await open(route, {}, { as: 'nobody' })
    const { value } = page.field(name)
    if (typed) await page.type(name, typed)
    goBack()
    await page.settle()
    if (value || typed) await page.tap('保留')
    return value
  }
  expect(await finds(3102, '盘点')).toBe('')
  expect(await finds(3103)).toBe('')
  expect(await finds(3102)).toBe('盘点')
  expect(await finds(3103, '回访')).toBe('')
  expect(await finds(3102)).toBe('')
  expect(await finds(3103)).toBe('回访')
  // as earlier versions of the app kept it
  write(key, { ...(read<object>(key) || {}), userId: undefined })
  expect(await finds(3103)).toBe('')
})
