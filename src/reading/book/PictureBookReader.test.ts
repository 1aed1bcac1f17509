// @vitest-environment happy-dom

import { expect, test, vi } from 'vitest'
import { outbox } from '@/core/net/Outbox'
import { observed } from '@/core/screens/ScreenState'
import { logStudyTime } from '@/core/study/studyApi'
import { setClock } from '@/platform/clock'
import { files } from '@/platform/files'
import { BookRecord } from './BookRecord'
import type { NamedThing } from './bookPages'
import { OwnVoice } from './OwnVoice'
import { PictureBookReader } from './PictureBookReader'

/**
 * Hoisted together with the mock below, whose factory runs before the rest of this module.
 */
const sounds = vi.hoisted(() => [] as string[])

vi.mock('@/core/study/studyApi', () => ({ logStudyTime: vi.fn() }))
vi.mock('./BookVoice', () => ({
  BookVoice: class {
    async say(sound: string) {
      // Noted before any await, so a test can count the sounds right after the call that asked for
      // them.
      sounds.push(sound)
      return true
    }
    stop() {}
    dispose() {}
  },
}))

test('whoever comes back to the app hears the page again, but not over the words that it learns', async () => {
  // `start` also asks for earlier readings; with a request that never ends, they can't arrive
  // during the test.
  vi.stubGlobal('fetch', () => new Promise(() => {}))
  const book = observed(new PictureBookReader({ pictureBookId: 1 }))
  const lines = [{ text: 'A duck.', sound: 'duck.mp3', times: [] }]
  Object.assign(book, {
    pages: [{ picture: undefined, lines, things: [] }],
    child: new OwnVoice(1, ['A duck.'], book.signal),
  })
  const comeBack = () => document.dispatchEvent(new Event('visibilitychange'))
  book.start()
  comeBack()
  // One sound from `start` and one from coming back. Both readings reach their first sound
  // synchronously, so nothing has to be awaited here.
  expect(sounds).toHaveLength(2)

  // `learnWords` marks the book as learning before its first await, so the return on the next line
  // is already ignored.
  const learning = book.learnWords()
  comeBack()
  expect(sounds).toHaveLength(2)

  // Closing the list settles the `learnWords` call. It has to be awaited, since the mark is taken
  // back only after that.
  book.words.close()
  await learning
  comeBack()
  expect(sounds).toHaveLength(3)
  // The book doesn't read over the child's own voice either, which goes on where it was.
  book.replays = true
  comeBack()
  expect(sounds).toHaveLength(3)
  // Reading the page would have gone through `interrupt`, which sets `replays` to false. That it
  // is still true shows that the return left the replay alone.
  expect(book.replays).toBe(true)
  book.release()
})

test('the name of a thing that is tapped twice stays until it has been heard twice', async () => {
  vi.useFakeTimers()
  const book = observed(new PictureBookReader({ pictureBookId: 1 }))
  const duck = { name: 'duck', sound: 'duck.mp3' } as NamedThing
  // The first tap would clear the name at 900 ms, but the second one, at 600 ms, calls that timer
  // off and sets its own for 1500 ms. So the name is still there at 1200 ms and gone at 1800 ms.
  for (let tap = 0; tap < 2; tap++) {
    await book.tap(duck)
    await vi.advanceTimersByTimeAsync(600)
  }
  expect(book.tapped).toEqual(duck)
  await vi.advanceTimersByTimeAsync(600)
  expect(book.tapped).toBe(undefined)
  book.release()
  vi.useRealTimers()
})

test('where nobody allows the microphone, the book goes on by itself', async () => {
  const book = observed(new PictureBookReader({ pictureBookId: 1 }))
  book.child = new OwnVoice(1, ['A duck.'], book.signal)
  const heard = book.hearChild()
  // `reads` is set before the permission is answered, so it is true for a moment even where the
  // answer will be no.
  expect(book.reads).toBe(true)
  await heard
  expect(book.reads).toBe(false)
  book.release()
})

test('a page without a word keeps nobody from having read the whole book, and costs no star', () => {
  const voice = new OwnVoice(1, ['', 'A duck.'], new AbortController().signal)
  // Only the second page has words, so one reading makes the book whole. Were the empty page
  // counted, two readings would be needed and `isWhole` would be false.
  voice.readings.set(1, { score: 90, words: [] })
  expect(voice).toMatchObject({ isWhole: true, score: 90 })
})

test('a night that the tablet slept through over an open book is no time of learning', () => {
  let now = 0
  setClock({ elapsed: () => now })
  const visibility = vi.spyOn(document, 'visibilityState', 'get')
  // The clock moves before the visibility changes, so the seconds passed count for the state the
  // app was in until then.
  const pass = (seconds: number, seen: DocumentVisibilityState) => {
    now += 1000 * seconds
    visibility.mockReturnValue(seen)
    document.dispatchEvent(new Event('visibilitychange'))
  }
  const book = observed(new PictureBookReader({ pictureBookId: 1 }))
  book.child = new OwnVoice(1, [], book.signal)
  book.start()
  pass(60, 'hidden')
  pass(9 * 3600, 'visible')
  now += 30_000
  book.release()
  // 60 seconds in front before the tablet slept and 30 after it woke make 90; the nine hours
  // between them were spent hidden.
  expect(vi.mocked(logStudyTime).mock.lastCall?.[0].seconds).toBe(90)
  visibility.mockRestore()
  setClock()
})

test('a book that was read aloud on another tablet can be heard here, also where the first answer was lost', async () => {
  const book = observed(new PictureBookReader({ pictureBookId: 1 }))
  Object.assign(book, { pages: [{ lines: [], things: [] }], child: new OwnVoice(1, ['A duck.'], book.signal) })
  vi.stubGlobal('fetch', async () => Promise.reject(new TypeError('Failed to fetch')))
  // The failed request must not reject here, and it leaves the readings empty for the second
  // attempt.
  await book.child.remember()
  // The key is made of the user, the book and the text of the page. The text ends with a full stop
  // of its own, hence the two dots before `mp3`.
  const recording = { key: '0_1_200_A duck..mp3', score: 80, mp3Url: '/storage/1' }
  vi.stubGlobal('fetch', async () => Response.json({ status: 0, result: [recording] }))
  // The book has one page, so this turn leads to the result behind it, where `remember` is called
  // again.
  book.turn(1)
  await vi.waitFor(() => expect(book.child.readings.get(0)?.score).toBe(80))
  book.release()
})

test('what was read aloud without a network is still there when the book is opened again', async () => {
  vi.stubGlobal('fetch', async () => Promise.reject(new TypeError('Failed to fetch')))
  // The note of unsent readings names a page by its text, not by its number. Only the first text
  // matches, so the second page gets no reading.
  const note = JSON.stringify({ '0_1_200_A duck..mp3': { lessonId: 1, score: 70 } })
  const find = vi.spyOn(files, 'find').mockResolvedValue(new File([note], 'voices.json'))
  const child = new OwnVoice(1, ['A duck.', 'Two ducks.'], new AbortController().signal)
  await child.remember()
  expect([...child.readings]).toEqual([[0, { score: 70, words: [] }]])
  find.mockRestore()
})

test('where the server keeps no recordings, a book has its earlier stars, and those of the device are heard', async () => {
  const content = [{ id: 1, stuPictureBook: { id: 70, progress: 100, score: 85 } }]
  vi.stubGlobal('fetch', async () => Response.json({ status: 0, result: { content } }))
  const record = new BookRecord(1)
  const child = new OwnVoice(1, ['A duck.', 'Two ducks.'], new AbortController().signal, record)
  // The first name means book 1, page 1, score 90. The second belongs to book 11 and must not be
  // taken for book 1, which is why the dash after the book's number is part of the search.
  const names = vi.spyOn(files, 'namesIn').mockResolvedValue(new Set(['book-1-1-90.mp3', 'book-11-0-20.mp3']))
  await child.remember()
  // One of two pages has a reading, so the book isn't whole and the higher of its own score and
  // the server's 85 counts.
  expect(child.score).toBe(85)
  expect([...child.readings]).toEqual([[1, { score: 90, words: [] }]])
  names.mockRestore()
  const keep = vi.spyOn(outbox, 'keep').mockResolvedValue(async () => ({}))
  await record.noteProgress(40)
  // The progress goes to the record's number, 70, and not to the book's number, 1.
  expect(keep.mock.lastCall?.[0].body).toEqual({ stuPicBookId: 70, progress: 40 })
  // Without an answer, it goes by the record that the lesson has told of.
  vi.stubGlobal('fetch', async () => Response.json({ status: 1 }))
  // A number given to the constructor is used without looking the book up.
  await new BookRecord(1, 71).noteProgress(60)
  expect(keep.mock.lastCall?.[0].body).toEqual({ stuPicBookId: 71, progress: 60 })
  keep.mockRestore()
})

test('a page that was read anew on another tablet is heard as it was read last', async () => {
  const child = new OwnVoice(1, ['A duck.'], new AbortController().signal)
  const kept = new Set<string>()
  // `find` and `download` share the set of kept paths, so a recording is found only after it was
  // downloaded.
  const find = vi
    .spyOn(files, 'find')
    .mockImplementation(async path => (kept.has(path) ? new File([], path) : undefined))
  const download = vi.spyOn(files, 'download').mockImplementation(async (_, path) => void kept.add(path))
  for (const [score, address] of [
    [70, '/storage/1'],
    [70, '/storage/2'],
    [90, '/storage/3'],
  ] as const) {
    child.readings.set(0, { score, words: [], address })
    expect(await child.find(0)).toBeDefined()
  }
  // The name of a recording contains its score. The second reading has the same 70, so the file
  // already there is used; the 90 makes a new name, which has to be fetched.
  expect(download.mock.calls.map(([address]) => address)).toEqual(['/storage/1', '/storage/3'])
  find.mockRestore()
  download.mockRestore()
})
