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

/** None for a name that is not among them. */
export function parseStudyMode(name: string): SessionType | undefined {
  return SessionType.find(member => member === name)
}

/** Whether somebody waits for a download, or it is fetched ahead. */
export const DownloadType = members('InTime', 'Preload')
export type DownloadType = (typeof DownloadType)[number]

export const LOOP_STATE = members('Single_loop', 'list_loop')
export type LOOP_STATE = (typeof LOOP_STATE)[number]

export const BabyInfoStep = members('BabyWelcome', 'BabySex', 'BabyName', 'BabyBirthday', 'BabyAvatar')
export type BabyInfoStep = (typeof BabyInfoStep)[number]

export const AvatarType = members('Boy', 'Girl')
export type AvatarType = (typeof AvatarType)[number]

export const SkillType = members('Listening', 'Speaking', 'Reading', 'Writing', 'Comprehensive')
export type SkillType = (typeof SkillType)[number]

export const Levels = members('starters', 'movers', 'flyers', 'enligten')
export type Levels = (typeof Levels)[number]

export const Grade = members('none', 'one', 'two', 'three', 'four', 'five', 'six')
export type Grade = (typeof Grade)[number]

/** Volume of a textbook. */
export const Book = members('none', 'one', 'two')
export type Book = (typeof Book)[number]

export const OPEN_LESSON_STATE = members('OPEN', 'NO_OPEN_TIME', 'OPEN_BUT_LAST_NO_FINISH')
export type OPEN_LESSON_STATE = (typeof OPEN_LESSON_STATE)[number]

export const LESSON_STATE = members('CLOSE', 'FINISH', 'UNFINISHED')
export type LESSON_STATE = (typeof LESSON_STATE)[number]

export const JoinState = members('wait', 'invite', 'success')
export type JoinState = (typeof JoinState)[number]

export const WEEK_RANK_TYPE = members('goldList', 'sliverList', 'bronzeList', 'starList')
export type WEEK_RANK_TYPE = (typeof WEEK_RANK_TYPE)[number]

export const MedalType = members('None', 'Bronze', 'Silver', 'Gold')
export type MedalType = (typeof MedalType)[number]

export const ImageType = members('Local', 'Network')
export type ImageType = (typeof ImageType)[number]

export const ButtonSize = members('little', 'short', 'medium', 'longText', 'unDone')
export type ButtonSize = (typeof ButtonSize)[number]

export const GameType = members('whack_letter', 'whack_sentence')
export type GameType = (typeof GameType)[number]

export const GameState = members('gameIng', 'gameOver', 'inoperable')
export type GameState = (typeof GameState)[number]

export const PropsState = members('pickable', 'not_pickable', 'inoperable')
export type PropsState = (typeof PropsState)[number]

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

export const BeatWordState = members('guide', 'countDown', 'flow', 'check', 'challenge', 'gameOver')
export type BeatWordState = (typeof BeatWordState)[number]

export const BeatWordModel = members('normal', 'rhythm')
export type BeatWordModel = (typeof BeatWordModel)[number]

export const TeachVideoPlayState = members('INIT', 'PLAY', 'PAUSE', 'END')
export type TeachVideoPlayState = (typeof TeachVideoPlayState)[number]

/** Of a stage of the older lessons. */
export const StageStatus = members('init', 'playing', 'pausing', 'ending', 'FAIL', 'TRUE', 'FALSE', 'FINAL')
export type StageStatus = (typeof StageStatus)[number]

export const NotesBookState = members('firstPage', 'lastPage')
export type NotesBookState = (typeof NotesBookState)[number]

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

export const FlrFireworksAnimAnimState = members('Untitled')
export const MedalAnimState = members('medal')
export const UnlockAnimState = members('xinkecheng', 'jiesuo')
export type UnlockAnimState = (typeof UnlockAnimState)[number]
export const CollectAnimState = members('xinfeng', 'kapian', 'jiangbei', 'shipin')
export type CollectAnimState = (typeof CollectAnimState)[number]

export const PreviewAssessType = members('Start', 'Review', 'True', 'True_out', 'False', 'False_out')
export type PreviewAssessType = (typeof PreviewAssessType)[number]

const previewAssessAnimations: Record<string, PreviewAssessType> = {
  assess_start: 'Start',
  assess_review: 'Review',
  assess_true: 'True',
  assess_true_out: 'True_out',
  assess_false: 'False',
  assess_false_out: 'False_out',
}

/** Nothing for an animation that isn't one of these: the caller keeps its state. */
export function previewAssessOf(animation: string): PreviewAssessType | undefined {
  return previewAssessAnimations[animation]
}

/** The member of this name, without regard to letter case. */
export function memberNamed<T extends string>(names: readonly T[], text: string | undefined): T | undefined {
  return names.find(name => name.toLowerCase() === text?.toLowerCase())
}

export function medalForScore(score: number): MedalType {
  if (score >= 3.5) return 'Gold'
  return score <= 2 ? 'Bronze' : 'Silver'
}
