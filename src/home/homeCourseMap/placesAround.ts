import { trackAnalyticsEvent } from '@/core/net/analytics'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { AppState } from '@/core/startup/AppState'
import { studyState } from '@/core/study/studyState'
import { refreshStudentInfo } from '@/core/user/childApi'
import { openChoosePageAndMarkGuide } from '@/core/user/enterArea'
import { profileSetup } from '@/core/user/profileSetup'
import { UserAccount } from '@/core/user/UserAccount'
import { openStudyNotes } from '@/notes'
import { openActivitiesCenter, openStudentCardGame, openWebGame } from '@/pages'
import { debugLog } from '@/platform/log'
import { runIfPhoneBound } from '@/ui/popups/bindPhone'
import { openFmPage } from '../services/openFmPage'
import type { HomeCourseMap } from './HomeCourseMap'

/** Where the signs, buttons and water lilies of the home page lead, by their names in the layout. */
export const placesAround = (map: HomeCourseMap) => ({
  'Frame 1171278440': map.backToCurrentCourse,
  onward: map.goOnward,
  'Frame 2090052690': map.goBack,
  'Frame 2090052691': map.goOn,

  level_sign: map.openMap,
  to_map: map.openMap,

  // The top row: profile, islands, level map, notes, plan, settings
  'Frame 1171278386': async () => {
    await map.own(pushRouteByName('/user_stage'))
    await refreshStudentInfo()
  },
  'Frame 1171279277': openChoosePageAndMarkGuide,
  'Frame 117127944788': async () => {
    await map.own(pushRouteByName('/level_stage', { stage: 0, level: 0, courseId: 1 }))
    await map.reload()
  },
  'Frame 11712783913': openStudyNotes,
  'Frame 209005271211': async () => {
    const isChanged = await map.own(pushRouteByName('/StudyPlanThird_stage'))
    // Another plan may have another level, for whose courses the child waits.
    if (isChanged === true) await map.reload(true, true)
    else await map.reload(true)
  },
  'Frame 1171279094': () => pushRouteByName('/Setting_stage', 1),

  // On the river: library, listening park, cards, game, older screens, campaigns, ranking, level test
  'Frame 1171279411': () => {
    const [first] = map.courses
    if (first) AppState.instance.currentCourse = first
    return openFmPage('library')
  },
  'Frame 1171279413': () => pushRouteByName('/Listen_Park'),
  'Frame 1171279412': () => openStudentCardGame(map.shownLevel),
  'Frame 1171279414': openWebGame,
  'Frame 1171279447': () => runIfPhoneBound(() => map.visit(pushRouteByName('/kiv', { initRoute: '/' }))),
  'Frame 11712781394': () => runIfPhoneBound(openActivitiesCenter),
  'Frame 1171278392': () => {
    debugLog('排行榜：：：')
    runIfPhoneBound(openRanking)
  },
  'Frame 1171278424': () => map.visit(openLevelTest()),
})

/** Opens the level test. A child without a name tells about itself first. */
export function openLevelTest(): Promise<unknown> {
  if (UserAccount.instance.student.name) return pushRouteByName('/level_test_page')
  profileSetup.setupChainPending = false
  return pushRouteByName('/Sex_stage')
}

/** Opens the ranking; beginners have one of their own. */
function openRanking(): Promise<unknown> {
  if (studyState.levelIndex > 4) return pushRouteByName('/rank_stage')
  trackAnalyticsEvent('stars_ranking_click', { userID: AppState.instance.userId })
  return pushRouteByName('/stars_rank')
}
