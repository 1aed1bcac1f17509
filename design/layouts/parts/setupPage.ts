import { colors, oval, plank, stepDots } from '../../art'
import { backButton, button, drawn, type Layer, left, middle, right, screen, titleBoard } from '../../kit'

/** Where people and cards stand on the jetty. */
export const feet = 934

interface SetupOptions<Next extends string> {
  question: string
  /** Which of the six steps this is; a page that was opened from the profile has none. */
  step?: number
  next?: string
  /** The names of the way on, and of what covers it until there is an answer. */
  names?: readonly [next: Next, waits: Next]
}

/** One question on each page: what there is to choose stands on the jetty, the way on floats on the river. */
export function setupPage<Names extends string, Next extends string = 'next' | 'next_waits'>(
  file: string,
  { question, step, next = '下一步', names }: SetupOptions<Next>,
  layers: readonly Layer<Names>[],
) {
  const [nextName, waitsName] = names ?? (['next', 'next_waits'] as [Next, Next])
  return screen<never, Names | 'btn_back' | Next>(file, { background: 'jetty' }, [
    ...layers,
    middle(titleBoard(question)),
    left(backButton('btn_back')),
    step !== undefined && right(steps(step)),
    middle(
      drawn('img_on_water', { x: 818, y: 1150, width: 572, height: 76 }, oval(1104, 1188, 286, 30, '#1F6A86', 0.3)),
      button(next, { name: nextName, x: 864, y: 1070, width: 480 }),
      button(next, { name: waitsName, x: 864, y: 1070, width: 480, kind: 'disabled' }),
    ),
  ])
}

function steps(step: number) {
  const size = { width: 372, height: 96 }
  return drawn(
    `img_steps_${step}`,
    { x: 2208 - 48 - size.width, y: 44, ...size },
    `<g transform="translate(${2208 - 48 - size.width} 44)">${plank({ x: 0, y: 0, ...size }) + stepDots(size.width / 2, 42, 6, step, 40, colors.lime)}</g>`,
  )
}
