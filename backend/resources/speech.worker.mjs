// Speaks English, as MP3, and tells when each word is heard.
import { parentPort } from 'node:worker_threads'
import { asSaid } from './asSaid.mjs'
import { runFlite } from './flite.mjs'
import { encoded, sampleRate, silentStart, speak } from './voices.mjs'

parentPort.on('message', ({ id, text, voice, words }) => {
  try {
    const { samples, printed } = speak(text, voice)
    const times = timesOf(words, soundsIn(printed)).map(span => span.map(time => time / voice.pitch + silentStart))
    parentPort.postMessage({ id, bytes: encoded(samples), seconds: samples.length / sampleRate, words: times })
  } catch (error) {
    parentPort.postMessage({ id, error: `${error}` })
  }
})

/** From when to when each sound is heard, without the pauses; printed is each with its end: "pau:0.2 hh:0.3". */
function soundsIn(printed) {
  const parts = printed
    .trim()
    .split(/\s+/)
    .map(part => part.split(':'))
  return parts.flatMap(([sound, end], index) =>
    sound === 'pau' ? [] : [[Number(parts[index - 1]?.[1] ?? 0), Number(end)]],
  )
}

/** A word has as many sounds in a sentence as alone. Where that doesn't add up, the words share them out. */
function timesOf(words, sounds) {
  if (!sounds.length) return []
  const counts = words.length > 1 ? words.map(countSounds) : [sounds.length]
  const share = sounds.length / counts.reduce((sum, count) => sum + count, 0)
  let before = 0
  return counts.map(count => {
    const first = Math.min(sounds.length - 1, Math.round(before * share))
    before += count
    const last = Math.max(first, Math.round(before * share) - 1)
    return [sounds[first][0], sounds[last][1]]
  })
}

const known = new Map()

function countSounds(word) {
  if (!known.has(word)) {
    const sounds = runFlite(['-ps', '-t', asSaid(word)])
      .printed.trim()
      .split(/\s+/)
    known.set(word, sounds.filter(sound => sound !== 'pau').length)
  }
  return known.get(word)
}
