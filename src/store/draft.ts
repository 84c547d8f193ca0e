import { reactive, watch } from 'vue'
import { appKey, storage } from '@/platform/storage'

interface Draft<Form> { about: string, form: Form }

/**
 * A form whose content outlives the page, until it has been sent. Of each kind the phone keeps the last one;
 * `about` says what it is for, and another matter starts from `empty`.
 */
export function useDraft<Form extends object>(kind: string, about: string, empty: Form) {
  const key = appKey(`KX_draft_${kind}`)
  const kept = storage.get<Draft<Form>>(key)
  const isKept = kept?.about === about
  const form = reactive({ ...empty, ...isKept && kept.form }) as Form
  const stop = watch(form, () => storage.set(key, { about, form }))

  /** The form was sent. */
  function finish() {
    stop()
    storage.remove(key)
  }
  return { form, isKept, finish }
}
