import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { write } from '@/shell'
import table from './catalogue.txt?raw'
import { server_url } from './settings'

/**
 * What the server expects of every endpoint. `catalogue.txt` has a line for each whose arguments go out as they come:
 * name, method, service and path, whether a record follows the path's values, and whether the call is strict.
 */
const rows = table
  .trim()
  .split('\n')
  .map(line => {
    const [name = '', method = '', service = '', path = '', ...marks] = line.split(' ')
    return { name, method, address: service + path, record: marks.includes('record'), strict: marks.includes('strict') }
  })

type Call = (...sent: unknown[]) => Promise<unknown>

const files = import.meta.glob<Record<string, Call>>('./*Api.ts', { eager: true })
const calls = Object.fromEntries(
  Object.entries(files).flatMap(([file, functions]) =>
    Object.entries(functions).map(([name, call]) => [`${file.slice(2, -3)}.${name}`, call]),
  ),
)

/** The request and its body. Every request is refused, which tells strict calls from others. */
async function requestOf(name: string, sent: unknown[]) {
  const fetched = vi.fn<typeof fetch>(async () => new Response('{"code":1}'))
  vi.stubGlobal('fetch', fetched)
  const reply = calls[name]!(...sent)
  const [url, { method, body } = {}] = fetched.mock.calls[0]!
  const refused = await reply.then(
    () => '',
    () => ' strict',
  )
  return [name, `${method} ${`${url}`.replace(server_url, '')}${refused}`, body ? JSON.parse(`${body}`) : undefined]
}

beforeEach(() => {
  vi.spyOn(console, 'warn').mockReturnValue()
  vi.spyOn(console, 'info').mockReturnValue()
  write('user_companyCode_key', '0,12,34')
  write('unipush-cid', 'push-1')
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

test('each endpoint sends its arguments to where the server looks for them', async () => {
  const record = { keyword: 'a&b' }
  const values = ['1/?', '2/?', '3/?']
  const expected = rows.map(row => {
    const left = [...values]
    const url = row.address.replace(/\{\w+\}/g, () => encodeURIComponent(left.shift()!))
    const asQuery = row.record && row.method === 'GET'
    const query = asQuery ? `${url.includes('?') ? '&' : '?'}keyword=a%26b` : ''
    const body = row.record && !asQuery ? record : undefined
    return [row.name, `${row.method} ${url}${query}${row.strict ? ' strict' : ''}`, body]
  })
  const sent = rows.map(({ name, address, record: carries }) => {
    const places = address.split('{').length - 1
    return requestOf(name, [...values.slice(0, places), ...(carries ? [record] : [])])
  })
  expect(await Promise.all(sent)).toEqual(expected)
})

const findPage = '/product/productDevice/companyAndNext/findPageBean'
const special: [name: string, sent: unknown[], request: string, body?: object][] = [
  ['bookingBoardApi.setNotArrivedBooking', [5], 'POST ym/bookingDashboard/setNotArrived/5', {}],
  ['controlApi.getProductDevice', [{ size: 9 }], `POST iot${findPage}`, { size: 9 }],
  ['controlApi.publicCommand', [{ deviceCode: 'D1' }], 'POST iot/report/deviceCommand/D1/15', { deviceCode: 'D1' }],
  [
    'generalApi.companyUserLogin',
    [{ account: 'lin', password: 'x' }],
    'POST ym/CompanyUser/companyUserLogin strict',
    { account: 'lin', password: 'x', cid: 'push-1' },
  ],
  ['generalApi.getAreaBusinessCount', [], 'POST ym/areaBusiness/count', { companyCode: '0,12,34' }],
  ['generalApi.getCountAllCustomer', [], 'GET sys/customer/countAllCustomer/0%2C12%2C34'],
  ['generalApi.getCurrentVersion', [], 'POST sys/sysAppInfo/getCurrentVersion', { node: 'app', platform: 'kzrw' }],
  ['generalApi.getOrderCount', [], 'GET ym/order/count/0%2C12%2C34'],
  ['generalApi.getOrderCount', [''], 'GET ym/order/count/0%2C12%2C34'],
  ['generalApi.getOrderCount', ['0,5'], 'GET ym/order/count/0%2C5'],
  ['generalApi.getProductDeviceCount', [], 'GET ym/productDevice/count/0%2C12%2C34'],
  ['generalApi.getReviewTemplateList', ['null'], 'GET ym/app/review/speech?tplId='],
  ['generalApi.getReviewTemplateList', [8], 'GET ym/app/review/speech?tplId=8'],
  [
    'generalApi.getStoreGoodsList',
    [2, '', 'a&b=#? c', 'price', 34],
    'GET ym/storeGoods/page?pageNo=2&pageSize=10&storeId=34&keyword=a%26b%3D%23%3F%20c&sort=price',
  ],
  [
    'generalApi.getStoreGoodsList',
    [1, 6, '', '', 34],
    'GET ym/storeGoods/page?pageNo=1&pageSize=10&storeId=34&keyword=&sort=&goodsType=6',
  ],
  ['generalApi.login', ['lin', 'x'], 'POST sys/company/user/login', { userName: 'lin', password: 'x', cid: 'push-1' }],
  ['generalApi.promotionsstatus', [7, 1], 'PUT mkt/promotionsMaster/status?status=1&id=7'],
  ['orderApi.bookingDashboardSetArrived', [5], 'POST ym/bookingDashboard/setArrived/5', {}],
  ['orderApi.bookingDashboardSetNotArrived', [5], 'POST ym/bookingDashboard/setNotArrived/5', {}],
  ['orderApi.getGoodsCategoryList', [], 'POST ym/goodsCategory/findAllList', { companyId: '12' }],
  [
    'orderApi.getSellersList',
    [7],
    'POST sys/company/user/operatorList',
    { isMentorAndTechnician: true, pageNum: 1, pageSize: 999999, companyId: 7, status: 'valid' },
  ],
]

test.each(special)('%s(...%j)', async (name, sent, request, body) => {
  expect(await requestOf(name, sent)).toEqual([name, request, body])
})

test('what the phone does not hold yet travels empty, or not at all', async () => {
  localStorage.clear()
  expect(await requestOf('generalApi.login', ['lin', 'x'])).toContainEqual({ userName: 'lin', password: 'x', cid: '' })
  expect(await requestOf('orderApi.getGoodsCategoryList', [])).toContainEqual({})
})

test('no endpoint goes unchecked', () => {
  const checked = new Set([...rows.map(row => row.name), ...special.map(([name]) => name)])
  expect(Object.keys(calls).filter(name => !checked.has(name))).toEqual([])
})
