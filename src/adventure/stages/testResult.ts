import type { AnsweredQuestion } from './LessonSoFar'

export const questionKinds = ['听词选图', '听句选图', '熏听考察', '场景点选', '情景判断'] as const

/** The numbers of the pages before the first question of each kind; there are five of each. */
const bounds = [2, 8, 14, 20, 25]
const pointsEach = 4

export function testResult(answers: readonly AnsweredQuestion[]) {
  const rows = bounds.map(bound => {
    const asked = answers.filter(({ stage }) => stage > bound && stage <= bound + 5)
    const right = asked.filter(({ score }) => score >= 1).length
    return { right, wrong: asked.length - right }
  })
  return { rows, score: pointsEach * rows.reduce((sum, { right }) => sum + right, 0) }
}
