/*
 * Plays rounds of WhackGame against a stubbed view and a StageClock that is advanced by hand, so
 * blows, questions and moles run without real waiting. Each round test starts with begin(), which
 * returns once the first moles are up; after that a tap changes nothing in the score until enough
 * stage time has passed for the hammer. The last test needs no round and asks an Asker directly
 * for its prompt.
 */
import { expect, test, vi } from 'vitest'
import { StageClock } from '@/media/animation/stage/StageClock'
import { clock } from '@/platform/clock'
import { Asker } from './Asker'
import type { GameJson } from './gameJson'
import { QuestionItem } from './questions'
import type { WhackCard } from './WhackCard'
import { WhackGame } from './WhackGame'

const words = ['cat', 'dog', 'hen', 'cow'].map(word => ({ word, text: '', word_zh: '', text_zh: '', image: '' }))
const config = { game_type: 'whack_words' as const, time_limit: 60, hint_type: [['W-V'], ['W-V']], completion_mode: {} }
const game: GameJson = {
  game_sequence: [config],
  words,
  sentences: [],
  key_words: [],
  sight_words: [],
  game_config: {
    enable_score: true,
    enable_combo: true,
    enable_items: true,
    mid_game_settlement: true,
    require_all_correct: false,
    error_retry: false,
  },
}
/**
 * A duration of 3 seconds and an attack of 2 set the timing and the blow counts that the tests
 * below expect.
 */
const prop = { name: '', icon: '', drop: 0, score_ratio: 1, duration: 3, collision_score: 10, attack: 2 }
const props = ['protect', 'dizziness', 'walk', 'freeze'].map(type => ({ ...prop, type }))

/** A round that is under way, with all moles up. */
async function begin() {
  const clock = new StageClock()
  // The blow lands 200 ms of stage time after the tap, and the game ignores other taps on moles
  // until then.
  const strike = () => clock.wait(200)
  const view = { sound() {}, say() {}, boom() {}, answered() {}, hasPicture: () => true, strike, fly: async () => {} }
  const round = new WhackGame(game, config, props, view, clock, 1, () => {})
  // Goes in steps of 20 ms and yields after each, so that promise callbacks, such as the landing
  // of a blow, run before the next step.
  const pass = async (milliseconds: number) => {
    for (let passed = 0; passed < milliseconds; passed += 20) {
      clock.advance(20)
      await new Promise(setImmediate)
    }
  }
  round.start()
  // The question comes after 300 ms and the moles rise for 300 more, so at 700 ms none is still in
  // "spawn", which would double the points.
  await pass(700)
  const rightOne = () => round.moles.find(({ alive, piece }) => alive && round.current?.fits(piece))
  const hit = (mole: WhackCard | undefined) => {
    if (mole) round.onTap({ x: mole.feet.x, y: mole.feet.y - 150 })
  }
  return { round, clock, pass, rightOne, hit }
}

test('however fast and long it is tapped, a mole is hit once, and nobody comes up under the finger', async () => {
  // Random numbers are 0, so that the next mole would take the first hole that is free.
  vi.spyOn(clock, 'random').mockReturnValue(0)
  const { round, pass, rightOne } = await begin()
  // The place is read once, so later taps stay on this hole even after the mole has sunk.
  const { x = 0, y = 0 } = rightOne()?.feet ?? {}
  for (let tap = 0; tap < 30; tap++) {
    round.onTap({ x, y: y - 150 })
    await pass(60)
  }
  // Restored before the checks, so that a failing one can't leave the fixed random number to later
  // tests.
  vi.restoreAllMocks()
  expect(round.score).toBe(10)
  expect(round.answers).toEqual([expect.objectContaining({ correct: 1, wrong: 0 })])
})

test('in a pause nothing moves, and a blow that was under way lands afterwards', async () => {
  const { round, clock, pass, rightOne, hit } = await begin()
  hit(rightOne())
  clock.pause()
  // Longer than the 60 seconds of the round, which would end if the pause didn't hold.
  await pass(70_000)
  expect(round.score).toBe(0)
  // 700 ms had passed before the pause: 60 - 0.7, rounded down, is 59.
  expect(round.boards.seconds).toBe(59)
  clock.resume()
  await pass(300)
  expect(round.score).toBe(10)
})

test('a helmet takes a blow, and who is frozen stays where it is', async () => {
  const { round, pass, rightOne, hit } = await begin()
  const mole = rightOne()
  mole?.applyConfig(props.find(({ type }) => type === 'freeze'))
  hit(mole)
  await pass(240)
  // A blow on a frozen mole adds nothing to the combo but still brings 10 points.
  expect(round.score).toBe(10)
  expect(mole?.alive).toBe(true)
  // Putting on the hat sets the blows to 0: the first one makes 1 of 2, the second reaches 2 and
  // kills.
  mole?.applyConfig(props.find(({ type }) => type === 'protect'))
  hit(mole)
  await pass(240)
  expect(round.score).toBe(20)
  expect(mole?.alive).toBe(true)
  hit(mole)
  await pass(240)
  expect(round.score).toBe(30)
  expect(mole?.alive).toBe(false)
})

test('who is dizzy on the meadow walks off, and its word comes up again', async () => {
  const { pass, rightOne } = await begin()
  const mole = rightOne()
  mole?.climbOut(() => mole.applyConfig(props.find(({ type }) => type === 'dizziness')))
  // Climbing out takes 300 ms and the dizziness 3 seconds; without a hole, the mole then gets the
  // "walk" prop from the table.
  await pass(3500)
  expect(mole?.state).toMatch(/walk|jump/)
  await pass(30_000)
  expect(mole?.gone).toBe(true)
  expect(rightOne()?.alive).toBe(true)
})

test('before a quick child moles duck after a while and come up elsewhere, one at a time', async () => {
  const { round, pass, rightOne, hit } = await begin()
  // Three right blows bring the combo to 3, which raises the level to 1; at level 0 no mole ducks.
  for (let blow = 0; blow < 3; blow++) {
    hit(rightOne())
    await pass(1200)
  }
  const holes = new Map(round.moles.map(mole => [mole, mole.hole]))
  const seen = new Set<string>()
  // A mole looks out for 3 to 6 seconds before it may duck, and the shortest state, "respawn",
  // lasts 200 ms, so looking every 100 ms catches each.
  for (let passed = 0; passed < 12_000; passed += 100) {
    await pass(100)
    const away = round.moles.filter(({ state }) => state !== 'idle')
    expect(away.length).toBeLessThan(2)
    for (const { state } of away) seen.add(state)
  }
  expect([...seen].sort()).toEqual(['dodge', 'respawn', 'spawn'])
  expect(round.moles.filter(mole => mole.hole !== holes.get(mole)).length).toBeGreaterThan(0)
  expect(rightOne()?.hole).toBeDefined()
})

test.each([
  ['W-Z', '', true],
  ['W-G', '', true],
  ['W-', '', true],
  ['W-Z', '猫', false],
  ['WZ', '猫', false],
])('with nothing else to tell it by ("%s", "%s"), a word is heard', (mode, chinese, isHeard) => {
  // A single list with a single mode leaves nothing to chance in the draw.
  const asker = new Asker(game, { ...config, hint_type: [[mode]] }, () => {})
  asker.goOn()
  const asked = new QuestionItem({ text: 'cat', chinese, image: '' }, { mode: '', keyWords: [], sightWords: [] })
  expect(asker.promptFor(asked, () => false)).toMatchObject({ voice: isHeard, chinese })
})
