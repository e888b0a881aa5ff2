import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { memberTreatmentCardChanage, memberTreatmentCardServiceConsume, swivelClamp } from '@/common/net/generalApi'
import { updateSmartRecommendRecord } from '@/common/net/memberRecordApi'
import { goBack, pageAt } from '@/shell/pages'

test('what was done about a recommendation is told under the name of whoever did it', async () => {
  const member = { id: 501, name: '林晓燕' }
  const page = await open(
    'pages/member/memberSmartRecommendRecord/memberSmartRecommendRecord',
    { member },
    { as: 'companyAdmin' },
  )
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

const openCards = () => open('pages/member/memberOperCareRecord', { memberId: 502 }, { as: 'companyAdmin' })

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
  expect([page.has('可能已经耗卡'), sent(memberTreatmentCardServiceConsume).length]).toEqual([true, 1])
  await page.tap('继续')
  expect([page.toast, sent(memberTreatmentCardServiceConsume).length]).toEqual(['耗卡成功', 2])
})
