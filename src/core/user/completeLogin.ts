import { within } from '@/platform/clock'
import { display } from '@/platform/display'
import { postAppEvent } from '../events/appEvents'
import { analyticsBaseFields, trackAnalyticsEvent, uploadAppEvent } from '../net/analytics'
import { api } from '../net/api'
import { mayFail } from '../net/mayFail'
import { notices } from '../notices'
import { goToRoute, mainRouter } from '../routes/mainRouter'
import { isPageLocation } from '../routes/mainRoutes'
import { preloadScreen } from '../routes/screenRegister'
import { untilPagesAreThere } from '../screens/arrivals'
import { AppState } from '../startup/AppState'
import { reportCrashesOf } from '../startup/environment'
import { loadStoredPackChoice } from './areaChoice'
import { enterTextbookArea, enterWordsArea } from './enterArea'
import { firstOpenQuestion } from './firstOpenQuestion'
import { applyProfileSettings, fetchProfileSettings } from './profileSettings'
import { profileSetup } from './profileSetup'
import { refreshStoreSettings } from './refreshStoreSettings'
import { refreshUserInfo } from './refreshUserInfo'
import { UserAccount } from './UserAccount'

const longestOfflineMs = 500

/** The names under which the server knows the home at the jetty. */
const isJetty = (page: unknown) => page === 'KIVisland' || page === '/home_stage'

export type LoginType = 'phone' | 'guest' | 'oneKey' | 'wechat' | 'qrLogin' | 'autoLogin'

/** Plays the film that follows a sign-in. It stays until clouds have closed over it: nobody sees the login again. */
export async function finishLoginWithIntroVideo(loginType: LoginType): Promise<void> {
  const { stack } = mainRouter()
  const film = mainRouter().push('/video_intro')
  film.leadsOn = true
  void untilPagesAreThere().then(preloadNextPage)
  await film.result
  try {
    await completeLogin(loginType)
  } finally {
    if (stack.top === film) stack.pop()
  }
}

/** Fetches the code of the page to which the sign-in leads, while the film plays. */
function preloadNextPage(): void {
  const { latestEnterPage } = UserAccount.instance.student
  preloadScreen(isJetty(latestEnterPage) ? '/basiclevels_stage' : '/choose_page')
}

/** What every way of signing in ends with: the child's things are loaded, and the child goes on where it was last. */
export async function completeLogin(loginType: LoginType): Promise<void> {
  postAppEvent('unfocus', '')
  void notices.playCloudInTransition()
  const ready = notices.showLoadingOverlay()
  try {
    // Read before the child is loaded: the server may not have heard of the last page.
    const { latestEnterPage } = UserAccount.instance.student
    const state = AppState.instance
    // Where no server can be reached, the child goes on with what the device has.
    const known = state.accessToken ? loadChild() : within(longestOfflineMs, loadChild())
    const isKnown = (await known) || loginType !== 'autoLogin'
    // The server may have ended the sign-in while the child was loaded: then the login page is open already.
    if (!state.userId) return
    reportLoginSuccess(loginType)
    reportCrashesOf(state.userId)
    display.immersive()
    await continueAfterLogin(UserAccount.instance.student.latestEnterPage || latestEnterPage || '', isKnown)
  } finally {
    ready()
  }
}

/**
 * Reports the sign-in. It comes before the server tells whether the child is new, so the usual fields would say so of
 * everybody.
 */
function reportLoginSuccess(loginType: LoginType): void {
  const eventId = 'login_success'
  const page = 'login_page'
  trackAnalyticsEvent(eventId, { ...analyticsBaseFields(), loginType, is_new_user: 'false' })
  uploadAppEvent({ eventId, sourcePage: page, pageId: page, eventType: 'business', isNewUser: false }, { loginType })
}

/**
 * Loads what belongs to the signed-in child; what can't be loaded stays as it was. True where the server has told who
 * the child is.
 */
export async function loadChild(): Promise<boolean> {
  const userInfoRequest = mayFail(refreshUserInfo())
  const [profile, info] = await Promise.all([
    mayFail(fetchProfileSettings()),
    // What the device knows of the child serves until the server has answered.
    api.mayBeLate ? undefined : userInfoRequest,
    mayFail(refreshStoreSettings()),
  ])
  applyProfileSettings(profile?.result ?? {})
  loadStoredPackChoice()
  return info !== undefined
}

/** Leads the child to its next page. It is only asked about itself where the server has told that it is new. */
async function continueAfterLogin(lastPage: string, isKnown: boolean): Promise<void> {
  postAppEvent('audio', 'playing')
  const { isGuest, student } = UserAccount.instance
  profileSetup.inNewUserSetup = isKnown && !lastPage && !isGuest
  if (profileSetup.inNewUserSetup) return goToRoute(firstOpenQuestion(student))
  if (isJetty(lastPage)) return postAppEvent('choose', '/home_stage')
  // The islands lie below whatever opens next, in place of the login.
  goToRoute('/choose_page')
  if (lastPage === '/learns_stage') await enterTextbookArea()
  else if (lastPage === '/beatswords_stage') await enterWordsArea()
  else if (isPageLocation(lastPage) && lastPage !== '/choose_page') postAppEvent('choose', lastPage)
}
