import { type FunctionalComponent, setTransitionHooks, type TransitionHooks } from 'vue'
import { lastMove, pageAt } from './pages'
import './motion.css'

/**
 * How pages and what lies over them come and go. Nobody waits for it: what comes can be used at once, what goes has
 * ended already and is only still to be seen. Only `transform` and `opacity` move, so that nothing is laid out anew.
 */

const calm = matchMedia('(prefers-reduced-motion: reduce)')
const slide = { duration: 200, easing: 'ease-out' }
const fade = { duration: 150, easing: 'ease-out' }
const stay = { fill: 'forwards' } as const

/** A component that gives the one element in it its ways. `Transition` can't: it ends with what it holds. */
function moving(enter: (element: HTMLElement) => void, leave: (element: HTMLElement) => Animation | undefined) {
  const hooks: TransitionHooks<HTMLElement> = {
    mode: 'default',
    persisted: false,
    beforeEnter() {},
    enter(element) {
      if (!calm.matches) enter(element)
    },
    leave(element, remove) {
      const going = calm.matches ? undefined : leave(element)
      if (going) going.onfinish = remove
      else remove()
    },
    clone: () => hooks,
  }
  const component: FunctionalComponent = (_, { slots }) => {
    const [node] = slots.default!()
    setTransitionHooks(node!, hooks as TransitionHooks)
    return node
  }
  // whatever is put on it goes to its element
  component.props = []
  return component
}

/** A page slides in over the one below, and out again. */
export const Slides = moving(
  frame => {
    if (lastMove.value !== 'in') return
    const below = pageAt(1)?.view?.parentElement
    below?.classList.add('seen')
    frame.animate({ transform: ['translateX(100%)', 'none'] }, slide).onfinish = () => below?.classList.remove('seen')
  },
  frame => {
    if (lastMove.value !== 'out' || frame.classList.contains('covered')) return
    frame.classList.add('covered', 'seen')
    frame.inert = true
    return frame.animate({ transform: ['none', 'translateX(100%)'] }, { ...slide, ...stay })
  },
)

/** Questions and toasts fade; a sheet on a mask that fades rises. */
export const Fades = moving(
  over => {
    over.animate({ opacity: [0, 1] }, fade)
    over.querySelector(':scope > .sheet')?.animate({ transform: ['translateY(40%)', 'none'] }, slide)
  },
  over => {
    over.classList.add('gone')
    return over.animate({ opacity: [1, 0] }, { ...fade, ...stay })
  },
)
