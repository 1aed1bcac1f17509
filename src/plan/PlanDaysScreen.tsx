/*
 * Lets the child's days and lessons be set in planForm, which the first page of the form shares.
 * Taps change only that form, and the layout's marks and counts are read back from it. Saving
 * hands over the level from the first page together with both choices made here.
 */
import { popCurrentPage } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { screen } from '@/core/screens/screen'
import { saveStudyPlan } from '@/core/study/planActions'
import { fetchCourseList } from '@/core/study/studyApi'
import { studyPlanOf } from '@/core/study/studyPlanSummary'
import { byName, LayoutScreen } from '@/layout'
import { fillPlanForm, planForm } from './planForm'
import { withDay } from './planRules'

const days = [1, 2, 3, 4, 5, 6, 7] as const
const lessons = [1, 2, 3] as const

/** The second page of the plan's form: the days on which the child learns, and the number of courses on each. */
class PlanDays extends ScreenState {
  override async load(): Promise<void> {
    // Level 0 means that the form was never filled. Filling it in other cases would overwrite the
    // level just chosen on the first page.
    if (!planForm.level) fillPlanForm(studyPlanOf(await this.need(fetchCourseList())))
  }

  turn(day: number): void {
    // withDay gives a new array: from [1, 5], a tap on 5 leaves [1], and a further tap on 1
    // changes nothing.
    planForm.days = withDay(planForm.days, day)
  }

  choose(count: number): void {
    planForm.lessons = count
  }

  save(): void {
    // The save isn't awaited, and nothing here closes the page.
    void saveStudyPlan(planForm.level, planForm.days, planForm.lessons)
  }
}

export default screen(PlanDays, ({ state: { turn, choose, save } }) => (
  <LayoutScreen
    layout="studyPlan2"
    fit="fitHeight"
    texts={{ '1天': `${planForm.days.length}天`, '1节': `${planForm.lessons}节` }}
    shown={{
      ...byName(days, day => [`day_${day}_on`, planForm.days.includes(day)]),
      ...byName(lessons, count => [`lessons_${count}_on`, count === planForm.lessons]),
    }}
    taps={{
      btn_back: () => popCurrentPage(),
      'Frame 1171278700': save,
      ...byName(days, day => [`day_${day}`, () => turn(day)]),
      ...byName(lessons, count => [`lessons_${count}`, () => choose(count)]),
    }}
  />
))
