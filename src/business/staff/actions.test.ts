import { expect, test } from 'vitest'
import { type StaffAction, staffActions } from './actions'

test.each<[StaffAction, object, string, string, string]>([
  ['lock', { status: 'valid' }, '锁定', '是否确定锁定', '锁定成功'],
  ['lock', { status: 'locked' }, '解锁', '是否确定解锁', '解锁成功'],
  ['password', {}, '重置密码', '是否确定重置密码', '重置密码成功'],
  ['job', { jobStatus: '0' }, '设为离职', '是否确定修改为离职', '设置成功'],
  ['job', { jobStatus: 1 }, '设为在职', '是否确定修改为在职', '设置成功'],
  ['delete', {}, '删除', '是否确定删除', '删除成功'],
])('%s of %j: "%s", "%s", "%s"', (action, person, ...words) => {
  const { text, question, done } = staffActions[action]
  const said = text(person)
  expect([said, question(said), done(said)]).toEqual(words)
})
