import { sendInStoreReward } from '@/common/net/generalApi'
import { NO_NETWORK, reasonOf, succeeded } from '@/common/net/Service'
import { useSubmit } from '@/components/forms/useSubmit'
import { toast } from '@/shell/feedback'
import { scanCode } from '@/shell/phone/scanner'
import { withinWork } from '@/shell/work'

/** The code's text as the record that it stands for; undefined where it is something else. */
function recordIn(text = '') {
  try {
    return JSON.parse(text)
  } catch {}
}

/** Scans the code of an in-store reward and gives the reward out. Any other code is passed over. */
export function useRewardScan() {
  const { submit } = useSubmit(async () => {
    const reward = recordIn(await withinWork(scanCode()))
    if (!reward) return
    const reply = await sendInStoreReward(reward)
    if (succeeded(reply)) toast('发放奖励成功！', 1000)
    else toast(reasonOf(reply) || NO_NETWORK)
  })
  return submit
}
