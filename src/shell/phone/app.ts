import { version } from '../../../package.json'

/** The app itself, as the phone has it. */

/** The phone's shell puts this into the page before the app starts; asking it spares a browser the plugins' core. */
const shell = () => (globalThis as { Capacitor?: { getPlatform(): string; isNativePlatform(): boolean } }).Capacitor

/** A browser counts as `web`, also on a phone. */
export const platform = () => (shell()?.getPlatform() ?? 'web') as 'ios' | 'android' | 'web'
export const onPhone = () => shell()?.isNativePlatform() ?? false

/** In a browser the app is always the newest there is; it has no version code to compare. */
export async function installedApp(): Promise<{ version: string; versionCode: number }> {
  if (!onPhone()) return { version, versionCode: 0 }
  const { App } = await import('@capacitor/app')
  const info = await App.getInfo()
  return { version: info.version, versionCode: Number(info.build) }
}

/** Leaves the app. iPhones and browsers know no such thing: there it stays open. */
export async function quit() {
  if (platform() !== 'android') return
  const { App } = await import('@capacitor/app')
  await App.exitApp()
}

/** Android's own key; else it would walk through the browser's history, that of web pages in the app included. */
export async function onBackKey(press: () => void) {
  if (platform() !== 'android') return
  const { App } = await import('@capacitor/app')
  await App.addListener('backButton', press)
}

/** Hands a downloaded package to the phone's installer, which takes only packages signed as the installed app is. */
export async function installPackage(path: string) {
  const { FileOpener } = await import('@capacitor-community/file-opener')
  await FileOpener.open({ filePath: path, contentType: 'application/vnd.android.package-archive' })
}

/** Opens an address in the phone's own browser. */
export function openOutside(address: string) {
  if (/^https?:\/\//i.test(address)) window.open(address, '_blank', 'noopener')
}

/**
 * The phone project implements this with the kit of the push service that the server sends through: the server knows a
 * phone by the id which that service gave it.
 */
interface PushService {
  getClientId(): Promise<{ clientId: string }>
  clearBadge(): Promise<void>
}
let pushService: PushService | undefined

/** Nobody gets the plugin itself out of a promise: it takes any name for a method of its own, `then` too. */
async function callPushService<Answer>(call: (service: PushService) => Promise<Answer>) {
  if (!onPhone()) throw new Error('no push service')
  const { registerPlugin } = await import('@capacitor/core')
  pushService ??= registerPlugin<PushService>('PushService')
  return call(pushService)
}

/** Fails where there is no push service. */
export const pushClientId = async () => (await callPushService(service => service.getClientId())).clientId

/** Takes the number off the app's icon that pushes have put there. */
export const clearBadge = () => callPushService(service => service.clearBadge()).catch(() => {})
