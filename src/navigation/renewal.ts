import { watch } from 'vue'
import { isOutdated } from '@/lib/later'
import { mirrored } from './history'
import { motion, topPage } from './stack'

/** In milliseconds. A page that was opened no longer ago isn't being read yet. */
const JUST_OPENED = 5000
/** What a fresh start didn't mend, the next one won't either. */
const FRESH = 30_000

const TEXTS = 'input:not([type=checkbox], [type=radio], [role=spinbutton]), textarea'
const hasTyped = () => [...document.querySelectorAll<HTMLInputElement>(TEXTS)].some(({ value, defaultValue }) => value !== defaultValue)

const works = new Set<() => boolean>()
/** For what a fresh start would lose and no field shows, such as photos: `isThere` tells when there is some. Returns the end of it. */
export function keepFromRenewal(isThere: () => boolean) {
  works.add(isThere)
  return () => { works.delete(isThere) }
}
const hasBegun = () => hasTyped() || [...works].some(isThere => isThere())

/**
 * Loads the app anew, at the address where it is, when it lacks scripts and the shopper opens a page. Whoever reads or
 * has begun something isn't disturbed: for them there is a button.
 */
export function startRenewal() {
  let openedAt = 0
  watch([topPage, isOutdated], async ([page], [before]) => {
    if (page !== before) openedAt = motion.value === 'pop' ? -Infinity : performance.now()
    const now = performance.now()
    if (!isOutdated.value || now < FRESH || now - openedAt > JUST_OPENED || hasBegun()) return
    await mirrored()
    location.reload()
  }, { flush: 'post' })
}
