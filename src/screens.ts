import type { Component } from 'vue'

const files = import.meta.glob<{ default: Component }>(['./app/pages/*.vue', './builder/pages/*.vue', './features/**/pages/**/*.vue'])

/** Loads a screen by its file. The list of all of them stands apart: the first page needs none. */
export const loadScreen = (file: string) => files[`./${file}.vue`]!()

/** At the first start of a phone package this comes before any page. */
export const askConsent = async (start: () => void) => (await import('./app/consent')).askConsent(start)
