import { parse } from 'valibot'
import { afterEach, expect, test } from 'vitest'
import { gameJson } from '@/games/mole/gameJson'
import { type RoundView, WhackGame } from '@/games/mole/WhackGame'
import { StageClock } from '@/media/animation/stage/StageClock'
import { setClock } from '@/platform/clock'
import { moleProps } from '../../design/moleProps'
import { courses } from '../content'
import { randomFrom } from '../testing/randomFrom'
import { closesUnit, gameOfUnit } from './games'

const games = courses.filter(closesUnit)
const pictureMs = 40

afterEach(() => setClock(undefined))

test('all 44 games come to their end, and whoever is asked for something can always find it', async () => {
  expect(games).toHaveLength(44)
  const random = randomFrom(7)
  setClock({ random })
  const met = new Set<string>()
  for (const course of games) {
    const game = parse(gameJson, gameOfUnit(course))
    for (const config of game.game_sequence) {
      const clock = new StageClock()
      const view: RoundView = {
        sound() {},
        say() {},
        boom() {},
        answered() {},
        hasPicture: () => true,
        strike: () => clock.wait(200),
        fly: () => clock.wait(500),
      }
      let ended = false
      const round = new WhackGame(game, config, moleProps, view, clock, course.level, () => {
        ended = true
      })
      round.start()
      let without = 0
      for (let picture = 0; !ended; picture++) {
        if (picture * pictureMs > config.time_limit * 1000) throw new Error('The game goes on for ever')
        clock.advance(pictureMs)
        await Promise.resolve()
        await Promise.resolve()
        const up = round.moles.filter(({ alive }) => alive)
        for (const { state } of up) met.add(state)
        const right = up.find(({ piece }) => round.current?.fits(piece))
        // After a right answer there is a short pause before the next question.
        without = right ? 0 : without + pictureMs
        if (without > 1000) throw new Error(`Nobody has what "${round.current?.entry.text}" needs`)
        // This child taps only now and then.
        if (picture % 7 || picture % 400 > 120) continue
        for (const { at, state } of round.drops) if (state === 'lies') round.onTap(at)
        for (const { prop } of round.boards.props) if (random() < 0.3) round.spend(prop.type)
        const hit = random() < 0.5 ? right : up[Math.floor(random() * up.length)]
        if (hit) round.onTap({ x: hit.feet.x, y: hit.feet.y - 200 })
      }
      expect(round.score).toBeGreaterThan(0)
      expect(round.answers.length).toBeGreaterThan(0)
    }
  }
  expect([...met]).toEqual(expect.arrayContaining(['run', 'fly', 'freeze', 'protect', 'lightning', 'handStand']))
})
