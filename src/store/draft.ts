import { reactive, watch } from 'vue'
import { asIs, hold, readAs, type Held } from '@/lib/shape'
import { appKey, storage } from '@/platform/storage'

/**
 * A form whose content outlives the page, until it has been sent. Its shape says what stands there in the beginning.
 * Of each kind the phone keeps the last one; `about` says what it is for, and another matter starts anew.
 */
export function useDraft<Shape extends object>(kind: string, about: string, shape: Shape) {
  const key = appKey(`KX_draft_${kind}`)
  const read = () => readAs({ about: '', form: asIs }, storage.get(key))
  const kept = read()
  const isKept = kept?.about === about
  const form = reactive(hold(shape, isKept ? kept.form : {}) as object) as Held<Shape>
  const stop = watch(form as object, () => storage.set(key, { about, form }))

  /** The form was sent. What has been begun since for another matter stays. */
  function finish() {
    stop()
    if (read()?.about === about) storage.remove(key)
  }
  return { form, isKept, finish }
}
