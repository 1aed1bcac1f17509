/*
 * Shows what a saved plan leads to: the level, the words and skills that go with it, and a chance
 * in percent. The state loads the level descriptions and then the plan; the screen derives all
 * else from these two at each drawing. Changing the plan opens the form and reads the plan anew
 * afterwards, while back and both closing buttons go through closeStudyPlanResult.
 */
import { reportAction } from '@/core/net/analytics'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { screen } from '@/core/screens/screen'
import { ensureLevelInfo, type LevelInfo, levelInBand } from '@/core/study/levels'
import { closeStudyPlanResult } from '@/core/study/planActions'
import { fetchCourseList } from '@/core/study/studyApi'
import { type StudyPlanSummary, studyPlanOf } from '@/core/study/studyPlanSummary'
import { byName, LayoutScreen } from '@/layout'
import { AccuracyRing } from '@/ui/results/AccuracyRing'
import { daysOf } from './planForm'
import { outcomeOf, successRate } from './planRules'

const days = [1, 2, 3, 4, 5, 6, 7] as const

/** The page after a plan is saved: the level that the child reaches with it, and how likely that is. */
class StudyPlanResult extends ScreenState {
  plan?: StudyPlanSummary
  levels: LevelInfo[] = []

  override async load(): Promise<void> {
    // The levels come first: the screen draws as soon as there is a plan, and by then their
    // descriptions are in place.
    this.levels = await this.own(ensureLevelInfo())
    this.plan = studyPlanOf(await this.need(fetchCourseList()))
  }

  override start(): void {
    reportAction({
      name: 'plan_result_page_view',
      page: 'study_plan_result_page',
      kind: 'business',
      isNewUser: false,
    })
  }

  async change(): Promise<void> {
    await this.own(pushRouteByName('/StudyPlanFirst_stage'))
    // The plan is fetched only once the pushed route's promise has settled. If no list comes back,
    // the earlier plan stays on show.
    const list = (await this.ask(fetchCourseList()))?.result
    if (list) this.plan = studyPlanOf(list)
  }

  override back(): boolean {
    closeStudyPlanResult()
    return true
  }
}

export default screen(StudyPlanResult, ({ state: { plan, levels, change } }) => {
  if (!plan) return null
  const studyDays = daysOf(plan.weekDays)
  // Three days with two courses each: the range is 81 to 89, and one further course of two
  // possible gives 81 + 4 = 85.
  const success = successRate(studyDays.length, plan.coursesPerDay)
  // Levels count from 1 and the array from 0, so level 6 is at index 5.
  const info = levels[plan.level - 1]
  // Without a word count for the level, its band's usual one is used: level 7 then gives 500.
  const [speaking, words] = outcomeOf(plan.level, info?.core_vocabulary_cumulative)
  const level = levelInBand(plan.level)
  return (
    <LayoutScreen
      layout="studyPlan4"
      fit="fitHeight"
      texts={{
        '88%': `${success}%`,
        level: `Level ${level}`,
        levels: `${info?.cambridge_alignment ?? ''}L${level}`,
        des1: speaking,
        des2: words,
        '7': `每周学习${studyDays.length}天`,
      }}
      shown={byName(days, day => [`day_${day}`, studyDays.includes(day)])}
      nodes={{ chance: () => <AccuracyRing percent={success} /> }}
      taps={{ btn_back: closeStudyPlanResult, start: closeStudyPlanResult, 'Frame 2090052870': change }}
    />
  )
})
