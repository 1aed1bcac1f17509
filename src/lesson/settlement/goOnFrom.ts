import { array, fallback, number, object, parse, string, union } from 'valibot'
import type { LearnType } from '@/core/enumerations'
import { maybe } from '@/core/net/fields'
import type { SavePoint } from '@/core/study/savePoints'
import { print } from '@/platform/log'
import type { Lesson } from '../Lesson'
import type { Play } from '../player/Play'
import { isLastRound, itemsOfRound } from './rounds'

const id = maybe(union([string(), number()]))
const listed = fallback(object({ scripts: array(fallback(object({ id }), {})) }), { scripts: [] })

/** The ids of a list of questions, as the server sent it: they tell whether it sends the same ones again. */
export function questionIds({ script }: Pick<Lesson, 'script'>): (string | number)[] {
  const { scripts } = parse(listed, script)
  return scripts.map(({ id }) => id).filter(id => id !== undefined)
}

export function buildRoundReport({ lesson, counters, currentRound, items }: Play) {
  const { roundIndex, totalQuestion, correctQuestion, validWords, answers, skillCounters } = counters
  return {
    questionIds: lesson.name ? [] : questionIds(lesson),
    roundIndex,
    isFinalRound: isLastRound(lesson.kind, items, roundIndex),
    index: currentRound?.position ?? -1,
    validWords,
    quizLevel: Number(lesson.script.quizLevel) || 0,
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

/** The item to go on with. Nothing where the child is at the beginning, or the save point doesn't fit this lesson. */
export function spotToGoOn(kind: LearnType, items: readonly unknown[], { roundIndex, index }: Spot): Spot | undefined {
  // A correction always asks everything. The save point in its list is that of a review of the same course.
  if (kind === 'correction') return undefined
  const round = itemsOfRound(kind, items, roundIndex)
  // The end of a round is the beginning of the next one.
  if (index >= round.length && !isLastRound(kind, items, roundIndex)) return { roundIndex: roundIndex + 1, index: 0 }
  const begun = index > 0 || roundIndex > 1
  return begun && round[index] ? { roundIndex, index } : undefined
}

/** Takes over what was counted before, and gives the item to go on with. */
export function goOnFrom({ counters, lesson, items }: Play, savePoint: SavePoint | undefined): number | undefined {
  const spot = savePoint && spotToGoOn(lesson.kind, items, savePoint)
  if (!spot) return undefined
  const { totalQuestion, correctQuestion, validWords, answers } = savePoint
  counters.roundIndex = spot.roundIndex
  counters.totalQuestion = totalQuestion
  counters.correctQuestion = correctQuestion
  counters.validWords = validWords
  counters.answers = answers
  for (const name of Object.keys(counters.skillCounters)) counters.skillCounters[name] = Number(savePoint[name]) || 0
  if (lesson.kind === 'levelTest') print('定级测试数据恢复 ：：：')
  const isFinal = isLastRound(lesson.kind, items, spot.roundIndex)
  print(`_roundIndex ${spot.roundIndex}, _isFinalRound ${isFinal}, _startIdx ${spot.index}`)
  return spot.index
}
