import { colors, oval, plank, stepDots } from '../../art'
import { backButton, button, drawn, frame, type Layer, left, middle, right, screen, titleBoard } from '../../kit'

/** Where people and cards stand on the jetty. */
export const feet = 934

interface SetupOptions {
  question: string
  /** Which of the six steps this is; a page that was opened from the profile has none. */
  step?: number
  next?: string
}

/** A page with one question about the child. The answers are on the jetty, and the button to go on floats on the river. */
export function setupPage<const File extends string, const Names extends string>(
  file: File,
  options: SetupOptions,
  layers: readonly Layer<Names>[],
) {
  return setupPageWithWay(['next', 'next_waits'], file, options, layers)
}

/** The same, with other names for the button to go on and for its grey version, which covers it until there is an answer. */
export function setupPageWithWay<
  const File extends string,
  const Names extends string,
  const Next extends string,
  const Waits extends string,
>(
  [nextName, waitsName]: readonly [next: Next, waits: Waits],
  file: File,
  { question, step, next = '下一步' }: SetupOptions,
  layers: readonly Layer<Names>[],
) {
  return screen(file, { background: 'jetty' }, [
    ...layers,
    middle(titleBoard(question)),
    left(backButton('btn_back')),
    step !== undefined && right(steps('steps', step, 6)),
    // A guest before a lesson is asked only the first questions.
    step !== undefined && step < 2 && right(steps('steps_of_2', step, 2)),
    step !== undefined && step < 3 && right(steps('steps_of_3', step, 3)),
    middle(
      drawn('img_on_water', { x: 818, y: 1150, width: 572, height: 76 }, oval(1104, 1188, 286, 30, '#1F6A86', 0.3)),
      button(next, { name: nextName, labelName: 'next_label', x: 864, y: 1070, width: 480 }),
      button(next, { name: waitsName, labelName: 'waits_label', x: 864, y: 1070, width: 480, kind: 'disabled' }),
    ),
  ])
}

function steps<const Name extends string>(name: Name, step: number, count: number) {
  const size = { width: 132 + 40 * count, height: 96 }
  const planks = drawn(
    `img_${name}_${step}`,
    { x: 0, y: 0, ...size },
    plank({ x: 0, y: 0, ...size }) + stepDots(size.width / 2, 42, count, step, 40, colors.lime),
  )
  return frame({ name, hidden: count < 6, x: 2208 - 48 - size.width, y: 44, ...size }, [planks])
}
