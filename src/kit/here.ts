import { inject, onScopeDispose, provide, ref, shallowReactive, watch, type InjectionKey } from 'vue'
import { DOUBLE_TAP } from '@/lib/touch'
import { back, findPage, jumpTo, leaveFolder, lookAgain, redirect, topPage, type Page } from '@/navigation'
import { toast } from '@/platform/toast'
import { confirm, type DialogOptions } from './dialog'

/** What a component does, and the ways on from its page. Who has left the page meanwhile is neither moved nor asked. */
export interface Here {
  /** Some work of this component is on its way. */
  busy: boolean
  /**
   * Does one piece of work at a time; who wants the next meanwhile is told to wait. A call that failed has told the shopper,
   * who may try again, so only the app's own errors go on from here. Where work ends after its page was left, the page on top
   * looks anew.
   */
  run(work: () => Promise<unknown>): Promise<void>
  isHere(): boolean
  /** Moves on in a way that has no name below. */
  go(move: () => void): void
  jumpTo: typeof jumpTo
  redirect: typeof redirect
  back: typeof back
  leaveFolder: typeof leaveFolder
  /** True when the shopper confirms, nothing when they leave the question or have left the page. */
  confirm(question: DialogOptions): Promise<boolean | undefined>
  /** Tells the shopper something that they must have seen. */
  alert(message: DialogOptions): Promise<void>
}

const WORK: InjectionKey<Here> = Symbol('work')

/** What the component does in which something stands. */
export const findWork = () => inject(WORK, undefined)

/**
 * Once in each component that does something. A sheet says whether it is open: who has closed it since the work began has
 * left it, and may have opened it again for something else.
 */
export function useHere(isOpen?: () => boolean | undefined): Here {
  let times = 1
  /** Which time it is open; 0 while it is closed. */
  const opening = ref(times)
  if (isOpen) {
    watch(isOpen, isOpen => { opening.value = isOpen ? ++times : 0 }, { immediate: true, flush: 'sync' })
    onScopeDispose(() => { opening.value = 0 })
  }
  const here = makeHere(findPage(), () => opening.value)
  provide(WORK, here)
  return here
}

/** For what a link does, whatever component it stands in: it belongs to the page on which it was tapped. */
export const hereOnTop = () => makeHere(topPage.value, () => 1)

function makeHere(own: Page | undefined, currentOpening: () => number): Here {
  /** What lies over all pages does its work for the one on which that began. */
  let begunOn: Page | undefined
  let begunIn = 0
  let begunAt = 0
  const page = () => own ?? begunOn ?? topPage.value
  let moves = 0

  function isHere() {
    const opening = currentOpening()
    return topPage.value === page() && !!opening && (!here.busy || opening === begunIn)
  }
  function go(move: () => void) {
    if (!isHere()) return
    moves++
    move()
  }
  const way = <To extends unknown[]>(move: (...to: To) => void) => (...to: To) => go(() => move(...to))
  const ask = async (question: DialogOptions) => isHere() ? confirm(question, page()) : undefined

  const here: Here = shallowReactive({
    busy: false,
    async run(work) {
      if (here.busy) {
        if (Date.now() - begunAt > DOUBLE_TAP) toast('正在处理，请稍候')
        return
      }
      here.busy = true
      begunAt = Date.now()
      begunOn = topPage.value
      begunIn = currentOpening()
      const movesBefore = moves
      try {
        await work()
        if (topPage.value !== page() && moves === movesBefore) lookAgain()
      } catch (failure) {
        if (failure instanceof Error) throw failure
      } finally {
        here.busy = false
        begunOn = undefined
      }
    },
    isHere,
    go,
    jumpTo: way(jumpTo),
    redirect: way(redirect),
    back: way(back),
    leaveFolder: way(leaveFolder),
    confirm: ask,
    async alert(message) { await ask({ confirmButtonText: '我知道了', showCancelButton: false, ...message }) },
  })
  return here
}
