/*
 * Checks that a draft returns only for its own matter, and that finishing one spares a newer one
 * of the same kind.
 */
import { expect, test } from 'vitest'
import { nextTick } from 'vue'
import { useDraft } from './draft'

const open = (about: string) => useDraft('note', about, { text: '' })

test('what was typed is there again for the same matter, and in no other', async () => {
  open('tea').form.text = '少放糖'
  await nextTick()
  expect(open('tea')).toMatchObject({ form: { text: '少放糖' }, isKept: true })
  expect(open('millet')).toMatchObject({ form: { text: '' }, isKept: false })

  const draft = open('tea')
  draft.finish()
  expect(open('tea').isKept).toBe(false)

  // The next one has been begun before the last one was sent.
  open('millet').form.text = '不急'
  // The watcher writes only now, replacing 'tea' in the one slot, so `finish` finds another matter
  // there.
  await nextTick()
  draft.finish()
  expect(open('millet').isKept).toBe(true)
})
