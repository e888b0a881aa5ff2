import { asText } from './album'
import { onPhone } from './app'

/** Hands a picture to another app, which the user chooses. Where there is none, or none is chosen, nothing comes of it. */
export async function sharePicture(content: Blob, name: string) {
  try {
    if (!onPhone()) return await navigator.share({ files: [new File([content], name, { type: content.type })] })
    const [{ Share }, { Directory, Filesystem }] = await Promise.all([
      import('@capacitor/share'),
      import('@capacitor/filesystem'),
    ])
    const [, data = ''] = (await asText(content)).split(',')
    // the one folder that Android lets other apps read from; the next picture takes this one's place
    const { uri } = await Filesystem.writeFile({ directory: Directory.Cache, path: name, data })
    await Share.share({ files: [uri] })
  } catch (error) {
    console.warn(error)
  }
}
