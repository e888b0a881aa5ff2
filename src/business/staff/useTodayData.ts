import { getTodayData } from '@/common/net/generalApi'
import { NO_NETWORK } from '@/common/net/Service'
import { useRecord } from '@/components/loading/useRecord'
import { pause } from '@/shell'

/** What the server has counted for the user today: a daily report shows it, and carries it as it came. */
export function useTodayData({ fresh = false } = {}) {
  const todayData = useRecord(getTodayData, { fresh, fallback: {}, refused: NO_NETWORK })

  /** For the report. One that is sent before the figures are there waits for them, but not for ever. */
  async function counted() {
    if (!todayData.record.value && todayData.state.value === 'loading')
      await Promise.race([todayData.load(), pause(5000)])
    return todayData.record.value
  }

  return { todayData, counted }
}
