import { expect, test } from 'vitest'
import { arrange } from './floatWindow'

const buttons = (count: number, alone: number) => Array.from({ length: count }, (_, index) => ({ id: String(index), img: '', func: '' as const, enable: true, alone: index < alone }))

test.each([
  // count, alone, main set: in sight while closed, has the main button, has the panel
  [3, 2, true, 2, true, false],
  [3, 3, true, 3, false, false],
  [1, 0, true, 0, false, false],
  [3, 1, false, 1, false, false],
  [5, 5, true, 4, true, true],
  [7, 0, true, 0, true, true],
])('%i buttons, %i of them alone', (count, alone, main, inSight, hasMain, hasPanel) => {
  const plan = arrange(buttons(count, alone), main)
  expect([plan.alone.length, plan.hasMain, plan.hasPanel]).toEqual([inSight, hasMain, hasPanel])
})
