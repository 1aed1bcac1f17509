import { reportAction } from '@/core/net/analytics'
import { popCurrentPage, pushRouteByName } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { screen } from '@/core/screens/screen'
import { ensureLevelInfo, type LevelInfo } from '@/core/study/levels'
import { fetchCourseList } from '@/core/study/studyApi'
import { studyPlanOf } from '@/core/study/studyPlanSummary'
import { byName, LayoutScreen } from '@/layout'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { fillPlanForm, planForm } from './planForm'
import { type Band, bandNames, bandOf, bands, keyInBand, levelInBand } from './planRules'

const page = 'study_plan_page'
const tabs = {
  enligten: 'Group 1410140253',
  starters: 'Group 1410140254',
  movers: 'Group 1410140255',
  flyers: 'Group 1410140256',
} as const

/** The first page of the plan's form: the level at which the child learns, and what the child can do after it. */
class StudyPlanPage extends ScreenState {
  levels: LevelInfo[] = []

  override async load(): Promise<void> {
    this.levels = await this.own(ensureLevelInfo())
    fillPlanForm(studyPlanOf(await this.need(fetchCourseList())))
  }

  override start(): void {
    reportAction({ name: 'plan_page_view', page, kind: 'exposure', isNewUser: false })
  }

  chooseBand(band: Band): void {
    planForm.level = keyInBand(band, bands[band].levels[0])
  }

  choose(level: number): void {
    planForm.level = keyInBand(bandOf(planForm.level), level)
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
  const band = bandOf(planForm.level)
  const chosen = levelInBand(planForm.level)
  const info = levels[planForm.level - 1]
  const about = info?.competency_description
  return (
    <LayoutScreen
      layout="studyPlan1"
      fit="fitHeight"
      texts={{
        'Level 1': `Level ${chosen}`,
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
        ...byName(bandNames, name => [`${tabs[name]}_chosen`, name === band]),
        ...byName(bandNames, name => [`${tabs[name]}_plain`, name !== band]),
      }}
      nodes={{
        'Frame 1171278181': () => (
          <DrawnList
            key={band}
            part="compLearnsItem"
            gap={0}
            items={bands[band].levels}
            row={level => (
              <LayoutScreen
                layout="compLearnsItem"
                texts={{ Level2: `Level ${level}` }}
                shown={{ chosen: level === levelInBand(planForm.level) }}
                taps={{ level: () => choose(level) }}
              />
            )}
          />
        ),
      }}
      taps={{
        btn_back: close,
        'Frame 1171278700': goOn,
        ...byName(bandNames, name => [tabs[name], () => chooseBand(name)]),
      }}
    />
  )
})
