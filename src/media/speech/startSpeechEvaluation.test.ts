/*
 * Runs `startSpeechEvaluation` against a scripted engine that is offered as the host's.
 * `host.asked` keeps what the engine was asked, and `host.tell` sends its reports. Timers and the
 * page are simulated, so that a test can let time pass or hide the app. A test begins a reading,
 * lets pending promises run with `pass(0)` and then reports sound, words or a score. The tests
 * share one evaluator, the difficulty and the statistics, so what one sets remains for those after
 * it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'

/** An engine that the host has rented. */
const host = vi.hoisted(() => {
  const engine = {
    asked: [] as string[],
    // Replaced as soon as the evaluator listens; until then a report goes nowhere.
    tell: (_method: string, _result?: object) => {},
    onCall(listener: (method: string, args: unknown) => void) {
      engine.tell = (method, result) => listener(method, { result: JSON.stringify(result) })
    },
    async invoke(method: string, args: object) {
      // Method and arguments are separate entries, so that `isStopped` can look for the bare name
      // of a method.
      engine.asked.push(method, JSON.stringify(args))
      // The quotes in the path show whether it is escaped when it is put into the JSON result.
      return method === 'STKouyu.GetLastRecordPath' ? '/files/recordings/"1".mp3' : undefined
    },
  }
  // Has to happen in the hoisted block, before the imported modules run and look for a host.
  Object.assign(globalThis, { moqHost: { speechEngine: engine } })
  return engine
})
/**
 * Hoisted because the mock below uses it. `allowed` is read at each request, so a test can change
 * it midway.
 */
const microphone = vi.hoisted(() => ({ allowed: true }))
vi.mock('@/core/permissions', () => ({ requestMicrophonePermission: async () => microphone.allowed }))

import { chooseDifficulty } from './difficulty'
import { speechStats } from './SpeechStats'
import { startSpeechEvaluation, stopSpeechEvaluation } from './startSpeechEvaluation'

const page = Object.assign(new EventTarget(), { visibilityState: 'visible' })

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('document', page)
  page.visibilityState = 'visible'
  microphone.allowed = true
  // Empties the list in place, as the engine goes on writing to this same array.
  host.asked.length = 0
})

afterEach(() => {
  // A reading clears its timer when it is answered, so a test that leaves one unanswered fails
  // here.
  expect(vi.getTimerCount()).toBe(0)
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

/**
 * Also runs the promise callbacks that are waiting, even for 0 milliseconds.
 */
const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds)
const isStopped = () => host.asked.includes('STKouyu.Stop')
const hear = (vad_status: number, sound_intensity: number) => host.tell('onRecording', { vad_status, sound_intensity })

/**
 * Awaiting this waits for the finished reading, since an async function unwraps the promise that
 * it returns. Tests therefore keep the promise and call `pass(0)`, after which `onStart` has been
 * told.
 */
async function begin(text: string, options = {}) {
  const reading = startSpeechEvaluation(text, options)
  await pass(0)
  host.tell('onStart')
  return reading
}

function score(overall: number, words: object[] = []): void {
  host.tell('onScore', { eof: '1', result: { overall, fluency: 50, words } })
}

test('a refused microphone answers at once; once it is allowed, the next reading is heard', async () => {
  microphone.allowed = false
  expect(await startSpeechEvaluation('hello')).toMatchObject({ score: 0, reason: 'refused' })
  microphone.allowed = true
  const heard = begin('hello')
  await pass(0)
  score(80)
  expect((await heard).score).toBe(8)
})

test('the engine is asked for the words of the text, and its answer becomes a reading', async () => {
  const heard = begin('Hi, it’s  me! (7)', { onWords: vi.fn() })
  await pass(0)
  // Only the counted words are left, with a straight apostrophe and single spaces. The quotes have
  // backslashes because `refText` is in a JSON text within the arguments.
  expect(host.asked.join()).toContain(String.raw`\"refText\":\"Hi it's me 7\"`)
  score(85, [{ word: 'Hi', scores: { overall: 90 } }])
  expect(await heard).toMatchObject({
    score: 8.5,
    passed: true,
    words: [{ word: 'Hi', score: 9 }],
    voicePath: '/files/recordings/"1".mp3',
    result: String.raw`{"score":"8.5","voicePath":"/files/recordings/\"1\".mp3"}`,
  })
})

// Each notice is voice activity (2 for speech) and loudness; the last column is the notice at
// which the recording stops. They come 510 ms apart, so the third is 1020 ms after the first, just
// over the default second of silence. A loudness of 25 starts the silence anew, 15 doesn't.
test.each([
  [
    'a silence after the last loud sound',
    [
      [2, 5],
      [2, 15],
      [2, 15],
    ],
    3,
  ],
  [
    'a silence that never was',
    [
      [2, 5],
      [2, 25],
      [2, 15],
    ],
    undefined,
  ],
  [
    'nobody speaks',
    [
      [1, 50],
      [1, 5],
      [1, 5],
    ],
    undefined,
  ],
])('%s', async (_, notices, last) => {
  const reading = begin('hello')
  await pass(0)
  let stoppedAt: number | undefined
  for (const [index, [status = 0, intensity = 0]] of notices.entries()) {
    hear(status, intensity)
    if (isStopped()) stoppedAt ??= index + 1
    await pass(510)
  }
  expect(stoppedAt).toBe(last)
  // Answers the reading, so that no timer is left.
  score(0)
  await reading
})

test('a tablet that hangs for a moment cuts nobody off', async () => {
  const reading = begin('hello')
  await pass(0)
  hear(2, 25)
  // Longer than the silence allowed, but without any notice in between it must not count as
  // silence.
  await pass(3000)
  hear(2, 15)
  expect(isStopped()).toBe(false)
  score(0)
  await reading
})

test('all words end the recording, but never its first moment; so does the longest time', async () => {
  const words = { eof: '0', result: { words: [{ word: 'hello' }] } }
  let reading = begin('hello')
  await pass(0)
  host.tell('onScore', words)
  expect(isStopped()).toBe(false)
  await pass(1501)
  host.tell('onScore', words)
  expect(isStopped()).toBe(true)
  score(70)
  expect((await reading).passed).toBe(true)

  host.asked.length = 0
  reading = begin('hello', { maxRecordSeconds: 20 })
  // The reading's own timer waits for the larger of 11,000 and 20,000 + 3000 ms, so it doesn't
  // interfere here. The limit itself is still allowed; one millisecond more is not.
  await pass(20_000)
  hear(1, 0)
  expect(isStopped()).toBe(false)
  await pass(1)
  hear(1, 0)
  expect(isStopped()).toBe(true)
  score(0)
  expect((await reading).reason).toBe('silent')
})

test('whatever happens, every reading is answered once, and never with the score of another', async () => {
  const first = begin('one')
  await pass(0)
  const second = startSpeechEvaluation('two')
  expect((await first).reason).toBe('dropped')
  // The score of the first reading comes late.
  score(90)
  await pass(0)
  host.tell('onStart')
  score(30)
  expect((await second).score).toBe(3)

  const left = new AbortController()
  const dropped = begin('three', { signal: left.signal })
  // `begin` has already run up to its first `await`, so the reading listens to the signal by now.
  left.abort()
  expect(await dropped).toMatchObject({ score: 0, reason: 'dropped' })

  const ended = begin('four')
  await pass(0)
  // Ends only the recording: the score that follows still counts.
  stopSpeechEvaluation({ keepCallback: true })
  score(100)
  expect((await ended).score).toBe(10)

  const hidden = begin('five')
  await pass(0)
  page.visibilityState = 'hidden'
  page.dispatchEvent(new Event('visibilitychange'))
  expect((await hidden).reason).toBe('interrupted')

  const stuck = begin('six')
  // The default timeout, which is more than the 5000 + 3000 ms for the longest recording.
  await pass(11_000)
  expect(await stuck).toMatchObject({ score: 0, voicePath: '', reason: 'timeout' })

  const failed = begin('seven')
  await pass(0)
  host.tell('onStartRecordFail', {})
  expect((await failed).reason).toBe('refused')
})

test('beginners are judged as kindly as their parents want, the lesson report as it was', async () => {
  chooseDifficulty(1)
  speechStats.reset()
  for (const [isBeginner, overall, expected] of [
    [true, 85, 10],
    [false, 85, 8.5],
    [true, 59, 9.9],
  ] as const) {
    const heard = begin('hello', { isBeginner })
    await pass(0)
    score(overall)
    expect((await heard).score).toBe(expected)
    // A child that leaves the lesson now goes on with it later.
    const { soFar } = speechStats
    // `soFar` was taken before the reset, so the sums survive three interrupted lessons.
    speechStats.reset()
    speechStats.goOnFrom(soFar)
  }
  expect(speechStats.report).toMatchObject({
    asrCount: 3,
    errorCount: 1,
    correctCount: 2,
    argFluency: 50,
    argWordScore: 0,
  })
  // The report uses the engine's own scores, (85 + 85 + 59) / 3, so the 59 is an error there
  // although the child saw 9.9.
  expect(speechStats.report.averageScore).toBeCloseTo(229 / 3)

  const silence = begin('hello', { isBeginner: true })
  await pass(0)
  score(0)
  // A beginner gets 4 even for silence. That is below the pass mark of 6 and nothing was spoken,
  // so the reason is still given.
  expect(await silence).toMatchObject({ score: 4, reason: 'silent' })
})
