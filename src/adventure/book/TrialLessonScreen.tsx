/*
 * Draws the trial book from the same AdventureLessonPage as the ordinary lesson screen, but with
 * another layout. Words and Parts fill its two slots; the parts form a list as long as
 * lessonStages instead of four fixed places. Each Part works out its own state and sends its index
 * to openPart when tapped, while words and the cover are spoken through the state.
 */
import './ways.css'
import { observer } from 'mobx-react-lite'
import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { LayoutScreen, preloadLayouts } from '@/layout'
import { cardMovement } from '@/ui/motion/cardMovement'
import { starPicture } from '@/ui/results/starPicture'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { partLook, partState, scoreOf } from '../flow/partRules'
import { triedParts } from '../trial/triedParts'
import { AdventureLessonPage } from './AdventureLessonPage'
import { LessonWord } from './LessonWord'
import { StageProgressRing } from './StageProgressRing'

preloadLayouts('trialBook', 'trialPart', 'lessonWord')

interface StateProps {
  state: AdventureLessonPage
}

/** The page of the trial lesson: a book with a list of its parts. */
export default screen(AdventureLessonPage, ({ state }: StateProps) => (
  <LayoutScreen
    layout="trialBook"
    fit="fitHeight"
    texts={{ title: state.title }}
    pictures={{ img_trial_cover: state.lesson.assetsCover ?? undefined }}
    nodes={{ words: () => <Words state={state} />, parts: () => <Parts state={state} /> }}
    taps={{ btn_back: useWayBack(), 'cover~noAction': state.sayTitle }}
  />
))

/** The lesson's own words, without those that are only shown beside them. */
const Words = observer(({ state }: StateProps) => (
  <DrawnList
    part="lessonWord"
    items={state.words.filter(({ extra }) => extra !== 1)}
    across
    gap={20}
    row={card => <LessonWord card={card} onTap={() => state.sayWord(card)} />}
  />
))

/**
 * Without a loaded detail the list is empty. The key is the part's id, while the index is what
 * Part uses to find its stage and openPart to open it.
 */
const Parts = observer(({ state }: StateProps) => (
  <div className="trial-parts">
    {state.adventure.detail?.lessonStages.map((part, index) => (
      <Part key={part.id} state={state} index={index} />
    ))}
  </div>
))

/**
 * The index also sets the delay of the ring: the third part, index 2, starts after 800 ms, and a
 * score of 0.5 fills it to 50 percent.
 */
const Part = observer(({ state, index }: StateProps & { index: number }) => {
  const { adventure, refusal, isTrial } = state
  const parts = adventure.detail?.lessonStages ?? []
  const part = parts[index]
  if (!part) return null
  // The trial lesson takes its states from triedParts, which needs the whole list and not just
  // this part. A lesson that isn't the trial is judged by how far the adventure has come.
  const now = isTrial ? triedParts.stateOf(index, parts) : partState(adventure.reached, part.stageType)
  const look = partLook(part.stageType)
  const movement = cardMovement({ isRefused: refusal.of === index, isCurrent: now === 'current' })
  return (
    <div className={movement} data-part={now}>
      <LayoutScreen
        layout="trialPart"
        texts={{ title: look.english, chinese: look.chinese }}
        pictures={{ img_part_story: `img_part_${look.scene}`, img_star1: starPicture(scoreOf(part)) }}
        shown={{ locked: now === 'locked', current: now === 'current', result: now === 'done' }}
        nodes={{ ring: () => <StageProgressRing index={index} score={scoreOf(part)} /> }}
        taps={{ trialPart: () => state.openPart(index) }}
      />
    </div>
  )
})
