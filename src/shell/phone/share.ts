import { isLeft } from '../pageContext'
import { asText } from './album'
import { onPhone } from './app'

/** Hands something to another app, which the user chooses. Where there is none, or none is chosen, nothing comes of it. */

async function shared(run: () => Promise<unknown>) {
  try {
    await run()
  } catch (error) {
    console.warn(error)
  }
}

export const sharePicture = (content: Blob, name: string) =>
  shared(async () => {
    if (!onPhone()) return navigator.share({ files: [new File([content], name, { type: content.type })] })
    const [{ Share }, { Directory, Filesystem }] = await Promise.all([
      import('@capacitor/share'),
      import('@capacitor/filesystem'),
    ])
    const [, data = ''] = (await asText(content)).split(',')
    // the one folder that Android lets other apps read from; the next picture takes this one's place
    const { uri } = await Filesystem.writeFile({ directory: Directory.Cache, path: name, data })
    if (!isLeft()) await Share.share({ files: [uri] })
  })

export const shareLink = (link: { title: string; text: string; url: string }) =>
  shared(async () => {
    if (!onPhone()) return navigator.share(link)
    const { Share } = await import('@capacitor/share')
    if (!isLeft()) await Share.share(link)
  })
