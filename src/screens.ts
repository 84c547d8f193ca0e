import type { Component } from 'vue'

const files = import.meta.glob<{ default: Component }>(['./app/pages/*.vue', './builder/pages/*.vue', './features/**/pages/**/*.vue'])

/** Loads a screen by its file. The list of all of them stands apart: the first page needs none. */
export const loadScreen = (file: string) => files[`./${file}.vue`]!()
