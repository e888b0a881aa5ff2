import { encrypted, fetchWithin } from './http'

/** Takes a picture of a part of the page: what is written there, pictures and grounds. */

/** What was drawn with another host's picture can't be had as a file. So that one is fetched as a file itself. */
async function own(image: HTMLImageElement) {
  if (image.complete && !image.naturalWidth) return
  const isWeb = /^https?:/.test(image.src)
  const copy = new Image()
  copy.src = isWeb
    ? URL.createObjectURL(await fetchWithin(30_000, encrypted(image.src), {}, reply => reply.blob()))
    : image.src
  await copy.decode()
  if (isWeb) URL.revokeObjectURL(copy.src)
  return copy
}

function outline(pen: CanvasRenderingContext2D, { left, top, right, bottom }: DOMRect, radius: number) {
  pen.beginPath()
  pen.moveTo(left + radius, top)
  pen.arcTo(right, top, right, bottom, radius)
  pen.arcTo(right, bottom, left, bottom, radius)
  pen.arcTo(left, bottom, left, top, radius)
  pen.arcTo(left, top, right, top, radius)
}

/** Fills the place and keeps its proportions, as all our pictures do. */
function cover(pen: CanvasRenderingContext2D, image: HTMLImageElement, { left, top, width, height }: DOMRect) {
  const scale = Math.max(width / image.naturalWidth, height / image.naturalHeight)
  const [wide, high] = [image.naturalWidth * scale, image.naturalHeight * scale]
  pen.drawImage(image, left + (width - wide) / 2, top + (height - high) / 2, wide, high)
}

/** The lines of a text as the page has broken it. */
function linesOf(text: Text) {
  const lines: { text: string; place: DOMRect }[] = []
  const range = document.createRange()
  let at = 0
  for (const letter of text.data) {
    range.setStart(text, at)
    at += letter.length
    range.setEnd(text, at)
    const place = range.getBoundingClientRect()
    if (!place.width) continue
    const line = lines.at(-1)
    if (line && place.top < line.place.bottom) line.text += letter
    else lines.push({ text: letter, place })
  }
  return lines
}

/** What the page cuts off ends in … here, too: else it would run into what stands beside it. */
function cutTo(room: number, text: string, pen: CanvasRenderingContext2D) {
  const letters = [...text]
  let kept = text
  // the page measures a little otherwise
  while (letters.length && pen.measureText(kept).width > room + 1) {
    letters.pop()
    kept = `${letters.join('')}…`
  }
  return kept
}

/** As sharp as the screen shows it. */
export async function pictureOf(part: HTMLElement): Promise<Blob> {
  const images = new Map(
    await Promise.all([...part.querySelectorAll('img')].map(async image => [image, await own(image)] as const)),
  )
  const { left, top, width, height } = part.getBoundingClientRect()
  const density = Math.max(2, devicePixelRatio)
  const canvas = Object.assign(document.createElement('canvas'), { width: width * density, height: height * density })
  const pen = canvas.getContext('2d')!
  pen.fillStyle = '#FFF'
  pen.fillRect(0, 0, canvas.width, canvas.height)
  pen.scale(density, density)
  pen.translate(-left, -top)
  pen.textBaseline = 'middle'

  const nodes = document.createTreeWalker(part, NodeFilter.SHOW_ELEMENT | NodeFilter.SHOW_TEXT)
  for (let node = nodes.nextNode(); node; node = nodes.nextNode()) {
    const style = getComputedStyle(node instanceof Text ? node.parentElement! : (node as Element))
    if (node instanceof Text) {
      pen.font = `${style.fontWeight} ${style.fontSize} ${style.fontFamily}`
      pen.fillStyle = style.color
      const end =
        style.textOverflow === 'ellipsis'
          ? node.parentElement!.getBoundingClientRect().right - Number.parseFloat(style.paddingRight)
          : Number.POSITIVE_INFINITY
      for (const { text, place } of linesOf(node))
        pen.fillText(cutTo(end - place.left, text, pen), place.left, place.top + place.height / 2)
      continue
    }
    const place = (node as Element).getBoundingClientRect()
    const image = images.get(node as HTMLImageElement)
    pen.save()
    outline(pen, place, Number.parseFloat(style.borderTopLeftRadius))
    pen.fillStyle = style.backgroundColor
    pen.fill()
    pen.clip()
    if (image) cover(pen, image, place)
    pen.restore()
  }
  return new Promise((resolve, fail) => {
    canvas.toBlob(picture => (picture ? resolve(picture) : fail(new Error('no picture'))), 'image/jpeg', 0.9)
  })
}
