/*
 * Checks that tallCard centres the name and the avatar alike, whichever of them is wider.
 */
import { expect, test } from 'vitest'
import { tallCard } from './invitationCard'

// Width 28: the name starts at 30 + (100 - 28) / 2 = 66, middle 80. Width 196: the avatar starts
// at 30 + 96 / 2 = 78, middle 128.
test.each([
  ['短', 28, { name: 66, avatar: 30 }],
  ['一个很长的名字', 196, { name: 30, avatar: 78 }],
])('the name %s and the avatar above it share a middle', (name, nameWidth, places) => {
  const [background, code, avatar] = [new Image(), new Image(), new Image()]
  const { parts } = tallCard({ background, code, avatar, name, nameWidth, color: '#fff' })
  const x = (isIt: (part: object) => boolean) => parts.find(isIt)!.x
  expect({ name: x(part => 'text' in part), avatar: x(part => 'isRound' in part) }).toEqual(places)
})
