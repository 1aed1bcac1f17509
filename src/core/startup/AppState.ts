import { record, safeParse, string, unknown } from 'valibot'
import { type Settings, settings } from '@/platform/settings'
import { parseJson } from '../net/parseJson'
import type { LessonDetail } from '../resources/lessonDetail'

type Fields = Record<string, unknown>
const table = record(string(), unknown())

/** The guides that a new child is led through; each step is stored as soon as it is passed. */
export const guides = [
  'homeGuideStep',
  'descriptionGuideStep',
  'lessonResultGuideStep',
  'learnChooseGuideStep',
  'beatMyWordsGuideStep',
  'levelSelectGuideStep',
  'beatMusicGuideStep',
  'storeGuideStep',
  'schoolCourseGuideStep',
  'wordPackGuideStep',
  'albumGuideStep',
] as const
export type Guide = (typeof guides)[number]

/**
 * The signed-in child and what the child is busy with, read and written by many screens. It tells nobody when a field
 * changes: a screen that shows one reads it when it opens.
 */
export class AppState {
  private static only?: AppState

  static get instance(): AppState {
    AppState.only ??= new AppState()
    return AppState.only
  }

  constructor(readonly preferences: Settings = settings) {}

  // Who is signed in. The tokens live here in memory and, protected, in `platform/secrets`.
  accessToken = ''
  refreshToken = ''
  /** The login has ended elsewhere or by the child; the login page clears it. */
  loginExpired = false
  mobile = ''
  userId = 0
  /** The same child in the sibling edition. */
  siblingUserId = 0
  stuInfo: Fields = { name: 'danny' }
  stuInfoCopy: Fields = {}
  /** Reopened after sign-in. */
  latestEnterPage = ''
  analyticsSessionId = ''
  isFirstLesson = false

  // Study plan and level
  /** 1: the home stage, opened from the plan; 3: the course stage. */
  stageKind = 0
  studiedStage = 0
  /** What the child has done so far, all levels together. */
  studyCounts: Fields = {}
  courseListPlanLevel = 1
  /** Place in the list of 22 levels: 0 to 21. */
  levelIndex = 1
  homeNeedsReload = false
  planLevel = 1
  planCourseNum = 3
  /** Seven digits, one a weekday. */
  planWeekDays = 1111111
  planIsAdvanced = false
  /** -1: none chosen. */
  selectedOptionIndex = 0
  /** Opened by the home stage when it next shows. */
  pendingHomeLevel: unknown = undefined
  currentCourse: unknown = undefined
  currentLesson: LessonDetail | undefined = undefined

  // Level test
  levelTestLevel = 1
  levelTestNextLevel = 1
  quizLevel = 1
  quizLevelType: 'enlighten' | 'advanced' = 'advanced'
  levelTestRounds = 1
  cambridgeAlignment = 'starters'
  schoolGradeReference = '小学一、二年级'
  cumulativeVocabularyCount = '123'
  cumulativeSentencePatternCount = '12'

  // The lesson, quiz or word activity in progress
  stuCourseId: unknown = undefined
  courseId = 10010
  reviewPageNo = 0
  wordActivityKind: 'none' | 'dictation' | 'learning' = 'none'
  lessonScript: Fields = {}
  lastResultMap: Fields = {}
  lastResultExtra: Fields = {}
  /** Scripts come from the sources of the courses, not from what was published. */
  scriptTestMode = false
  showAnswerAnalysis = true
  zhQuestions = true
  quizTimeLimitMinutes = 0
  currentModule: unknown = undefined
  currentUnit: unknown = undefined
  pendingTasks: unknown[] = []
  unitFullTitle = ''
  /** The textbook unit that the child learns with; empty before one is chosen. */
  bookInfo: Fields = {}
  readonly learnListByUnit = new Map<number, unknown>()
  scriptModuleKind = 'none'
  lessonEntryCount = 0

  // Games
  gameSettings?: Fields
  beatWordsMusicIds: unknown[] = []
  isRandomMode = false
  themeBackgroundId = -1
  rhythmPartnerId = -1
  gemCount = 0
  restCardCount = 0
  finishBeatWords = false
  beatMyWordsPending = false
  /** The game loads its figures anew. */
  rhythmPartnerChanged = false

  // Class and school
  schoolName = ''
  classId = -1
  /** "一年级" to "六年级". */
  grade = ''
  classNumber = ''
  classList: unknown[] = []
  joinClassShown = false

  // Word packs
  /** Such as "0-3". */
  wordPackGrade = ''
  wordPackBook = ''
  /** "校内巩固" chooses the packs that go with school. */
  wordPackKind = ''
  packTemplate: Fields = {}
  packTemplateId = -1

  // Guides and what was shown once
  homePopupPending = true
  /** The set-up pages hide their way back. */
  inNewUserSetup = true
  /** The name page returns to the profile instead of going on to the age. */
  nameEditFromProfile = false
  navigationGuideSeen = true
  islandGuideStep = 0
  levelSelectPage = 0
  levelSelectSubPage = 0
  reportPageState = 0
  /** After the name comes the birthday. */
  setupChainPending = false
  learnListDirty = false
  dialogueEndCount = 0
  homeGuideStep = 0
  descriptionGuideStep = 0
  lessonResultGuideStep = 0
  learnChooseGuideStep = 0
  beatMyWordsGuideStep = 0
  levelSelectGuideStep = 0
  beatMusicGuideStep = 0
  storeGuideStep = 0
  schoolCourseGuideStep = 0
  wordPackGuideStep = 0
  albumGuideStep = 0

  // Sound
  globalVolume = 0.5
  globalSpeed = 1
  /** Which of the three speed buttons. */
  speedChoice = 2

  /** Stands before every setting that belongs to one child. */
  get settingKeyPrefix(): string {
    return `${this.userId}`
  }

  loadGuideSteps(): void {
    for (const guide of guides) this[guide] = this.preferences.getNumber(this.settingKeyPrefix + guide) ?? 0
  }

  passGuideStep(guide: Guide): void {
    this[guide]++
    this.preferences.set(this.settingKeyPrefix + guide, this[guide])
  }

  loadStoredPackChoice(): void {
    const { preferences, settingKeyPrefix } = this
    const bookInfo = safeParse(table, parseJson(preferences.getText(`${settingKeyPrefix}bookInfo`) ?? ''))
    if (bookInfo.success) this.bookInfo = bookInfo.output
    this.packTemplateId = preferences.getNumber(`${settingKeyPrefix}packTemplateId`) ?? -1
  }

  loadHomePopupFlag(): void {
    this.homePopupPending = this.preferences.getFlag(`${this.settingKeyPrefix}homePop`) ?? true
  }

  setAudioSettings(volume: number, speed: number): void {
    this.globalVolume = volume
    this.globalSpeed = speed
  }

  /** Nothing of one child may reach the next one on the same tablet. */
  forgetChild(): void {
    Object.assign(this, new AppState(this.preferences))
    this.learnListByUnit.clear()
  }
}
