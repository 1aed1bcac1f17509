// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest'
import { provideNotices } from '@/core/notices'
import { pageArrives } from '@/core/screens/arrivals'
import { observed } from '@/core/screens/ScreenState'
import { appSettings } from '@/platform/settings'
import { BeatWordsGame } from './BeatWordsGame'

/**
 * Shared by all games here, so that a test can read how putAway was last called.
 */
const card = { change: async () => {}, play: async () => {}, putAway: vi.fn(async () => {}) }
vi.mock('./RhythmScene', () => ({
  RhythmScene: class {
    card = Promise.resolve(card)
    playFeedback() {}
    dispose() {}
  },
}))
/** The pictures that a slow line still keeps away. */
let kept = /^$/
const addresses: string[] = []
vi.stubGlobal('fetch', async (address: string) => {
  addresses.push(address)
  // Fails like a lost connection, which holds a word back. The 404 below is an answer, and the
  // word is asked without its picture.
  if (kept.test(address)) throw new TypeError('Failed to fetch')
  return address.includes('AssetManifest') ? new Response('{}') : new Response(null, { status: 404 })
})
vi.mock('@/media/speech', () => ({ openMicrophone: () => () => {}, stopSpeechEvaluation() {} }))

afterEach(() => void vi.useRealTimers())

test('three, two, one is counted once the child sees the page', async () => {
  vi.useFakeTimers()
  // A stored mode skips the choice of modes, and "normal" also skips the practice and the wait for
  // music.
  appSettings.set('bw-model', 'normal')
  const isThere = pageArrives()
  const game = observed(
    new BeatWordsGame({ data: { roundNumber: 2, stages: [] }, sessionType: 'review', music: '', totalTime: 0 }),
  )
  // Not awaited, because start resolves only when the whole game is over.
  void game.start()
  await vi.advanceTimersByTimeAsync(2000)
  // Two seconds have passed, but countDown still waits for the page to arrive.
  expect(game.count).toBe(0)
  isThere()
  await vi.advanceTimersByTimeAsync(1200)
  expect(game.count).toBe(3)
  game.release()
})

test.each([
  ['late', 'check', 2],
  ['never', 'gameOver', 0],
])('no word is asked about without its picture: it comes %s', async (name, phase, choices) => {
  vi.useFakeTimers()
  appSettings.set('bw-model', 'normal')
  const word = (image: string) => ({ uuid: image, wordMetadata: { basic_info: { word: image, image } } })
  const stages = [{ type: 'check', scripts: [word(`first ${name}`), word(`second ${name}`)] }]
  // Holds back the second picture alone, so the first word can be played.
  kept = /second/
  const game = observed(
    new BeatWordsGame({ data: { roundNumber: 2, stages }, sessionType: 'review', music: '', totalTime: 0 }),
  )
  // Moves the stage clock along with the faked time. It has to be set up after useFakeTimers to be
  // faked itself.
  const pictures = setInterval(() => game.clock.advance(16), 16)
  void game.start()
  await vi.advanceTimersByTimeAsync(6000)
  expect(game.choices).toHaveLength(2)
  // The space in the name is an underscore in the address. The list is never emptied, so each row
  // uses names of its own.
  expect(addresses.some(address => address.includes(`second_${name}`))).toBe(true)

  game.touch({ index: 1, time: 0, at: { x: 0, y: 0 } })
  await vi.advanceTimersByTimeAsync(2500)
  // The first word is done, and the second isn't shown yet, as its picture is still kept away.
  expect(game.choices).toEqual([])
  expect(card.putAway.mock.lastCall).toEqual([])
  if (name === 'late') kept = /^$/
  await vi.advanceTimersByTimeAsync(10_000)
  expect(game.phase).toBe(phase)
  // Once the picture can come, the second word offers its two choices; otherwise the items run out
  // and the game ends with none.
  expect(game.choices).toHaveLength(choices)
  clearInterval(pictures)
  game.release()
})

test('whoever leaves a game has the line to itself: no more of its pictures are asked for', async () => {
  vi.useFakeTimers()
  appSettings.set('bw-model', 'normal')
  const word = (image: string) => ({ uuid: image, wordMetadata: { basic_info: { word: image, image } } })
  const stages = [{ type: 'check', scripts: [word('left one'), word('left two')] }]
  const game = observed(
    new BeatWordsGame({ data: { roundNumber: 2, stages }, sessionType: 'review', music: '', totalTime: 0 }),
  )
  const answer = globalThis.fetch
  vi.stubGlobal('fetch', (address: string) => {
    // Releases the game in the middle of its first request, before the second picture has its
    // turn.
    if (address.includes('left_one')) game.release()
    return answer(address)
  })
  void game.start()
  await vi.advanceTimersByTimeAsync(6000)
  const isAsked = (name: string) => addresses.some(address => address.includes(name))
  // The first has to be true, or the second would prove nothing: no preload might have begun.
  expect([isAsked('left_one'), isAsked('left_two')]).toEqual([true, false])
  vi.stubGlobal('fetch', answer)
})

test('on a slow line, whoever leaves a game sees that its result is coming, and then the result without its stars', async () => {
  vi.useFakeTimers()
  const busySigns = new Set<object>()
  provideNotices({
    showLoadingMask() {
      // A new object for each mask, so that masks shown at the same time are counted separately.
      const sign = {}
      busySigns.add(sign)
      return () => busySigns.delete(sign)
    },
  })
  // Never answers, so only a time limit can end the wait.
  vi.stubGlobal('fetch', () => new Promise(() => {}))
  const game = observed(
    new BeatWordsGame({ data: { roundNumber: 2, stages: [] }, sessionType: 'review', music: '', totalTime: 0 }),
  )
  // Without a counted word, gameEnd would leave at once and show no result.
  game.score.addWordCount('cat')
  void game.gameEnd('user_quit')
  await vi.advanceTimersByTimeAsync(1000)
  expect([busySigns.size, game.result]).toEqual([1, undefined])
  await vi.advanceTimersByTimeAsync(4000)
  // After five seconds in all the wait is given up: the mask is gone, and the result is there with
  // its settlement still marked as coming.
  expect([busySigns.size, game.result?.settlement.isComing]).toEqual([0, true])
  game.release()
})
