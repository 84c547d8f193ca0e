import { computed, shallowRef, watch } from 'vue'
import { appEvents } from '@/lib/events'
import { alivePages, topPage, type Page } from '@/navigation'

export interface DialogOptions {
  title?: string
  message?: string
  /** The message is markup. */
  allowHtml?: boolean
  confirmButtonText?: string
  cancelButtonText?: string
  showConfirmButton?: boolean
  showCancelButton?: boolean
  /** A tap beside the dialog counts as cancel. */
  closeOnClickOverlay?: boolean
}

interface Question extends DialogOptions { key: symbol, page?: Page, answer: (yes?: boolean) => void }

const questions = shallowRef<Question[]>([])

/** The question on the screen; others wait behind it, or with their page until it is on top again. The kit's host draws it. */
export const shownDialog = computed(() => questions.value.find(({ page }) => page === topPage.value))

/** Asks the shopper; true when they confirm, nothing when they leave the question by the back key, or its page. */
export function confirm(options: DialogOptions, page = topPage.value): Promise<boolean | undefined> {
  return new Promise(resolve => {
    const question = { ...options, key: Symbol('question'), page, answer }
    function answer(yes?: boolean) {
      questions.value = questions.value.filter(other => other !== question)
      resolve(yes)
    }
    questions.value = [...questions.value, question]
  })
}

const end = (isOver: (question: Question) => boolean) => questions.value.filter(isOver).forEach(({ answer }) => answer())
watch(alivePages, pages => end(({ page }) => !!page && !pages.includes(page)))
appEvents.on('personLeft', () => end(() => true))
