import { expect, test } from 'vitest'
import { open } from '#demo/kit/testing'

const route = 'pages/bookPanel/config/config'
const techList = [
  { scheduleStaff: 1, techName: '周敏', isSelect: true },
  { scheduleStaff: 2, techName: '陈思雨', isSelect: false },
]
const chosen = (technicians: unknown) =>
  (technicians as typeof techList).filter(({ isSelect }) => isSelect).map(({ techName }) => techName)

test('it starts from what the board shows, and the board follows each tap', async () => {
  const page = await open(route, { techList, timeType: 60, rangeList: '' })
  const ranges = ['上午（12:00之前）', '下午（12:00～18:00）', '晚上（18:00之后）']
  expect(page.ticked).toEqual(['一个小时', ...ranges, '周敏'])

  const board = () => {
    const [name, step, technicians] = page.handedBack.at(-1)!
    return [name, step, chosen(technicians)]
  }
  await page.tap('全选')
  expect(board()).toEqual(['updateBoard', '60', ['周敏', '陈思雨']])
  await page.tap('周敏')
  expect(page.ticked).not.toContain('全选')
  expect(board()).toEqual(['updateBoard', '60', ['陈思雨']])
  await page.tapAll('周敏', '全选')
  expect(board()).toEqual(['updateBoard', '60', []])
  await page.tap('半个小时')
  expect(board()).toEqual(['updateBoard', '30', []])

  await page.tap('下午')
  const [name, given] = page.handedBack.at(-1)!
  expect(name).toBe('updateRange')
  expect(given).toMatchObject([{ isSelect: true }, { isSelect: false }, { isSelect: true }])
})

test('parts of the day that are hidden already stay so', async () => {
  const rangeList = [{ name: '上午', start: '00:00', end: '12:00', isSelect: false }]
  const page = await open(route, { techList, timeType: '30', rangeList })
  expect(page.ticked).toEqual(['半个小时', '周敏'])
})
