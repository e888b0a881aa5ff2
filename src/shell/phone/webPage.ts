import { isLeft } from '../pageContext'
import { onPhone } from './app'

/**
 * Shows a web page in a view of the phone's own: many sites refuse to stand in a frame, and none may reach the app. Comes
 * back once the user has closed it; false where there is no such view.
 */
export async function viewWebPage(url: string): Promise<boolean> {
  if (!onPhone()) return false
  const { DefaultWebViewOptions, InAppBrowser } = await import('@capacitor/inappbrowser')
  // closed before it could open
  if (isLeft()) return true
  const closed = new Promise<void>(resolve => void InAppBrowser.addListener('browserClosed', resolve))
  const android = { ...DefaultWebViewOptions.android, allowZoom: true }
  const options = { ...DefaultWebViewOptions, closeButtonText: '关闭', showURL: false, android }
  await InAppBrowser.openInWebView({ url, options })
  await closed
  await InAppBrowser.removeAllListeners()
  return true
}
