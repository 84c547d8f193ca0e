/*
 * Mounts the cards with a single article and checks how its pictures decide the layout.
 */
import { expect, test } from 'vitest'
import { createApp } from 'vue'
import { hold } from '@/lib/shape'
import { article } from './api'
import ArticleCards from './ArticleCards.vue'

// Pictures may come as joined text or as a list, and both forms must give the same card.
test.each<[contentImage: unknown, layout: string, count: number]>([
  [undefined, 'text', 0],
  ['a.png', 'left', 1],
  ['a.png,b.png', 'above', 2],
  [['a.png', 'b.png'], 'above', 2],
  ['a,b,c,d', 'above', 0],
])('an article with the pictures %s is laid out "%s"', (contentImage, layout, count) => {
  // The element never joins the page, so the cases can't disturb each other.
  const place = document.createElement('div')
  createApp(ArticleCards, { articles: [hold(article, { id: 1, title: '春茶', contentImage })] }).mount(place)
  expect(place.querySelector('button')!.className).toBe(layout)
  expect(place.querySelectorAll('.kit-image')).toHaveLength(count)
})
