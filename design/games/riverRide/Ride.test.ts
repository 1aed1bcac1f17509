import { expect, test } from 'vitest'
import { randomFrom } from '../../../backend/testing/randomFrom'
import { type Happening, Ride } from './Ride'

const ways = { toMoq: 1600, toEnd: 2400 }

function play(steer: (ride: Ride) => void, cards = 12) {
  const ride = new Ride(cards, randomFrom(7))
  const happened: Happening[] = []
  for (let happening = ride.step(0.016, ways); happening !== 'over'; happening = ride.step(0.016, ways)) {
    if (!happening) continue
    happened.push(happening)
    if (happening === 'wave') {
      expect(new Set(ride.wave.map(({ lane }) => lane)).size).toBe(3)
      expect(ride.wave.filter(({ card }) => card === ride.wanted)).toHaveLength(1)
      steer(ride)
    }
  }
  return { ride, count: (what: Happening) => happened.filter(each => each === what).length }
}
const laneOfWanted = (ride: Ride) => ride.wave.find(({ card }) => card === ride.wanted)?.lane ?? 0

test('who always finds the word gets faster and catches one with every wave', () => {
  const { ride, count } = play(ride => ride.steer(laneOfWanted(ride)))
  expect(ride.caught.length).toBeGreaterThan(20)
  expect(count('wrong') + count('hop')).toBe(0)
  for (const [index, card] of ride.caught.entries()) expect(card).not.toBe(ride.caught[index - 1])
})

test('a word that got away comes again, and a stone costs nothing', () => {
  const { ride, count } = play(ride => ride.steer((laneOfWanted(ride) + 1) % 3))
  expect(ride.caught).toEqual([])
  expect(count('wrong')).toBeGreaterThan(5)
  expect(count('hop')).toBeGreaterThan(0)
})

test('a child with one card can play too', () => {
  expect(play(ride => ride.steer(laneOfWanted(ride)), 1).ride.caught.length).toBeGreaterThan(5)
})
