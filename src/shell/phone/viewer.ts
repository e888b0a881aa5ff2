import { nextTick } from 'vue'
import { hidePage, showPage } from '../pages'
import { openOnce, overPage } from './overPage'

const load = () => Promise.all([import('vant/es/image-preview'), import('./viewer.css')])

/** Shows pictures over the whole screen, to be swiped through in a loop. It covers the page as another page would. */
export const viewPictures = (pictures: string[], first = pictures[0]!) =>
  openOnce(load, async ([{ showImagePreview }]) => {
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
  })
