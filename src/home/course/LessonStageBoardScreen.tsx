/*
 * Draws the page of a course from its `LessonStageBoard` state: three step cards, the texts and
 * words, and the ways to the report, the goals and the correction. The state loads and refreshes
 * the item; this code reads it and passes taps back. The season of the course's level picks the
 * background and the pictures of the scene.
 */
import { useMemo } from 'react'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { levelKey } from '@/core/study/levels'
import { byName, LayoutScreen, preloadLayouts } from '@/layout'
import { CourseStep } from './CourseStep'
import { seasonOf } from './cardRules'
import { coursePageValues, courseTitle, wordPictures } from './courseAbout'
import { inSeason } from './inSeason'
import { LessonStageBoard } from './LessonStageBoard'
import { showStudyGoals } from './showStudyGoals'

preloadLayouts('CourseStage', 'compTask1')

const numbers = [1, 2, 3] as const

export default screen(LessonStageBoard, ({ state }) => {
  const { item, about, weak, hasReport } = state
  // Any level but "enlighten" counts as advanced here, and the season follows from the key that
  // this gives.
  const season = seasonOf(levelKey({ levelId: item.levelId, isAdvanced: item.level !== 'enlighten' }))
  // The functions stay the same for as long as the state does, whatever else is drawn again. They
  // read `state.item` when they run, not here, so a refreshed item still reaches the cards.
  const nodes = useMemo(() => {
    const step = (step: 0 | 1 | 2) => () => (
      <CourseStep item={state.item} step={step} refusal={state.refusal} open={() => state.openStep(step)} />
    )
    return { step1: step(0), step2: step(1), step3: step(2) }
  }, [state])
  const words = wordPictures(about)
  // The goals wait for the texts, the report for something read aloud, and the correction for a
  // weak point; an empty one counts as none.
  return (
    <LayoutScreen
      layout="CourseStage"
      fit="fitHeight"
      fills={{ CourseStage: `bg1/${season}` }}
      nodes={nodes}
      pictures={{
        ...inSeason(season, 'bank', 'jetty', 'reeds_left', 'pad'),
        ...byName(numbers, number => [`img_thing${number}`, words[number - 1]]),
      }}
      texts={{
        title: courseTitle(item, about),
        sentence: about?.sentence[0] ?? item.title,
        ...coursePageValues(about),
        weak: weak ?? '',
      }}
      shown={{
        'Frame 1171278425': about !== undefined,
        counts: about?.total_words != null,
        report: hasReport,
        'Frame 1410140177': Boolean(weak),
        ...byName(numbers, number => [`img_thing${number}`, number <= words.length]),
      }}
      taps={{
        btn_back: () => popCurrentPage(),
        report: state.openReport,
        'Frame 1171278425': () => {
          if (about) showStudyGoals(about)
        },
        'Frame 1410140177': state.openCorrection,
      }}
    />
  )
})
