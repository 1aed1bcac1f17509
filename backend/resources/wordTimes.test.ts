import { readFileSync } from 'node:fs'
import { MPEGDecoder } from 'mpg123-decoder'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Listener } from '@/media/speech/engine/listener'
import { SpeechScorer } from '@/media/speech/engine/speechScorer'
import { lexicon } from '../../design/language/lexicon'
import { speak } from './speech'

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

test.each(['PE', 'wind', 'read', 'I can read and write.', 'Live one day twice!', 'Is Monday OK?', 'Call 119!'])(
  'who says "%s" as it was heard has said it right',
  async text => {
    const { heard } = await listenTo(text, 'teacher')
    expect(heard.score).toBeGreaterThan(8.5)
  },
)
