import { withinWork } from '../work'
import { onPhone } from './app'

/** False where the phone is off line, or can't say. */
export async function hasNetwork() {
  if (!onPhone()) return navigator.onLine
  const { Network } = await import('@capacitor/network')
  const status = Network.getStatus().then(
    ({ connectionType }) => connectionType !== 'none',
    () => false,
  )
  return withinWork(status)
}
