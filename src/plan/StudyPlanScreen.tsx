/*
 * Lets the level of a plan be chosen, by band and then within the band, and describes what belongs
 * to it. The choice lives in planForm, not in this state, so that the second page of the form
 * finds it there. Loading fills that form from the child's current plan, taps change its level,
 * and going on saves nothing yet. The tabs, the list and the texts are all derived from that one
 * level.
 */
import { reportAction } from '@/core/net/analytics'
import { popCurrentPage, pushRouteByName } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { screen } from '@/core/screens/screen'
import { type Band, bandOf, bands, ensureLevelInfo, type LevelInfo, levelInBand } from '@/core/study/levels'
import { fetchCourseList } from '@/core/study/studyApi'
import { studyPlanOf } from '@/core/study/studyPlanSummary'
import { byName, LayoutScreen } from '@/layout'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { fillPlanForm, planForm } from './planForm'

const page = 'study_plan_page'
/**
 * Ties each tab's name in the layout to its band. The screen finds the chosen tab by comparing
 * these band objects by identity, so they must be the ones that bandOf returns.
 */
const tabs = [
  { tab: 'Group 1410140253', band: bands.enligten },
  { tab: 'Group 1410140254', band: bands.starters },
  { tab: 'Group 1410140255', band: bands.movers },
  { tab: 'Group 1410140256', band: bands.flyers },
] as const

/** The first page of the plan's form: the level at which the child learns, and what the child can do after it. */
class StudyPlanPage extends ScreenState {
  levels: LevelInfo[] = []

  override async load(): Promise<void> {
    this.levels = await this.own(ensureLevelInfo())
    // Each load fills the form again, whatever it held, so choices left unsaved from an earlier
    // visit are replaced by the plan.
    fillPlanForm(studyPlanOf(await this.need(fetchCourseList())))
  }

  override start(): void {
    reportAction({ name: 'plan_page_view', page, kind: 'exposure', isNewUser: false })
  }

  /**
   * A band begins with its lowest level, and that one becomes the choice. A tap on the tab that is
   * already chosen therefore goes back to its first level too.
   */
  chooseBand([first]: Band): void {
    planForm.level = first
  }

  /**
   * Takes the number along the row of all levels, not the one shown to the child: 11 is what the
   * list shows as "Level 6".
   */
  choose(level: number): void {
    planForm.level = level
  }

  goOn(): void {
    void pushRouteByName('/StudyPlanScond_stage')
  }

  close(): void {
    reportAction({ name: 'plan_close_click', page, kind: 'click', isNewUser: false })
    popCurrentPage()
  }
}

export default screen(StudyPlanPage, ({ state: { levels, chooseBand, choose, goOn, close } }) => {
  // Besides marking the tab, the band gives the list its rows, and its first level is the list's
  // key: another band mounts a new list instead of reusing the old one.
  const chosenBand = bandOf(planForm.level)
  // Level 1 is at index 0. While the form still holds level 0, nothing is found and the texts fall
  // back to undefined or empty ones.
  const info = levels[planForm.level - 1]
  const about = info?.competency_description
  return (
    <LayoutScreen
      layout="studyPlan1"
      fit="fitHeight"
      texts={{
        'Level 1': `Level ${levelInBand(planForm.level)}`,
        剑桥启蒙: info?.cambridge_alignment,
        '89': info?.core_vocabulary_cumulative ?? undefined,
        '30': info?.core_sentence_patterns_cumulative ?? undefined,
        '600': info?.listening_vocabulary_raw ?? undefined,
        '300': info?.listening_sentence_patterns_cumulative ?? undefined,
        phonetics: `语音:${about?.phonetics ?? about?.listening_and_speaking ?? ''}`,
        grammar: `语法:${about?.grammar ?? ''}`,
        topics: `话题:${about?.topics ?? ''}`,
      }}
      shown={{
        ...byName(tabs, ({ tab, band }) => [`${tab}_chosen`, band === chosenBand]),
        ...byName(tabs, ({ tab, band }) => [`${tab}_plain`, band !== chosenBand]),
      }}
      nodes={{
        'Frame 1171278181': () => (
          <DrawnList
            key={chosenBand[0]}
            part="compLearnsItem"
            gap={0}
            items={chosenBand}
            row={level => (
              <LayoutScreen
                layout="compLearnsItem"
                texts={{ Level2: `Level ${levelInBand(level)}` }}
                shown={{ chosen: level === planForm.level }}
                taps={{ level: () => choose(level) }}
              />
            )}
          />
        ),
      }}
      taps={{
        btn_back: close,
        'Frame 1171278700': goOn,
        ...byName(tabs, ({ tab, band }) => [tab, () => chooseBand(band)]),
      }}
    />
  )
})
