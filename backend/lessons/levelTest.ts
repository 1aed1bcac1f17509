import { type Course, courses } from '../content'
import { askedItem, questionsOfSkill, storyBefore } from './questionBank'

/** How many questions of each skill: beginners don't read or write yet. */
const parts = {
  enlighten: { listening: 5, speaking: 5 },
  advanced: { listening: 5, speaking: 5, reading: 4, writing: 3, comprehensive: 3 },
} as const
export type TestScale = keyof typeof parts

/** Questions of a level, drawn by lot from all of its courses in turn; no two ask about the same word or sentence. */
export function levelTest(level: number, scale: TestScale): string[] {
  const own = shuffled(courses.filter(course => course.level === level))
  const points = new Set<string>()
  const drawFrom = (course: Course, skill: string) => {
    const fresh = shuffled(questionsOfSkill(course, skill)).find(id => !points.has(pointOf(id)))
    if (fresh) points.add(pointOf(fresh))
    return fresh
  }
  const draw = (skill: string) => {
    for (let tries = 0; tries < own.length; tries++) {
      const course = own.shift()!
      own.push(course)
      const question = drawFrom(course, skill)
      if (question) return question
    }
    return undefined
  }
  const drawn: string[] = []
  for (const [skill, count] of Object.entries(parts[scale])) {
    for (let turn = 0; turn < count; turn++) {
      const question = draw(skill)
      if (question) drawn.push(question)
    }
  }
  return drawn
}

const pointOf = (id: string): string => askedItem(id)?.test_point ?? id

/**
 * A question as the level test asks it. One about a story comes with the lines that lead to its answer, as the child
 * hasn't just seen the play.
 */
export function levelTestItem(id: string) {
  const item = askedItem(id)
  if (!item) return undefined
  const question = { ...item, retry: false }
  const story = storyBefore(id)
  return story.length ? { type: 'scripts', question_type_id: 10, scripts: [...story, question] } : question
}

function shuffled<Item>(items: readonly Item[]): Item[] {
  return items
    .map(item => ({ item, lot: Math.random() }))
    .sort((one, other) => one.lot - other.lot)
    .map(({ item }) => item)
}
