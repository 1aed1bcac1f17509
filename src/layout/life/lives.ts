import './life.css'
import { addRule, styleClass } from '../build/styleClass'
import type { Life } from '../model/enumerations'
import type { LayoutNode } from '../model/LayoutNode'

/**
 * How things live by themselves. Only `transform` and `opacity` move, so that the compositor does it all without the
 * page. The page is woken at the end of each round, so a round holds several breaths; and whenever something that lives
 * rests or goes on, the browser reads all steps of its round again, so they are few.
 */
const roundSeconds = 24

interface Movement {
  /** The seconds that the movement takes there and back. */
  seconds: number
  from?: string
  to: string
  origin: string
}

const movements: Readonly<Record<Exclude<Life, 'blinks'>, Movement>> = {
  /** For somebody who stands on the ground. */
  breathes: { seconds: 4.8, to: 'scale(1.007,.982)', origin: '50% 100%' },
  /** For somebody who looks over an edge and holds on to it. */
  peeks: { seconds: 4.8, to: 'translateY(6px) rotate(1.2deg)', origin: '50% 100%' },
  /** For something on the water. */
  floats: {
    seconds: 5.2,
    from: 'translateY(-3px) rotate(-1.4deg)',
    to: 'translateY(5px) rotate(1.4deg)',
    origin: '50% 78%',
  },
  /** For something in the wind. */
  leans: { seconds: 6.8, to: 'rotate(3deg)', origin: '50% 100%' },
  /** For clouds in the sky. */
  drifts: { seconds: 80, from: 'translateX(-60px)', to: 'translateX(120px)', origin: '50% 50%' },
  /** For the button that the child should tap next. */
  beats: { seconds: 2, to: 'scale(1.025)', origin: '50% 100%' },
  /** For the light around something that the child hasn't found yet. */
  calls: { seconds: 1.6, to: 'scale(1.14)', origin: '50% 50%' },
}

const percent = (part: number) => `${Math.round(part * 1e5) / 1e3}%`

const turnsOf = ({ seconds }: Movement) => Math.max(1, Math.round(roundSeconds / seconds))

for (const [life, movement] of Object.entries(movements)) {
  const { from = 'none', to } = movement
  const turns = turnsOf(movement)
  const at = (turn: number) => Array.from({ length: turns }, (_, index) => percent((index + turn) / turns)).join()
  addRule(`@keyframes ${life}{${at(0)},100%{transform:${from}}${at(0.5)}{transform:${to}}}`)
}

/** The seconds of a round at which eyes close: now and then, and sometimes twice in a row. */
const blinks = [3, 8.5, 8.85, 13, 18.5, 21.5]
const closedSeconds = 0.14
const at = (later: number) => blinks.map(blink => percent((blink + later) / roundSeconds)).join()
addRule(`@keyframes blinks{0%,${at(closedSeconds)},100%{opacity:0}${at(0)}{opacity:1}}`)

/** The classes for an idle movement; `second` is where in its round it begins. */
export function livingClass(life: Life, second = 0): string {
  if (life === 'blinks')
    return `lives blinks ${styleClass(`animation:blinks ${roundSeconds}s step-end ${-second}s infinite`)}`
  const movement = movements[life]
  const round = turnsOf(movement) * movement.seconds
  const timing = `animation:${life} ${round}s ease-in-out ${-second}s infinite`
  return `lives ${styleClass(`${timing};transform-origin:${movement.origin}`)}`
}

/**
 * The classes for a node's idle movement. Each node begins at its own moment, which is always the same, so that no two
 * move together.
 */
export function lifeClass({ life, path }: LayoutNode): string {
  if (!life) return ''
  let tenths = 0
  for (const letter of path) tenths = (tenths * 31 + letter.charCodeAt(0)) % 1200
  return ` ${livingClass(life, tenths / 10)}`
}
