// @vitest-environment happy-dom

import { expect, test, vi } from 'vitest'
import { observed } from '@/core/screens/ScreenState'
import { BookReader } from './BookReader'
import { OwnVoice } from './OwnVoice'

/**
 * Vitest moves `vi.mock` above the imports, so the array that the mock's factory writes to has to
 * be hoisted as well.
 */
const said = vi.hoisted(() => [] as string[])

vi.mock('./BookVoice', () => ({
  BookVoice: class {
    /**
     * Notes the sound and resolves to true at once, as for a sound heard to its end; no audio is
     * played.
     */
    async say(sound: string) {
      said.push(sound)
      return true
    }
    stop() {}
    dispose() {}
  },
}))

test('whoever comes back to the app hears the page again, but not over the words that it learns', async () => {
  // Requests stay pending for good, so no reply can change the book while the sounds are counted.
  vi.stubGlobal('fetch', () => new Promise(() => {}))
  const book = observed(new BookReader({ pictureBookId: 1 }))
  const lines = [{ text: 'A duck.', sound: 'duck.mp3', times: [] }]
  Object.assign(book, {
    pages: [{ picture: undefined, lines, things: [] }],
    child: new OwnVoice(1, ['A duck.'], book.signal),
  })
  const comeBack = () => document.dispatchEvent(new Event('visibilitychange'))
  book.start()
  comeBack()
  expect(said).toHaveLength(2)

  const learning = book.learnWords()
  comeBack()
  expect(said).toHaveLength(2)

  book.words.close()
  await learning
  comeBack()
  expect(said).toHaveLength(3)
  // Nor over its own voice, which goes on where it was.
  book.replays = true
  comeBack()
  expect([said.length, book.replays]).toEqual([3, true])
  book.release()
})
