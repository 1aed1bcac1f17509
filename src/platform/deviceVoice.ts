import { within } from './clock'
import { hostChannel } from './hostChannel'

/** The device's own Mandarin voice. */
export interface DeviceVoice {
  /** Says the text. Done at its end; false where the device says nothing: it has no such voice, or none without a network. */
  speak(text: string): Promise<boolean>
  stop(): void
}

/**
 * How long to wait for a Mandarin voice: browsers look for their voices when they are first asked, and report nothing
 * where there are none.
 */
const longestLookMs = 500
let voice: Promise<SpeechSynthesisVoice | undefined> | undefined
/** The text that is spoken, kept here since the browser would otherwise forget it before its end. */
let utterance: SpeechSynthesisUtterance | undefined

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
    utterance = words
    // The pitch is that of a small animal, and the rate slow enough for a small child.
    words.voice = mandarin
    words.lang = mandarin.lang
    words.pitch = 1.4
    words.rate = 0.9
    return new Promise(done => {
      words.onend = () => done(true)
      words.onerror = ({ error }) => done(error === 'interrupted' || error === 'canceled')
      speechSynthesis.speak(words)
    })
  },
  stop() {
    if (utterance) speechSynthesis.cancel()
    utterance = undefined
  },
}

export const deviceVoice: DeviceVoice = hostChannel.voice ?? browser
