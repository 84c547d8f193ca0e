import { computed, hasInjectionContext, inject, provide, ref, type InjectionKey, type Ref } from 'vue'

/** Neither another app lies over this one, nor is the phone dark. */
const isAppSeen = ref(!document.hidden)
document.addEventListener('visibilitychange', () => { isAppSeen.value = !document.hidden })

const SEEN: InjectionKey<Readonly<Ref<boolean>>> = Symbol('seen')

/** Tells what stands in a page whether anything lies over it. */
export const provideSight = (isOnTop: () => boolean) => provide(SEEN, computed(() => isAppSeen.value && isOnTop()))

/** Whether the shopper may see what a component draws. */
export const useSight = () => hasInjectionContext() ? inject(SEEN, isAppSeen) : isAppSeen
