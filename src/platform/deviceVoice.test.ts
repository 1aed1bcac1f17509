/*
 * Checks which voices `deviceVoice` accepts and what its `speak` reports, with a stubbed speech
 * synthesis that ends or fails each utterance at once.
 */
import { beforeEach, expect, test, vi } from 'vitest'

let voices: { lang: string; localService: boolean }[]
let fails: string | undefined
const utterances: string[] = []

beforeEach(() => {
  // The module keeps the voice it found, so each test has to import it afresh.
  vi.resetModules()
  vi.useFakeTimers()
  utterances.length = 0
  fails = undefined
  vi.stubGlobal(
    'SpeechSynthesisUtterance',
    class {
      constructor(readonly text: string) {}
    },
  )
  vi.stubGlobal('speechSynthesis', {
    getVoices: () => voices,
    // "voiceschanged" never comes, so with an empty list the search ends only by its 500 ms limit.
    // The 1000 ms in `speak` below go past that.
    addEventListener: () => {},
    speak(words: SpeechSynthesisUtterance) {
      utterances.push(`${words.voice?.lang} ${words.text}`)
      if (fails) words.onerror?.({ error: fails } as SpeechSynthesisErrorEvent)
      else words.onend?.({} as SpeechSynthesisEvent)
    },
  })
  return () => vi.useRealTimers()
})

const speak = async () => {
  const { deviceVoice } = await import('./deviceVoice')
  const spoken = deviceVoice.speak('你好')
  await vi.advanceTimersByTimeAsync(1000)
  return spoken
}

// A voice must be local and its language must start with "zh" or "cmn" and contain "CN", which
// "zh_CN_#Hans" does and "zh-HK" doesn't.
test.each([
  ['none at all', [], false],
  ['none without a network', [{ lang: 'zh-CN', localService: false }], false],
  ['Cantonese alone', [{ lang: 'zh-HK', localService: true }], false],
  ['Mandarin among others', ['en-US', 'zh_CN_#Hans'].map(lang => ({ lang, localService: true })), true],
])('a device with %s', async (_, has, speaks) => {
  voices = has
  expect(await speak()).toBe(speaks)
  expect(utterances).toEqual(speaks ? ['zh_CN_#Hans 你好'] : [])
})

test('who is cut off has spoken; who may not speak has not', async () => {
  voices = [{ lang: 'cmn-Hans-CN', localService: true }]
  fails = 'interrupted'
  expect(await speak()).toBe(true)
  fails = 'not-allowed'
  expect(await speak()).toBe(false)
})
