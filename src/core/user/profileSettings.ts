import { boolean, fallback, type InferOutput, nullish, number, object, string } from 'valibot'
import { TypedEventBus } from '../events/appEvents'
import { formApi } from '../net/api'
import { childState } from './childState'

const flag = nullish(boolean())
const noLimit = -1

const profileSettings = object({
  wordSetting: nullish(
    object({ studyMinutes: nullish(number()), isUnlimitedTime: flag, zhQuestions: flag, answerAnalysis: flag }),
  ),
  bgMusicVolume: nullish(number()),
  /** False: the child's pages are without music. */
  pageMusic: flag,
  kefuInfo: fallback(nullish(object({ qrCodeUrl: nullish(string()) })), undefined),
})
export type ProfileSettings = InferOutput<typeof profileSettings>

/** For word quizzes, as a parent has chosen. */
export class QuizSettings {
  showAnswerAnalysis = true
  /** Questions in Chinese. */
  zhQuestions = true
  timeLimitMinutes = 0
}
export const quizSettings = childState(QuizSettings)

/** The settings that a parent has made on any device have arrived: whoever plays or shows something takes them over. */
export class ProfileSettingsEvent {
  constructor(readonly settings: ProfileSettings) {}
}

export const fetchProfileSettings = () =>
  formApi.get('/v1/userProfile/getSetting', {}, { result: profileSettings, loading: false })

export function applyProfileSettings(given: ProfileSettings): void {
  const { studyMinutes, isUnlimitedTime, zhQuestions, answerAnalysis } = given.wordSetting ?? {}
  quizSettings.timeLimitMinutes = isUnlimitedTime ? noLimit : (studyMinutes ?? quizSettings.timeLimitMinutes)
  quizSettings.zhQuestions = zhQuestions ?? quizSettings.zhQuestions
  quizSettings.showAnswerAnalysis = answerAnalysis ?? quizSettings.showAnswerAnalysis
  TypedEventBus.fire(new ProfileSettingsEvent(given))
}

/** As they are here now; minutes below 0 are no limit. */
export function saveStudyProfile() {
  const { timeLimitMinutes: studyMinutes, zhQuestions, showAnswerAnalysis: answerAnalysis } = quizSettings
  return formApi.post('/v1/userWordPack/saveStudyProfile', { studyMinutes, zhQuestions, answerAnalysis })
}
