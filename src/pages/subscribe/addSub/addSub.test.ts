import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import {
  addTechOccupied,
  bookingDashboard,
  bookingDashChange,
  createBoard,
  inWorkTech,
} from '@/common/net/bookingBoardApi'
import { goBack, read } from '@/shell'

const route = 'pages/subscribe/addSub/addSub'
const list = 'pages/subscribe/subscribe'

const chooseTime = (page: Screen, ...times: string[]) => page.tapAll('预约时间', '明天', ...times, '确认')

test('a booking is made of what was chosen, once however often 提交 is tapped', async () => {
  const page = await open(route)
  await page.tap('提交')
  expect(sent(createBoard)).toEqual([])

  await chooseTime(page, '10:00')
  expect(page.has('2026-12-23 10:00 ~ 2026-12-23 10:30')).toBe(true)
  await page.tapAll('选择客户', '何丽华', '确认')
  await page.tapAll('选择美容师', '周敏')
  expect(bodiesOf(inWorkTech)).toMatchObject([{ bookDate: '2026-12-23', bookTime: '10:00', storeId: '34' }])
  await page.tapAll('选择服务项目', '平台的所有服务项目', '美团', '深层补水护理', '眼周护理', '确认')
  expect(page.has('深层补水护理-¥398')).toBe(true)
  await page.type('添加备注', '怕冷 & 对香味过敏')
  page.find('提交').click()
  await page.tap('提交')

  expect(bodiesOf(createBoard)).toEqual([
    {
      bookDate: '2026-12-23',
      bookTime: '10:00',
      bookingTime: '2026-12-23 10:00',
      bookOverTime: '2026-12-23 10:30',
      customerCount: 1,
      customerIds: [502],
      itemIds: '7001,7003',
      remark: '怕冷 & 对香味过敏',
      techId: 3002,
      storeId: 34,
      source: 'meituan',
      $source: '美团',
    },
  ])
  expect([page.toast, read('subscribeFirst')]).toEqual(['预约成功', 1])
  await page.tap('提交')
  await page.wait(1000)
  expect([page.route, sent(createBoard).length]).toEqual([list, 1])
})

test('a saved booking is changed by what the user changes, and by nothing else', async () => {
  const page = await open(route, { id: 6604, timeType: '30' })
  expect(page.has('修改预约') && page.find('增加').matches(':disabled')).toBe(true)
  await page.tapAll('预约时间', '18:00', '确认')
  await page.tapAll('请选择', '何丽华', '欧阳若曦')
  expect(page.ticked).toHaveLength(1)
  await page.tapAll('确认', '提交')
  expect(bodiesOf(bookingDashChange)).toEqual([
    {
      id: '6604',
      bookDate: '2026-12-22',
      bookTime: '16:30',
      bookingTime: '2026-12-22 16:30',
      bookOverTime: '2026-12-22 18:00',
      customerCount: 1,
      customerId: 503,
      itemIds: '7001',
      remark: '对香味过敏 & 怕冷，空调调到 26°#2 号房',
      techId: 3002,
      storeId: 34,
      source: 'meituan',
      $source: '美团',
    },
  ])
  expect(page.toast).toBe('修改成功')
})

test('提交并继续 goes on with a new booking', async () => {
  const page = await open(route, { id: 6604 })
  await page.tap('提交并继续')
  expect(page.has('新增预约') && !page.has('林晓燕') && !page.has('16:30')).toBe(true)
  await chooseTime(page, '10:00')
  await page.tapAll('增加', '提交并继续')
  expect(bodiesOf(createBoard)).toMatchObject([{ customerCount: 2, customerIds: [], itemIds: '', remark: '' }])
  goBack()
  expect(page.route).toBe('pages/opener')
})

test('a technician keeps a time of their own free', async () => {
  const page = await open(route, {}, { as: 'technician' })
  await page.tap('创建占用')
  expect(page.has('预约美容师')).toBe(false)
  await page.tapAll('占用时间', '明天', '10:00', '11:30', '确认')
  await page.type('添加备注', '体检')
  await page.tap('提交并继续')
  expect(bodiesOf(addTechOccupied)).toEqual([
    {
      bookDate: '2026-12-23',
      bookTime: '10:00:00',
      bookingTime: '2026-12-23 10:00',
      bookOverTime: '2026-12-23 11:30',
      techId: 3002,
      remark: '体检',
      storeId: 34,
    },
  ])
  expect(page.toast).toBe('占用成功')
  // the other tab still has the time, which is nothing to ask about
  goBack()
  expect(page.route).toBe('pages/opener')
})

test('a booking that was begun before a time was kept free is asked for', async () => {
  const page = await open(route, {}, { as: 'technician' })
  await page.type('添加备注', '靠窗')
  await page.tapAll('创建占用', '占用时间', '明天', '10:00', '确认', '提交并继续')
  goBack()
  await page.settle()
  expect([page.route, page.has('您填写的内容还未保存，是否保留此次填写的内容？')]).toEqual([route, true])
})

test('an occupied time is changed in its own store; one that is over is told and stays', async () => {
  const page = await open(route, { id: 6608 }, { as: 'companyAdmin' })
  expect(page.has('2026-12-22 12:30:00 ~ 2026-12-22 13:30:00')).toBe(true)
  await page.tap('提交')
  expect([page.toast, sent(addTechOccupied).length]).toEqual(['占用开始日期时间必须大于今天时间！', 0])
  await page.tapAll('占用时间', '明天', '15:00', '确认', '预约美容师', '徐静怡', '提交')
  expect(bodiesOf(addTechOccupied)).toMatchObject([
    { id: '6608', storeId: 34, techId: 3106, bookTime: '15:00:00', remark: '设备保养' },
  ])
  expect(page.toast).toBe('修改成功')
})

test('while a booking is changed, the other tab keeps a time free without touching it', async () => {
  const page = await open(route, { id: 6604 })
  await page.tapAll('创建占用', '占用时间', '明天', '10:00', '确认', '预约美容师', '徐静怡', '提交并继续')
  const [occupied] = bodiesOf(addTechOccupied)
  expect([page.toast, page.has('新增预约'), occupied]).toMatchObject(['占用成功', true, { techId: 3106 }])
  expect(occupied).not.toHaveProperty('id')
  await page.tapAll('创建预约', '提交')
  expect(bodiesOf(bookingDashChange)).toMatchObject([{ id: '6604', bookingTime: '2026-12-22 16:30', customerId: 501 }])
})

test('several customers get whoever is free', async () => {
  const page = await open(route)
  await page.tap('选择美容师')
  expect(page.toast).toBe('先请选择预约时间')
  await chooseTime(page, '10:00')
  await page.tapAll('选择美容师', '周敏', '增加')
  expect([page.toast, page.has('周敏')]).toEqual(['选择多个客户技师将自动分配', false])
  await page.tapAll('减少', '选择美容师', '周敏')
  await page.tapAll('选择客户', '何丽华', '欧阳若曦', '确认')
  expect([page.field('预约人数').value, page.find('减少').matches(':disabled'), page.has('周敏')]).toEqual([
    '2',
    true,
    false,
  ])
  await page.tap('选择美容师')
  expect(page.toast).toBe('选择多个客户技师将自动分配')
  await page.tap('删除')
  expect(page.field('预约人数').value).toBe('2')
})

test('a free place on the board fills in both tabs, and its store', async () => {
  const tech = { id: 3307, name: '白薇', avatar: '' }
  const from = { bookDateTime: '2026-12-23 23:30', tech, store: { id: 35, name: '花间美肤滨江店' } }
  const page = await open(route, from, { as: 'companyAdmin' })
  expect(page.has('花间美肤滨江店') && page.has('2026-12-23 23:30 ~ 2026-12-24 00:00') && page.has('白薇')).toBe(true)
  await page.tap('创建占用')
  expect(page.has('2026-12-23 23:30 ~ 2026-12-24 00:00') && page.has('白薇')).toBe(true)
  await page.tap('提交')
  expect(bodiesOf(addTechOccupied)).toMatchObject([{ storeId: 35, techId: 3307 }])
})

test('a store’s technician doesn’t stay on the other tab when the store goes after a booking', async () => {
  const tech = { id: 3307, name: '白薇', avatar: '' }
  const from = { bookDateTime: '2026-12-23 15:00', tech, store: { id: 35, name: '花间美肤滨江店' } }
  const page = await open(route, from, { as: 'companyAdmin' })
  await page.tapAll('提交并继续', '创建占用')
  expect(bodiesOf(createBoard)).toMatchObject([{ storeId: 35, techId: 3307 }])
  expect(page.has('白薇')).toBe(false)
  await page.tap('提交')
  expect(sent(addTechOccupied)).toEqual([])
})

test('what was chosen of one store goes with it', async () => {
  const page = await open(
    route,
    { bookDateTime: '2026-12-23 10:00', tech: { id: 3002, name: '周敏' } },
    { as: 'companyAdmin' },
  )
  await page.type('添加备注', '靠窗')
  await page.tapAll('选择门店', '花间美肤西湖店')
  expect(page.has('2026-12-23') || page.has('周敏')).toBe(false)
  expect(page.field('添加备注').value).toBe('靠窗')
  await chooseTime(page, '10:00')
  expect(bodiesOf(bookingDashboard).at(-1)).toMatchObject({ storeId: 34, bookingDate: '2026-12-23' })
})

test('a refused booking stays as it was filled in', async () => {
  const page = await open(route)
  await chooseTime(page, '10:00')
  fail(createBoard, { msg: '该时段余位不足，请选择其他时间' })
  await page.tap('提交')
  await page.wait(1500)
  expect([page.route, page.has('2026-12-23 10:00')]).toEqual([route, true])
  fail(createBoard, null)
  await page.tap('提交')
  expect(page.toast).toBe('预约成功')
})

test('what was filled in is kept where the user wants that, and comes back once', async () => {
  let page = await open(route)
  goBack()
  expect(page.route).toBe('pages/opener')
  page = await open(route)
  await chooseTime(page, '10:00')
  goBack()
  await page.settle()
  await page.tap('保留')
  expect((await open(route, { id: 6604 })).has('2026-12-22 16:30')).toBe(true)
  expect((await open(route)).has('2026-12-23 10:00')).toBe(true)
  expect((await open(route)).has('2026-12-23 10:00')).toBe(false)
})
