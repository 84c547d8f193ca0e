import { effectScope, reactive, type Reactive } from 'vue'

/** State that the whole app shares, with what changes it. It is made when somebody first asks for it. */
export function shared<Store extends object>(make: () => Store): () => Reactive<Store> {
  let store: Reactive<Store> | undefined
  return () => store ??= effectScope(true).run(() => reactive(make()))!
}
