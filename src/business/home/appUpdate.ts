import { computed, ref } from 'vue'
import { getCurrentVersion } from '@/common/net/generalApi'
import type { AppVersion } from '@/common/net/records/appVersion'
import { succeeded } from '@/common/net/Service'
import { ask, hideLoading, onShow, showLoading, toast } from '@/shell'
import { installedApp, installPackage, platform } from '@/shell/phone/app'
import { download as downloadFile } from '@/shell/phone/transfer'

/**
 * The app's own updates. Home tabs put a `ForcedUpdate` on their page, settings pages wrap their version row in an
 * `OfferedUpdate`, and a tab that only marks a newer version takes `useAppVersion`.
 */

/** What the server has that is newer than the installed app. Only Android takes packages from us. */
export async function newerVersion({ waits = false } = {}): Promise<AppVersion | undefined> {
  if (platform() !== 'android') return
  if (waits) showLoading('加载中', true)
  const [{ versionCode }, reply] = await Promise.all([installedApp(), getCurrentVersion()])
  if (waits) hideLoading()
  if (succeeded(reply) && reply.data && Number(reply.data.versionCode) > versionCode) return reply.data
}

/** Looks each time the page shows. What it has found once stays. */
export function useAppVersion(how?: { waits: boolean }) {
  const appversion = ref<string | number>(0)
  const appversionData = ref<AppVersion>()

  onShow(async () => {
    appversion.value = (await installedApp()).version
    appversionData.value = (await newerVersion(how)) ?? appversionData.value
  })

  return { appversion, appversionData, isUpdate: computed(() => appversionData.value !== undefined) }
}

/** Downloads a package and hands it to the phone's installer. `percent` is there while it runs. */
export function usePackage() {
  const percent = ref<number>()

  /** Answers whether the installer has it; where not, the user has been told. */
  async function download({ url }: AppVersion): Promise<boolean> {
    percent.value = 0
    const onProgress = (now: number) => {
      percent.value = now
    }
    const { status, path } = await downloadFile(url, { onProgress }).catch(() => ({ status: 0, path: '' }))
    const came = status === 200
    const failure = came && (await installPackage(path).catch(error => error))
    percent.value = undefined
    if (!came) toast('失败请重新下载')
    if (failure) await ask({ content: `安装apk文件失败[${failure.code}]：${failure.message}`, showCancel: false })
    return came && !failure
  }

  return { percent, download }
}
