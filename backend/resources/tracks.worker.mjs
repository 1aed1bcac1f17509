// What is heard in the park: plays with several voices, and rhymes that are spoken to music.
import { readFileSync } from 'node:fs'
import { parentPort } from 'node:worker_threads'
import { MPEGDecoder } from 'mpg123-decoder'
import { encoded, sampleRate, speak } from './voices.mjs'

const barSeconds = 3
const breath = 0.35 * sampleRate
const music = await musicOf(new URL('../../design/sounds/audio/lesson-meadow.mp3', import.meta.url))

parentPort.on('message', ({ id, lines, toMusic }) => {
  try {
    const voices = lines.map(({ text, voice }) => speak(text, voice).samples)
    parentPort.postMessage({ id, bytes: encoded(toMusic ? rhyme(voices) : play(voices)) })
  } catch (error) {
    parentPort.postMessage({ id, error: `${error}` })
  }
})

/** One after the other, with a breath between them. */
function play(voices) {
  const whole = new Int16Array(voices.reduce((sum, voice) => sum + voice.length + breath, breath))
  let at = breath
  for (const voice of voices) {
    whole.set(voice, at)
    at += voice.length + breath
  }
  return whole
}

/** Twice, each line from the beginning of a bar. The music begins alone, and ends alone. */
function rhyme(voices) {
  const bar = barSeconds * sampleRate
  let at = 2 * bar
  const placed = [...voices, ...voices].map(voice => {
    const from = at
    at += Math.ceil(voice.length / bar) * bar
    return { voice, from }
  })
  const whole = Int16Array.from({ length: at + bar }, (_, index) => music[index % music.length] * 0.45)
  for (const { voice, from } of placed)
    for (let index = 0; index < voice.length; index++)
      whole[from + index] = Math.max(-32768, Math.min(32767, whole[from + index] + voice[index] * 0.8))
  for (let index = 0; index < bar; index++) whole[whole.length - 1 - index] *= index / bar
  return whole
}

/** A song of whole bars, as samples of the voices' rate. */
async function musicOf(file) {
  const decoder = new MPEGDecoder()
  await decoder.ready
  const { channelData, sampleRate: rate } = decoder.decode(readFileSync(file))
  decoder.free()
  const [left, right = left] = channelData
  const bars = Math.floor(left.length / rate / barSeconds)
  return Int16Array.from({ length: bars * barSeconds * sampleRate }, (_, index) => {
    const at = Math.floor((index * rate) / sampleRate)
    return ((left[at] + right[at]) / 2) * 32767
  })
}
