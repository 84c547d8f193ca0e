import { defineStore } from 'pinia'
import { computed, ref } from 'vue'
import { isLoggedIn } from '@/gateway'

export const useAuth = defineStore('auth', () => ({
  storeHasLogin: computed(isLoggedIn),
  /** This build lies with an app store for review: ways to spend money that its rules forbid are hidden. */
  isReview: ref(false),
}))
