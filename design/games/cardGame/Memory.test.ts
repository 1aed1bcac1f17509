import { expect, test } from 'vitest'
import { randomFrom } from '../../../backend/testing/randomFrom'
import { Memory } from './Memory'

const other = (game: Memory, at: number) =>
  game.table.findIndex(({ card }, index) => index !== at && card === game.table[at]?.card)

test.each([
  [20, [6, 8, 12]],
  [4, [6, 8, 8]],
  [1, [2, 2, 2]],
])('with %i cards the rounds have %j on the table, and a good memory finds them all', (cards, sizes) => {
  const game = new Memory(cards, randomFrom(3))
  const seen: number[] = []
  do {
    seen.push(game.table.length)
    for (const [at, place] of game.table.entries()) {
      if (place.state === 'found') continue
      expect([game.turn(at), game.turn(at), game.turn(other(game, at))]).toEqual(['first', undefined, 'pair'])
    }
    expect(game.isRoundOver).toBe(true)
  } while (game.goOn())
  expect(seen).toEqual(sizes)
  expect(game.stars).toBe(3)
})

test('two that do not belong together are covered again, and no third one is turned meanwhile', () => {
  const game = new Memory(9, randomFrom(3))
  const wrong = game.table.findIndex(({ card }) => card !== game.table[0]?.card)
  expect([game.turn(0), game.turn(wrong), game.turn(other(game, 0))]).toEqual(['first', 'missed', undefined])
  game.cover()
  expect(game.turn(0)).toBe('first')
  expect(game.turn(other(game, 0))).toBe('pair')
  expect(game.misses).toBe(1)
})
