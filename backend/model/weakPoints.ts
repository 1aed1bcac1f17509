/** A word or sentence that went wrong, and the card of the course that teaches it. */
export interface WeakPoint {
  text: string
  courseId: number
}

interface Answered {
  testPoint?: string
  correct: number
  wrong: number
}

const most = 500

/**
 * The weak points after some answers. A wrong answer adds one at the end, and a right one removes it. Where one text
 * was asked in several ways, a single wrong answer keeps it.
 */
export function afterAnswers(
  weak: WeakPoint[],
  answers: Answered[],
  taughtBy: (text: string) => number | undefined,
): WeakPoint[] {
  const wrong = new Map<string, boolean>()
  for (const answer of answers) {
    if (!answer.testPoint || !(answer.correct || answer.wrong)) continue
    wrong.set(answer.testPoint, answer.wrong > 0 || wrong.get(answer.testPoint) === true)
  }
  const fresh: WeakPoint[] = []
  for (const [text, isWrong] of wrong) {
    if (!isWrong) continue
    const courseId = weak.find(point => point.text === text)?.courseId ?? taughtBy(text)
    if (courseId !== undefined) fresh.push({ text, courseId })
  }
  return [...weak.filter(({ text }) => !wrong.has(text)), ...fresh].slice(-most)
}
