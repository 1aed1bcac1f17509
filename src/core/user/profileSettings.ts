import { fallback, type InferOutput, nullish, object } from 'valibot'
import { debugLog } from '@/platform/log'
import { TypedEventBus } from '../events/appEvents'
import type { RequestOptions } from '../net/ApiClient'
import { formApi } from '../net/api'
import { optionalFlag, optionalNumber, optionalText } from '../net/fields'
import { mayFail } from '../net/mayFail'
import { childState } from './childState'

const profileSettings = object({
  wordSetting: nullish(
    object({
      studyMinutes: optionalNumber,
      isUnlimitedTime: optionalFlag,
      zhQuestions: optionalFlag,
      answerAnalysis: optionalFlag,
    }),
  ),
  bgMusicVolume: optionalNumber,
  /** False where the child's pages have no music. */
  pageMusic: optionalFlag,
  kefuInfo: fallback(nullish(object({ qrCodeUrl: optionalText })), undefined),
})
export type ProfileSettings = InferOutput<typeof profileSettings>

export const noLimit = -1
export const usualMinutes = 10

/** What a parent has chosen for word quizzes. */
class QuizSettings {
  showAnswerAnalysis = true
  /** True where questions are asked in Chinese. */
  zhQuestions = true
  timeLimitMinutes = usualMinutes
}
export const quizSettings = childState(QuizSettings)

/** Fired when the parent's settings have come from the server, so that they can be applied. */
export class ProfileSettingsEvent {
  constructor(readonly settings: ProfileSettings) {}
}

export const fetchProfileSettings = (options: RequestOptions = {}) =>
  formApi.get('/v1/userProfile/getSetting', {}, { ...options, result: profileSettings, loading: false })

export function applyProfileSettings(profile: ProfileSettings): void {
  takeQuizSettings(profile)
  TypedEventBus.fire(new ProfileSettingsEvent(profile))
}

/**
 * The server saves all quiz settings at once, so the newest are fetched first: a choice made on another tablet must
 * stay.
 */
export async function refreshQuizSettings(): Promise<void> {
  const reply = await fetchProfileSettings({ cache: 'never', onError: () => true })
  if (reply?.result) takeQuizSettings(reply.result)
}

function takeQuizSettings({ wordSetting }: ProfileSettings): void {
  const { studyMinutes, isUnlimitedTime, zhQuestions, answerAnalysis } = wordSetting ?? {}
  quizSettings.timeLimitMinutes = isUnlimitedTime ? noLimit : (studyMinutes ?? quizSettings.timeLimitMinutes)
  quizSettings.zhQuestions = zhQuestions ?? quizSettings.zhQuestions
  quizSettings.showAnswerAnalysis = answerAnalysis ?? quizSettings.showAnswerAnalysis
}

/**
 * Saves a choice; minutes below 0 are no limit. False where it couldn't be saved: the old choice is back, and the child
 * has been told.
 */
export async function changeQuizSettings(choice: Partial<QuizSettings>): Promise<boolean> {
  const before = { ...quizSettings }
  Object.assign(quizSettings, choice)
  const { timeLimitMinutes: studyMinutes, zhQuestions, showAnswerAnalysis: answerAnalysis } = quizSettings
  const fields = { studyMinutes, zhQuestions, answerAnalysis }
  debugLog(`updateLearnTime ${JSON.stringify(fields)}`)
  const saved = formApi.post('/v1/userWordPack/saveStudyProfile', fields, {
    refusal: '操作失败，请稍后重试',
    offline: 'giveUp',
  })
  const reply = await mayFail(saved)
  // Set once more, since a refresh may have brought the old values meanwhile.
  Object.assign(quizSettings, reply?.ok ? choice : before)
  return reply?.ok ?? false
}
