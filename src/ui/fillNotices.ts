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

/** Gives the lower rooms their way to the child's eyes and ears. */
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
  Object.assign(loadFailed, { View: LoadFailed, preload: preloadNotices })
  provided.GuideTip = lazy(async () => ({ default: (await import('./guides/GuideWidget')).GuideWidget }))
}

/** Loads what any page may have to show, so that it comes at once, on a slow line and without one too. */
function preloadNotices(): void {
  for (const layout of ['loadFailed', 'tipsDialog'] as const) void preloadWithPictures(layout)
  void decodePicture(runningMoq)
}
