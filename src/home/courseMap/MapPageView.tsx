/*
 * Draws one page of the map: a course with its three steps, or the review and test that close a
 * unit. A course page asks the state for what is known about its course and, while it is the page
 * in sight, for the child's weak point. Both answers come back through the state's maps, by course
 * id, and redraw the page. A unit page asks for nothing more and draws its cards straight from its
 * items.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { scenePath } from '@/core/resources/courseAssets'
import { coverOf } from '@/core/study/studyApi'
import { LayoutImageCache, LayoutScreen, useImage } from '@/layout'
import { CourseStep } from '../course/CourseStep'
import { cardMarks } from '../course/cardRules'
import { coursePageValues, courseTitle } from '../course/courseAbout'
import { showStudyGoals } from '../course/showStudyGoals'
import type { CourseMap } from './CourseMap'
import type { MapItem } from './mapApi'
import type { MapPage } from './mapRules'

interface MapPageProps {
  state: CourseMap
  page: MapPage
}

/**
 * The kind also settles the type of the items: exactly one for a course, one or two for a unit.
 */
export const MapPageView = observer(({ state, page }: MapPageProps) =>
  page.kind === 'course' ? <CoursePage state={state} item={page.items[0]} /> : <UnitPage state={state} page={page} />,
)

interface Course {
  state: CourseMap
  item: MapItem
}

/**
 * A page with one course. Behind it lies the place of its story, without people; its cover stands in where no place is
 * named.
 */
const CoursePage = observer(({ state, item }: Course) => {
  // Each mounted page asks, not only the one in sight. The void drops the promise, since React
  // takes what an effect returns for its cleanup.
  useEffect(() => void state.learnAbout(item), [state, item])
  // Compares the objects and not their ids, so the item must come from the same list as the
  // state's current page.
  const isHere = state.page?.items[0] === item
  useEffect(() => {
    // Asked again whenever the child turns back to this page, since isHere is among the effect's
    // dependencies.
    if (isHere) void state.findWeakPoint(item)
  }, [state, item, isHere])
  // Undefined until it is loaded. Until then nothing lies behind the page, so that the cover isn't
  // drawn first and then replaced by the scene.
  const about = state.abouts.get(item.courseId)
  // An empty text counts as no weak point, like a missing one: the guide is shown then, and
  // otherwise the mole.
  const weak = state.weakPoints.get(item.courseId)
  // Read here, in the observed render, so that a new refusal redraws the page even if the layout
  // calls the step nodes later.
  const { refusal, openStep } = state
  const step = (step: 0 | 1 | 2) => (
    <CourseStep item={item} step={step} refusal={refusal} open={() => openStep(item, step)} />
  )
  return (
    <>
      {about && <Place path={about.scene ? scenePath(about.scene) : coverOf(item)} isCover={!about.scene} />}
      <LayoutScreen
        layout="compStage1"
        fit="fitHeight"
        texts={{
          title: courseTitle(item, about),
          ...coursePageValues(about),
          weak: weak ?? '',
        }}
        shown={{
          frame_1171278425: about !== undefined,
          counts: about?.total_words != null,
          guide: !weak,
          guide_paws: !weak,
          mole: Boolean(weak),
          blackboard: about?.scene === 'classroom',
        }}
        taps={{
          frame_1171278425: () => {
            if (about) showStudyGoals(about)
          },
          mole: () => state.openCorrection(item),
        }}
        nodes={{
          // The layout counts its steps from 1, the state from 0.
          step1: () => step(0),
          step2: () => step(1),
          step3: () => step(2),
        }}
      />
    </>
  )
})

/** The place behind a page, as soon as it can be drawn. The people on a cover are blurred, to stay in the background. */
const Place = ({ path, isCover }: { path: string; isCover?: boolean }) => {
  const url = useImage(LayoutImageCache.imageProviderFor(path))
  return url && <img className="map-place" data-cover={isCover} src={url} alt="" draggable={false} />
}

/**
 * Shared by all unit pages, since they don't look up a scene of their own.
 */
const fair = 'assets/x/courses/scenes/amusement_park_poster.webp'

const UnitPage = observer(({ state, page: { items } }: MapPageProps) => {
  const [review, test] = items
  return (
    <>
      <Place path={fair} />
      <LayoutScreen
        layout="compStage3"
        fit="fitHeight"
        texts={{ units: `Unit ${review.unitNo}` }}
        nodes={{
          frame_1171278488: () => <UnitCard state={state} item={review} />,
          // Without a test this gives undefined, and the second place stays empty.
          frame_1171278489: () => test && <UnitCard state={state} item={test} />,
        }}
      />
    </>
  )
})

/** The card of a review or test, the same as on the jetty. */
const UnitCard = observer(({ state, item }: Course) => {
  const marks = cardMarks(item)
  const open = () => state.openClosing(item)
  // A refusal names one course, so only the card that was tapped in vain gets the class.
  const mood = state.refusal.of === item.courseId ? 'refused' : ''
  return (
    <div className={`course-step ${mood}`} data-step={item.lockStatus}>
      {item.type === 'review' ? (
        <LayoutScreen
          layout="complevel2"
          {...marks}
          texts={{ Unit2: `Unit${item.unitNo}` }}
          taps={{ complevel2: open }}
        />
      ) : (
        <LayoutScreen
          layout="complevel3"
          {...marks}
          texts={{ Unit2: `Unit${item.unitNo}` }}
          taps={{ complevel3: open }}
        />
      )}
    </div>
  )
})
