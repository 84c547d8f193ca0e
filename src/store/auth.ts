import { computed, ref } from 'vue'
import { isLoggedIn } from '@/gateway'
import { shared } from '@/lib/shared'

export const useAuth = shared(() => ({
  storeHasLogin: computed(isLoggedIn),
  /** This build lies with an app store for review: ways to spend money that its rules forbid are hidden. */
  isReview: ref(false),
}))
