import { trackAnalyticsEvent } from '@/core/net/analytics'
import { notices } from '@/core/notices'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { addressOnHost } from '@/core/startup/serverConfig'
import { recordPointsEvent } from '@/core/user/points'
import { openLearnReportMiniProgram, recordCourseShare, shareReportPosterToMoments } from '@/social'
import { runIfPhoneBound } from '@/ui/popups/bindPhone'
import type { AnimationPhase } from '../letter/ReportLetter'
import { letterNews } from './letterNews'
import { fetchStudyReport, type StudyReport } from './reportApi'

/** The next step of the letter, by the current one. */
const following: Partial<Record<AnimationPhase, AnimationPhase>> = {
  letter_in: 'letter_card',
  letter_card: 'letter_star',
  letter_star: 'letter_seal',
}

/** The page with the letter of one lesson, which can be sent to friends. */
export class StudyReportPage extends ScreenState {
  report: StudyReport = {}
  stage: AnimationPhase = 'envelope_in'
  /** True while the poster is drawn and sent. */
  isSending = false
  /** The address of the picture with the current invitation; without it, the poster has a text of its own. */
  slogan?: string

  constructor(private readonly args: { lessonId: number }) {
    super()
  }

  get lessonId(): number {
    return this.args.lessonId
  }

  override async load(): Promise<void> {
    letterNews.opened(this.lessonId)
    try {
      this.report = await this.need(fetchStudyReport(this.lessonId))
    } catch (error) {
      notices.toast('大冒险报告数据获取失败')
      throw error
    }
  }

  override async start(): Promise<void> {
    const file = await this.own(ResourceCache.instance.fetchFile(addressOnHost('qyv_share_wenan_1.png')))
    if (!file) return
    const slogan = URL.createObjectURL(await file.blob())
    this.atRelease('players', () => URL.revokeObjectURL(slogan))
    this.slogan = slogan
  }

  /** Called when a step of the letter was shown: goes on to the next one. Each step is reported once for every card on it. */
  onLetterStage(stage: AnimationPhase): void {
    const next = following[stage]
    const order = Object.values(following)
    if (next && order.indexOf(next) > order.indexOf(this.stage)) this.stage = next
  }

  onShareTap(): void {
    runIfPhoneBound(() => {
      this.isSending = true
    })
  }

  /** Sends the poster, which has been drawn by now, with its code. */
  async shareReport(poster: HTMLElement): Promise<void> {
    trackAnalyticsEvent('Course_Share_Click', { userID: AppState.instance.userId })
    const isShared = await this.own(shareReportPosterToMoments(poster)).finally(this.onSent)
    if (!isShared) return
    recordPointsEvent('COURSE_REPORT_SHARE', this.lessonId)
    recordCourseShare(this.lessonId)
  }

  private onSent(): void {
    this.isSending = false
  }

  openMoreReports(): void {
    runIfPhoneBound(() => void openLearnReportMiniProgram(this.lessonId))
  }
}
