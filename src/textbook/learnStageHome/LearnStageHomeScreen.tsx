/*
 * Draws the home page of one textbook unit from the state of LearnStageHome. The layout
 * learnStage1 stays in place, and state.way decides what is seen with it: the cards of PathCards
 * for 'path', or a second layout with the modules to choose from for 'own'. A tap either calls the
 * state, whose change of way then redraws the page, or opens another page directly.
 */
import { openStudyNotes } from '@/notes'
import { openActivitiesCenter } from '@/pages'
import { HomeVisitors } from '@/visitors'
import '../textbook.css'
import { useMemo } from 'react'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { serverConfig } from '@/core/startup/serverConfig'
import { navigationGuideSeen, openChoosePageAndMarkGuide } from '@/core/user/enterArea'
import { byName, LayoutScreen, preloadLayouts } from '@/layout'
import { PathImage } from '@/ui/pictures/PathImage'
import { runIfPhoneBound } from '@/ui/popups/bindPhone'
import { coverOf } from '../bookRules'
import { LearnStageHome } from './LearnStageHome'
import { PathCards } from './PathCards'
import { alignmentOf } from './unitRules'

// Runs once, when this module is loaded. compLearnItem is listed since PathCards needs it for its
// cards, and learnStage2 since it is drawn only after a change to 'own'.
preloadLayouts('learnStage1', 'compLearnItem', 'learnStage2')

/**
 * Both the visibility and the tap of a button come from its pair here, so they can't drift apart.
 * A unit's module without a pair gets no button.
 */
const choices = [
  ['frame_1171278041', 'COURSE_LISTEN'],
  ['frame_1171278042', 'WORD_LEARNING'],
  ['frame_1171278043', 'WORD_GAME'],
  ['frame_1171278044', 'WORD_DICTATION'],
  ['frame_1171278045', 'FOLLOW_READ'],
  ['frame_1171278046', 'SCENARIO_DIALOGUE'],
] as const

export default screen(LearnStageHome, ({ state }) => {
  const { info, path, course, way, modules } = state
  // The node stays the same function while the state object does. PathCards observes the state
  // itself, so its cards still follow each change.
  const nodes = useMemo(() => ({ frame_1171279276: () => <PathCards state={state} /> }), [state])
  const taps = useMemo(() => tapHandlers(state), [state])
  // The keys of texts are node names, even where they look like values: for courseLevel 2 the node
  // 'Level1' reads "Level2", and without a level just "Level".
  return (
    <div className="unit-home">
      {state.place && <PathImage path={state.place} className="unit-place" />}
      <LayoutScreen
        layout="learnStage1"
        fit="fitHeight"
        nodes={nodes}
        taps={taps}
        texts={{
          UnitTitle: info.title,
          三年级上册: `${info.grade}${info.volume}`,
          version: info.series,
          外研社: info.publisher,
          对标剑桥一级: alignmentOf(course?.level),
          Level1: `Level${info.courseLevel ?? ''}`,
          'L-1': `L${info.courseNo ?? ''}`,
          percent: `${path.finishModuleCount} / ${path.totalModuleCount}`,
        }}
        progress={{ rectangle_58404: state.progress }}
        pictures={{ img_avatar_mr: state.avatar, img_book: coverOf(info), img_course: course?.cover || undefined }}
        shown={{
          btn_daohang: !navigationGuideSeen(),
          frame_1171278698: way === 'path',
          frame_1171278699: way === 'own',
          frame_1171278615: Boolean(info.courseId),
          frame_1171279447: !serverConfig.reviewMode,
          frame_11712783914: !serverConfig.reviewMode,
        }}
      />
      {way === 'own' && (
        <div className="own-choice">
          <LayoutScreen
            layout="learnStage2"
            fit="fitHeight"
            shown={byName(choices, ([node, module]) => [node, modules.includes(module)])}
            taps={byName(choices, ([node, module]) => [node, () => state.openUnitContent(module)])}
          />
        </div>
      )}
      <HomeVisitors home="textbooks" />
    </div>
  )
})

/**
 * May stand below its use, because it is first called during a render, when the whole module has
 * run.
 */
const tapHandlers = (state: LearnStageHome) => ({
  frame_1171278703: () => state.show('path'),
  frame_1171278704: () => state.show('own'),
  frame_11712781400: state.openUnits,
  frame_1171278615: state.openCourse,
  frame_1171278386: state.openProfile,
  frame_1171279277: openChoosePageAndMarkGuide,
  study_set: state.openStudySet,
  frame_11712783913: openStudyNotes,
  // runIfPhoneBound gets the navigation as a function, so the route isn't pushed before the check.
  frame_1171278392: () => runIfPhoneBound(() => pushRouteByName('/rank_stage')),
  frame_1171279447: () => runIfPhoneBound(() => pushRouteByName('/kiv', { initRoute: '/' })),
  frame_11712783914: () => runIfPhoneBound(openActivitiesCenter),
})
