/*
 * Runs the reading of a card from the click to the status that the stage hears, with the speech
 * engine mocked and the time faked. Each test that reads sets the engine's answers first, starts a
 * reading and moves the clock past the 300 ms before the microphone opens. The results are then
 * read from the picture, the card and the list of statuses.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { StageStatusNotifier } from '@/core/events/StageStatusNotifier'
import { playLocalRecording, type Reading, startSpeechEvaluation, uploadEvaluatedRecording } from '@/media/speech'
import { AssessCard } from './AssessCard'
import { PreviewAssessment } from './PreviewAssessment'
import { RoleAnimator } from './RoleAnimator'

// The splitting of a sentence stays real, because the number of green letters is worked out from
// its pieces.
vi.mock('@/media/speech', async () => ({
  piecesIn: (await vi.importActual<typeof import('@/media/speech/engine/words')>('@/media/speech/engine/words'))
    .piecesIn,
  startSpeechEvaluation: vi.fn(),
  playLocalRecording: vi.fn(),
  uploadEvaluatedRecording: vi.fn(),
}))
vi.mock('@/media/sound/SoundEffectPlayer', () => ({ SoundEffectPlayer: { instance: { playEffect: vi.fn() } } }))

/**
 * An event target, so that a test can hide the page and later announce that it is visible again.
 */
const page = Object.assign(new EventTarget(), { visibilityState: 'visible' })
const line = { sentence: 'a tiger', lesson: { id: 9, unit: 2, number: 3 }, recordSeconds: 5 }

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('document', page)
})

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
  vi.clearAllMocks()
})

function begin() {
  const pose = new StageStatusNotifier()
  const statuses: string[] = []
  pose.listen(() => statuses.push(pose.status))
  // Signals count only for the page in view, which is compared by identity: the same line object
  // has to be given here and with each event.
  const role = new RoleAnimator(pose, () => line)
  const card = new AssessCard()
  const assessment = new PreviewAssessment(line, card, event => role.onAnimationEvent(event, line))
  return { assessment, card, statuses, role }
}

const readingOf = (score: number, reason?: Reading['reason']): Reading => ({
  score,
  passed: score >= 6,
  words: [],
  voicePath: reason ? '' : '/1.mp3',
  result: '',
  reason,
})

test('the child hears itself before it is judged, and may read again', async () => {
  const { assessment, card, statuses } = begin()
  // Playback stays open until the test resolves it, which holds the assessment in Review long
  // enough to be looked at.
  let playedBack = () => {}
  vi.mocked(playLocalRecording).mockImplementation(() => new Promise(resolve => (playedBack = resolve)))
  vi.mocked(startSpeechEvaluation).mockResolvedValueOnce(readingOf(3)).mockResolvedValueOnce(readingOf(8.7))
  for (const [picture, pose] of [
    ['False', 'FALSE'],
    ['True', 'TRUE'],
  ]) {
    assessment.showAndStart()
    await vi.advanceTimersByTimeAsync(300)
    expect(assessment.picture).toBe('Review')
    // A second start during the playback returns at once because the assessment is busy; the
    // engine is therefore called twice in all, not four times.
    assessment.showAndStart()
    playedBack()
    await vi.advanceTimersByTimeAsync(0)
    expect(assessment.picture).toEqual(picture)
    expect(card.event).toEqual(picture)
    expect(statuses.at(-1)).toEqual(pose)
  }
  expect(startSpeechEvaluation).toHaveBeenCalledTimes(2)
  // Only the passed reading is uploaded. The 203 in the key is unit 2 * 100 + lesson 3, and the
  // score 8.7 is sent as 87.
  const upload = { voicePath: '/1.mp3', key: '0_9_203_a tiger', lessonId: 9, score: 87 }
  expect(vi.mocked(uploadEvaluatedRecording).mock.calls).toEqual([[upload]])
})

test('the sentence follows the voice, keeps what it has heard, and is whole once it was right', async () => {
  const { assessment } = begin()
  const seen: number[] = []
  vi.mocked(playLocalRecording).mockResolvedValue()
  vi.mocked(startSpeechEvaluation).mockImplementationOnce(async (_, options) => {
    // One word marks two letters; when the engine then takes it back, the count stays at 2. The
    // passed reading raises it to all 7.
    for (const count of [1, 0]) {
      options?.onWords?.(Array.from({ length: count }, () => ({ word: '', score: 9 })))
      seen.push(assessment.heardLetters)
    }
    return readingOf(9)
  })
  assessment.showAndStart()
  await vi.advanceTimersByTimeAsync(300)
  expect([...seen, assessment.heardLetters]).toEqual([2, 2, line.sentence.length])
})

test('nobody has to listen to silence', async () => {
  // The voice path is still set here, so it is the reason alone that skips the playback.
  vi.mocked(startSpeechEvaluation).mockResolvedValueOnce({ ...readingOf(0), reason: 'silent' })
  const { assessment, statuses } = begin()
  assessment.showAndStart()
  await vi.advanceTimersByTimeAsync(300)
  expect(statuses).toEqual(['FALSE'])
  expect(playLocalRecording).not.toHaveBeenCalled()
})

test('what a call or a lock has cut off is read again; without a microphone the lesson goes on, and nothing was wrong', async () => {
  const { assessment, statuses } = begin()
  vi.mocked(startSpeechEvaluation)
    .mockResolvedValueOnce(readingOf(0, 'interrupted'))
    .mockResolvedValueOnce(readingOf(0, 'refused'))
  page.visibilityState = 'hidden'
  assessment.showAndStart()
  await vi.advanceTimersByTimeAsync(1000)
  expect(startSpeechEvaluation).not.toHaveBeenCalled()
  page.visibilityState = 'visible'
  page.dispatchEvent(new Event('visibilitychange'))
  // Two rounds of 300 ms: the interrupted reading is repeated without a new click, and the refused
  // one ends the page with no FALSE.
  await vi.advanceTimersByTimeAsync(600)
  expect(statuses).toEqual(['ending'])
})

test('a lesson hears each news once, and none of a page before', async () => {
  const { statuses, role } = begin()
  for (const event of ['START', 'TRUE', 'TRUE', 'CLICK', 'END', 'END'] as const) {
    role.onAnimationEvent(event, line)
    // This page is a new object and not the one in view, so its FALSE is dropped. START and CLICK
    // have no pose and change nothing either.
    role.onAnimationEvent('FALSE', {})
    await vi.advanceTimersByTimeAsync(0)
  }
  expect(statuses).toEqual(['TRUE', 'ending'])
})
