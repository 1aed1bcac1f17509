import { actor, colors, disc, panel, picture, type Svg, stroke } from '../../art'
import type { Actor } from '../kit/character'
import { type EffectClip, effect, type Move } from '../kit/effect'
import { slowing, soft, speeding, springy, through, wave } from '../kit/tween'

const width = 2208
const height = 1242
const middle = [width / 2, height / 2] as const
const board = { x: 704, y: 260, width: 800, height: 640 }

/** The parts of a lesson, each with a picture that says what it is about, and a friend who looks forward to it. */
const sections: Record<string, { sign: Svg; friend: Actor; tone: string }> = {
  xinpengyou: { sign: picture('waving-hand', ...middle, 360), friend: 'fox', tone: '#bfe3c4' },
  diandiankan: { sign: picture('magnifying-glass-tilted-left', ...middle, 360), friend: 'monkey', tone: '#bfe4ee' },
  bujizhan: { sign: picture('backpack', ...middle, 360), friend: 'rabbit', tone: '#f9dfa5' },
  dahuigu: { sign: picture('books', ...middle, 360), friend: 'girl', tone: '#f7d3dc' },
  kaokaoni: { sign: picture('red-question-mark', ...middle, 340), friend: 'teacher', tone: '#d9d3f0' },
  guaguakan: { sign: picture('wrapped-gift', ...middle, 360), friend: 'jim', tone: '#cfe6b8' },
  fenjiceshi: { sign: picture('trophy', ...middle, 360), friend: 'moqPirate', tone: '#fbd3ad' },
}
/**
 * The radius of the circle of colour. It is drawn small and then enlarged, as one that reaches the corners of the
 * widest screen would be too large a picture.
 */
const washed = 240

const names = Object.keys(sections)
const each = <T>(make: (section: (typeof sections)[string]) => T) =>
  Object.fromEntries(Object.entries(sections).map(([name, section]) => [name, make(section)]))

const ropes = [board.x + 130, board.x + board.width - 130]
  .map(
    x =>
      stroke(`M${x} -400 V${board.y + 30}`, '#A9773F', 18) + stroke(`M${x - 4} -400 V${board.y + 30}`, colors.tan, 7),
  )
  .join('')

/**
 * The scene between two parts: a circle of colour opens over the screen, and a board comes down with the next part's
 * picture.
 */
function scene(name: string, wash: number, hanging: number, friends: number, sway: number): Record<string, Move> {
  return {
    wash: { scale: (wash * 1680) / washed, shows: name },
    board: { y: (hanging - 1) * 1100, angle: 1.2 * wave(sway) },
    sign: { scale: 1 + 0.04 * wave(sway, 2), angle: 4 * wave(sway, 2, 0.2), shows: name },
    hero: { y: (1 - friends) * 900, angle: 1.5 * wave(sway, 2) },
    friend: { y: (1 - friends) * 900, angle: 1.5 * wave(sway, 2, 0.5), shows: name },
  }
}

const clips = (name: string): Record<string, EffectClip> => ({
  [`${name}_in`]: {
    seconds: 1.1,
    moves: t =>
      scene(
        name,
        through(t, [0, 0], [0.5, 1, slowing]),
        through(t, [0.25, 0], [0.8, 1, springy]),
        through(t, [0.4, 0], [1, 1, springy]),
        0,
      ),
  },
  [`${name}_idle`]: { seconds: 3, moves: t => scene(name, 1, 1, 1, t) },
  [`${name}_out`]: {
    seconds: 0.8,
    moves: t =>
      scene(
        name,
        through(t, [0.4, 1], [1, 0, soft]),
        through(t, [0, 1], [0.6, 0, speeding]),
        through(t, [0, 1], [0.5, 0, speeding]),
        0,
      ),
  },
})

/** The titles between the parts of a classic lesson, over the whole screen. */
export const sectionTitles = effect({
  path: 'assets/kiv/flr/zhuanchang',
  width,
  height,
  detail: 0.6,
  parts: {
    wash: { at: middle, drawn: each(({ tone }) => disc(...middle, washed, tone)) },
    board: { at: [middle[0], -300], drawn: ropes + panel(board) },
    sign: { at: middle, parent: 'board', drawn: each(({ sign }) => sign) },
    hero: { at: [430, height], drawn: actor('moq', 430, 1190, 640, { motion: 'cheer', moment: 0.32 }) },
    friend: {
      at: [1780, height],
      drawn: each(({ friend }) => actor(friend, 1780, 1190, 640, { motion: 'point', moment: 0.5, mirrored: true })),
    },
  },
  animations: Object.fromEntries(names.flatMap(name => Object.entries(clips(name)))),
})
