/*
 * Follows drafts through publishing, refusal and leaving the phone, and their photos and videos
 * through uploads that finish when the test says so. The drafts are module state shared by the
 * tests, and storage follows them through a watcher, so it is read only after a tick.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { nextTick } from 'vue'
import { appEvents } from '@/lib/events'
import { storage } from '@/platform/storage'
import { sendFilm, sendPhotos } from './pictures'
import { drafts, dropDraft, hasDraft, publishDraft } from './postDraft'

// A .heic file stands for a photo that can't be drawn; any other keeps its file and gets a fixed
// size.
vi.mock('@/platform/photo', () => ({
  redraw: async (photo: File) => {
    if (photo.name.endsWith('.heic')) throw new Error('unknown form')
    return { file: photo, width: 750, height: 500 }
  },
}))

/** Uploads on their way, answered by hand. */
let uploads: ((url?: string) => void)[]
// `dropDraft` brings back a refused post if one is waiting, so a test has to leave none behind.
beforeEach(() => {
  uploads = []
  for (const kind of ['pictures', 'video'] as const) dropDraft(kind)
  URL.revokeObjectURL = () => {}
  // Each request stays open until its entry in `uploads` is called: with an address it succeeds,
  // without one it is a 502.
  vi.stubGlobal('fetch', () => new Promise(resolve => uploads.push(url =>
    resolve(url ? new Response(JSON.stringify({ REP_BODY: { RSPCOD: '000000', platFileUrl: url } })) : new Response('', { status: 502 })))))
})
/**
 * Files are read before they are requested, so the upload may not be there yet. The timeout
 * afterwards lets the sender work through the answer.
 */
const answer = async (at: number, url?: string) => {
  await vi.waitFor(() => expect(uploads.length).toBeGreaterThan(at))
  uploads[at]!(url)
  await new Promise(resolve => setTimeout(resolve))
}

const photo = (name: string) => ({ file: new File(['x'], name), preview: name, url: '', width: 0, height: 0, imgTipList: [] })

test('a post on its way is no draft; the next one stays as it is, whatever becomes of the first', async () => {
  const first = drafts.pictures
  first.words.content = '第一篇'
  let refuse!: (failure: object) => void
  // `publishDraft` calls its callback before it first waits, so `refuse` is set by the time it
  // returns.
  const publishing = publishDraft('pictures', () => new Promise((_, reject) => { refuse = reject })).catch(() => 'refused')
  expect(hasDraft('pictures')).toBe(false)
  await nextTick()
  // Who closes the app now finds it again.
  expect(storage.get('editImgDescData')).toEqual({ content: '第一篇' })

  drafts.pictures.words.content = '第二篇'
  refuse({ ok: false })
  expect([await publishing, drafts.pictures.words.content]).toEqual(['refused', '第二篇'])
  // Publishing the second post makes room for the refused first one, which becomes the draft
  // again.
  await publishDraft('pictures', async () => {})
  expect(drafts.pictures.words.content).toBe('第一篇')
  await publishDraft('pictures', async () => {})
  expect(hasDraft('pictures')).toBe(false)
})

test('a post that is refused after its author has left the phone is nobody\'s draft', async () => {
  drafts.pictures.words.content = '私事'
  await publishDraft('pictures', async () => {
    // Leaving empties the list of posts on their way, and a refused post that is no longer in it
    // isn't kept.
    appEvents.emit('personLeft')
    throw { ok: false }
  }).catch(() => {})
  await nextTick()
  expect([hasDraft('pictures'), storage.get('editImgDescData')]).toEqual([false, undefined])
})

test('photos are sent to the end, each in its place, and say what is wrong with them', async () => {
  const post = drafts.pictures
  post.pictures.push(photo('1.jpg'), photo('2.heic'), photo('3.jpg'))
  const done = sendPhotos(post)
  await answer(0)
  // The .heic photo fails before any request, so the second upload belongs to the third photo.
  await answer(1, 'third')
  await done
  expect(post.pictures).toMatchObject([{ problem: 'failed' }, { problem: 'unfit' }, { url: 'third', height: 500, file: undefined }])
  // A photo with a problem is passed over; its file is still there, so clearing the problem is
  // enough to have it sent again.
  post.pictures[0]!.problem = undefined
  const again = sendPhotos(post)
  await answer(2, 'first')
  await again
  expect(post.pictures[0]!.url).toBe('first')
})

test('of several videos the one picked last counts', async () => {
  const post = drafts.video
  const first = sendFilm(post, new File(['a'], 'a.mp4'), 'video')
  const second = sendFilm(post, new File(['b'], 'b.mp4'), 'video')
  // The second call has replaced `sending`, so the first video's answer is ignored although it
  // arrives last.
  await answer(1, 'second')
  await answer(0, 'first')
  expect([await first, await second, post.video.videoUrl, post.sending]).toEqual([false, true, 'second', undefined])
})
