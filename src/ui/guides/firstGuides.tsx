import { appEventsOfType } from '@/core/events/appEvents'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { childSettings } from '@/core/user/childSettings'
import { appSettings } from '@/platform/settings'
import { askOverPage } from '../popups/popups'
import { GuideInLight } from './GuideInLight'
import type { Explanation } from './GuideNarrator'
import { GuideWidget } from './GuideWidget'

type Explained = Pick<Explanation, 'type' | 'description' | 'say' | 'speaks'>

const isOver = (guide: string) => childSettings.getFlag(guide) === false

/** Lets Moq explain something once to each child, while what `shows` selects stays light. Resolves when the child goes on. */
async function showOnce(guide: string, explained: Explained, shows?: string, signal?: AbortSignal): Promise<void> {
  if (isOver(guide)) return
  const tip = { target: guide, ...explained }
  let ignore = () => {}
  const isHeard = await askOverPage<true>(
    answer => {
      ignore = appEventsOfType('guide').listen(({ value }) => {
        if (value === guide) answer(true)
      })
      return shows ? <GuideInLight {...tip} shows={shows} /> : <GuideWidget {...tip} />
    },
    { signal },
  )
  ignore()
  if (isHeard) childSettings.set(guide, false)
}

/** Everything that a child sees of its own part when it reads aloud. */
const childsPart =
  '[data-page]:not([inert]) :is(.own-line, .child-picture, .dubbed-line, .line[data-current="true"], .listening, [data-node="bottom_tips"])'

interface Reading {
  /** On which side the text to read is. */
  read?: 'left' | 'right' | undefined
  /** True where Moq comes close, in the place of whoever is on the other side. */
  isNear?: boolean
  /** Shows the microphone, so that it is there before he speaks of it. */
  bring?: () => Promise<void>
  /** Ends the explanation with the screen on which the child reads. */
  signal?: AbortSignal
}

/**
 * Before a child reads aloud for the first time, Moq explains the microphone. He stands above what is to be read, unless
 * that fills its side.
 */
export async function showFirstAssessGuide({ read, isNear = false, bring, signal }: Reading = {}): Promise<void> {
  const guide = 'first-assess'
  if (isOver(guide)) return
  await bring?.()
  const explained = {
    description: read
      ? '麦克风的圆圈开始变绿时，请将气泡中的内容大声说出来！'
      : '当麦克风闪动时，请根据气泡中提示的内容，大声说出来！',
    type: placeBeside(read, isNear),
    say: 'music/guide/03-G.mp3',
    speaks: true,
  }
  await showOnce(guide, explained, bring && childsPart, signal)
}

/** Where Moq stands, as a type of `Explanation`: above the text to read, or on the other side. */
function placeBeside(read: Reading['read'], isNear: boolean): number {
  if (!read) return 3
  const otherSide = read === 'left' ? 'right' : 'left'
  const side = isNear ? otherSide : read
  return side === 'left' ? 1 : 7
}

/** Moq praises the child for its first lesson. */
export function showFirstDialogueGuide(): Promise<void> {
  const guideLedHere = 'guide-enter-course'
  const done = showOnce('first-dialogue', {
    description: '真是太棒了，你已成功完成了一节核心课程的学习，加油 ！',
    type: 3,
    say: 'music/guide/03-F.mp3',
  })
  if (appSettings.getFlag(guideLedHere)) {
    trackAnalyticsEvent('core_course_first_complete_click')
    appSettings.remove(guideLedHere)
  }
  return done
}
