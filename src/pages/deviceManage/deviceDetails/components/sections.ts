import type { Component } from 'vue'
import basicInfoView from './basicInfoView.vue'
import consumeBindingView from './consumeBindingView.vue'
import deviceEffectiveView from './deviceEffectiveView.vue'
import devicesNumView from './devicesNumView.vue'
import probeNumView from './probeNumView.vue'
import usageRecordsView from './usageRecordsView.vue'

/**
 * What stands on a device's page, from top to bottom. Each section gets `device`, and loads and shows its own; its heading
 * is its own, too, as it has buttons beside it.
 */
export const sections: { name: string; view: Component }[] = [
  { name: '基本信息', view: basicInfoView },
  { name: '耗材绑定', view: consumeBindingView },
  { name: '设备次数', view: devicesNumView },
  { name: '探头次数', view: probeNumView },
  { name: '有效期调整', view: deviceEffectiveView },
  { name: '使用记录', view: usageRecordsView },
]
