import { stageId } from '../../model/courseRecords'
import type { Adventure } from './Adventure'
import { calls, waiting } from './files'

/** What is done in each part of a lesson; the story has no pages. */
const parts = [calls.new_words, () => [], calls.review, calls.quiz_time]

/** The pages of one part of a lesson, as the app reads them. */
export function pagesOf(adventure: Adventure, stage: number) {
  const steps = parts[stage - 1]?.(adventure) ?? []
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
