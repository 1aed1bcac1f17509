// Speaks English, as MP3, and tells when each word is heard.
import { parentPort } from 'node:worker_threads'
import { encoded, sampleRate, silentStart, speak } from './voices.mjs'
import { wordSounds } from './wordSounds.mjs'

parentPort.on('message', ({ text, voice, words }) => {
  try {
    const { samples, sounds } = speak(text, voice)
    const times = wordSounds(words, sounds).map(heard => [heard[0].from + silentStart, heard.at(-1).to + silentStart])
    parentPort.postMessage({ bytes: encoded(samples), seconds: samples.length / sampleRate, words: times })
  } catch (error) {
    parentPort.postMessage({ error: `${error}` })
  }
})
