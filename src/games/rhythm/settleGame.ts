import { formApi } from '@/core/net/api'
import { learningResult } from '@/ui/results/learningResult'
import type { GameArguments } from './BeatWordsGame'
import type { RhythmScore } from './RhythmScore'

export interface Settlement extends Pick<GameArguments, 'sessionType' | 'courseId' | 'unitId'> {
  completed: boolean
  score: RhythmScore
}

/** Tells what a game has brought. There is no reply where that failed. */
export function settleGame({ sessionType, courseId, unitId, completed, score }: Settlement) {
  const { bestCombo, points, words, skills } = score
  const fields = {
    ...{ comboCount: bestCombo, point: points },
    courseId: sessionType === 'preview' && completed ? courseId : null,
    ...{ totalWordsCount: words, jctbUnitId: unitId ?? null, isCompleteModule: completed },
    ...skills,
  }
  return formApi.post('/v1/userCourse/settleGame', fields, { result: learningResult }).catch(() => undefined)
}
