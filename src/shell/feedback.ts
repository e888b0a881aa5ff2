import { computed, reactive, shallowReactive } from 'vue'
import { here, isLeft, type PageContext, within } from './pageContext'
import { type Page, topPage } from './stack'
import { covered, uncovered } from './taps'
import { requestOfWork } from './work'

/** What the app says to its user over any page: one toast, one loading indicator, and questions. */

export interface Toast {
  text: string
  icon?: 'none' | 'success' | 'error'
  /** How long it stays, in ms. */
  duration?: number
  /** Blocks taps while it shows. */
  mask?: boolean
}

interface Question {
  title?: string
  content?: string
  cancelText?: string
  confirmText?: string
  cancelColor?: string
  confirmColor?: string
  showCancel?: boolean
  /** The yes stands at the left, for what can't be undone. */
  yesFirst?: boolean
  /** Asks for a text that is masked while it is typed. */
  secret?: { placeholder: string }
  /** The back key is no answer: a no would throw something away. */
  insists?: boolean
}

interface Open<Kind, Answer> {
  id: number
  about: Kind
  answer(answer: Answer): void
  /** Closes it without an answer: whoever asked goes on with nothing, and their locks come free. */
  drop(): void
  readonly at: PageContext['at']
}

interface Loading {
  /** Without one nothing is drawn. */
  text?: string
  mask: boolean
  /** It has taken so long that the user may go back. */
  free?: boolean
}
/** Each page has its own indicator, which ends with it at the latest. */
const loading = shallowReactive(new WeakMap<object, Loading>())
const beforeAnyPage = {}
/** What is being sent from pages: until it has ended its page takes no taps, and for a while nobody leaves it. */
interface Sending extends Loading {
  page: object
  hold(): void
}
const sending = shallowReactive(new Set<Sending>())
const PATIENCE = 10_000
const sentFrom = (page: object = topPage() ?? beforeAnyPage) => [...sending].filter(one => one.page === page)
/** Whether the page on top takes no taps. */
export const isSending = () => sentFrom().length > 0

export const feedback = reactive({
  toast: null as Toast | null,
  /** What the page on top waits for. */
  loading: computed((): Loading | null => {
    const box = loading.get(topPage() ?? beforeAnyPage)
    const [sent] = sentFrom()
    return sent && box ? { ...box, mask: true, free: sent.free } : (sent ?? box ?? null)
  }),
})
export const questions = shallowReactive<Open<Question, string | null>[]>([])
export const choices = shallowReactive<Open<string[], string | undefined>[]>([])

let toastTimer: ReturnType<typeof setTimeout>
let count = 0

/** A new toast takes the place of the one on the screen and of its page's loading indicator. */
export function toast(about: string | Toast, duration?: number) {
  const next = typeof about === 'string' ? { text: about } : about
  clearTimeout(toastTimer)
  hideLoading()
  // it tells how it went, and what follows needs no words
  for (const one of sentFrom(here().at.page)) one.text = undefined
  feedback.toast = next
  toastTimer = setTimeout(hideToast, duration ?? next.duration ?? 1500)
}

export function hideToast() {
  clearTimeout(toastTimer)
  // the page goes on by itself in a moment: until then nothing else is opened or sent
  if (feedback.toast?.mask) uncovered()
  feedback.toast = null
}

/** A page has one indicator, not counted: the first `hideLoading` ends it. Both leave a toast to be read. */
export function showLoading(text = '加载中', mask = false) {
  loading.set(here().at.page ?? beforeAnyPage, { text, mask })
}

export function hideLoading(page: Page | undefined = here().at.page) {
  loading.delete(page ?? beforeAnyPage)
}

function wait<Kind, Answer>(list: Open<Kind, Answer>[], about: Kind): Promise<Answer> {
  const waiting = requestOfWork()
  return new Promise(resolve => {
    const close = () => {
      const at = list.indexOf(open)
      if (at < 0) return false
      list.splice(at, 1)
      uncovered()
      // the time that the user took isn't the server's
      for (const one of sending) one.hold()
      return true
    }
    const open: Open<Kind, Answer> = {
      id: ++count,
      about,
      at: here().at,
      answer(answer) {
        if (!close()) return
        resolve(answer)
        waiting.answer()
      },
      drop() {
        if (close()) waiting.lose()
      },
    }
    const show = () => {
      list.push(open)
      covered()
    }
    if (!isLeft()) return show()
    // a page that has just been handed something asks once it is on top; else nobody is there, and that is no "no"
    queueMicrotask(() => (open.at.page === topPage() ? show() : waiting.lose()))
  })
}

/**
 * Asks a yes or no; the phone's back key is a no. With a page that the user leaves its question goes unanswered. What
 * only tells something (`showCancel: false`) finds the user wherever they are, as a toast does.
 */
export async function ask(question: Question) {
  const context = question.showCancel === false ? { ...here(), at: {} } : here()
  return (await within(context, () => wait(questions, question))) !== null
}
/** Asks for a secret text; null when cancelled. */
export const askSecret = (question: Question) => wait(questions, question)
/** Offers texts to choose from; undefined when dismissed. Entries vary with rights: tell them apart by text. */
export const choose = (texts: string[]) => wait(choices, texts)

/** The phone's back key closes what is asked on top. Answers whether it has to do with that, and not with the page. */
export function decline() {
  const choice = choices.at(-1)
  const question = questions.at(-1)
  if (choice) choice.answer(undefined)
  else if (!question?.about.insists) question?.answer(null)
  // a page that blocks taps while it sends, or says that it's done, goes on by itself
  return Boolean(choice || question || feedback.toast?.mask || sentFrom().some(one => !one.free))
}

/** Holds the page while something is sent from it; `text` tells the user why. Answers what lets it go. */
export function showSending(text?: string, whenFree?: () => void) {
  let patience: ReturnType<typeof setTimeout>
  const one: Sending = shallowReactive({
    page: here().at.page ?? beforeAnyPage,
    text,
    mask: true,
    hold() {
      clearTimeout(patience)
      one.free = false
      patience = setTimeout(() => {
        one.free = true
        whenFree?.()
      }, PATIENCE)
    },
  })
  one.hold()
  sending.add(one)
  return () => {
    clearTimeout(patience)
    sending.delete(one)
  }
}

/** What stands on the page may be old: until others have come it takes no taps, but can be left. Answers what ends it. */
export function holdTaps() {
  const one = shallowReactive<Sending>({ page: here().at.page ?? beforeAnyPage, mask: true, free: true, hold() {} })
  const end = () => void sending.delete(one)
  sending.add(one)
  // a quick answer needs no words; on a bad network old rows are better than none
  setTimeout(() => (one.text = '加载中'), 400)
  setTimeout(end, 3000)
  return end
}

/** Closes what belongs to another page than the one that is on top now. */
export function leaveFeedback(before: Page | undefined) {
  hideLoading(before)
  for (const open of [...questions, ...choices]) if (open.at.page && open.at.page !== topPage()) open.drop()
}
