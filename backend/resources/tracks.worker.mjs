// What is heard in the park: plays with several voices, and rhymes that are spoken to music.
import { parentPort } from 'node:worker_threads'
import { bar, musicBelow } from './music.mjs'
import { encoded, sampleRate, speak } from './voices.mjs'

const breath = 0.35 * sampleRate
const music = await musicBelow()

parentPort.on('message', ({ id, lines, toMusic, onlyTimes }) => {
  try {
    const voices = lines.map(({ text, voice }) => speak(text, voice).samples)
    const placed = toMusic ? inBars(voices) : inTurn(voices)
    const times = placed.map(({ voice, from }) => [from / sampleRate, (from + voice.length) / sampleRate])
    const bytes = onlyTimes ? undefined : encoded(toMusic ? rhyme(placed) : play(placed))
    parentPort.postMessage({ id, bytes, times })
  } catch (error) {
    parentPort.postMessage({ id, error: `${error}` })
  }
})

/** One after the other, with a breath between them. */
function inTurn(voices) {
  let at = breath
  return voices.map(voice => {
    const from = at
    at += voice.length + breath
    return { voice, from }
  })
}

function play(placed) {
  const last = placed.at(-1)
  const whole = new Int16Array(last ? last.from + last.voice.length + breath : breath)
  for (const { voice, from } of placed) whole.set(voice, from)
  return whole
}

/** Twice, each line from the beginning of a bar. The music begins alone, and ends alone. */
function inBars(voices) {
  let at = 2 * bar
  return [...voices, ...voices].map(voice => {
    const from = at
    at += Math.ceil(voice.length / bar) * bar
    return { voice, from }
  })
}

function rhyme(placed) {
  const last = placed.at(-1)
  const end = last ? last.from + Math.ceil(last.voice.length / bar) * bar : 2 * bar
  const whole = Int16Array.from({ length: end + bar }, (_, index) => music[index % music.length] * 32767 * 0.45)
  for (const { voice, from } of placed)
    for (let index = 0; index < voice.length; index++)
      whole[from + index] = Math.max(-32768, Math.min(32767, whole[from + index] + voice[index] * 0.8))
  for (let index = 0; index < bar; index++) whole[whole.length - 1 - index] *= index / bar
  return whole
}
