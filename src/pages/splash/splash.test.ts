import { describe, expect, test } from 'vitest'
import { adverts } from '#demo/home/adverts'
import { fail, open, sent } from '#demo/kit/testing'
import { getAdMobileConfig, login } from '@/common/net/generalApi'
import { read, stack, write } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const SPLASH = 'pages/splash/splash'
const SIGN_IN = 'pages/singStore-login/index'

describe('with an account that has signed in before', () => {
  async function start(account: string, password: string) {
    write('account', account)
    await phone.putCredential('password', password)
    return open(SPLASH)
  }

  test('it signs in again, and everything on the phone is its own', async () => {
    const page = await start('zhoumin', 'demo2026')
    write('userId', 3001)
    write('realName', '林夕')
    await page.wait(1900)
    expect(sent(login)).toEqual([])
    await page.wait(100)
    expect(sent(login)).toMatchObject([[{ userName: 'zhoumin', password: 'demo2026' }]])
    expect([read('userId'), read('realName'), read('user_name_key')]).toEqual([3002, '周敏', 'zhoumin'])
    expect(page.route).toBe('pages/beautician-home/index')
    // nor does the start's own patience end it
    await page.wait(10_000)
    expect(page.route).toBe('pages/beautician-home/index')
  })

  test('without its password the sign-in page opens, and nothing is asked', async () => {
    const page = await start('zhoumin', '')
    await page.wait(2000)
    expect([page.route, sent(login)]).toEqual([SIGN_IN, []])
  })

  test.each([
    [{ msg: '账号已停用' }, '账号已停用'],
    ['silent', ''],
    ['empty', '网络开小差啦，请稍后再试'],
  ] as const)('a failure (%o) leads to the sign-in page', async (how, toast) => {
    const page = await start('zhoumin', 'demo2026')
    fail(login, how)
    await page.wait(2000)
    expect([page.route, page.toast]).toEqual([SIGN_IN, toast])
  })
})

test.each([
  ['sign-in', login, 'storeAdmin'],
  ['adverts', getAdMobileConfig, 'nobody'],
] as const)('a server that leaves the %s unanswered keeps nobody waiting', async (_, endpoint, as) => {
  write('account', 'linxi')
  await phone.putCredential('password', 'demo2026')
  fail(endpoint, 'hangs')
  const page = await open(SPLASH, {}, { as })
  await page.wait(11_000)
  expect([page.route, sent(endpoint).length]).toEqual([SPLASH, 1])
  await page.wait(1000)
  expect(page.route).toBe(SIGN_IN)
})

describe('with nobody signed in', () => {
  const slides = (count: number) => Array.from({ length: count }, (_, at) => ({ media: `${at}.png`, action: 3 }))
  const start = () => open(SPLASH, {}, { as: 'nobody' })

  test.each([
    [0, 3000],
    [1, 3000],
    [3, 4000 + 4000 + 3000],
  ])('%i adverts stay for %i ms', async (count, ms) => {
    adverts.value[1] = count ? [{ id: 801, adMobileConfigResVos: slides(count) }] : []
    const page = await start()
    for (let waited = 0; waited < ms - 1000; waited += 1000) await page.wait(1000)
    expect(page.route).toBe(SPLASH)
    await page.wait(1000)
    expect(page.route).toBe(SIGN_IN)
  })

  test('a refusal says why, and the sign-in page opens all the same', async () => {
    fail(getAdMobileConfig, { msg: '系统繁忙' })
    const page = await start()
    expect(page.toast).toBe('系统繁忙')
    await page.wait(3000)
    expect(page.route).toBe(SIGN_IN)
  })

  test('whoever reads what a slide has opened is left in peace, and has 3 seconds when back', async () => {
    adverts.value[1] = [{ id: 801, adMobileConfigResVos: [{ media: 'a.png', action: 2, toUrl: 'a.mp4?b=1&c=2' }] }]
    const page = await start()
    await page.wait(2000)
    await page.tap('广告1')
    expect([page.route, page.query]).toEqual(['pages/videoPage/videoPage', { url: 'a.mp4?b=1&c=2' }])
    await page.wait(9000)
    await page.tap('返回')
    await page.wait(2900)
    expect(page.route).toBe(SPLASH)
    await page.wait(100)
    expect(page.route).toBe(SIGN_IN)
  })

  test('skipping in haste opens one sign-in page', async () => {
    const page = await start()
    page.find('跳过').click()
    await page.tap('跳过')
    expect(stack.map(({ route }) => route)).toEqual(['pages/opener', SIGN_IN])
  })
})
