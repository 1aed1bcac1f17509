import { appEventsOfType } from '@/core/events/appEvents'
import { settings } from '@/platform/settings'
import { showOverlayPopup } from '../popups/popups'
import { GuideWidget } from './GuideWidget'

const guide = 'first-assess'

/** Before a child reads aloud for the first time, Moq explains the microphone. Done when the child may speak. */
export function showFirstAssessGuide(hint = '当麦克风闪动时，请根据气泡中提示的内容，大声说出来！'): Promise<void> {
  if (settings.getFlag(guide) === false) return Promise.resolve()
  return new Promise(resolve => {
    const dismiss = showOverlayPopup(() => (
      <GuideWidget target={guide} type={3} description={hint} say="music/guide/03-G.mp3" />
    ))
    const ignore = appEventsOfType('guide').listen(({ value }) => {
      if (value !== guide) return
      ignore()
      dismiss()
      settings.set(guide, false)
      resolve()
    })
  })
}
