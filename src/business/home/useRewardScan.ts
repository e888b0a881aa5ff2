import { sendInStoreReward } from '@/common/net/generalApi'
import { send, useSubmit } from '@/components/forms/useSubmit'
import { toast } from '@/shell'
import { scanCode } from '@/shell/phone/scanner'

/** The record that the code's text stands for. */
function recordIn(text = ''): object | null {
  try {
    const value = JSON.parse(text)
    // the number of some goods is JSON, too
    return typeof value === 'object' ? value : null
  } catch {
    return null
  }
}

/** Scans the code of an in-store reward and gives the reward out. Any other code is passed over. */
export function useRewardScan() {
  const { submit: give } = useSubmit(async (reward: object) => {
    await send(sendInStoreReward, reward)
    toast('发放奖励成功！', 1000)
  })
  return async () => {
    const reward = recordIn(await scanCode())
    if (reward) await give(reward)
  }
}
