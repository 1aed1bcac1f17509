// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest'
import { startSpeechEvaluation, uploadEvaluatedRecording } from '@/media/speech'
import { settings } from '@/platform/settings'
import { GameMessages } from './GameMessages'
import { speechChannels } from './gameSpeech'

vi.mock('@/media/speech', () => ({ startSpeechEvaluation: vi.fn(), uploadEvaluatedRecording: vi.fn() }))
vi.mock('@/core/routes/mainRouter', () => ({ popCurrentPage: vi.fn() }))

const origin = 'https://games.example'
const told = vi.fn()
const game = { postMessage: told }
const open = new Set<GameMessages>()

function play(itemId: number) {
  const frame = document.createElement('iframe')
  Object.defineProperty(frame, 'contentWindow', { value: game })
  const { signal } = new AbortController()
  const emit = (event: string, payload: string) => messages.emit(event, payload)
  const messages = new GameMessages(frame, origin, speechChannels({ itemId, emit, signal }))
  open.add(messages)
}

function say(channel: string, message: object | string, from: object = {}): void {
  const data = { channel, message: typeof message === 'string' ? message : JSON.stringify(message) }
  const event = new MessageEvent('message', { data, origin })
  dispatchEvent(Object.defineProperties(event, { source: { value: game, configurable: true }, ...from }))
}

const result = '{"score":"8.5","voicePath":"/`1`.mp3"}'
const reading = { score: 8.5, passed: true, words: [], voicePath: '/`1`.mp3', result }
const hears = (heard: object) => vi.mocked(startSpeechEvaluation).mockResolvedValue({ ...reading, ...heard })

afterEach(() => {
  for (const messages of open) messages.dispose()
  open.clear()
  vi.clearAllMocks()
})

test.each([
  [{ text: 'Hi tovrin' }, { silenceSeconds: 1, maxRecordSeconds: 5 }, '0_12_200_Hi tovrin'],
  [{ text: 'Hi tovrin', key: 'a', timeout: 8 }, { silenceSeconds: 2, maxRecordSeconds: 8 }, '0_a'],
])('a game asks for %j, gets the result as it is, and the recording is sent', async (asked, options, key) => {
  hears({})
  play(12)
  say('voiceAsr', asked)
  await vi.waitFor(() => expect(told).toHaveBeenCalledWith({ event: 'asrEnd', payload: result }, origin))
  expect(startSpeechEvaluation).toHaveBeenCalledWith('Hi tov rin', expect.objectContaining(options))
  expect(uploadEvaluatedRecording).toHaveBeenCalledWith({ voicePath: reading.voicePath, key, lessonId: 12, score: 85 })
})

test('nothing is sent for a game without a number, and nothing told of a reading that another has replaced', async () => {
  hears({})
  play(0)
  say('voiceAsr', { text: 'one' })
  await vi.waitFor(() => expect(told).toHaveBeenCalledOnce())
  expect(uploadEvaluatedRecording).not.toHaveBeenCalled()
  hears({ reason: 'dropped' })
  say('voiceAsr', { text: 'two' })
  await new Promise(resolve => setTimeout(resolve))
  expect(told).toHaveBeenCalledOnce()
})

test('nobody but the game is heard, and only what makes sense', () => {
  play(12)
  say('voiceAsr', { text: 'one' }, { source: { value: {} } })
  say('voiceAsr', { text: 'one' }, { origin: { value: 'https://elsewhere.example' } })
  say('voiceAsr', 'no JSON')
  say('constructor', {})
  expect(startSpeechEvaluation).not.toHaveBeenCalled()
})

test('a finished game counts, one that was left does not', () => {
  play(12)
  for (const message of [{ score: 0 }, {}, { score: -1 }, '']) say('resultCallBack', message)
  expect(settings.getNumber('0adventure_learn_time_12')).toBe(2)
})
