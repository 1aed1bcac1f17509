import { stageId } from '../../model/courseRecords'
import type { Adventure } from './Adventure'
import { calls, waiting } from './files'

/** The pages of one part of a lesson, as the app reads them; the story has none. */
export function pagesOf(adventure: Adventure, stage: number) {
  const steps = [calls.new_words, undefined, calls.review, calls.quiz_time][stage - 1]?.(adventure) ?? []
  const id = stageId(adventure.card, stage)
  return steps.map(({ type, res = '', start, end, right = [], wrong }, index) => ({
    id: id * 100 + index,
    lessonId: adventure.card.id,
    stage: index + 1,
    stageType: stage,
    type,
    res,
    startVideo: start?.name ?? '',
    endVideo: end?.name ?? '',
    trueVideo: right.map(({ name }) => name).join(';'),
    falseVideo: wrong?.name ?? '',
    defaultVideo: waiting,
  }))
}
