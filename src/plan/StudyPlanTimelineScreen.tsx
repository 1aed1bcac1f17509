/*
 * Shows the child's present level, the next one and the last as signs, with the times estimated
 * for reaching them. The state loads the levels before the plan, since studyPlanOf takes them as
 * well, and reads the plan again after a visit to the form. Without any study day the page offers
 * to make a plan instead. Leaving tells the page before whether the form was visited.
 */
import { pushRouteByName } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { screen } from '@/core/screens/screen'
import { ensureLevelInfo, type LevelInfo, levelCount } from '@/core/study/levels'
import { fetchCourseList } from '@/core/study/studyApi'
import { type StudyPlanSummary, studyPlanOf } from '@/core/study/studyPlanSummary'
import { byName, LayoutScreen } from '@/layout'
import { daysOf } from './planForm'
import { formatWeeksFromNow, formatYearsMonthsFromNow } from './planTexts'

const days = [1, 2, 3, 4, 5, 6, 7] as const

/**
 * The page with the aims of the child's plan: three signs along the river, each with the time when the child will be
 * there.
 */
class StudyPlanTimeline extends ScreenState {
  plan?: StudyPlanSummary
  levels: LevelInfo[] = []
  private isChanged = false

  override async load(): Promise<void> {
    this.levels = await this.own(ensureLevelInfo())
    this.plan = studyPlanOf(await this.need(fetchCourseList()), this.levels)
  }

  async change(): Promise<void> {
    await this.own(pushRouteByName('/StudyPlanFirst_stage'))
    // Set before the plan is read again, so the page before hears of a possible change even if
    // that request gives nothing. It is also set when the child left the form without saving.
    this.isChanged = true
    const list = (await this.ask(fetchCourseList()))?.result
    if (list) this.plan = studyPlanOf(list, this.levels)
  }

  /** Tells the page before whether the plan may be another one now. */
  override back(): boolean {
    this.closePage(this.isChanged)
    return true
  }
}

export default screen(StudyPlanTimeline, ({ state: { plan, levels, change, back } }) => {
  if (!plan) return null
  // Without an estimate both times are hidden, though the signs themselves may still stand.
  const { level, weekDays, coursesPerDay, finished, estimate } = plan
  // An empty list means that there is no plan: it hides both the progress and the finished state,
  // and changes the button's text.
  const studyDays = daysOf(weekDays)
  const here = levels[level - 1]
  // As level counts from 1, it is itself the index of the next one: level 5 finds level 6 at index
  // 5. At the end of 22 levels the index is held at 21, so the last level is its own next.
  const next = levels[Math.min(level, levelCount - 1)]
  const last = levels[levelCount - 1]
  return (
    <LayoutScreen
      layout="studyPlan3"
      fit="fitHeight"
      texts={{
        'Level 5': here?.level,
        剑桥一级: here?.cambridge_alignment,
        'Level 6': next?.level,
        剑桥二级: next?.cambridge_alignment,
        last_level: last?.level,
        剑桥三级: last?.cambridge_alignment,
        '4周后': estimate && formatWeeksFromNow(estimate.toNextLevel),
        '2年12个月后': estimate && formatYearsMonthsFromNow(estimate.toEnd),
        '7天': `每周${studyDays.length}天`,
        '1节': `每天${coursesPerDay}节`,
        change_plan: studyDays.length ? undefined : '制定计划',
      }}
      shown={{
        'Group 1410140268': studyDays.length > 0 && !finished,
        plan_done: studyDays.length > 0 && finished,
        'Frame 2090052862': !studyDays.length,
        // For a child that is nearly there, this sign would say the same as the last one.
        sign_next: level < levelCount - 1,
        sign_last: !finished,
        sign_next_when: estimate !== undefined,
        sign_last_when: estimate !== undefined,
        ...byName(days, day => [`day_${day}`, studyDays.includes(day)]),
      }}
      taps={{ btn_back: back, 'Frame 1171277476': change }}
    />
  )
})
