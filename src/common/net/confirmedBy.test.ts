import { afterEach, expect, test, vi } from 'vitest'
import { addAssessRecord, addScheduleList, editCompanyServiceGoods } from './generalApi'
import { addAppriseRecord } from './orderApi'
import { deleteById, update } from './partnerApi'
import { reasonOf, saysNothing, succeeded } from './Service'

afterEach(() => {
  vi.restoreAllMocks()
})

const endpoints = { addAssessRecord, addScheduleList, editCompanyServiceGoods, addAppriseRecord, deleteById, update }

test.each<[keyof typeof endpoints, body: string, expected: string]>([
  ['addAssessRecord', '{"statusCode":200}', 'saved'],
  ['addAssessRecord', '{"code":500,"statusCode":"200"}', 'saved'],
  ['addAssessRecord', '{"code":0,"msg":"操作成功"}', 'refused'],
  ['addAssessRecord', '{"statusCode":400,"message":"技师不存在"}', 'refused: 技师不存在'],
  ['addAssessRecord', '{"error":"Bad Gateway"}', 'nobody knows'],
  ['addAppriseRecord', '{"ok":true}', 'saved'],
  ['addAppriseRecord', '{"code":0,"ok":false}', 'refused'],
  ['addAppriseRecord', '{"code":0}', 'refused'],
  ['addScheduleList', '{"data":"success"}', 'saved'],
  ['addScheduleList', '{"code":0,"data":null}', 'refused'],
  ['addScheduleList', '', 'nobody knows'],
  ['update', '{"code":0,"data":"success"}', 'saved'],
  ['update', '{"code":1,"data":"success","msg":"忙"}', 'refused: 忙'],
  ['deleteById', '{"code":"0","data":"1"}', 'saved'],
  ['deleteById', '{"code":0,"data":0,"msg":"操作成功"}', 'refused'],
  ['editCompanyServiceGoods', '{"code":200}', 'saved'],
  ['editCompanyServiceGoods', '{"code":1,"msg":"价格过高"}', 'refused: 价格过高'],
  ['editCompanyServiceGoods', '{"statusCode":500}', 'refused'],
])('%s that answers %s: %s', async (name, body, expected) => {
  vi.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response(body))
  const reply = await endpoints[name]({} as never)
  const because = reasonOf(reply) && `: ${reasonOf(reply)}`
  const told = saysNothing(reply) ? 'nobody knows' : succeeded(reply) ? 'saved' : `refused${because}`
  expect(told).toBe(expected)
})
