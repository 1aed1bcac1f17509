import { expect, test, vi } from 'vitest'
import { StageClock } from '@/media/animation/stage/StageClock'
import { wordsIn } from '@/media/speech/engine/words'
import type { Reading, ReadingOptions } from '@/media/speech/startSpeechEvaluation'
import type { Play } from '../Play'
import { TeachGameUi } from '../TeachGameUi'
import { playReadAloudList } from './playReadAloudList'

const readings = vi.hoisted((): { text: string; options: ReadingOptions; end(reason: Reading['reason']): void }[] => [])
vi.mock('@/ui/guides/firstGuides', () => ({ showFirstAssessGuide: async () => {} }))
vi.mock('@/media/speech', () => ({
  piecesIn: (text: string) => [text],
  startSpeechEvaluation: (text: string, options: ReadingOptions) =>
    new Promise<Partial<Reading>>(resolve => {
      const end = (reason: Reading['reason']) => resolve({ reason, passed: false })
      readings.push({ text, options, end })
      options.signal?.addEventListener('abort', () => end('dropped'))
    }),
}))

const settled = () => new Promise(setImmediate)

test.each([
  ['while Moq says a line', 'follow', false, 0],
  ['while the child reads it', 'follow', true, 1],
  ['after a line that is only to be heard', 'listen', true, 0],
])('"完成" %s ends the list: nobody listens any more', async (_when, readingMode, isHeard, readingsBegun) => {
  const ui = new TeachGameUi()
  let hush = () => {}
  const sounds: string[] = []
  const audio = {
    playSingleAudio: () => new Promise<void>(resolve => (hush = resolve)),
    stopAll: () => hush(),
    playSfx: (path: string) => sounds.push(path),
  }
  const characters = { onStage: [], standBesideBoard: async () => undefined }
  const bubbles = { times: { charTimings: async () => [] } }
  const stage = { clock: new StageClock(), audio, characters, bubbles }
  const play = {
    ui,
    readingMode,
    stage,
    lesson: { isForBeginners: false },
    signal: new AbortController().signal,
    counters: { addWordCount() {} },
    recordAnswer() {},
  } as unknown as Play
  const ended = playReadAloudList(play, { type: 'assess_list', content: [{ texts: ['Yes,I can!'] }] })
  await settled()
  hush()
  await settled()
  readings[0]?.end('refused')
  await settled()
  readings.length = 0

  play.readAloudList?.tap(0)
  await settled()
  if (isHeard) hush()
  await settled()
  ui.buttons?.answer('next')
  await ended
  await settled()
  expect(readings.map(({ options }) => options.signal?.aborted)).toEqual(Array(readingsBegun).fill(true))
  // A line is heard word for word, also where nobody has left a blank.
  for (const { text } of readings) expect(wordsIn(text)).toEqual(['yes', 'i', 'can'])
  expect(play.listening).toBeUndefined()
  expect(sounds).toEqual([])
})
