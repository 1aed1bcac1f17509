import { appEventsOfType } from '@/core/events/appEvents'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { AppState } from '@/core/startup/AppState'
import { settings } from '@/platform/settings'
import { showOverlayPopup } from '../popups/popups'
import type { Explanation } from './GuideNarrator'
import { GuideWidget } from './GuideWidget'

type Explained = Pick<Explanation, 'type' | 'description' | 'say'>

/** Moq says this once to each child. Done when it goes on. */
function showOnce(guide: string, explained: Explained): Promise<void> {
  const stored = AppState.instance.settingKeyPrefix + guide
  if (settings.getFlag(stored) === false) return Promise.resolve()
  return new Promise(resolve => {
    const dismiss = showOverlayPopup(() => <GuideWidget target={guide} {...explained} />)
    const ignore = appEventsOfType('guide').listen(({ value }) => {
      if (value !== guide) return
      ignore()
      dismiss()
      settings.set(stored, false)
      resolve()
    })
  })
}

/** Before a child reads aloud for the first time, Moq explains the microphone, and stands beside what is to be read. */
export const showFirstAssessGuide = (read?: 'left' | 'right') =>
  showOnce('first-assess', {
    description: read
      ? '麦克风的圆圈开始变绿时，请将气泡中的内容大声说出来！'
      : '当麦克风闪动时，请根据气泡中提示的内容，大声说出来！',
    type: read === 'left' ? 7 : read === 'right' ? 1 : 3,
    say: 'music/guide/03-G.mp3',
  })

/** The first lesson is over. */
export function showFirstDialogueGuide(): Promise<void> {
  const guideLedHere = 'guide-enter-course'
  const done = showOnce('first-dialogue', {
    description: '真是太棒了，你已成功完成了一节核心课程的学习，加油 ！',
    type: 3,
    say: 'music/guide/03-F.mp3',
  })
  if (settings.getFlag(guideLedHere)) {
    trackAnalyticsEvent('core_course_first_complete_click')
    settings.remove(guideLedHere)
  }
  return done
}
