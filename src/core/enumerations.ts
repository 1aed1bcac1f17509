/**
 * Closed sets that many rooms share. The member names are also what the server and the animations call them, so their
 * spelling stays as it is.
 */
const members = <const T extends readonly string[]>(...names: T) => names

/** Sign-in: from nothing over the login service to a child who is in. */
export const LoginState = members('none', 'initSuccess', 'initFailed', 'loginCheck', 'loginSucess')
export type LoginState = (typeof LoginState)[number]

export const PhoneLoginType = members('login', 'bind')
export type PhoneLoginType = (typeof PhoneLoginType)[number]

/** Kinds of scripted study. */
export const LearnType = members('textbook', 'test', 'review', 'correction', 'levelTest', 'scriptTest', 'dialogue')
export type LearnType = (typeof LearnType)[number]

export const TaskPostingType = members('nul', 'taskPosting', 'taskReview')
export type TaskPostingType = (typeof TaskPostingType)[number]

/** Steps of a textbook unit, in the order in which they are learnt. */
export const CourseProgressType = members(
  'nul',
  'COURSE_LISTEN',
  'WORD_GAME',
  'FOLLOW_READ',
  'WORD_DICTATION',
  'WORD_LEARNING',
  'SCENARIO_DIALOGUE',
  'AI_DIALOGUE',
)
export type CourseProgressType = (typeof CourseProgressType)[number]

export const SessionType = members('assessment', 'preview', 'review', 'selection_learning', 'word_pack_learning')
export type SessionType = (typeof SessionType)[number]

export const SkillType = members('Listening', 'Speaking', 'Reading', 'Writing', 'Comprehensive')
export type SkillType = (typeof SkillType)[number]

export const Levels = members('starters', 'movers', 'flyers', 'enligten')
export type Levels = (typeof Levels)[number]

export const Grade = members('none', 'one', 'two', 'three', 'four', 'five', 'six')
export type Grade = (typeof Grade)[number]

/** Volume of a textbook. */
export const Book = members('none', 'one', 'two')
export type Book = (typeof Book)[number]

/** What an actor of a game does; each has its animation, in this order. */
export const ActorState = members(
  'spawn',
  'respawn',
  'idle',
  'die',
  'dodge',
  'hidden',
  'protect',
  'dizziness',
  'fly',
  'freeze',
  'walk',
  'run',
  'jump',
  'lightning',
  'handStand',
  'explode',
)
export type ActorState = (typeof ActorState)[number]

/** Of a stage of the older lessons. */
export const StageStatus = members('init', 'playing', 'pausing', 'ending', 'FAIL', 'TRUE', 'FALSE', 'FINAL')
export type StageStatus = (typeof StageStatus)[number]

/** Of the letter that brings a lesson report. */
export const AnimationPhase = members(
  'none',
  'preRender',
  'envelope_idle',
  'envelope_in',
  'letter_in',
  'letter_card',
  'letter_sentence',
  'letter_star',
  'letter_seal',
  'letter_waiting',
)
export type AnimationPhase = (typeof AnimationPhase)[number]

export const PreviewAssessType = members('Start', 'Review', 'True', 'True_out', 'False', 'False_out')
export type PreviewAssessType = (typeof PreviewAssessType)[number]

/** The member of this name, without regard to letter case. */
export function memberNamed<T extends string>(names: readonly T[], text: string | undefined): T | undefined {
  return names.find(name => name.toLowerCase() === text?.toLowerCase())
}
