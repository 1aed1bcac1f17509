import { lazy } from 'react'
import { provideNotices } from '@/core/notices'
import { loadFailed } from '@/core/screens/LoadFailedPage'
import { decodePicture, keepWallpaperReady, preloadWithPictures, provided } from '@/layout'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { LoadFailed } from './busy/LoadFailed'
import { loadingMask } from './busy/LoadingMaskState'
import { runningMoq } from './busy/LoadingOverlay'
import { loadingOverlay } from './busy/ProgressOverlayState'
import { showConfirmDialog } from './popups/ConfirmDialog'
import { showToast } from './toasts/toasts'

/** Fills the seam by which the lower rooms show messages, dialogs and busy signs. */
export function fillNotices(): void {
  provideNotices({
    toast: showToast,
    confirm: showConfirmDialog,
    showLoadingMask: loadingMask.show,
    showLoadingOverlay: loadingOverlay.show,
    expectDownloads: loadingOverlay.expect,
    setLoadingProgress: loadingOverlay.applyProgress,
    playSound: path => void SoundEffectPlayer.instance.playEffect(path),
  })
  keepWallpaperReady()
  loadFailed.View = LoadFailed
  loadFailed.preload = preloadNotices
  provided.GuideTip = lazy(async () => ({ default: (await import('./guides/GuideWidget')).GuideWidget }))
}

/** Loads everything that any page may have to show, so that it comes at once, also on a slow line or without a network. */
function preloadNotices(): void {
  for (const layout of ['loadFailed', 'tipsDialog'] as const) void preloadWithPictures(layout)
  void decodePicture(runningMoq)
}
