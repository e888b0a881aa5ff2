/*
 * Follows clues from writing to finishing, through the page as a company administrator would. One
 * is written with mentions, followed up and closed; one full of foreign markup is posted straight
 * to the API and then read, edited and saved; one is typed up to the limit on its length.
 */
import { expect, test } from 'vitest'
import { start } from './app'

const as = 'companyAdmin'

test('a member’s clue names what she may buy; it is followed up and finished', async () => {
  const { page, tap, type, see, faults } = await start({
    as,
    route: 'pages/cluePool/cluePool',
    query: { memberId: 501 },
  })
  await tap('添加线索')
  // The ampersand and the percent sign have a meaning of their own in URLs, so the title comes
  // back whole further down only if it is escaped wherever it travels in one.
  await type('线索的标题', '生日 & 换季 50%')
  const text = page.getByRole('textbox', { name: '内容' })
  await text.tap()
  await page.keyboard.type('想做@')
  for (const name of ['深层补水护理', '眼周护理']) await page.getByRole('button', { name }).tap()
  await tap('确定')
  await page.keyboard.type('，下周')
  await page.keyboard.press('Enter')
  await page.keyboard.type('带朋友来 @')
  await tap('关闭')
  // The typed @ is taken up by the first mention, so two choices give two signs and not three,
  // while the @ whose choice was closed stays as plain text. \s also accepts the no-break space
  // that editable elements may hold.
  expect(await text.innerText()).toMatch(/^想做@深层补水护理@眼周护理，下周\n+带朋友来\s@$/)
  await tap('跟进人')
  await type('请输入名称', '1358')
  await tap('陈思雨(13588210947)', '确定', '确定')

  await page.getByRole('tab', { name: '跟进中' }).tap()
  await tap('线索标题：生日 & 换季 50%')
  await see('想做@深层补水护理@眼周护理，下周')
  await tap('跟进')
  await type('输入跟进内容', '约了周五')
  await tap('已完成', '确定')
  await see('添加成功！')
  await see('约了周五')
  // The match is exact because 跟进 is also part of longer labels such as 跟进中. Only visible ones
  // count, so the wait ends as soon as none can be seen.
  await page.getByText('跟进', { exact: true }).filter({ visible: true }).waitFor({ state: 'detached' })
  await tap('返回')
  await page.getByText('线索标题：生日 & 换季 50%').waitFor({ state: 'detached' })
  await page.getByRole('tab', { name: '已完成' }).tap()
  await see('线索标题：生日 & 换季 50%')
  expect(faults).toEqual([])
})

test('nothing runs out of a clue that somebody else wrote, neither where it is read nor where it is edited', async () => {
  const { page, context, tap, see, faults } = await start({
    as,
    route: 'pages/cluePool/cluePool',
    query: { memberId: 501 },
  })
  const run = 'onclick="harm()" onload="harm()"'
  const data = {
    id: 9602,
    clueTitle: '外来的线索',
    clueContent: `<script>harm()</script><b style="color: red; background: url(/x)" ${run}>重点</b><svg ${run}></svg>
      <img src="/static-html/care.png" ${run}><a href="javascript:harm()">点这里</a><a href="https://files.test/care">护理须知</a>@{service=7001}`,
  }
  // The page is already open when this is posted, so the list has to be searched again below
  // before the clue can be tapped.
  await context.request.post(`${new URL(page.url()).origin}/api/ym/clue/update`, { data })
  /** What stands in the text, without the app's own labels. */
  const marks = (within: string) =>
    page
      .locator(within)
      .evaluate(text =>
        [...text.querySelectorAll('*:not(.mention)')].map(({ tagName, attributes }) =>
          [tagName, ...[...attributes].map(({ name, value }) => `${name}=${value}`)].join(' '),
        ),
      )
  // Script and svg are gone altogether, and so are the handlers. The b keeps its colour but loses
  // the background with a URL, and the first link loses its javascript address but not its text.
  // Any element left over would show up as one more entry.
  const harmless = ['B style=color: red', 'IMG src=/static-html/care.png', 'A', 'A href=https://files.test/care']

  await page.getByRole('button', { name: '搜索' }).tap()
  await tap('线索标题：外来的线索')
  await see('@深层补水护理')
  expect(await marks('dd.text')).toEqual(harmless)
  // it leads nowhere from inside the app
  await tap('护理须知')
  await tap('编辑')
  await see('线索编辑')
  await page.getByRole('textbox', { name: '内容' }).getByText('@深层补水护理').waitFor()
  expect(await marks('[role=textbox]')).toEqual(harmless)
  // what nobody has touched is saved as it was
  const [saved] = await Promise.all([
    page.waitForRequest(request => request.url().endsWith('/clue/update')),
    tap('确定'),
  ])
  expect(saved.postDataJSON().clueContent).toContain('<a href="https://files.test/care">护理须知</a>')
  // the browser also reports handlers that the cleaner reads in a document of its own, where none can run
  expect(faults.filter(fault => !fault.startsWith('Executing inline event handler'))).toEqual([])
})

test('a clue’s text takes so many letters, also out of an input method, and making them bold takes none away', async () => {
  const { page, context, see, faults } = await start({
    as,
    route: 'pages/cluePool/create/create',
    query: { userId: 501 },
  })
  const text = page.getByRole('textbox', { name: '内容' })
  await text.tap()
  await page.keyboard.insertText('补水'.repeat(499))
  const phone = await context.newCDPSession(page)
  await phone.send('Input.imeSetComposition', { text: 'huli', selectionStart: 4, selectionEnd: 4 })
  await see('1002/1000')
  // 499 pairs make 998 letters, and the four of the open composition bring them to 1002. The
  // committed text replaces those four with three, which would make 1001, so the last letter is
  // cut and the text ends in 护理.
  await phone.send('Input.insertText', { text: '护理卡' })
  await see('1000/1000')
  await page.keyboard.press('Control+A')
  await page.keyboard.press('Control+B')
  await text.locator('b').waitFor()
  await see('1000/1000')
  expect(await text.innerText()).toMatch(/^补水.*补水护理$/)
  expect(faults).toEqual([])
})
