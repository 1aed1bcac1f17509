// Makes the tracks that are heard in the park: plays with several voices, and songs.
import { parentPort } from 'node:worker_threads'
import { roundsOf, song, sungLines } from './songs.mjs'
import { encoded, sampleRate, speak } from './voices.mjs'

const breath = 0.35 * sampleRate
/** The bit rate of songs, in kilobits: music needs more than voices alone. */
const bitrate = 48

parentPort.on('message', async ({ lines, music, onlyTimes }) => {
  try {
    if (music) {
      const texts = lines.map(({ text }) => text)
      const heard = sungLines(roundsOf(texts, music), music)
      const times = heard.sung.map(({ line, voices: [{ from, to }] }) => ({ line, from, to }))
      parentPort.postMessage({ times, bytes: onlyTimes ? undefined : encoded(await song(heard, music), bitrate) })
      return
    }
    const placed = inTurn(lines.map(({ text, voice }) => speak(text, voice).samples))
    const times = placed.map(({ voice, from }, line) => ({
      ...{ line, from: from / sampleRate, to: (from + voice.length) / sampleRate },
    }))
    parentPort.postMessage({ times, bytes: onlyTimes ? undefined : encoded(play(placed), bitrate) })
  } catch (error) {
    parentPort.postMessage({ error: `${error}` })
  }
})

/** Puts voices one after the other, with a short pause between them. */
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
