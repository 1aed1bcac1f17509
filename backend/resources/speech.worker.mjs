// Speaks English: a voice of the Flite synthesizer, pitched for the role, as MP3.
import { parentPort } from 'node:worker_threads'
import { createMp3Encoder } from 'wasm-media-encoders'
import { runFlite } from './flite.mjs'

const sampleRate = 16000
const encoder = await createMp3Encoder()

parentPort.on('message', ({ id, text, voice, words }) => {
  try {
    const { spoken, printed } = speak(text, voice)
    const samples = louder(higher(spoken, voice.pitch))
    const times = timesOf(words, soundsIn(printed)).map(span => span.map(time => time / voice.pitch))
    parentPort.postMessage({ id, bytes: encoded(samples), seconds: samples.length / sampleRate, words: times })
  } catch (error) {
    parentPort.postMessage({ id, error: `${error}` })
  }
})

function speak(text, { name, pitch, pace }) {
  const slowly = `duration_stretch=${pitch * pace}`
  const { wav, printed } = runFlite(['-voice', name, '--setf', slowly, '-psdur', '-t', text])
  const header = 44
  return { spoken: new Int16Array(wav.buffer, header, Math.floor((wav.length - header) / 2)), printed }
}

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
    const sounds = runFlite(['-ps', '-t', word]).printed.trim().split(/\s+/)
    known.set(word, sounds.filter(sound => sound !== 'pau').length)
  }
  return known.get(word)
}

/** Played faster, a voice becomes smaller; it was spoken slower by as much. */
function higher(samples, pitch) {
  const result = new Int16Array(Math.floor(samples.length / pitch) - 1)
  for (let index = 0; index < result.length; index++) {
    const at = index * pitch
    const before = Math.floor(at)
    result[index] = samples[before] + (samples[before + 1] - samples[before]) * (at - before)
  }
  return result
}

/** All voices reach the same height, for the small loudspeakers of tablets. */
function louder(samples) {
  const highest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 1)
  return samples.map(sample => (sample * 28000) / highest)
}

function encoded(samples) {
  encoder.configure({ channels: 1, sampleRate, bitrate: 48 })
  const sound = Float32Array.from(samples, sample => sample / 32768)
  return Buffer.concat([encoder.encode([sound]).slice(), encoder.finalize()])
}
