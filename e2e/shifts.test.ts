import { randomUUID } from 'node:crypto'
import { expect, test } from 'vitest'
import { start } from './app'

const soon = { timeout: 30_000 }

test('a month of shifts is set for ten people and one day changed: board and worksheets agree', async () => {
  const world = randomUUID()
  const admin = await start({ as: 'storeAdmin', route: 'pages/singStore-scheduling/singStore-scheduling', world })
  const { page, tap, see } = admin
  const names = ['周敏', '陈思雨', '王璐', '阿依古丽·买买提江', '刘洋', '徐静怡', '沈嘉禾', '蒋文文', '方婷', '韩雪']
  await tap('批量排班')
  await see('批量排版')
  await tap('晚班', '选择美容师', ...names.slice(0, -1))
  // the list scrolls for the last one: where the finger comes down again in a hurry, another name lies by now
  await page.waitForTimeout(400)
  await tap(names.at(-1)!, '确认', '请选择排班日期', '下一步')

  const wheel = (at: number) => page.locator('.van-picker-column').nth(at)
  const turn = async (at: number, steps: number) => {
    for (let step = 0; step < Math.abs(steps); step++)
      await wheel(at).dispatchEvent('wheel', { deltaY: 50 * Math.sign(steps) })
  }
  const isDecember = (await wheel(1).locator('[class*=selected]').innerText()) === '12月'
  await turn(0, isDecember ? 1 : 0)
  await turn(1, isDecember ? -11 : 1)
  await tap('确定', '提交')
  await see('选择的排班时间段有冲突，请问是否进行覆盖？')
  await tap('确定')
  await see('批量排班成功！')

  await page.getByText('批量排版').waitFor({ state: 'detached' })
  // the year's turn cuts a week in two
  const first = async () => (await page.locator('.week .note').innerText()).split('～')[0]!
  do await tap('下一周')
  while (new Date(await first()).getDay() !== 1)
  const shifts = page.locator('.board .shift')
  await expect.poll(() => shifts.allInnerTexts(), soon).toEqual(Array(70).fill('晚班'))
  const days = await page.locator('.board header > :not(.corner)').allInnerTexts()
  const wednesday = days[2]!.slice(-5)
  await tap(`周敏 ${wednesday}`, '晚班 13:00-24:00', '早班 09:00-18:00', '确认排班')
  await see('排班成功')
  const plan = ['晚班', '晚班', '早班', '晚班', '晚班', '晚班', '晚班']
  await expect.poll(() => page.locator('.board > div').first().locator('.shift').allInnerTexts(), soon).toEqual(plan)

  const propData = { id: 3002, userType: 'technician' }
  const detail = await start({ as: 'storeAdmin', route: 'pages/staffManage/staff-detail', query: { propData }, world })
  await detail.see('周三')
  // on a Sunday it opens with the week to come
  const [, month, day] = (await first()).split('/').map(part => part.padStart(2, '0'))
  if (!(await detail.page.getByText(`-${month}-${day}～`).count())) await detail.tap('下一周')
  await expect.poll(() => detail.page.locator('.row .shift').allInnerTexts(), soon).toEqual(plan)

  const own = await start({ as: 'technician', route: 'pages/mine/worksheet/worksheet', world })
  await own.tap('下一周')
  await expect.poll(() => own.page.locator('.times > :nth-child(2)').allInnerTexts(), soon).toEqual(['班次', ...plan])
  expect([admin, detail, own].flatMap(({ faults }) => faults)).toEqual([])
})
