import { startScriptActivity } from '../startScriptActivity'
import type { TestedLevel } from './levelTestApi'
import { curriculumOf, figuresOf, levelTestState } from './levelTestState'

/**
 * Every test of a level begins here; its result is reported with the `told` figures of the level. Gives the share of
 * right answers, from 0 to 1; anything else if it wasn't finished.
 */
export async function startLevelTest(level: TestedLevel, { round = 1, told = figuresOf } = {}): Promise<unknown> {
  const { quizLevel, quizLevelType } = level
  const figures = told(await curriculumOf(level))
  levelTestState.quizLevel = quizLevel
  levelTestState.quizLevelType = quizLevelType
  levelTestState.totalVocabulary = figures.totalVocabulary
  levelTestState.totalSentences = figures.totalSentences
  levelTestState.cambridgeLevel = figures.cambridgeLevel
  levelTestState.schoolLevel = figures.schoolLevel
  levelTestState.levelTestRound = round
  levelTestState.lastResultMap = undefined
  const enlighten = quizLevelType === 'enlighten'
  return startScriptActivity({ kind: 'levelTest', courseId: 0, levelId: quizLevel, enlighten })
}
