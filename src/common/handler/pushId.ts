import { write } from '@/shell'
import { pushClientId } from '@/shell/phone/app'

/** Keeps the id by which messages are pushed to this phone; every sign-in tells it to the server. */
export async function refreshPushId() {
  try {
    write('unipush-cid', await pushClientId())
  } catch (error) {
    console.info('no push client id', error)
  }
}
