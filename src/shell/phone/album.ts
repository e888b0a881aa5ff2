import { onPhone, platform } from './app'
import { encrypted } from './http'
import { saveInBrowser } from './transfer'

async function load(address: string) {
  const reply = await fetch(address)
  if (!reply.ok) throw new Error(`no picture: ${reply.status}`)
  return reply.blob()
}

/** As a `data:` address. */
export async function asText(content: Blob) {
  const reader = new FileReader()
  reader.readAsDataURL(content)
  await new Promise(resolve => reader.addEventListener('loadend', resolve))
  return reader.result as string
}

/** Android keeps the pictures that an app saves in an album of the app's own. */
async function ownAlbum() {
  const { Media } = await import('@capacitor-community/media')
  const name = document.title
  const find = async () => (await Media.getAlbums()).albums.find(album => album.name === name)?.identifier
  const found = await find()
  if (found) return found
  await Media.createAlbum({ name })
  return find()
}

async function saveOnPhone(address: string) {
  const { Media } = await import('@capacitor-community/media')
  const path = /^(https?|data):/.test(address) ? address : await asText(await load(address))
  await Media.savePhoto({ path, albumIdentifier: platform() === 'android' ? await ownAlbum() : undefined })
}

async function saveAsDownload(address: string) {
  const content = await load(address)
  saveInBrowser(URL.createObjectURL(content), `${Date.now()}.${content.type.split(/[/+]/)[1]}`)
}

/** Saves a picture to the album, in a browser as a download. Answers whether that went well. */
export async function savePicture(address: string) {
  try {
    await (onPhone() ? saveOnPhone : saveAsDownload)(encrypted(address))
    return true
  } catch {
    return false
  }
}
