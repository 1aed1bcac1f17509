/*
 * Draws the course map around one CourseMap state: the HomeStage1 layout takes texts, pictures and
 * visibility from the state, and its taps go back to the state's methods or on to other pages. The
 * pages of the level are drawn by MapLevel, inside the layout's scroll node. While the state asks
 * for a test, a popup lies above the map.
 */
import { openStudyNotes } from '@/notes'
import { openActivitiesCenter } from '@/pages'
import { HomeVisitors } from '@/visitors'
import './map.css'
import { useMemo } from 'react'
import { popCurrentPage, pushRouteByName } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { serverConfig } from '@/core/startup/serverConfig'
import { levelKey } from '@/core/study/levels'
import { refreshStudentInfo } from '@/core/user/childApi'
import { navigationGuideSeen, openChoosePageAndMarkGuide } from '@/core/user/enterArea'
import { LayoutScreen, preloadLayouts } from '@/layout'
import { useAsksChild } from '@/ui/asksChild'
import { runIfPhoneBound } from '@/ui/popups/bindPhone'
import { seasonOf } from '../course/cardRules'
import { CourseMap } from './CourseMap'
import { MapLevel } from './MapLevel'

// Runs once, when this module is first imported and before anything is drawn. The pages in the
// scroll node draw compStage1 for a course and compStage3 for a unit.
preloadLayouts('HomeStage1', 'compStage1', 'compStage3', 'compTask1')

export default screen(CourseMap, ({ state }) => {
  // Page and info may still be missing, hence the fallbacks below: without a page the unit reads
  // "Unit1".
  const { level, page, info, arrows, avatar } = state
  // The same object is kept for as long as the state is the same; MapLevel observes the state by
  // itself, so it still follows each change of page.
  const nodes = useMemo(() => ({ scroll: () => <MapLevel state={state} /> }), [state])
  const taps = useMemo(() => tapHandlers(state), [state])
  return (
    <>
      <LayoutScreen
        layout="HomeStage1"
        fit="fitHeight"
        nodes={nodes}
        taps={taps}
        // The season's picture is the background until the page's own place is loaded.
        fills={{ HomeStage1: `bg1/${seasonOf(levelKey({ levelId: level, isAdvanced: true }))}` }}
        pictures={{ img_avatar_mr: avatar }}
        texts={{
          level_1: `Level ${level}`,
          Unit1: `Unit${page?.items[0].unitNo ?? 1}`,
          Starters: info?.cambridge_alignment,
          school: info?.china_school_grade ?? undefined,
        }}
        shown={{
          previous: arrows.previous ?? false,
          following: arrows.following === 'plain',
          next: arrows.following === 'next',
          frame_1171278440: state.isAway,
          btn_daohang: !navigationGuideSeen(),
          frame_11712783914: !serverConfig.reviewMode,
        }}
      />
      {state.asksForTest && <TestFirst state={state} />}
      <HomeVisitors home="map" />
    </>
  )
})

function TestFirst({ state: { answered, openLevelTest } }: { state: CourseMap }) {
  useAsksChild()
  // The question counts as answered before the test opens; the other button does only the first of
  // these.
  const test = () => {
    answered()
    return openLevelTest()
  }
  return <LayoutScreen layout="homePop" fit="fitHeight" taps={{ frame_1171278700: test, frame_1171278701: answered }} />
}

/**
 * The map's methods are handed over without their object, so they must stay bound to it.
 */
const tapHandlers = (map: CourseMap) => ({
  btn_back: () => popCurrentPage(),
  previous: map.showPreviousPage,
  following: map.showNextPage,
  next: map.showNextPage,
  frame_1171278440: map.goBack,
  frame_1171278478: map.openLevels,
  'Frame 1171278386': async () => {
    // The student's info is fetched again only after the promise of the pushed page is fulfilled;
    // if it fails, the refresh is skipped.
    await map.own(pushRouteByName('/user_stage'))
    await refreshStudentInfo()
  },
  frame_1171279277: openChoosePageAndMarkGuide,
  frame_11712783913: openStudyNotes,
  frame_1171279095: () => pushRouteByName('/Setting_stage', 2),
  frame_11712783914: () => runIfPhoneBound(openActivitiesCenter),
  // The inner function puts off the page until runIfPhoneBound calls it.
  frame_1171278392: () => runIfPhoneBound(() => pushRouteByName('/rank_stage')),
  frame_1171278424: map.openLevelTest,
})
