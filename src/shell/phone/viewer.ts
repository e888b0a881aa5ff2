import { nextTick } from 'vue'
import { hidePage, showPage } from '../pages'
import { overPage } from './overPage'

/** Shows pictures over the whole screen, to be swiped through in a loop. It covers the page as another page would. */
export async function viewPictures(pictures: string[], first = pictures[0]!) {
  const [{ showImagePreview }] = await Promise.all([import('vant/es/image-preview'), import('./viewer.css')])
  const { layer, left } = overPage(() => viewer?.close())
  hidePage()
  const viewer = showImagePreview({
    images: pictures,
    startPosition: Math.max(0, pictures.indexOf(first)),
    showIndex: pictures.length > 1,
    teleport: layer,
    // the back key asks us
    closeOnPopstate: false,
    // for screen readers
    ...{ 'aria-label': '图片' },
    onClose() {
      left()
      showPage()
    },
  })
  await nextTick()
  layer.querySelector('.van-overlay')?.setAttribute('aria-label', '关闭')
}
