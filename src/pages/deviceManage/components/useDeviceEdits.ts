import type { Ref } from 'vue'
import { productDeviceSave } from '@/common/net/deviceApi'
import type { ProductDevice } from '@/common/net/records/device'
import { send } from '@/components/forms/useSubmit'
import { toast } from '@/shell'
import type editPopup from './editPopup.vue'

/** What may be changed of a device in its list and on its page. `saved` loads it anew. */
export function useDeviceEdits(popup: Ref<InstanceType<typeof editPopup> | null>, saved: () => unknown) {
  async function save(change: Parameters<typeof productDeviceSave>[0]) {
    await send(productDeviceSave, change)
    toast('编辑成功！')
    void saved()
  }
  return {
    editDeviceName: ({ id, deviceName, deviceAlias }: ProductDevice) =>
      popup.value?.show(deviceName || deviceAlias, {
        title: '编辑名称',
        maxlength: 30,
        type: 'input',
        callBack: text => save({ id, deviceAlias: text }),
      }),
    editDeviceRemark: ({ id, remark }: ProductDevice) =>
      popup.value?.show(remark, {
        title: '编辑备注',
        maxlength: 90,
        type: 'textarea',
        callBack: text => save({ id, remark: text }),
      }),
  }
}
