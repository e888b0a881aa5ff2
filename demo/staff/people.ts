/*
 * Holds the accounts of everybody who works here and signs them in. A login finds accounts by name
 * or phone, checks the password or the code, and passes the chosen one to signedIn, which refuses
 * locked accounts and works out permissions from roles where the account has none of its own. The
 * id inside the token leads me back to the account on later requests. Other modules use the same
 * table for writers, staff and figures.
 */
import type { CompanyUserLoginVo } from '@/common/handler/userDataHandler'
import {
  appLogout,
  changeUserLogin,
  companyUserLogin,
  findSameMobilePhoneUser,
  findSameMobilePhoneUserNoToken,
  login,
} from '@/common/net/generalApi'
import type { Flag, Id } from '@/common/net/records/common'
import type { Visits } from '../kit'
import { answer, caller, refuse, table } from '../kit/server'
import p1 from '../pictures/p1.svg?inline'
import p2 from '../pictures/p2.svg?inline'
import p3 from '../pictures/p3.svg?inline'
import { ago as hoursAgo } from '../store/openingHours'
import { companyOf } from '../store/stores'
import { companyCodes, fewCodes, staffCodes } from './permissions'
import { ADMINISTRATOR, BEAUTICIAN, permissionsOf } from './roles'

/** Who works here. All of them can sign in with the same password, or with the code 123456. */

export const PASSWORD = 'demo2026'
export const CODE = '123456'

export interface Account {
  id: number
  /** What they sign in by; lists show the real name. */
  name: string
  realName: string
  mobilePhone: string
  type: string
  avatar?: string
  companyId: number
  /**
   * Company ids from the top down, ending in the account's own companyId.
   */
  companyCode: string
  /** What their roles allow, joined by commas, unless they have codes of their own. */
  roleIds?: string
  /**
   * When present these replace what the roles allow; the two are not added up. Even an empty list
   * counts as present.
   */
  permissions?: string[]
  storeOperatorFlag?: number
  /** Where it isn't the usual one. */
  password?: string
  sex?: Flag
  birthday?: string
  email?: string
  /** 1: has left. */
  jobStatus?: 0 | 1
  /**
   * Checked by signedIn, so it stops login, companyUserLogin and changeUserLogin alike.
   */
  isLocked?: boolean
  /** Old records still name them. */
  isDeleted?: boolean
  loginTime?: string
  gradeId?: Id
  /** Ids of service items, joined by commas. */
  skillIds?: string
  /** Of 5. */
  score?: number
  /** 0 at work, 1 on leave, 3 gone home. */
  workState?: number
  remark?: string
}

/**
 * Only what can't be computed from the id is written here; accounts turns each row into a full
 * record.
 */
const colleagues: [id: number, type: string, name: string, realName: string, phone: string, avatar?: string][] = [
  [3102, 'technician', 'chensiyu', '陈思雨', '13588210947', p1],
  [3103, 'technician', 'wanglu', '王璐', '13777805512'],
  [3104, 'technician', 'ayiguli', '阿依古丽·买买提江', '13957100218', p3],
  [3105, 'technician', 'liuyang', '刘洋', ''],
  [3106, 'technician', 'xujingyi', '徐静怡', '15067133820', p1],
  [3107, 'technician', 'shenjiahe', '沈嘉禾', '13606529918'],
  [3108, 'technician', 'jiangwenwen', '蒋文文', '15858164407'],
  [3109, 'technician', 'fangting', '方婷', '13732201186', p2],
  [3110, 'technician', 'hanxue', '韩雪', '13819145563'],
  [3201, 'mentor', 'suwanqing', '苏婉清', '13958036612', p3],
  [3202, 'mentor', 'tangying', '唐颖', '13516705538'],
  [3301, 'consultant', 'yezhiqiu', '叶知秋', '13867441209', p1],
  [3302, 'consultant', 'gupan', '顾盼', '15257191126'],
  [3303, 'consultingDirector', 'songyawen', '宋雅雯', '13605718890', p2],
  [3307, 'technician', 'baiwei', '白薇', '13805710035'],
  // two of one name
  [3309, 'technician', 'baiwei2', '白薇', '13805710037', p2],
  [3308, 'mentor', 'luoyiming', '罗一鸣', '13805710036'],
  [3401, 'technician', 'fengxiao', '冯晓', '13900139021'],
  [3402, 'mentor', 'chengxi', '程曦', '13900139022'],
]
/** Most work in the first store. */
const elsewhere: Record<number, number> = { 3307: 35, 3308: 35, 3309: 35, 3401: 12, 3402: 12 }

/** 蒋文文, 顾盼 and 王璐. */
export const LOCKED = 3108
export const LEFT = 3302
/**
 * Takes effect only for a technician, because workState is set for no other type of colleague.
 */
export const ON_LEAVE = 3103

/**
 * The first five are written out because their rights and companies matter one by one; colleagues
 * supplies the rest.
 */
export const accounts = table<Account>(() => [
  {
    id: 3001,
    name: 'linxi',
    realName: '林夕',
    mobilePhone: '13800138000',
    type: 'storeAdmin',
    companyId: 34,
    companyCode: '0,12,34',
    roleIds: `${ADMINISTRATOR}`,
    permissions: staffCodes,
  },
  {
    id: 3002,
    name: 'zhoumin',
    realName: '周敏',
    mobilePhone: '13800138000',
    type: 'technician',
    avatar: p2,
    companyId: 34,
    companyCode: '0,12,34',
    roleIds: `${ADMINISTRATOR},${BEAUTICIAN}`,
    permissions: staffCodes,
    sex: '0',
    loginTime: hoursAgo(2),
    gradeId: 2,
    skillIds: '7001,7003,7012',
    score: 4.8,
    remark: '从业 9 年，擅长敏感肌护理。',
  },
  {
    id: 3003,
    name: 'gaoyuan',
    realName: '高远',
    mobilePhone: '13900139000',
    type: 'companyAdmin',
    companyId: 12,
    companyCode: '0,12',
    permissions: companyCodes,
    sex: '1',
  },
  {
    id: 3004,
    name: 'heqing',
    realName: '何青',
    mobilePhone: '13805710041',
    type: 'storeAdmin',
    companyId: 39,
    companyCode: '0,12,39',
    permissions: fewCodes,
  },
  {
    id: 3005,
    name: 'sunyue',
    realName: '孙悦',
    mobilePhone: '13805710041',
    type: 'storeAdmin',
    companyId: 41,
    companyCode: '0,12,41',
    roleIds: `${ADMINISTRATOR}`,
    permissions: staffCodes,
    storeOperatorFlag: 1,
  },
  ...colleagues.map(([id, type, name, realName, mobilePhone, avatar]) => {
    // 3307 works in 35, while 3102 isn't listed in elsewhere and falls to 34.
    const companyId = elsewhere[id] ?? 34
    // 12 is itself the parent in the path, so its people get 0,12 and not 0,12,12.
    const companyCode = companyId === 12 ? '0,12' : `0,12,${companyId}`
    // Values follow from the id, so they vary between people but stay the same on each start,
    // apart from loginTime, which counts back from now. For 3103 the birth year ends in 3, the
    // month is 08 and the day 12; the grade is 2, the skills are 7003 and 7012, the score is 1.
    // Months stay within 01 to 09 and days within 10 to 16, so every birthday exists. 3105 and
    // 3110 divide by 5 and have gone home. For other types the spread of false adds nothing.
    return {
      id,
      type,
      name,
      realName,
      mobilePhone,
      avatar,
      companyId,
      companyCode,
      roleIds: `${type === 'technician' ? BEAUTICIAN : ADMINISTRATOR}`,
      sex: id === 3308 ? 1 : 0,
      birthday: `199${id % 10}-0${(id % 9) + 1}-1${id % 7}`,
      email: `${name}@example.com`,
      loginTime: hoursAgo((id % 13) * 10),
      jobStatus: id === LEFT ? 1 : 0,
      isLocked: id === LOCKED,
      ...(type === 'technician' && {
        gradeId: (id % 3) + 1,
        skillIds: ['7001', '7003,7012', ''][id % 3],
        score: id % 6,
        workState: id === ON_LEAVE ? 1 : id % 5 ? 0 : 3,
      }),
    } satisfies Account
  }),
])

/** What signing in answers: the token is the account's id, so that every later request tells who asks. */
export function signedIn(account: Account): CompanyUserLoginVo {
  // Stands before anything is built, and relies on refuse not returning.
  if (account.isLocked) refuse('账号已被锁定，请联系管理员')
  // The default applies only where permissions is undefined: 3001 keeps its own codes despite its
  // role, while 3102 gets those of role 302. Password is taken out so that it doesn't end up in
  // companyUserVo.
  const { permissions = permissionsOf(account.roleIds), password, ...companyUserVo } = account
  const promotionCode = `HJMF${account.id}`
  // A company that can't be found leaves companyVo without a name but doesn't stop the login.
  return {
    token: `demo-${account.id}`,
    companyUserVo: { ...companyUserVo, companyVo: { name: companyOf(account.companyId)?.name }, promotionCode },
    permissions,
  }
}

/**
 * The token demo-3002 becomes the string 3002 for the lookup; a request that leads to no account
 * gets 401.
 */
export const me = () => accounts.find(caller().replace('demo-', '')) ?? refuse('请先登录', 401)

/**
 * An account without a password of its own opens with the common one; leaving the password out
 * never opens any.
 */
export const opens = (account: Account, password?: string) => password === (account.password ?? PASSWORD)

answer(login, ({ userName, password }) => {
  // A deleted name gets the same answer as one that never existed.
  const account = accounts.rows.find(one => one.name === userName && !one.isDeleted)
  return account && opens(account, password) ? signedIn(account) : refuse('账号密码错误')
})

/** A name or a phone number, which several accounts may share. */
const answering = (to: string) =>
  accounts.rows.filter(one => !one.isDeleted && (one.name === to || one.mobilePhone === to))

answer(companyUserLogin, ({ account, password, verifyCode, loginUserId }) => {
  // An absent or empty code passes this line and leaves the decision to the password.
  if (verifyCode && verifyCode !== CODE) refuse('验证码错误')
  // A correct code accepts every account that answers to the name or number, even if their
  // passwords differ.
  const found = answering(account).filter(one => verifyCode || opens(one, password))
  // Only several matches need loginUserId. For the number shared by 3001 and 3002, a first call
  // without it gets both in satisfyUserList, and a second one with 3002 signs that account in.
  const user = found.length > 1 ? found.find(one => one.id === loginUserId) : found[0]
  if (user) return { companyUserLoginVo: signedIn(user) }
  return found.length ? { satisfyUserList: found } : refuse('账号密码错误')
})

answer(findSameMobilePhoneUserNoToken, ({ mobilePhone }) => answering(mobilePhone))
answer(findSameMobilePhoneUser, ({ mobilePhone }) => answering(mobilePhone))
// Moves the caller to another account by handing out that account's token, so me answers
// differently afterwards.
answer(changeUserLogin, ({ targetUserId }) => signedIn(accounts.find(targetUserId) ?? refuse('账号不存在')))
// No session is kept here, so there is nothing to end.
answer(appLogout, () => undefined)

export const visits: Visits = {
  'pages/splash/splash': { as: 'nobody' },
  'pages/singStore-login/index': { as: 'nobody' },
  'pages/login/login': { as: 'nobody' },
  'pages/singStore-home/change-account': {},
}
