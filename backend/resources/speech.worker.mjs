// Speaks English: a voice of the Flite synthesizer, pitched for the role, as MP3.
import { parentPort } from 'node:worker_threads'
import { createMp3Encoder } from 'wasm-media-encoders'
import { runFlite } from './flite.mjs'

const sampleRate = 16000
const encoder = await createMp3Encoder()

parentPort.on('message', ({ id, text, voice }) => {
  try {
    const { spoken, printed } = speak(text, voice)
    const samples = louder(higher(spoken, voice.pitch))
    const phrases = phrasesIn(printed).map(phrase => phrase.map(time => time / voice.pitch))
    parentPort.postMessage({ id, bytes: encoded(samples), seconds: samples.length / sampleRate, phrases })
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

/** From when to when it speaks between two pauses; printed is each sound with its end: "pau:0.2 hh:0.3". */
function phrasesIn(printed) {
  const phrases = []
  let [speaking, from] = [false, 0]
  for (const [sound, end] of printed
    .trim()
    .split(/\s+/)
    .map(part => part.split(':'))) {
    if (sound === 'pau') speaking = false
    else if (speaking) phrases.at(-1)[1] = Number(end)
    else {
      phrases.push([from, Number(end)])
      speaking = true
    }
    from = Number(end)
  }
  return phrases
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
