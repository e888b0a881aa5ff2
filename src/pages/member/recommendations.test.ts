import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import {
  getMemberTreatmentCard,
  memberTreatmentCardChanage,
  memberTreatmentCardServiceConsume,
  sendCoupon,
  swivelClamp,
} from '@/common/net/generalApi'
import { geSmartRecommendRecord, updateSmartRecommendRecord } from '@/common/net/memberRecordApi'
import { backKey, goBack, pageAt } from '@/shell'

const openRecommendations = () =>
  open(
    'pages/member/memberSmartRecommendRecord/memberSmartRecommendRecord',
    { member: { id: 501, name: '林晓燕' } },
    { as: 'companyAdmin' },
  )

test('what was done about a recommendation is told under the name of whoever did it', async () => {
  const page = await openRecommendations()
  await page.tap('给ta优惠券')
  expect([page.route, page.query]).toEqual(['pages/member/giveCoupon/giveCoupon', { memberId: '501', fromRe: 'true' }])
  const below = pageAt(1)!.offers as { updateSmartRecommendRecord(way: string): void }
  below.updateSmartRecommendRecord('给ta送优惠券')
  goBack()
  await page.settle()
  expect(bodiesOf(updateSmartRecommendRecord)).toMatchObject([
    { handlerId: 3003, handlerName: '高远', handlerWay: '给ta送优惠券' },
  ])
  await page.tap('已处理')
  await page.tap('点击查看>>')
  expect(page.has('高远给ta送优惠券')).toBe(true)
})

test('a recommendation is done also where the coupons are only confirmed after the user has left', async () => {
  const page = await openRecommendations()
  await page.tap('给ta优惠券')
  fail(sendCoupon, { delay: 12_000 })
  await page.tapAll('发送', '确定')
  await page.wait(10_000)
  backKey()
  await page.settle()
  expect([page.has('问候一下ta'), sent(updateSmartRecommendRecord)]).toEqual([true, []])
  await page.wait(2000)
  expect(bodiesOf(updateSmartRecommendRecord)).toMatchObject([{ handlerWay: '给ta送优惠券' }])
})

test('an answer without recommendations doesn’t count as none', async () => {
  const page = await openRecommendations()
  expect(page.has('智能推荐(11)')).toBe(true)
  fail(geSmartRecommendRecord, { sends: 'data null' })
  await page.tap('智能推荐(11)')
  expect(page.has('智能推荐(11)')).toBe(true)
})

const openCards = () => open('pages/member/memberOperCareRecord', { memberId: 502 }, { as: 'companyAdmin' })

test('pulling the list down ends the search', async () => {
  const page = await openCards()
  const hint = '请输入卡名称/会员名称/联系电话'
  await page.type(hint, '店庆')
  await page.tap('搜索')
  const list = document.querySelector('.frame:not(.covered) .pull')!
  for (const [type, clientY] of Object.entries({ touchstart: 100, touchmove: 200, touchend: 0 }))
    list.dispatchEvent(Object.assign(new Event(type), { touches: [{ clientX: 0, clientY }] }))
  await page.wait(0)
  expect([page.field(hint).value, bodiesOf(getMemberTreatmentCard).at(-1)?.keyword]).toEqual(['', ''])
})

test('a card is changed for another once one is chosen, with what there is to pay', async () => {
  const page = await openCards()
  await page.tapAll('转卡', '确定')
  expect([page.toast, sent(memberTreatmentCardChanage)]).toEqual(['请选择新项目卡', []])
  await page.tap('请选择项目卡')
  const [first, second] = [...document.querySelectorAll<HTMLElement>('.mask:last-child .body > button')]
  first!.click()
  await page.settle()
  expect(page.text).toMatch(/\((补差价[\d.]+元|无需补差价)\)/)
  // without an answer about this card nothing is promised
  fail(swivelClamp, { status: 500 })
  await page.tap(first!.textContent!)
  await page.tap(second!.textContent!)
  expect(page.has('补差价')).toBe(false)
  await page.tap('确定')
  expect([page.toast, sent(memberTreatmentCardChanage).length]).toEqual(['转卡成功', 1])
})

test('a service is used up with the pick; after a lost answer not a second time without a question', async () => {
  const page = await openCards()
  async function use() {
    await page.tap('耗卡')
    document.querySelector<HTMLElement>('.mask:last-child .body > button')!.click()
    await page.settle()
  }
  fail(memberTreatmentCardServiceConsume, 'silent')
  await use()
  await page.wait(60_000)
  fail(memberTreatmentCardServiceConsume, null)
  await use()
  expect([page.has('上次提交没有收到回应'), sent(memberTreatmentCardServiceConsume).length]).toEqual([true, 1])
  await page.tap('继续')
  expect([page.toast, sent(memberTreatmentCardServiceConsume).length]).toEqual(['耗卡成功', 2])
})
