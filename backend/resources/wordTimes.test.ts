import { readFileSync } from 'node:fs'
import { MPEGDecoder } from 'mpg123-decoder'
import { expect, test } from 'vitest'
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

test('each word is heard where it lights up', async () => {
  const model = new Uint8Array(readFileSync(new URL('../../src/media/speech/engine/listener.bin', import.meta.url)))
  const known = lexicon()
  const scorer = new SpeechScorer(new Listener(model.buffer), word => known[word])
  const decoder = new MPEGDecoder()
  await decoder.ready
  for (const [speaker, text] of lines) {
    const { mp3, words } = await speak(text, speaker)
    await decoder.reset()
    const heard = scorer.score(decoder.decode(mp3).channelData[0]!, text).words
    expect(heard).toHaveLength(words.length)
    const late = words.map(([from], index) => Math.abs(heard[index]!.start - from))
    expect(Math.max(...late)).toBeLessThan(0.1)
  }
  decoder.free()
})
