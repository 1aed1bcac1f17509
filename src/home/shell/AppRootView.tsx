/*
 * Builds the router once, draws its page stack and lays the shared overlays beside it: clouds,
 * popups, loading masks and toasts. Effects connect the app to fingers, app events and the way
 * back. Loading the module already hands the cloud transitions to the notices, before anything is
 * drawn.
 */
import '@/ui/ui.css'
import './shell.css'
import { type ComponentType, lazy, Suspense, useEffect, useState } from 'react'
import { buildSettings } from '@/core/buildSettings'
import { AppEventBus } from '@/core/events/appEvents'
import { provideNotices } from '@/core/notices'
import { followBack, locationInAddress } from '@/core/routes/history'
import { leave, mainRouter, setInitialScene } from '@/core/routes/mainRouter'
import { PageStackView } from '@/core/routes/PageStackView'
import { SecondTap } from '@/core/routes/SecondTap'
import { untilPagesAreThere } from '@/core/screens/arrivals'
import { localizedAppText } from '@/core/startup/startApp'
import { answerFinger } from '@/layout'
import { followFingers } from '@/platform/fingers'
import { LoadingMask } from '@/ui/busy/LoadingMask'
import { loadingMask } from '@/ui/busy/LoadingMaskState'
import { LoadingOverlay } from '@/ui/busy/LoadingOverlay'
import { loadingOverlay } from '@/ui/busy/ProgressOverlayState'
import { backFromPopup, Popups } from '@/ui/popups/popups'
import { Toasts } from '@/ui/toasts/Toasts'
import { isUnderClouds, playCloudInTransition, playCloudOutTransition } from './clouds'
import { onAppEvent } from './onAppEvent'

/** The clouds, which are loaded after the first page: the app works without them, too. */
const CloudTransitionOverlay = lazy<ComponentType>(() =>
  untilPagesAreThere()
    .then(() => import('./CloudTransitionOverlay'))
    .catch(() => ({ default: () => null })),
)

// Done at module level and not in an effect, so that the notices have the clouds before the first
// page is drawn.
provideNotices({ isUnderClouds, playCloudInTransition, playCloudOutTransition })

/** The whole app: its pages, and what lies over all of them. */
export function AppRootView() {
  // As a function given to useState, this doesn't run again on later redraws, so the page stack
  // survives them. The first scene is set before mainRouter is called, and a location from the
  // address is opened on top of that, in development only.
  const [router] = useState(() => {
    const asked = buildSettings.development ? locationInAddress(location.hash) : undefined
    setInitialScene('/privacy_page')
    const built = mainRouter()
    if (asked) built.go(asked.location, asked.args)
    return built
  })
  useEffect(answerFinger, [])
  useEffect(followFingers, [])
  // Passes the result of followBack to React as the effect's cleanup.
  useEffect(() => {
    document.title = localizedAppText('小团獭KIV')
    AppEventBus.registerHandler('AppRootView', onAppEvent)
    // The first one that handles the step back ends the chain: an open popup, then the loading
    // mask, then the progress overlay, and only then the pages. With another order a page could
    // vanish beneath a popup that stays.
    return followBack({ back: () => backFromPopup() || loadingMask.back() || loadingOverlay.back() || router.back() })
  }, [router])
  // The clouds have a Suspense of their own, so the pages stay visible while that code is still
  // loading.
  return (
    <>
      <PageStackView stack={router.stack} leave={leave} />
      <SecondTap stack={router.stack} />
      <LoadingOverlay />
      <Suspense>
        <CloudTransitionOverlay />
      </Suspense>
      <Popups />
      <LoadingMask />
      <Toasts />
    </>
  )
}
