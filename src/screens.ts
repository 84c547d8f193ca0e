import type { Component } from 'vue'
import { fetchScript } from './lib/later'

export const files = import.meta.glob<{ default: Component }>([
  './app/pages/*.vue', './builder/pages/*.vue', './features/**/pages/**/*.vue',
  // This one comes with the app.
  './features/*/widgets/*.vue', '!./features/catalogue/widgets/TypeNav.vue',
])

/** Loads a component by its file. The list of all of them stands apart: the first page needs none. */
export const loadFile = (file: string) => files[`./${file}.vue`]!()

/** At the first start of a phone package this comes before any page. Named here, it adds nothing to the first script of all others. */
export const askConsent = async (start: () => void) => (await fetchScript(() => import('./app/consent'))).askConsent(start)
