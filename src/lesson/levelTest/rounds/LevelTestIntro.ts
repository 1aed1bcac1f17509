import { trackAnalyticsEvent } from '@/core/net/analytics'
import { replaceRoute } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { guideStep, passGuideStep } from '@/ui/guides/guideSteps'
import { showQuestion } from '@/ui/popups/notice'
import { levelTestState } from '../levelTestState'
import { testRound } from './placement'
import { openFirstTask, skipLevelTest } from './roundsApi'

/** The page before a placement: it tells what a placement is, and asks whether the child wants one now. */
export class LevelTestIntro extends ScreenState {
  /** The step of the introduction. 0: Moq has something to say. 2: the child has been here before. */
  step = guideStep('descriptionGuideStep')

  override start(): void {
    if (!this.step) passGuideStep('homeGuideStep')
  }

  explained(): void {
    if (!this.step) this.step = passGuideStep('descriptionGuideStep')
  }

  private finished(): void {
    if (this.step === 1) this.step = passGuideStep('descriptionGuideStep')
  }

  async test(): Promise<void> {
    trackAnalyticsEvent('newbie_guide_level_test_start_click')
    // A child that knows what comes needn't hear Moq out.
    this.explained()
    const { quizLevel, quizLevelType } = levelTestState
    // A beginners' level with the same number is far below.
    const first = quizLevelType === 'advanced' ? quizLevel : 1
    if (!(await this.own(testRound({ quizLevel: first, quizLevelType: 'advanced' })))) return
    this.finished()
    replaceRoute('/lesson_result')
  }

  askToSkip(): void {
    trackAnalyticsEvent('newbie_guide_level_test_skip_click')
    showQuestion({
      title: '你确定要跳过水平测试吗？',
      message: '跳过水平测试，系统将默认从Level 1的第1节开启课程，完成测试将为你定制专属课程！\n',
      cancelText: '继续测试',
      confirmText: '确定跳过',
      onConfirm: this.skip,
    })
  }

  private async skip(): Promise<void> {
    const reply = await this.ask(skipLevelTest())
    if (!reply?.ok) return
    this.finished()
    openFirstTask()
  }
}
