import { expect, test } from 'vitest'
import { inTurn } from '#demo/kit/inTurn'
import { open, sent } from '#demo/kit/testing'
import { accounts, signedIn } from '#demo/staff/people'
import { appLogout } from '@/common/net/generalApi'
import { listenToBusiness, mqtt_Client } from '@/common/net/mqtt'
import { openPage, read, tabPages, topPage, write } from '@/shell'
import { phone } from '@/shell/phone/doubles'
import { finishSignIn, signOut } from './finishSignIn'
import { checkToHome } from './permissions'
import { refreshPushId } from './pushId'

test('whoever signs in finds nothing of the account before', async () => {
  await open('pages/mine/set', {}, { as: 'companyAdmin' })
  await checkToHome()
  listenToBusiness()
  write('email', 'gaoyuan@halvenor.test')
  expect([tabPages.length, mqtt_Client]).toEqual([1, expect.any(Promise)])
  await finishSignIn(signedIn(accounts.find(3002)!))
  expect([tabPages.length, mqtt_Client, read('email'), read('userId')]).toEqual([0, undefined, '', 3002])
})

test('whoever signs in next gets tab pages of their own', async () => {
  const user = signedIn(accounts.find(3001)!)
  await finishSignIn(user)
  await checkToHome()
  const before = topPage()
  await finishSignIn(user)
  await checkToHome()
  expect(topPage()).toMatchObject({ route: before?.route })
  expect(topPage()).not.toBe(before)
})

test('a late answer makes nobody another user who has gone on; one that came in time leads home', async () => {
  const [user, other] = [3001, 3002]
  const page = await open('pages/mine/mine')
  /** Signs in as the other one, as soon as it is answered. */
  async function begin() {
    let answer = () => {}
    const answered = new Promise<void>(resolve => {
      answer = resolve
    })
    void inTurn(
      () => answered,
      () => finishSignIn(signedIn(accounts.find(other)!)),
      checkToHome,
    )
    await page.settle()
    return answer
  }
  const late = await begin()
  await openPage('pages/mine/set')
  late()
  await page.settle()
  expect([read('userId'), page.route]).toEqual([user, 'pages/mine/set'])

  const inTime = await begin()
  inTime()
  await page.settle()
  expect(read('userId')).toBe(other)
  expect(tabPages.map(({ route }) => route)).toEqual([page.route])
})

test('signing out asks first; then the server learns who goes, and the sign-in is gone', async () => {
  write('unipush-cid', 'push-1')
  const page = await open('pages/mine/mine')
  for (const [answer, route] of [
    ['取消', 'pages/mine/mine'],
    ['确定', 'pages/singStore-login/index'],
  ] as const) {
    expect(sent(appLogout)).toEqual([])
    expect(read('token_key')).toBe('demo-3001')
    void signOut()
    await page.settle()
    await page.tap(answer)
    expect(page.route).toBe(route)
  }
  expect(sent(appLogout)).toEqual([[{ userId: '3001', cid: 'push-1' }]])
  expect([read('token_key'), read('userInfo'), read('userId')]).toEqual(['', '', 3001])
})

test('the push id is the last that the phone could tell', async () => {
  await refreshPushId()
  phone.pushClientId.mockResolvedValue('push-2')
  await refreshPushId()
  phone.pushClientId.mockRejectedValue(new Error('no push service'))
  await refreshPushId()
  expect(read('unipush-cid')).toBe('push-2')
})
