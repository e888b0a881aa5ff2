import { expect, test } from 'vitest'
import { PermissionsHandler } from '@/common/handler/PermissionsHandler'
import type { VerifyConsume } from '@/common/net/records/verify'
import { companyActions, storeActions } from './actions'
import { rollbackText, stateText, totalOf, waitsForSignature } from './states'

const signed = { autograph: 'data:image/png;base64,AA' }

test.each<[record: Partial<VerifyConsume>, store: string, company: string, waits: boolean]>([
  [{}, '待签名', '', true],
  [{ verifyStatus: '0', autograph: '' }, '待签名', '', true],
  [{ verifyStatus: 0, ...signed, appriseStatus: '0' }, '待评价', '', false],
  [{ verifyStatus: '3', ...signed, appriseStatus: 1 }, '已评价', '回撤拒绝', false],
  [{ verifyStatus: '3' }, '待签名', '回撤拒绝', true],
  [{ verifyStatus: '0', ...signed }, '', '', false],
  [{ verifyStatus: 1, ...signed }, '回撤中', '待审核', false],
  [{ verifyStatus: '2' }, '已回撤', '回撤完成', false],
])('%o is "%s" in the store and "%s" in the company', (record, store, company, waits) => {
  expect([stateText(record), rollbackText(record), waitsForSignature(record)]).toEqual([store, company, waits])
})

test('the total counts what the server counts, and a line without amount as nothing', () => {
  const itemList = [{ id: 1, servicePrice: 0.1, onceServicePrice: 9 }, { id: 2, servicePrice: '0.2' }, { id: 3 }]
  expect([totalOf({ itemList }), totalOf({ itemList: null })]).toEqual([0.3, 0])
})

const all = ['Delete', 'Edit', 'EditRetract', 'EditRetractNot', 'EditRetractSure', 'EditSignature', 'ServiceLog'].map(
  rest => `beauticianStagingVerify${rest}`,
)
const log = 'stagingVerifyServiceLog'

test.each<[record: Partial<VerifyConsume>, menu: string, buttons: string]>([
  [{ verifyStatus: '0' }, 'log edit', 'apply sign'],
  [{ verifyStatus: 3, ...signed }, 'log edit', 'apply'],
  [{ verifyStatus: '1' }, 'log edit', 'refuse agree'],
  [{ verifyStatus: '2' }, 'log delete', ''],
  [{}, 'log edit', 'sign'],
  [{ verifyStatus: '0', freeFlag: '1' }, 'log edit', 'sign'],
  [{ verifyStatus: '1', freeFlag: 1 }, 'log edit', ''],
])('who may do everything has for %o the menu "%s" and the buttons "%s"', (record, menu, buttons) => {
  PermissionsHandler.savePermissions([...all, log])
  for (const screen of ['list', 'detail'] as const)
    expect(storeActions(screen, record)).toEqual({
      hasBar: true,
      menu: menu.split(' '),
      buttons: buttons.split(' ').filter(Boolean),
    })
})

const nothing = { hasBar: false, menu: undefined, buttons: [] }

test.each<[code: string, record: Partial<VerifyConsume>, list: object, detail: object]>([
  ['beauticianStagingVerifyServiceLog', { verifyStatus: '2' }, { hasBar: true, menu: [], buttons: [] }, nothing],
  [log, { verifyStatus: '0' }, nothing, nothing],
  [
    'beauticianStagingVerifyEditRetract',
    { verifyStatus: '1' },
    { ...nothing, hasBar: true },
    { ...nothing, hasBar: true },
  ],
  ['beauticianStagingVerifyEditRetract', { verifyStatus: '1', freeFlag: 1 }, nothing, nothing],
  ['beauticianStagingVerifyEdit', { verifyStatus: '2' }, nothing, nothing],
])('who only holds %s', (code, record, list, detail) => {
  PermissionsHandler.savePermissions([code])
  expect([storeActions('list', record), storeActions('detail', record)]).toEqual([list, detail])
})

test.each<[record: Partial<VerifyConsume>, actions: string[]]>([
  [{ verifyStatus: '0' }, ['apply', 'sign']],
  [{ verifyStatus: '3', freeFlag: 1, ...signed }, ['apply']],
  [{ verifyStatus: '1' }, ['refuse', 'agree']],
  [{ verifyStatus: '2' }, []],
  [{}, []],
])('the company does with %o: %j', (record, actions) => {
  const codes = ['Cancel', 'DeleteCheck', 'Sign'].map(rest => `appAdminOprStoreOpnsServiceVerif${rest}`)
  PermissionsHandler.savePermissions(codes)
  expect(companyActions(record)).toEqual(actions)
  PermissionsHandler.savePermissions([])
  expect(companyActions(record)).toEqual([])
})
