import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import type { CourseProgressType } from '@/core/enumerations'
import { byName, LayoutScreen } from '@/layout'
import { ScrollList } from '@/ui/scroll/ScrollList'
import type { UnitModule } from '../bookApi'
import { pageLabel } from '../bookRules'
import type { LearnStageHome } from './LearnStageHome'
import { linesOn, minutesFor } from './unitRules'

/** The distance between two cards, and the part of the card before that stays in sight, in design pixels. */
const step = 346
const before = 110

/** The cards of the unit's steps. Where there isn't room for all, the next step is in sight. */
export const PathCards = observer(({ state }: { state: LearnStageHome }) => {
  const { next = 0 } = state
  const from = useMemo(() => ({ at: Math.max(0, next * step - before) }), [next])
  if (state.way === 'own') return null
  return (
    // The key makes each unit open at its own next step, wherever the child has scrolled in another one.
    <ScrollList key={state.info.bookUnitId} across from={from}>
      <div className="path-cards">
        {state.path.moduleList.map((module, index) => (
          <PathCard key={module.module} state={state} module={module} index={index} />
        ))}
      </div>
    </ScrollList>
  )
})

const icons: Partial<Record<CourseProgressType, string>> = {
  COURSE_LISTEN: 'img_xt',
  WORD_LEARNING: 'img_xx',
  WORD_GAME: 'img_lx',
  WORD_DICTATION: 'img_tx',
  FOLLOW_READ: 'img_ld',
  SCENARIO_DIALOGUE: 'img_py',
}
const stars = [1, 2, 3] as const

interface CardProps {
  state: LearnStageHome
  module: UnitModule
  index: number
}

const PathCard = observer(({ state, module, index }: CardProps) => {
  const isNext = index === state.next
  const star = module.star ?? -1
  const nodes = useMemo(() => ({ frame_1171278591: () => <Lines lines={linesOn(module)} /> }), [module])
  return (
    <div className="path-card" data-next={isNext}>
      <LayoutScreen
        layout="compLearnItem"
        texts={{
          '1': index + 1,
          '1分钟': `${minutesFor(module.module, module.scripts)}分钟`,
          课文熏听: module.moduleName,
          P1: pageLabel(module.pageNo) || '-',
        }}
        pictures={{
          img_xt: icons[module.module],
          ...byName(stars, nth => [`img_star${nth}`, star >= nth ? 'img_star1' : 'img_star3']),
        }}
        shown={{ frame_1171278592: star >= 0, done: star >= 0, next: isNext, play: isNext }}
        nodes={nodes}
        taps={{ compLearnItem: () => state.startPathModule(index) }}
      />
    </div>
  )
})

/** The lines of a step, as a list that scrolls: a unit may have sixty words. */
const Lines = ({ lines }: { lines: string[] }) => (
  <div className="card-lines">
    {lines.map((line, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a line may come twice, and none changes its place
      <p key={index}>{line}</p>
    ))}
  </div>
)
