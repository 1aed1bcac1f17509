/*
 * Checks which tracks are chosen after a tap on a track or on the switch for random mode. Both
 * functions return a new list of ids and keep no state.
 */
import { expect, test } from 'vitest'
import { chooseTrack, switchRandom } from './musicChoice'

const track = (productId: number, isPurchased = true) => ({ productId, isPurchased })

// Outside random mode, tapping the chosen track keeps it; in random mode it is taken out.
test('one track at a time, or as many as the child likes', () => {
  expect(chooseTrack([1], track(1), false)).toEqual([1])
  expect(chooseTrack([1], track(2), false)).toEqual([2])
  expect(chooseTrack([1], track(2), true)).toEqual([1, 2])
  expect(chooseTrack([1, 2], track(1), true)).toEqual([2])
})

// Track 1 isn't purchased, so the first track of the child is 2.
test('random mode begins with all that the child has, and ends with the first', () => {
  const tracks = [track(1, false), track(2), track(3)]
  expect(switchRandom(tracks, true)).toEqual([2, 3])
  expect(switchRandom(tracks, false)).toEqual([2])
  expect(switchRandom([track(1, false)], false)).toEqual([])
})
