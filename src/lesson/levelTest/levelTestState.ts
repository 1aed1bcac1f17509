import { type CurriculumLevel, loadCurriculumLevels } from '@/core/study/levels'
import { childState } from '@/core/user/childState'
import type { LevelTestResult, TestedLevel } from './levelTestApi'
import { rowOf } from './levelTestRules'

/** The level test in progress. */
class LevelTestState {
  quizLevel = 1
  quizLevelType: TestedLevel['quizLevelType'] = 'advanced'
  /** What a child knows that has learnt `quizLevel`; all four are texts. */
  totalVocabulary = ''
  totalSentences = ''
  cambridgeLevel = ''
  schoolLevel = ''
  /** The round of the placement, which takes several tests; from 1. */
  levelTestRound = 1
  /** The result of the last test. */
  lastResultMap?: LevelTestResult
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

/** The figures on the map's board, which count all that a child understands. */
export const boardFiguresOf: typeof figuresOf = level => ({
  ...figuresOf(level),
  totalVocabulary: `${level?.cumulative_deduplicated_listening_vocabulary_count ?? '-'}`,
  totalSentences: `${level?.listening_sentence_patterns_cumulative ?? '-'}`,
})
