import { formApi } from '@/core/net/api'
import { goToRoute } from '@/core/routes/mainRouter'
import { courseLists } from '@/core/study/studyApi'
import { clock } from '@/platform/clock'
import type { LevelTestResult } from '../levelTestApi'
import { curriculumOf, figuresOf } from '../levelTestState'
import { levelReached, sumOf } from './placement'

/**
 * Each of these requests leads to another page. They give up without a network: later, the child may be playing
 * something else.
 */
const options = { refusal: '操作失败，请稍后重试', offline: 'giveUp' } as const

/** The child begins at the first level. */
export const skipLevelTest = () => formApi.post('/v1/stuQuiz/skipQuiz', {}, { ...options, changes: courseLists })

export const updateLevelTestProgress = () =>
  formApi.post('/v1/stuQuiz/updateProgress', { progressBar: 100, progressJson: {} }, { json: true, ...options })

/** From now on the child learns at the level that it has reached. */
export async function saveLevelTestResult(rounds: readonly LevelTestResult[]) {
  const reached = levelReached(rounds)
  const body = {
    ...reached,
    ...sumOf(rounds),
    ...figuresOf(await curriculumOf(reached)),
    totalRounds: rounds.length,
    answerTOList: rounds.flatMap(({ answerTOList }) => answerTOList),
    weakVocabularies: [],
    weakSentences: [],
  }
  const changes = [...courseLists, '/v1/stuQuiz/queryResults']
  return formApi.post('/v1/stuQuiz/newSaveResult', body, { json: true, ...options, changes })
}

/** Opens the home, where the courses of the new level wait. A home that was open before still has those of the old level. */
export const openFirstTask = (): void => goToRoute('/basiclevels_stage', { _reload: clock.now() })
