import { readFileSync } from 'node:fs'
import { MPEGDecoder } from 'mpg123-decoder'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Listener } from '@/media/speech/engine/Listener'
import { SpeechScorer } from '@/media/speech/engine/SpeechScorer'
import { lexicon } from '../../design/language/lexicon'
import { tuneOf } from './music'
import { sing } from './singing'
import { speak } from './speech'
import { songs } from './tracks'
import { sampleRate } from './voices'

const lines = [
  ['teacher', 'Four, five, six ducks! Stop!'],
  ['lily', 'Look! One star!'],
  ['moq', 'A fish, a ball and a crayon!'],
  ['jim', 'That is my red kite in the tree.'],
] as const

let scorer: SpeechScorer
const decoder = new MPEGDecoder()

beforeAll(async () => {
  const model = new Uint8Array(readFileSync(new URL('../../src/media/speech/engine/listener.bin', import.meta.url)))
  const known = lexicon()
  scorer = new SpeechScorer(new Listener(model.buffer), word => known[word])
  await decoder.ready
})

afterAll(() => decoder.free())

async function listenTo(text: string, speaker: string) {
  const speech = await speak(text, speaker)
  await decoder.reset()
  return { ...speech, heard: scorer.score(decoder.decode(speech.mp3).channelData[0]!, text) }
}

test('each word is heard where it lights up', async () => {
  for (const [speaker, text] of lines) {
    const { words, heard } = await listenTo(text, speaker)
    expect(heard.words).toHaveLength(words.length)
    const late = words.map(([from], index) => Math.abs(heard.words[index]!.start - from))
    expect(Math.max(...late)).toBeLessThan(0.1)
  }
})

test('who sings keeps the words and the tune', () => {
  const { lines, music } = songs[0]!
  const { tempo, noteAt } = tuneOf(music!.piece, music!.part)
  for (const { en } of lines) {
    const { samples, from } = sing(en, music!.singers[0]!, tempo, noteAt)
    const spoken = Float32Array.from(samples, (sample: number) => sample / 32_768)
    expect(scorer.score(spoken, en).score).toBeGreaterThan(8)
    // This is a fifth of a second into the first strong syllable.
    const sung = spoken.subarray(Math.round((0.2 - from) * sampleRate))
    const [flat = 1, right = 0, sharp = 1] = [-1, 0, 1].map(off => likeness(sung, noteAt(0)! + off))
    expect(right).toBeGreaterThan(Math.max(flat, sharp))
  }
})

/** How much the sound repeats itself after one wave of this note: 1 is quite the same. */
function likeness(sound: Float32Array, note: number): number {
  const wave = Math.round(sampleRate / (440 * 2 ** ((note - 69) / 12)))
  return sound.subarray(0, 600).reduce((sum, sample, index) => sum + sample * sound[index + wave]!, 0)
}

test.each(['PE', 'wind', 'read', 'I can read and write.', 'Live one day twice!', 'Is Monday OK?', 'Call 119!'])(
  'who says "%s" as it was heard has said it right',
  async text => {
    const { heard } = await listenTo(text, 'teacher')
    expect(heard.score).toBeGreaterThan(8.5)
  },
)
