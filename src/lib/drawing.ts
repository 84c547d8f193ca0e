import { onErrorCaptured, ref } from 'vue'

/** The moments of drawing, which Vue names in words while developing and by number in a build. */
const DRAWING = /^(setup|render)|update|#runtime-(0|1|15)$/

/** Turns true when something within the component can't be drawn. `name` says in the console what that was. */
export function useBroken(name: () => string) {
  const isBroken = ref(false)
  onErrorCaptured((error, _component, moment) => {
    if (!DRAWING.test(moment)) return
    isBroken.value = true
    console.error(`${name()} can't be shown`, error)
    return false
  })
  return isBroken
}
