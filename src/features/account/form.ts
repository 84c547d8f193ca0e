import { reactive, ref, watch } from 'vue'
import type { Failure } from '@/gateway'
import type { Here } from '@/kit/here'
import { validate, type formValidator, type Problem } from '@/lib/validate'

type Rules = ReturnType<typeof formValidator>

/**
 * A short form that says what is wrong beside the field it is about. When the gateway refuses it, its words stand beside
 * the field `blamed`.
 */
export function useForm<Name extends string>(
  here: Here,
  typed: Record<Name, string>,
  rules: { [Field in NoInfer<Name>]?: Rules },
  blamed: NoInfer<Name>,
  send: () => Promise<unknown>,
) {
  const problem = ref<Problem<string>>()

  watch(typed, () => { problem.value = undefined })

  async function submit() {
    problem.value = validate(rules as Record<string, Rules>, typed)[0]
    if (problem.value) return
    await here.run(() => send().catch((failure: Failure | Error) => {
      if (!(failure instanceof Error)) problem.value = { field: blamed, message: failure.message }
      throw failure
    }))
  }

  const problemOf = (field: Name) => problem.value?.field === field ? problem.value.message : undefined

  return reactive({ submit, problemOf })
}
