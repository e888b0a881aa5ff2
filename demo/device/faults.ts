/*
 * Serves fault reports of devices from a generated table and lets them move on: a new report
 * starts at status 0 with one step, and a chat message may close a fault. Lists and details go out
 * without the steps, which have an answer of their own. Chat messages are kept apart from the
 * faults and tied to them by the fault's id. Status, update time and newest step are separate
 * fields, so a change of state has to set them together.
 */
import {
  addFaultChat,
  addReportFailure,
  getDeviceList,
  getFaultChatList,
  getFaultDetail,
  getFaultDetailStatusProcess,
  getFaultTypeList,
  getProductList,
  getWorkOrderManagementList,
} from '@/common/net/generalApi'
import type { FaultChatMessage, FaultMedia, FaultRepair, FaultStep } from '@/common/net/records/fault'
import { $day, now } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, newId, paged, refuse, sample, table } from '../kit/server'
import { me } from '../staff/people'
import { ago, whileOpen } from '../store/openingHours'
import { companyOf } from '../store/stores'
import { devices, products } from './devices'

/** Faults of devices as stores report them, their way to the service engineer, and what is said meanwhile. */

const ENGINEER = '欧阳志远（设备售后华东大区）'
const DISPATCHER = '客服 林晓'
/**
 * This is the index of the last entry of said, so the two must change together when a state is
 * added.
 */
const CLOSED = 6

const film: FaultMedia = { resType: 'media', url: '/static-html/tutorials/1.mp4' }
const pictures = ['room', 'care'].map((name): FaultMedia => ({ resType: 'img', url: `/static-html/${name}.png` }))

interface SampleFault extends FaultRepair {
  id: number
  status: number
  /** The latest first. */
  steps: FaultStep[]
}

/**
 * The position in this list is the status code, so a state put in the middle shifts the codes
 * after it. A sample's history is the entries from 0 up to its status.
 */
const said: [statusDesc: string, remark?: string][] = [
  ['门店提交了故障上报'],
  ['客服已确认故障', '已电话核实'],
  ['已派单给售后维修人员'],
  ['维修人员已接单，等待上门维修', '预计明日上午到店，请提前清空设备周围的物品'],
  ['维修人员已到店'],
  ['维修完成，等待门店确认', '已更换水泵'],
  ['工单已关闭'],
]

/** The first state has more than a page of them. */
const states = [3, 4, 5, 6, 1, 2, ...Array.from({ length: 13 }, () => 0)]

const faults = table<SampleFault>(() =>
  states.map((status, at) => {
    // The sample at a position belongs to the device at the same position, so the device table
    // needs at least as many rows as there are states, 19 here.
    const device = devices.rows[at]!
    const { faults } = products.find(({ id }) => id === device.productId)!
    const begun = $day().subtract(at + 1, 'day')
    // Status 3 gives four steps, set 0, 97, 194 and 291 minutes after begun before whileOpen is
    // applied, and then reversed. The newest stands first, which is why createTime is read from
    // the end and updateTime from the start.
    const steps = said
      .slice(0, status + 1)
      .map(([statusDesc, remark], code) => ({
        status: code,
        createTime: whileOpen(begun.add(code * 97, 'minute')).format('YYYY-MM-DD HH:mm:ss'),
        statusDesc,
        remark,
      }))
      .reverse()
    return {
      id: 9701 + at,
      status,
      deviceCode: device.deviceCode,
      deviceName: device.deviceAlias ?? device.deviceName ?? device.productName,
      productImage: device.originalImage,
      faultTypeName: faults[at % faults.length]!.typeName,
      storeName: companyOf(device.storeId)?.name,
      reportUserName: at % 3 ? '周敏' : '周敏（西湖店）',
      linkPhone: '13800138000',
      dispatchName: DISPATCHER,
      servicemanName: ENGINEER,
      createTime: steps.at(-1)!.createTime,
      updateTime: steps[0]!.createTime,
      remark: '开机后大约两分钟自动停止，屏幕显示 E07，重启两次、更换插座后仍然如此。',
      resources: at % 4 === 3 ? [] : [pictures[0]!, film, pictures[1]!],
      steps,
    }
  }),
)

/**
 * Destructuring sends a copy without the steps and leaves the stored fault as it is.
 */
const sent = ({ steps, ...fault }: SampleFault) => fault
const faultOf = (id: unknown) => faults.find(id) ?? refuse('工单不存在')

answer(getProductList, () => products.map(({ id, name, productKey }) => ({ id, name, productKey })))
answer(getDeviceList, productId =>
  devices.rows.filter(device => same(device.productId, productId)).map(({ probes, run, ...device }) => device),
)
answer(getFaultTypeList, productId => products.find(({ id }) => same(id, productId))?.faults ?? [])
answer(getWorkOrderManagementList, ({ status, keyword, faultTypeId, ...query }) => {
  // Faults keep the name of their type and not its id, so the id is turned into a name first. An
  // id that matches no type leaves this filter off.
  const type = products.flatMap(product => product.faults).find(({ id }) => same(id, faultTypeId))
  return paged(
    faults.rows
      .filter(
        fault =>
          same(fault.status, status) &&
          (!type || fault.faultTypeName === type.typeName) &&
          [fault.deviceName, fault.deviceCode, fault.linkPhone].some(text => text?.includes(keyword)),
      )
      .map(sent),
    query,
  )
})
answer(getFaultDetail, id => sent(faultOf(id)))
answer(getFaultDetailStatusProcess, id => faultOf(id).steps)
// Fields set after the spread win over those of the same name in the report, so the status and the
// reporter's name don't depend on what the caller sends.
answer(addReportFailure, ({ deviceId, ...report }) => {
  const device = devices.find(deviceId) ?? refuse('设备不存在')
  const { realName, mobilePhone } = me()
  faults.add({
    ...report,
    status: 0,
    deviceName: device.deviceAlias ?? device.deviceName ?? device.productName,
    productImage: device.originalImage,
    storeName: companyOf(device.storeId)?.name,
    reportUserName: realName,
    linkPhone: mobilePhone,
    createTime: now(),
    updateTime: now(),
    steps: [{ status: 0, createTime: now(), statusDesc: said[0]![0] }],
  })
})

interface SampleMessage extends FaultChatMessage {
  id: number
  faultId: unknown
}

const E07 = '开机后大约两分钟自动停止，屏幕显示 E07，重启两次都一样。'
/**
 * The generated entries count down from 12 to 1, which keeps the newest first; those at odd
 * positions come from the engineer.
 */
const words: [sendName: string, content: string, resources?: FaultMedia[]][] = [
  [
    ENGINEER,
    'E07 是水泵缺水保护。请检查水箱是否低于最低水位线，加水后长按电源键 5 秒复位。还报错的话，我今天下午到店。',
  ],
  ['周敏', '', [film, ...pictures]],
  ['周敏', E07],
  ...Array.from({ length: 12 }, (_, at): [string, string] => [at % 2 ? ENGINEER : '周敏', `第 ${12 - at} 次回访`]),
]

/** The latest first. */
const messages = sample<SampleMessage[]>(() =>
  words.map(([sendName, content, resources = []], at) => ({
    id: 9800 + at,
    faultId: 9701,
    sendName,
    content,
    resources,
    createTime: ago(at),
  })),
)

answer(getFaultChatList, ({ faultRepairId, ...query }) =>
  paged(
    messages.value.filter(({ faultId }) => same(faultId, faultRepairId)).map(({ id, faultId, ...message }) => message),
    query,
  ),
)
answer(addFaultChat, message => {
  messages.value.unshift({ id: newId(), sendName: me().realName, createTime: now(), ...message })
  // the service closes what runs again
  const fault = faultOf(message.faultId)
  // The message is stored by now, so returning here doesn't lose it. A closed fault is left alone,
  // and saying the words twice adds no second closing step.
  if (!message.content.includes('恢复正常') || fault.status === CLOSED) return
  const [statusDesc] = said[CLOSED]!
  Object.assign(fault, { status: CLOSED, servicemanName: ENGINEER, updateTime: now() })
  // It goes to the front to match the newest-first order of the generated steps.
  fault.steps.unshift({ status: CLOSED, createTime: now(), statusDesc, remark: '门店确认设备已恢复正常' })
})

const as = 'companyAdmin'
/**
 * Fault 9701 is the first sample, at status 3, and the one that the sample messages belong to, so
 * the detail and chat pages have something to show.
 */
const faultRepairId = 9701
export const visits: Visits = {
  'pages/faultReport/faultReport': { as },
  'pages/faultReport/faultReportDetail/faultReportDetail': { as, query: { detailId: 9701 } },
  'pages/faultReport/creatFalutReport/creatFalutReport': {
    as,
    picked: {
      selectProduct: [{ id: 1, name: '肌底水光导入仪' }],
      selectDevice: [{ id: 4600, productName: '肌底水光导入仪', deviceCode: 'WM202600' }],
    },
    taps: ['无法开机'],
  },
  'pages/faultReport/chooseProduct/chooseProduct': { as, query: { selectId: 1 } },
  'pages/faultReport/chooseDevices/chooseDevices': { as, query: { selectId: 4600, productId: 1 } },
  'pages/faultReport/faultCommunicate/faultCommunicate': { as, query: { faultRepairId } },
  'pages/faultReport/faultCommunicate/communicateReply/communicateReply': { as, query: { faultRepairId } },
}
