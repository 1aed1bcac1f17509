import type { CourseProgressType } from '@/core/enumerations'

/** The names of the modules. */
export const moduleLabels: Partial<Record<CourseProgressType, string>> = {
  COURSE_LISTEN: '课文熏听',
  FOLLOW_READ: '课文跟读',
  WORD_LEARNING: '单词学习',
  WORD_GAME: '单词练习',
  WORD_DICTATION: '单词听写',
  SCENARIO_DIALOGUE: '动画配音',
}
