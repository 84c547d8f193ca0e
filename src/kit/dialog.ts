import { computed, shallowRef } from 'vue'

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

interface Question extends DialogOptions { key: symbol, answer: (yes?: boolean) => void }

const questions = shallowRef<Question[]>([])

/** The question on the screen; others wait behind it. The kit's host draws it. */
export const shownDialog = computed(() => questions.value[0])

/** Asks the shopper; true when they confirm, nothing when they leave the question by the back key. */
export function confirm(options: DialogOptions): Promise<boolean | undefined> {
  return new Promise(resolve => {
    const question = { ...options, key: Symbol('question'), answer }
    function answer(yes?: boolean) {
      questions.value = questions.value.filter(other => other !== question)
      resolve(yes)
    }
    questions.value = [...questions.value, question]
  })
}

/** Tells the shopper something that they must have seen. */
export async function alert(options: DialogOptions): Promise<void> {
  await confirm({ confirmButtonText: '我知道了', showCancelButton: false, ...options })
}
