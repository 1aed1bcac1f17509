/*
 * Draws the open book of a lesson from an AdventureLessonPage. The outer layout has named slots,
 * which are filled with the word list, the consult button and up to four parts. Words and Part are
 * observers of their own, so each follows what it reads from the state. Taps go back to the state,
 * which decides whether a part opens or is refused. In a child's first lesson the guide is laid
 * over the book and begins the first part.
 */
import './ways.css'
import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { ConsultButtonNotifier } from '@/core/startup/ConsultButtonNotifier'
import { addressOnHost, serverConfig } from '@/core/startup/serverConfig'
import { episodeOf } from '@/core/study/unitLessons'
import { byName, LayoutScreen, preloadLayouts } from '@/layout'
import { openWeChatCustomerService } from '@/social'
import { cardMovement } from '@/ui/motion/cardMovement'
import { ConsultEntry } from '@/ui/older/ConsultEntry'
import { starPicture } from '@/ui/results/starPicture'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { isStory, partLook, partState, scoreOf } from '../flow/partRules'
import { letterNews } from '../report/letterNews'
import { AdventureLessonPage } from './AdventureLessonPage'
import { FirstPartGuide } from './FirstPartGuide'
import { LessonWord } from './LessonWord'
import { StageProgressRing } from './StageProgressRing'

preloadLayouts('lessonBook', 'lessonPart', 'lessonWord')

interface StateProps {
  state: AdventureLessonPage
}

/**
 * Index 0 fills the slot "part1" and index 3 "part4". The same index finds the stage in
 * lessonStages and goes to openPart, and FirstPartGuide points at "part1", so slots and indexes
 * must shift together.
 */
const indexes = [0, 1, 2, 3] as const

/** The page of a lesson on the island or the bookshelf: its words on the left, its four parts on the right. */
export default screen(AdventureLessonPage, ({ state }: StateProps) => {
  const { lesson, adventure, title } = state
  const leave = useWayBack()
  // The empty dependency list keeps one notifier across renders, so ConsultEntry isn't given a new
  // one whenever the page is drawn.
  const consult = useMemo(() => new ConsultButtonNotifier(serverConfig), [])
  // This alone doesn't show the mark: the lesson must also be complete, as for the report button
  // itself.
  const isLetterNew = letterNews.has(lesson.lessonId)
  return (
    <>
      <LayoutScreen
        layout="lessonBook"
        fit="fitHeight"
        texts={{ title, episode: `Episode${episodeOf(lesson)}` }}
        pictures={{ img_lesson_cover: lesson.cover ? addressOnHost(lesson.cover) : undefined }}
        shown={{ report: adventure.isLessonComplete, report_new: adventure.isLessonComplete && isLetterNew }}
        nodes={{
          words: () => <Words state={state} />,
          consult: () => <ConsultEntry consult={consult} onConsult={() => openWeChatCustomerService()} bubble />,
          ...byName(indexes, index => [`part${index + 1}`, () => <Part state={state} index={index} />]),
        }}
        taps={{ btn_back: leave, title: state.sayTitle, report: state.openStudyReportPage }}
      />
      {state.isFirst && <FirstPartGuide begin={state.openFirstPart} />}
    </>
  )
})

const Words = observer(({ state }: StateProps) => (
  <DrawnList
    part="lessonWord"
    items={state.words}
    columns={2}
    gap={20}
    row={card => <LessonWord card={card} onTap={() => state.sayWord(card)} />}
  />
))

const Part = observer(({ state, index }: StateProps & { index: number }) => {
  const { adventure, refusal, lesson } = state
  const part = adventure.detail?.lessonStages[index]
  // The slots are fixed at four, so a lesson with two parts leaves "part3" and "part4" empty.
  // Before the detail is there, all four are.
  if (!part) return null
  // The one value drives the data attribute, the movement and which of the three marks is shown,
  // so these can't disagree.
  const now = partState(adventure.reached, part.stageType)
  const look = partLook(part.stageType)
  const movement = cardMovement({ isRefused: refusal.of === index, isCurrent: now === 'current' })
  // Only a story part takes the lesson's cover as its scene. Without a cover, or for another kind
  // of part, the picture is named after the scene of its look.
  const ownScene = isStory(part) && lesson.cover ? addressOnHost(lesson.cover) : undefined
  return (
    <div className={`lesson-part ${movement}`} data-part={now}>
      <LayoutScreen
        layout="lessonPart"
        texts={{ title: look.title }}
        pictures={{ img_scene_story: ownScene ?? `img_scene_${look.scene}`, img_star1: starPicture(scoreOf(part)) }}
        shown={{ locked: now === 'locked', current: now === 'current', result: now === 'done' }}
        nodes={{ ring: () => <StageProgressRing index={index} score={scoreOf(part)} /> }}
        taps={{ lessonPart: () => state.openPart(index) }}
      />
    </div>
  )
})
