import {
  array,
  fallback,
  type InferOutput,
  looseObject,
  number,
  object,
  parse,
  picklist,
  record,
  string,
} from 'valibot'
import { type LearnType, SkillType } from '@/core/enumerations'
import { lessonState } from '../lessonState'
import type { Play } from '../player/Play'
import { isLastRound, itemsOfRound } from './rounds'

const count = fallback(number(), 0)
const answer = object({
  testPoint: string(),
  skillType: picklist(SkillType),
  courseId: number(),
  correct: number(),
  wrong: number(),
})

/** How far a lesson has come, as the server keeps it. */
export const lessonPlace = looseObject({
  /** The item that was open. */
  index: fallback(number(), -1),
  /** When that was. */
  at: count,
  roundIndex: fallback(number(), 1),
  totalQuestion: count,
  correctQuestion: count,
  validWords: count,
  answers: fallback(array(answer), []),
  /** How its readings went. */
  speech: fallback(record(string(), number()), {}),
})
export type LessonPlace = InferOutput<typeof lessonPlace>

const listed = fallback(
  looseObject({ scripts: array(fallback(looseObject({ id: fallback(string(), '') }), { id: '' })) }),
  {
    scripts: [],
  },
)

/** The questions of a list that came from the server: it gives the same ones again. */
export function questionIds(): string[] {
  return parse(listed, lessonState.script).scripts.flatMap(({ id }) => id || [])
}

export function buildRoundReport({ lesson, counters, currentRound, items }: Play) {
  const { roundIndex, totalQuestion, correctQuestion, validWords, answers, skillCounters } = counters
  return {
    questionIds: lesson.name ? [] : questionIds(),
    roundIndex,
    isFinalRound: isLastRound(lesson.kind, items, roundIndex),
    index: currentRound?.position ?? -1,
    validWords,
    totalQuestion,
    correctQuestion,
    ...skillCounters,
    answers,
  }
}

interface Spot {
  roundIndex: number
  index: number
}

/** The item to go on with. Nothing where the child is at the beginning, or the place doesn't fit this lesson. */
export function spotToGoOn(kind: LearnType, items: readonly unknown[], { roundIndex, index }: Spot): Spot | undefined {
  const round = itemsOfRound(kind, items, roundIndex)
  // The end of a round is the beginning of the next one.
  if (index >= round.length && !isLastRound(kind, items, roundIndex)) return { roundIndex: roundIndex + 1, index: 0 }
  const begun = index > 0 || roundIndex > 1
  return begun && round[index] ? { roundIndex, index } : undefined
}

/** Takes up what was counted before, and gives the item to go on with. */
export function goOnFrom({ counters, lesson, items }: Play, place: LessonPlace | undefined): number | undefined {
  const spot = place && spotToGoOn(lesson.kind, items, place)
  if (!spot) return undefined
  const { totalQuestion, correctQuestion, validWords, answers } = place
  Object.assign(counters, { roundIndex: spot.roundIndex, totalQuestion, correctQuestion, validWords, answers })
  for (const name of Object.keys(counters.skillCounters)) counters.skillCounters[name] = parse(count, place[name])
  return spot.index
}
