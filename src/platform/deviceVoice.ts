import { within } from './clock'
import { hostChannel } from './hostChannel'

/** What the device itself can say in Mandarin. */
export interface DeviceVoice {
  /** Done at its end. False where the device says nothing: it has no such voice, or none without a network. */
  speak(text: string): Promise<boolean>
  stop(): void
}

/** Browsers look for their voices when they are first asked, and tell nobody that there are none. */
const longestLookMs = 500
let voice: Promise<SpeechSynthesisVoice | undefined> | undefined
/** Or the browser forgets it before its end. */
let said: SpeechSynthesisUtterance | undefined

async function findVoice(): Promise<SpeechSynthesisVoice | undefined> {
  const { speechSynthesis } = globalThis
  if (!speechSynthesis) return undefined
  if (!speechSynthesis.getVoices().length) {
    const found = new Promise(done => speechSynthesis.addEventListener('voiceschanged', done, { once: true }))
    await within(longestLookMs, found)
  }
  return speechSynthesis.getVoices().find(({ lang, localService }) => localService && /^(zh|cmn).*CN/i.test(lang))
}

const browser: DeviceVoice = {
  async speak(text) {
    voice ??= findVoice()
    const mandarin = await voice
    if (!mandarin) return false
    const words = new SpeechSynthesisUtterance(text)
    said = words
    // As high as a small animal's, and slow enough for a small child.
    Object.assign(words, { voice: mandarin, lang: mandarin.lang, pitch: 1.4, rate: 0.9 })
    return new Promise(done => {
      words.onend = () => done(true)
      words.onerror = ({ error }) => done(error === 'interrupted' || error === 'canceled')
      speechSynthesis.speak(words)
    })
  },
  stop() {
    if (said) speechSynthesis.cancel()
    said = undefined
  },
}

export const deviceVoice: DeviceVoice = hostChannel.voice ?? browser
