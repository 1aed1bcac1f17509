import { logFailure } from '@/platform/errors'
import { HomeVisitors } from '@/visitors'
import './levels.css'
import { useMemo } from 'react'
import { screen } from '@/core/screens/screen'
import { serverConfig } from '@/core/startup/serverConfig'
import { ensureLevelInfo, isBasicLevel, levelCount } from '@/core/study/levels'
import { byName, LayoutScreen, preloadLayouts } from '@/layout'
import { seasonOf } from '../course/cardRules'
import { inSeason } from '../course/inSeason'
import { HomeCourseMap } from './HomeCourseMap'
import { LevelCards } from './LevelCards'
import { placesAround } from './placesAround'

// Loaded with this module, so that whoever preloads the page gets its layouts as well.
preloadLayouts('BasicLevelInfos', 'complevel1', 'complevel2', 'complevel3')
ensureLevelInfo().catch(logFailure)

/** The places that float on the river. */
const places = ['book', 'headphone', 'joker', 'game', 'castle', 'party', 'trophy', 'test'] as const

const HomeCourseMapScreen = ({ state }: { state: HomeCourseMap }) => {
  const { shownLevel, info, courses, isPlanLevel, daysToFinish, onward } = state
  const nodes = useMemo(() => ({ compLevelGroups: () => <LevelCards state={state} /> }), [state])
  const taps = useMemo(() => placesAround(state), [state])
  const season = seasonOf(shownLevel)
  return (
    <>
      <LayoutScreen
        layout="BasicLevelInfos"
        fit="fitHeight"
        fills={{ BasicLevelInfos: `bg1/${season}` }}
        nodes={nodes}
        taps={taps}
        pictures={{
          img_avatar_mr: state.avatar,
          ...inSeason(season, 'bank', 'jetty', 'reeds_left', 'reeds_right'),
          ...byName(places, place => [`img_pad_${place}`, `img_pad_${season}`]),
        }}
        shown={{
          'Frame 1171279447': !serverConfig.reviewMode,
          'Frame 11712781394': !serverConfig.reviewMode,
          'Frame 117127839311': shownLevel <= 5,
          'Frame 2090052703': isPlanLevel && daysToFinish > 0,
          onward: onward !== undefined,
          to_map: !isBasicLevel(shownLevel),
          btn_jbqh_l: shownLevel > 1,
          btn_jbqh_r: shownLevel < levelCount,
        }}
        texts={{
          '7': daysToFinish,
          onward_label: onward?.label,
          'Level 1': info?.level,
          剑桥启蒙: info?.cambridge_alignment,
          school: info?.china_school_grade ?? undefined,
          '600': info?.listening_vocabulary_de_duplicated ?? '-',
          '120': info?.listening_sentence_patterns_cumulative ?? '-',
          percent: `${state.finishedCourseCount}/${courses.length}`,
        }}
        progress={{ 'Rectangle 58404': state.progress }}
      />
      <HomeVisitors home="jetty" />
    </>
  )
}

export default screen(HomeCourseMap, HomeCourseMapScreen)
