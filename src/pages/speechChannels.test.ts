/*
 * Checks the speech channels with the recorder and the router mocked. Each test plays a game that
 * sends messages, then looks at what was emitted, uploaded or counted.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { startSpeechEvaluation, uploadEvaluatedRecording } from '@/media/speech'
import { appSettings } from '@/platform/settings'
import { speechChannels } from './speechChannels'

vi.mock('@/media/speech', () => ({ startSpeechEvaluation: vi.fn(), uploadEvaluatedRecording: vi.fn() }))
vi.mock('@/core/routes/mainRouter', () => ({ popCurrentPage: vi.fn() }))

const emit = vi.fn()

function play(itemId: number) {
  // Nobody keeps the controller, so this signal never aborts.
  const { signal } = new AbortController()
  const channels = speechChannels({ itemId, emit, signal })
  // Objects are turned into JSON as a game would send them; a string goes through as it is.
  return (channel: string, message: object | string) =>
    channels[channel]?.(typeof message === 'string' ? message : JSON.stringify(message))
}

const result = '{"score":"8.5","voicePath":"/`1`.mp3"}'
const reading = { score: 8.5, passed: true, words: [], voicePath: '/`1`.mp3', result }
/**
 * Lays the given fields over a good reading, so a test names only what differs.
 */
const hears = (heard: object) => vi.mocked(startSpeechEvaluation).mockResolvedValue({ ...reading, ...heard })

afterEach(() => vi.clearAllMocks())

// The first row has no key, so it gets the shorter silence, the default of 5 seconds and a key
// made of item and text. The second brings its own key and timeout. The leading 0 in both keys is
// the user id.
test.each([
  [{ text: 'Hi tovrin' }, { silenceSeconds: 1, maxRecordSeconds: 5 }, '0_12_200_Hi tovrin'],
  [{ text: 'Hi tovrin', key: 'a', timeout: 8 }, { silenceSeconds: 2, maxRecordSeconds: 8 }, '0_a'],
])('a game asks for %j, gets the result as it is, and the recording is sent', async (asked, options, key) => {
  hears({})
  const say = play(12)
  say('voiceAsr', asked)
  await vi.waitFor(() => expect(emit).toHaveBeenCalledWith('asrEnd', result))
  expect(startSpeechEvaluation).toHaveBeenCalledWith('Hi tov rin', expect.objectContaining(options))
  expect(uploadEvaluatedRecording).toHaveBeenCalledWith({ voicePath: reading.voicePath, key, lessonId: 12, score: 85 })
})

test('nothing is sent for a game without a number, and nothing told of a reading that another has replaced', async () => {
  hears({})
  const say = play(0)
  say('voiceAsr', { text: 'one' })
  await vi.waitFor(() => expect(emit).toHaveBeenCalledOnce())
  expect(uploadEvaluatedRecording).not.toHaveBeenCalled()
  hears({ reason: 'dropped' })
  say('voiceAsr', { text: 'two' })
  // Lets the pending promises finish first, so that a second emit would show up here.
  await new Promise(resolve => setTimeout(resolve))
  expect(emit).toHaveBeenCalledOnce()
})

test('a finished game counts, one that was left does not', () => {
  const say = play(12)
  // The score of 0 and the missing score count, which makes 2; the other two messages don't.
  for (const message of [{ score: 0 }, {}, { score: -1 }, '']) say('resultCallBack', message)
  expect(appSettings.getNumber('0adventure_learn_time_12')).toBe(2)
})
