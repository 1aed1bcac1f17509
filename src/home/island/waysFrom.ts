/*
 * Builds the table that ties the tappable parts around the path to what they open. Most entries go
 * through `island.visit`, and those that must refresh something wait for that visit before they
 * do. The entries close over one island, so the table belongs to that island alone.
 */
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { openClassicScreens } from '@/core/routes/openClassicScreens'
import { AppState } from '@/core/startup/AppState'
import { refreshStudyNewStatus } from '@/core/study/studyApi'
import { openChoosePageAndMarkGuide } from '@/core/user/enterArea'
import { openActivitiesCenter, openStudentCardGame, openWebGame } from '@/pages'
import { loadCustomerServiceInfo } from '@/social'
import { runIfPhoneBound } from '@/ui/popups/bindPhone'
import { checkWeeklyAwardActivity } from '../services/checkWeeklyAwardActivity'
import { openFmPage } from '../services/openFmPage'
import type { HomeIsland } from './HomeIsland'

/** Where the buttons around the path lead, by their names in the layout. */
export const waysFrom = (island: HomeIsland) => ({
  my_btn: () => island.visit(pushRouteByName('/user_stage')),
  frame_1171279277: openChoosePageAndMarkGuide,
  // Report and visit both sit inside the callback, so neither happens unless `runIfPhoneBound`
  // calls it.
  rank_btn: () =>
    runIfPhoneBound(() => {
      report('stars_ranking_click')
      return island.visit(pushRouteByName('/stars_rank'))
    }),
  go_current_btn: island.goToCurrentLevel,
  exchange_btn: () =>
    runIfPhoneBound(async () => {
      // The award check waits for the visit to settle; if the visit rejects, the check is skipped.
      await island.visit(openActivitiesCenter())
      await checkWeeklyAwardActivity()
    }),
  add_teacher: async () => {
    report('Parent Assistant_click')
    await island.visit(openClassicScreens('parentHelper'))
    await loadCustomerServiceInfo()
  },
  setting_btn: () => island.visit(pushRouteByName('/Setting_stage', 1)),

  to_books: () => {
    report('Picture_Book_Click')
    return island.visit(openFmPage('library'))
  },
  to_cards: async () => {
    // The level is read at the tap, not when the table is built, so the game gets the level of
    // that moment.
    await island.visit(openStudentCardGame(island.level))
    await refreshStudyNewStatus()
  },
  to_songs: () => island.visit(openClassicScreens('/entertainment')),
  to_game: () => island.visit(openWebGame()),
  to_radio: () => island.visit(pushRouteByName('/Listen_Park')),
})

/**
 * The user id is read anew for each event, so a table built earlier still reports the present
 * user.
 */
const report = (event: string) => trackAnalyticsEvent(event, { userID: AppState.instance.userId })
