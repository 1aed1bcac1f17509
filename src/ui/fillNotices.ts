import { lazy } from 'react'
import { provideNotices } from '@/core/notices'
import { loadFailed } from '@/core/screens/LoadFailedPage'
import { preloadLayouts, provided } from '@/layout'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { LoadFailed } from './busy/LoadFailed'
import { loadingOverlay } from './busy/LoadingOverlayState'
import { hideLoadingMask, showLoadingMask } from './busy/loadingMask'
import { showConfirmDialog } from './popups/ConfirmDialog'
import { showToast } from './toasts/toasts'

/** Gives the lower rooms their way to the child's eyes and ears. */
export function fillNotices(): void {
  provideNotices({
    toast: showToast,
    confirm: showConfirmDialog,
    showLoadingMask,
    hideLoadingMask,
    showLoadingOverlay: loadingOverlay.show,
    hideLoading: loadingOverlay.hide,
    setLoadingProgress: loadingOverlay.applyProgress,
    playSound: path => void SoundEffectPlayer.instance.playEffect(path),
  })
  Object.assign(loadFailed, { View: LoadFailed, preload: () => preloadLayouts('loadFailed') })
  provided.GuideTip = lazy(async () => ({ default: (await import('./guides/GuideWidget')).GuideWidget }))
}
