// The music below rhymes and songs, and its bars.
import { readFileSync } from 'node:fs'
import { MPEGDecoder } from 'mpg123-decoder'
import { sampleRate } from './voices.mjs'

const barSeconds = 3
export const bar = barSeconds * sampleRate

/** All of its whole bars, as samples of the voices' rate. */
export async function musicBelow() {
  const decoder = new MPEGDecoder()
  await decoder.ready
  const { channelData, sampleRate: rate } = decoder.decode(
    readFileSync(new URL('../../design/sounds/audio/lesson-meadow.mp3', import.meta.url)),
  )
  decoder.free()
  const [left, right = left] = channelData
  const bars = Math.floor(left.length / rate / barSeconds)
  return Float32Array.from({ length: bars * bar }, (_, index) => {
    const at = Math.floor((index * rate) / sampleRate)
    return (left[at] + right[at]) / 2
  })
}
