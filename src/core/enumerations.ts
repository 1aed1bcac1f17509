/**
 * Closed sets that many rooms share. The member names are also what the server calls them, so their spelling stays as it is.
 */

/** Kinds of scripted study. */
export const LearnType = ['textbook', 'test', 'review', 'correction', 'levelTest', 'scriptTest', 'dialogue'] as const
export type LearnType = (typeof LearnType)[number]

/** The parts of a course, in their order: the teacher tells the task, then comes the lesson, then what came of it. */
export const TaskPostingType = ['taskPosting', 'nul', 'taskReview'] as const
export type TaskPostingType = (typeof TaskPostingType)[number]

/** Why a phone number is asked for. */
export type PhoneLoginType = 'login' | 'bind'

/** Steps of a textbook unit, in the order in which they are learnt. */
export const CourseProgressType = [
  'nul',
  'COURSE_LISTEN',
  'WORD_GAME',
  'FOLLOW_READ',
  'WORD_DICTATION',
  'WORD_LEARNING',
  'SCENARIO_DIALOGUE',
  'AI_DIALOGUE',
] as const
export type CourseProgressType = (typeof CourseProgressType)[number]

export const SkillType = ['Listening', 'Speaking', 'Reading', 'Writing', 'Comprehensive'] as const
export type SkillType = (typeof SkillType)[number]

/** The member of this name, without regard to letter case. */
export function memberNamed<T extends string>(names: readonly T[], text: string | undefined): T | undefined {
  return names.find(name => name.toLowerCase() === text?.toLowerCase())
}
