/*
 * Checks how PickedWords goes on after its list was opened: what happens when the child acts while
 * the words are still being saved, and which picks remain after a game. The game launcher is a
 * mock, and saving succeeds at once.
 */
import { expect, test, vi } from 'vitest'
import { formApi } from '@/core/net/api'
import { PickedWords } from './PickedWords'

/**
 * By default a launched game never ends, so the lesson can't go on behind it.
 */
const launch = vi.hoisted(() => vi.fn((): Promise<unknown> => new Promise(() => {})))
vi.mock('@/lesson', () => ({}))
vi.mock('../game/launchBeatWordsGame', () => ({ launchBeatWordsGame: launch }))
vi.spyOn(formApi, 'postQuiet').mockImplementation(async () => ({ ok: true, status: 0, result: 'success' }))

test.each([
  ['closes their list', (words: PickedWords) => words.close(), { games: 0, goesOn: true }],
  ['taps again', (words: PickedWords) => void words.startSelectionLearning(), { games: 1, goesOn: false }],
])('while picked words are being saved the child %s', async (_, act, { games, goesOn }) => {
  launch.mockClear()
  const words = new PickedWords()
  const goOn = vi.fn()
  void words.list().then(goOn)
  const begun = words.startSelectionLearning()
  act(words)
  // After a second tap the first call waits for the endless game, so the timer ends the wait;
  // after closing, the call returns by itself.
  await Promise.race([begun, new Promise(resolve => setTimeout(resolve))])
  expect(launch).toHaveBeenCalledTimes(games)
  expect(goOn).toHaveBeenCalledTimes(Number(goesOn))
})

test.each([
  ['were learnt are no longer picked', true, 0],
  ['were left before their end stay picked', false, 1],
  ['could not be learnt now stay picked', undefined, 1],
])('words that %s', async (_, played, left) => {
  launch.mockResolvedValueOnce(played)
  const words = new PickedWords()
  words.toggleKeeping()
  words.toggle({ word: 'duck', word_id: '1' })
  // Without an open list, startSelectionLearning returns before it launches anything.
  void words.list()
  await words.startSelectionLearning()
  expect(words.picked).toHaveLength(left)
})
