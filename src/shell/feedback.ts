import { reactive, shallowReactive } from 'vue'
import { withinWork } from './work'

/** What the app says to its user over any page: one toast, one loading indicator, and questions. */

export interface Toast {
  text: string
  icon?: 'none' | 'success' | 'error'
  /** How long it stays, in ms. */
  duration?: number
  /** Blocks taps while it shows. */
  mask?: boolean
}

export interface Question {
  title?: string
  content?: string
  cancelText?: string
  confirmText?: string
  cancelColor?: string
  confirmColor?: string
  showCancel?: boolean
  /** Asks for a text that is masked while it is typed. */
  secret?: { placeholder: string }
  /** The back key is no answer: a no would throw something away. */
  insists?: boolean
}

interface Open<Kind, Answer> {
  id: number
  about: Kind
  answer(answer: Answer): void
}

export const feedback = reactive({
  toast: null as Toast | null,
  loading: null as { text: string; mask: boolean } | null,
})
export const questions = shallowReactive<Open<Question, string | null>[]>([])
export const choices = shallowReactive<Open<string[], string | undefined>[]>([])

let toastTimer: ReturnType<typeof setTimeout>
let count = 0

/** A new toast takes the place of the one on the screen and of a loading indicator. */
export function toast(about: string | Toast, duration?: number) {
  const next = typeof about === 'string' ? { text: about } : about
  clearTimeout(toastTimer)
  feedback.loading = null
  feedback.toast = next
  toastTimer = setTimeout(hideToast, duration ?? next.duration ?? 1500)
}

export function hideToast() {
  clearTimeout(toastTimer)
  feedback.toast = null
}

/** There is one indicator, not counted: the first `hideLoading` ends it. Both leave a toast to be read. */
export function showLoading(text = '加载中', mask = false) {
  feedback.loading = { text, mask }
}

export function hideLoading() {
  feedback.loading = null
}

function wait<Kind, Answer>(list: Open<Kind, Answer>[], about: Kind): Promise<Answer> {
  const answered = new Promise<Answer>(resolve => {
    const open: Open<Kind, Answer> = {
      id: ++count,
      about,
      answer(answer) {
        const at = list.indexOf(open)
        if (at < 0) return
        list.splice(at, 1)
        resolve(answer)
      },
    }
    list.push(open)
  })
  return withinWork(answered)
}

/** Asks a yes or no. A dialog closed by other means counts as no. */
export const ask = async (question: Question) => (await wait(questions, question)) !== null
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
  // a page that blocks taps while it says that it's done goes on by itself
  return Boolean(choice || question || feedback.toast?.mask)
}

/** Dialogs of pages that are gone must not stay, nor an indicator that nobody will hide. */
export function clearFeedback() {
  hideLoading()
  for (const question of [...questions]) question.answer(null)
  for (const choice of [...choices]) choice.answer(undefined)
}
