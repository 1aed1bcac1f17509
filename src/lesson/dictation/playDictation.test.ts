/*
 * Plays dictations with a replaced audio player, camera step and page closing, on a stage clock
 * that is moved by hand. The player writes what it says to a shared list, and the camera step
 * takes its results from a shared queue. The tests let time pass until something shows, then
 * answer the buttons as a child would.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Play } from '../player/Play'
import { LessonStage } from '../stage'
import { drawNothing } from '../testing/drawNothing'
import { lessonOf } from '../testing/lessonOf'
import type { PhotographedPaper } from './photographPaper'
import { playDictation } from './playDictation'

/** What is heard, and when: a word takes a second. */
const sounds = vi.hoisted((): string[] => {
  // The drawing library asks which browser it is in as soon as it is loaded.
  vi.stubGlobal('navigator', { userAgent: '' })
  return []
})
/**
 * Hoisted because vitest lifts the mock factories above the imports, and they use this queue.
 */
const papers = vi.hoisted((): (PhotographedPaper | undefined)[] => [])
vi.mock('@/media/sound/GameAudioPlayer', () => ({
  GameAudioPlayer: class {
    /**
     * Each sound puts the end of its own wait here, so stopAll cuts short the one that is playing.
     */
    private stop = () => {}
    constructor(private readonly clock: LessonStage['clock']) {}
    stopAll() {
      this.stop()
    }
    async playSingleAudio(path: string) {
      // Keeps the bare word of the path. The dot pushed later marks the end of the sound, whether
      // it ran out or was stopped.
      sounds.push(path.replace(/.*moq_|\.mp3/g, ''))
      await Promise.race([this.clock.wait(1000), new Promise<void>(resolve => (this.stop = resolve))])
      sounds.push('.')
    }
    dispose() {}
  },
}))
vi.mock('./photographPaper', () => ({ photographPaper: async () => papers.shift() }))
const close = vi.hoisted(() => vi.fn())
vi.mock('@/core/routes/mainRouter', () => ({ popCurrentPage: close }))

beforeEach(() => {
  sounds.length = 0
  drawNothing()
})

function begin(...words: string[]) {
  const stage = new LessonStage()
  const play = new Play(
    stage,
    lessonOf({ learnType: 'textbook' }),
    async () => undefined,
    () => {},
    new AbortController().signal,
  )
  const ended = playDictation(play, { type: 'word_lw', words: words.map(word => ({ word, meaning: '词' })) })
  /** Lets time pass until there is something to see. */
  const until = async (seen: () => unknown) => {
    // The code goes on in promise callbacks, so each 100 ms of stage time is followed by a turn of
    // the event loop. After about 100 seconds of stage time the wait fails.
    for (let steps = 0; !seen(); steps++) {
      if (steps > 1000) throw new Error(`nothing happens after ${sounds.join(' ')}`)
      stage.clock.advance(100)
      await new Promise(setImmediate)
    }
  }
  return { play, ended, until }
}

test('each word is said three times; who is quicker hears the next one, and nothing over it', async () => {
  const { play, until } = begin('pear', 'ice cream', 'plum')
  await until(() => sounds.at(-1) === 'ice_cream')
  expect(sounds.join(' ')).toBe('pear . pear . pear . ice_cream')
  // The first 'ice_cream' is still sounding here: the tap ends it, and it is not said again.
  play.ui.buttons?.answer('next')
  await until(() => play.ui.buttons?.exit)
  expect(sounds.join(' ')).toBe('pear . pear . pear . ice_cream . plum . plum . plum .')
})

test('a photo that shows nothing, or something else, is taken again, and only the paper counts', async () => {
  const { play, ended, until } = begin('pear', 'plum', 'plum')
  const photo = { close: vi.fn() } as unknown as ImageBitmap
  const showing = (word: string) => ({ photo, words: [{ word, vertices: [] }] })
  // No photo leads to another attempt, and so does 'MILK', which matches nothing. 'Plum' matches
  // one of the two dictated plums, so the other stays missing.
  papers.push(undefined, showing('MILK'), showing('Plum'))
  while (papers.length) {
    const waiting = papers.length
    await until(() => play.ui.buttons?.exit)
    play.ui.buttons?.answer('next')
    await until(() => papers.length < waiting)
  }
  await until(() => play.dictation?.checked)
  expect(play.dictation?.checked).toMatchObject({ count: 3, missing: ['pear', 'plum'] })
  // Three words, each recorded for two skills, make 6 answers, of which the one right word gives
  // 2. Three words said three times make 9.
  expect(play.counters).toMatchObject({ totalQuestion: 6, correctQuestion: 2, validWords: 9 })
  play.dictation?.finish()
  await ended
  // Once for the rejected 'MILK' photo, once for the one that counted.
  expect(photo.close).toHaveBeenCalledTimes(2)
})

test('a child that skips the photo has not learnt the words yet', async () => {
  // The end of the dictation is not awaited: its promise stays pending once the child has left.
  const { play, until } = begin('pear')
  await until(() => play.ui.buttons?.exit)
  play.ui.buttons?.answer('exit')
  await until(() => close.mock.calls.length)
  expect(close).toHaveBeenCalledWith(false)
})
