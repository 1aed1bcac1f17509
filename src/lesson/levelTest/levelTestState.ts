import { type CurriculumLevel, loadCurriculumLevels } from '@/core/study/levels'
import { childState } from '@/core/user/childState'
import type { LevelTestResult, TestedLevel } from './levelTestApi'
import { rowOf } from './levelTestRules'

/** The level test in progress. */
class LevelTestState {
  quizLevel = 1
  quizLevelType: TestedLevel['quizLevelType'] = 'advanced'
  /** What a child knows who has learnt that level; all texts. */
  totalVocabulary = ''
  totalSentences = ''
  cambridgeLevel = ''
  schoolLevel = ''
  /** A placement takes several tests. */
  levelTestRound = 1
  /** What the last test has found. */
  lastResultMap?: LevelTestResult = undefined
}
export const levelTestState = childState(LevelTestState)

export async function curriculumOf(level: TestedLevel): Promise<CurriculumLevel | undefined> {
  return (await loadCurriculumLevels())[rowOf(level) - 1]
}

export const figuresOf = (level: CurriculumLevel | undefined) => ({
  totalVocabulary: `${level?.cumulative_vocabulary_count ?? ''}`,
  totalSentences: `${level?.cumulative_sentence_pattern_count ?? ''}`,
  cambridgeLevel: level?.cambridge_alignment ?? '',
  schoolLevel: level?.china_school_grade_reference ?? '',
})
