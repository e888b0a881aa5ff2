import { ask, read, write } from '@/shell'
import { platform } from '@/shell/phone/app'
import { hasRight, requestRight } from '@/shell/phone/rights'
import { getUserCompanyId } from '../handler/userDataHandler'

/** The company whose staff is told why pictures need these rights. */
const COMPANY = 319

const rights = [
  {
    right: 'camera',
    /** Set once the phone has asked: from then on only its settings help. */
    asked: 'permission.CAMERA',
    why: '需要拍照以便您能够上传图片作为凭证，是否允许打开相机？',
    refused: '获取打开相机权限失败！',
  },
  {
    right: 'photos',
    asked: 'permission.READ_EXTERNAL_STORAGE',
    why: '我们需要获取访问您设备相册的权限，以便您能够选择并上传图片作为凭证。',
    refused: '获取访问相册权限失败！',
  },
] as const

async function explain({ right, asked, why, refused }: (typeof rights)[number]) {
  const title = '提示'
  if (read(asked)) return ask({ title, content: refused })
  if (!(await ask({ title, content: why, confirmText: '申请权限', cancelText: '拒绝' }))) return
  try {
    await requestRight(right)
    write(asked, true)
  } catch (error) {
    console.warn(`请求权限失败：${(error as Error).message}`)
  }
}

/** True when pictures may be chosen now. A right that is asked for meanwhile counts at the next try. */
export async function checkPermissionSTORAGE_CAMERA() {
  if (platform() !== 'android' || Number(getUserCompanyId()) !== COMPANY) return true
  const held = await Promise.all(rights.map(({ right }) => hasRight(right)))
  const missing = rights.filter((_, at) => !held[at])
  for (const right of missing) void explain(right)
  return !missing.length
}
