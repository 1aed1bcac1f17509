import type { SkillType } from '@/core/enumerations'
import { bandIndex, levelKey } from '@/core/study/levels'
import type { LevelTestResult, TestedLevel } from './levelTestApi'

/** The share of right answers with which a test is passed. */
export const passMark = 0.9

/** The level's row: its place among all levels, from 1. */
export const rowOf = ({ quizLevel, quizLevelType }: TestedLevel): number =>
  levelKey({ levelId: quizLevel, isAdvanced: quizLevelType === 'advanced' })

const bandTitles = ['剑桥启蒙', '剑桥一级', '剑桥二级', '剑桥三级'] as const
export const cambridgeTitle = (level: TestedLevel): string => bandTitles[bandIndex(rowOf(level))]

export const ages = ['0-3岁', '3-6岁', '6-8岁', '8-12岁', '12岁+']
export const abilities = [
  '零基础',
  '能认读少量单词及常用问答句',
  '能听懂并复述3~5句简短小故事',
  '能进行1~2分钟的简单口语输出',
]

const basic = (quizLevel: number): TestedLevel => ({ quizLevel, quizLevelType: 'enlighten' })
const advanced = (quizLevel: number): TestedLevel => ({ quizLevel, quizLevelType: 'advanced' })

/** The level where a placement begins: a row for each of the `ages`, a column for each of the `abilities`. */
const placements = [
  [basic(1), basic(1), basic(1), basic(2)],
  [basic(1), basic(1), basic(2), advanced(1)],
  [basic(1), basic(2), basic(2), advanced(1)],
  [basic(1), basic(2), advanced(1), advanced(3)],
  [advanced(1), advanced(6), advanced(8), advanced(10)],
]

export function placementForAgeAndAbility(ability: string, ageRange: string): TestedLevel {
  return placements[ages.indexOf(ageRange)]?.[abilities.indexOf(ability)] ?? advanced(1)
}

export const formatTestDuration = (seconds: number): string => `${Math.floor(seconds / 60)}分${seconds % 60}秒`

interface SkillFigures {
  skill: SkillType
  right: number
  total: number
  /** The share of right answers, from 0 to 1. */
  score: number
}

/** The skills in the order in which they are shown. Beginners only listen and speak. */
export function skillScores(result: LevelTestResult): SkillFigures[] {
  const figures = (skill: SkillType, right: number, wrong: number) => {
    const total = right + wrong
    return { skill, right, total, score: total ? right / total : 0 }
  }
  const spokenSkills = [
    figures('Listening', result.listeningRightCount, result.listeningWrongCount),
    figures('Speaking', result.speakingRightCount, result.speakingWrongCount),
  ]
  if (result.quizLevelType === 'enlighten') return spokenSkills
  return [
    ...spokenSkills,
    figures('Reading', result.readingRightCount, result.readingWrongCount),
    figures('Writing', result.writingRightCount, result.writingWrongCount),
    figures('Comprehensive', result.comprRightCount, result.comprWrongCount),
  ]
}

/** A skill with fewer right answers than this may be weak, if all others together are so much better. */
const weakBelow = 0.6
const clearlyWeaker = 0.15

/** The weak skills among those that were asked: without a microphone a test says nothing about speaking. */
export function detectWeakSkills(skills: readonly SkillFigures[]): SkillType[] {
  const asked = skills.filter(({ total }) => total > 0)
  const isWeak = ({ skill, score }: SkillFigures) => {
    const others = asked.filter(other => other.skill !== skill)
    const meanOfOthers = others.reduce((sum, other) => sum + other.score, 0) / others.length
    return score < weakBelow && meanOfOthers - score > clearlyWeaker
  }
  return asked.filter(isWeak).map(({ skill }) => skill)
}
