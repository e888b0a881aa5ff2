import { shallowRef } from 'vue'
import { getUserAvatar, getUserName } from '@/common/handler/userDataHandler'
import { onShow, write } from '@/shell'

const user = shallowRef({ avatar: '', name: '' })
const look = () => {
  user.value = { avatar: getUserAvatar(), name: getUserName() }
}

/** Who is signed in, as the phone knows it by now. */
export function useSignedIn() {
  look()
  onShow(look)
  return user
}

/** What users have saved of themselves shows at once, also where they have gone on meanwhile. */
export function keepSignedIn({ avatar, name }: { avatar: string; name?: string }) {
  write('user_avatar_key', avatar)
  if (name !== undefined) write('user_name_key', name)
  look()
}
