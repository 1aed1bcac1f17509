/*
 * Posts the outcome of a rhythm game as form fields and passes on the parsed reply. A rejected
 * request resolves to undefined, so the caller sees no error and has to cope with a missing reply.
 */
import { formApi } from '@/core/net/api'
import { learningResult } from '@/ui/results/learningResult'
import { gameSettlement } from '../gameSettlement'
import type { GameArguments } from './BeatWordsGame'
import type { RhythmScore } from './RhythmScore'

export interface Settlement
  extends Pick<GameArguments, 'sessionType' | 'courseId' | 'unitId' | 'moduleIndex' | 'totalModuleCount'> {
  completed: boolean
  score: RhythmScore
}

/** Tells what a game has brought. There is no reply where that failed. */
export function settleGame(settlement: Settlement) {
  const { sessionType, courseId, unitId, moduleIndex, totalModuleCount, completed, score } = settlement
  // Only a preview played to its end names its course; one that was broken off sends undefined
  // here.
  const warmedUp = sessionType === 'preview' && completed ? courseId : undefined
  // An absent number becomes null, whereas an index of 0 is kept.
  const step = { moduleIndex: moduleIndex ?? null, totalModuleCount: totalModuleCount ?? null }
  const fields = { ...gameSettlement({ ...score, courseId: warmedUp, unitId, completed }), ...step }
  return formApi.post('/v1/userCourse/settleGame', fields, { result: learningResult }).catch(() => undefined)
}
