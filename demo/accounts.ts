import { changeUserLogin, findSameMobilePhoneUser } from '@/common/net/generalApi'
import type { Visits } from './kit'
import { answer, refuse } from './kit/server'
import { accounts, signedIn } from './people'

/** Whoever has several accounts on one phone number goes from one to the other. */

answer(findSameMobilePhoneUser, ({ mobilePhone }) => accounts.rows.filter(one => one.mobilePhone === mobilePhone))
answer(changeUserLogin, ({ targetUserId }) => signedIn(accounts.find(targetUserId) ?? refuse('账号不存在')))

export const visits: Visits = {
  'pages/singStore-home/change-account': {},
  'pages/singStore-home/bannerList/bannerList': {},
  'pages/singStore-staging/index': {},
  'pages/singStore-mine/index': {},
  'pages/singStore-mine/set': {},
}
