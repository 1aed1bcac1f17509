import { appEventsOfType } from '@/core/events/appEvents'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { untilPagesAreThere } from '@/core/screens/arrivals'
import { ScreenState } from '@/core/screens/ScreenState'
import { type CurriculumLevel, loadCurriculumLevels } from '@/core/study/levels'
import { checkOfficialAccountBinding } from '@/social'
import { guideStep, passGuideStep } from '@/ui/guides/guideSteps'
import { showQuestion } from '@/ui/popups/notice'
import type { LevelTestResult, TestedLevel } from '../levelTestApi'
import { rowOf } from '../levelTestRules'
import { levelTestState } from '../levelTestState'
import { isPassed, levelReached, nextLevel, placement, testRound } from './placement'
import { openFirstTask, saveLevelTestResult, updateLevelTestProgress } from './roundsApi'

/** The page after a round of a placement: the child's level so far, and the next round. */
export class LevelTestRoundResult extends ScreenState {
  isExplained = guideStep('lessonResultGuideStep') > 0
  private curriculum: CurriculumLevel[] = []

  override async load(): Promise<void> {
    this.curriculum = await this.own(loadCurriculumLevels())
  }

  override start(): void {
    // A page that was opened by its address has no test to show, and no page below it to go back to.
    if (!this.last) openFirstTask()
    this.listening(
      appEventsOfType('guide').listen(({ value }) => {
        if (value === 'go_on') this.explained()
      }),
    )
  }

  private explained(): void {
    if (!this.isExplained) passGuideStep('lessonResultGuideStep')
    this.isExplained = true
  }

  get last(): LevelTestResult | undefined {
    return placement.rounds.at(-1)
  }

  get passed(): boolean {
    return this.last !== undefined && isPassed(this.last)
  }

  /** The level of the next round; none once all rounds are over. */
  get next(): number | undefined {
    return nextLevel(placement.rounds)
  }

  get passLevel(): TestedLevel {
    return levelReached(placement.rounds)
  }

  /** The round that tells most about the level that was reached. */
  get telling(): LevelTestResult | undefined {
    return placement.rounds.find(({ quizLevel }) => quizLevel === this.passLevel.quizLevel) ?? this.last
  }

  get level(): CurriculumLevel | undefined {
    return this.curriculum[rowOf(this.passLevel) - 1]
  }

  async learn(): Promise<void> {
    const reply = await this.ask(saveLevelTestResult(placement.rounds))
    if (!reply?.ok) return
    // The next placement begins at this level.
    levelTestState.quizLevel = this.passLevel.quizLevel
    levelTestState.quizLevelType = this.passLevel.quizLevelType
    placement.rounds = []
    openFirstTask()
    // The offer of a report lies over the courses, not before them.
    void untilPagesAreThere().then(checkOfficialAccountBinding)
  }

  async continueLevelTest(): Promise<void> {
    const { next, last } = this
    if (!next || !last) return
    if (!(await this.ask(updateLevelTestProgress()))?.ok) return
    await this.own(testRound({ quizLevel: next, quizLevelType: last.quizLevelType }, placement.rounds))
  }

  /** Begins a new placement, at the same level as before. */
  askToTestAgain(): void {
    const [first] = placement.rounds
    showQuestion({
      title: '定级测试提醒',
      message: '定级测试后将会根据测试结果重新定制您的课程起点，之前的学习数据将被清空，请谨慎操作！',
      cancelText: '取消',
      confirmText: '确定',
      onConfirm: () => first && testRound(first),
    })
  }

  override back(): boolean {
    showQuestion({
      title: '是否退出定级测试',
      message: '退出后，本次测试结果将不会被保留，请谨慎操作！',
      cancelText: '取消',
      confirmText: '确定',
      onConfirm: () => popCurrentPage(),
    })
    return true
  }
}
