import { appEventsOfType } from '@/core/events/appEvents'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { settings } from '@/platform/settings'
import { showOverlayPopup } from '../popups/popups'
import { GuideWidget } from './GuideWidget'

interface Explained {
  description: string
  say: string
}

/** Moq says this once in the life of the app. Done when the child goes on. */
function showOnce(guide: string, explained: Explained): Promise<void> {
  if (settings.getFlag(guide) === false) return Promise.resolve()
  return new Promise(resolve => {
    const dismiss = showOverlayPopup(() => <GuideWidget target={guide} type={3} {...explained} />)
    const ignore = appEventsOfType('guide').listen(({ value }) => {
      if (value !== guide) return
      ignore()
      dismiss()
      settings.set(guide, false)
      resolve()
    })
  })
}

/** Before a child reads aloud for the first time, Moq explains the microphone. */
export const showFirstAssessGuide = (description = '当麦克风闪动时，请根据气泡中提示的内容，大声说出来！') =>
  showOnce('first-assess', { description, say: 'music/guide/03-G.mp3' })

/** The first lesson is over. */
export function showFirstDialogueGuide(): Promise<void> {
  const guideLedHere = 'guide-enter-course'
  const done = showOnce('first-dialogue', {
    description: '真是太棒了，你已成功完成了一节核心课程的学习，加油 ！',
    say: 'music/guide/03-F.mp3',
  })
  if (settings.getFlag(guideLedHere)) {
    trackAnalyticsEvent('core_course_first_complete_click')
    settings.remove(guideLedHere)
  }
  return done
}
