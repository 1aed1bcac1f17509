import type { LessonDetail, LessonStageRecord } from '@/core/resources/lessonDetail'

/** The names, pictures and films of an adventure's parts, in their order. */
const looks = [
  { title: '单词新朋友', english: 'Warm up', chinese: '热身', scene: 'words', film: 'new_words' },
  { title: '神奇大冒险', english: 'Story', chinese: '冒险故事', scene: 'story', film: '' },
  { title: '知识大回顾', english: 'Review', chinese: '回顾', scene: 'review', film: 'review' },
  { title: '我来考考你', english: 'Quiz', chinese: '考考你', scene: 'quiz', film: 'quiz_time' },
] as const

export const partLook = (kind: number | null | undefined) =>
  looks[(kind ?? 0) - 1] ?? { ...looks[0], title: '新环节', english: 'New', chinese: '环节', film: '' }

type Part = Pick<LessonStageRecord, 'stageType'>

/** True for the part in the middle, which is played on a page of its own, without Jim's telephone. */
export const isStory = (part: Part | undefined): boolean => partLook(part?.stageType).scene === 'story'
export const isQuiz = (part: Part | undefined): boolean => partLook(part?.stageType).scene === 'quiz'

export type PartState = 'done' | 'current' | 'locked'

/** The state of a part: they open one after the other. `reached` is how many are behind the child. */
export function partState(reached: number, kind: number | null | undefined): PartState {
  if ((kind ?? 0) <= reached) return 'done'
  return kind === reached + 1 ? 'current' : 'locked'
}

export const scoreOf = ({ stuLessonStage }: LessonStageRecord): number => stuLessonStage?.score ?? 0

export const isLessonComplete = ({ stage, sumStage }: LessonDetail): boolean => Boolean(sumStage) && stage === sumStage

/** The gems and the experience that the parts have brought since the child opened the adventure. */
export interface Reward {
  gems: number
  experience: number
}
export const isReward = ({ gems, experience }: Reward): boolean => gems > 0 || experience > 0
