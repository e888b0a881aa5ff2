import { expect, test } from 'vitest'
import { openPopup } from '#demo/kit/holder'
import { bodiesOf, open } from '#demo/kit/testing'
import customerGroupList from '@/business/member/list/customerGroupList.vue'
import { addMemberLog } from '@/common/net/generalApi'
import { queryIndexGroupDetail } from '@/common/net/memberRecordApi'

const route = 'pages/singStore-member/customerGroup/customerGroup'
const asked = { id: '71', current: '1', size: '10', getCustomerTag: 'true' }

test('a group’s members are searched, and noted about from their own cards', async () => {
  const page = await open(route, { id: 71, name: '冬日焕新回访' })
  await page.type('输入客户名称/手机号码搜索', '何丽华')
  await page.tap('搜索')
  expect(bodiesOf(queryIndexGroupDetail)).toEqual([
    { ...asked, keyWord: '' },
    { ...asked, keyWord: '何丽华' },
  ])
  expect([page.has('冬日焕新回访'), page.has('林晓燕')]).toEqual([true, false])
  await page.tap('更多操作')
  expect([page.has('编辑标签'), page.has('服务日志')]).toEqual([true, false])
  await page.tap('日志')
  await page.type('来点沟通记录描述吧～', '下周再约')
  await page.tap('确认记录')
  expect(bodiesOf(addMemberLog)).toEqual([{ customerId: 502, content: '下周再约' }])
})

test('a member’s groups come with how many there are in each', async () => {
  const { page } = await openPopup(customerGroupList, { memberId: 504 })
  expect(page.text).toBe('冬日焕新回访描述：做过补水护理，三个月没有再来4人生日关怀描述：--14人')
  await page.tap('生日关怀')
  expect([page.route, page.query]).toEqual([route, { id: '72', name: '生日关怀' }])
})
