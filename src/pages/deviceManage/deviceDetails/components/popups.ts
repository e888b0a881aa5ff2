import { amountText } from '@/business/device/texts'
import type { StartUp } from './useStartUp'

/** What the user reads and decides on the way to a running device. */

interface Button {
  text: string
  run: () => unknown
}

interface StartPopup {
  title: string
  facts?: [label: string, value: string | null | undefined, kind?: 'bad'][]
  /** The first probes to choose from stand below the facts. */
  probes?: true
  says?: string[]
  no?: Button
  /** Without it there is nothing to decide. */
  yes?: Button
}

export type PopupName =
  | 'errPopup'
  | 'warnPopup'
  | 'activatePopup'
  | 'successPopup'
  | 'checkPopup'
  | 'messagePopup'
  | 'suppliesPopup'
  | 'runPopup'
  | 'probeSelectPopup'
  /** All probes, in a sheet of their own. */
  | 'probeSelectPopup2'

const COSTS = ['开机1次将消耗1次可用次数']

export function popupsOf(startUp: StartUp): Record<Exclude<PopupName, 'probeSelectPopup2'>, StartPopup> {
  const { popData, errPopText, useEndTime, trackSourceData, controlTime, is_probe } = startUp.state
  const counts = popData.productDeviceCountStatisticVo
  const name: [string, string | null | undefined] = ['设备名称：', popData.deviceAlias]
  const startBy = (step: 2 | 3 | 4 | 7) => ({ text: '已悉知，立即开机', run: () => startUp.confirm(step) })
  const cancel = (popup: PopupName) => ({ text: '取消', run: () => startUp.close(popup) })
  const isRunning = '该设备当前正在运行中…'
  const ways = ['点击“终止”需重新开机启用', '点击“继续”可直接进入控制']
  return {
    errPopup: { title: errPopText, says: [`${errPopText}！请联系管理员`] },
    warnPopup: { title: '设备已被激活', says: ['该设备已被其他门店激活', '当前无权限使用'] },
    activatePopup: {
      title: '设备未激活',
      facts: [
        name,
        ['产品名称：', popData.productName],
        ['IMEI码：', popData.imei],
        ['设备code：', popData.deviceCode],
      ],
      no: cancel('activatePopup'),
      yes: { text: '立即激活', run: startUp.toActivate },
    },
    successPopup: {
      title: '设备激活成功',
      says: ['可直接开机或者点击查看设备详情'],
      no: { text: '查看设备详情', run: startUp.toDetail },
      yes: { text: '开机', run: () => startUp.start() },
    },
    checkPopup: {
      title: '核对设备信息',
      facts: counts
        ? [
            name,
            ['剩余可用次数：', amountText(counts.availableCount, '次')],
            ['当前已用次数：', amountText(counts.userCount, '次')],
          ]
        : [],
      says: COSTS,
      no: {
        text: '详情',
        run() {
          startUp.close('checkPopup', 'successPopup')
          void startUp.toDetail()
        },
      },
      yes: startBy(2),
    },
    messagePopup: {
      title: '核对信息',
      facts: [name, ['有效期至：', useEndTime.slice(0, 10), 'bad']],
      no: cancel('messagePopup'),
      yes: startBy(4),
    },
    suppliesPopup: {
      title: '核对耗材信息',
      facts: [
        ['耗材名称：', trackSourceData.consumablesName],
        ['可用次数：', amountText(trackSourceData.consumableSurplusNumber, '次')],
        ['使用时长：', amountText(trackSourceData.time, '分钟')],
      ],
      says: COSTS,
      no: cancel('suppliesPopup'),
      yes: startBy(3),
    },
    runPopup: {
      // of a probe's run nobody knows how long it will take
      title: is_probe ? isRunning : `${controlTime}分钟后运行结束`,
      says: is_probe ? ways : [isRunning, ...ways],
      no: { text: '终止', run: startUp.termination },
      yes: { text: '继续', run: startUp.goOn },
    },
    probeSelectPopup: {
      title: '核对信息',
      facts: [name],
      probes: true,
      says: COSTS,
      no: cancel('probeSelectPopup'),
      yes: startBy(7),
    },
  }
}
