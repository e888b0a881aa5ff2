import { computed, ref } from 'vue'
import type { Credentials } from '@/common/handler/finishSignIn'
import { onShow } from '@/shell'
import { getCredential, putCredential } from '@/shell/phone/credentials'

const KEY = 'userList'

/** A phone that was restored from a copy can't read its old keystore: its user must be able to sign in all the same. */
async function load(): Promise<Credentials[]> {
  try {
    return JSON.parse((await getCredential(KEY)) || '[]')
  } catch {
    return []
  }
}

/** A changed password takes the place of the old one in what the sign-in pages offer. */
export async function renewRemembered(isMine: (account: string) => boolean, old: string, now: string) {
  const list = await load()
  const stale = list.filter(({ account, password }) => password === old && isMine(account))
  if (!stale.length) return
  for (const one of stale) one.password = now
  await putCredential(KEY, JSON.stringify(list))
}

/** The accounts that the sign-in pages offer, with their passwords. */
export function useRememberedAccounts() {
  const userList = ref<Credentials[]>()
  /** Undefined until it is known. */
  const userNameList = computed(() => userList.value?.map(({ account }) => account))
  const isRememberUser = ref(false)

  onShow(async () => {
    userList.value = await load()
  })

  /** Ticks the account of this name and answers its password; undefined where there is none. */
  function recall(name: string) {
    const known = userList.value?.find(({ account }) => account === name)
    if (known) isRememberUser.value = true
    return known?.password
  }

  /** Keeps or forgets an account that has signed in, as it is ticked. A password `renews` the one that was kept. */
  async function remember({ account, password }: Credentials, renews = Boolean(password)) {
    const list = await load()
    const known = list.find(one => one.account === account)
    if (!known) list.push({ account, password })
    else if (renews) known.password = password
    const kept = isRememberUser.value ? list : list.filter(one => one.account !== account)
    await putCredential(KEY, JSON.stringify(kept))
  }

  return { userNameList, isRememberUser, recall, remember }
}
