import './guides.css'
import './light.css'
import { type SyntheticEvent, useEffect, useRef } from 'react'
import { postAppEvent } from '@/core/events/appEvents'
import { runGuardedTap } from '@/core/events/guardedTap'
import { cssColour, designColor, type GuideTipProps } from '@/layout'
import { TapHint } from '../motion/CardEffects'
import { CutoutMask } from '../pictures/CutoutMask'
import { type Explanation, GuideNarrator } from './GuideNarrator'
import { highlightRect, isInside } from './highlightRect'

/** How long the guide stays after the tap, so that the child sees what the tap has done. */
const endsAfterMs = 1200

export type GuideWidgetProps = GuideTipProps & Pick<Explanation, 'speaks'>

/**
 * Darkens everything but one part of a layout, and Moq explains it. Where he has no button, a tap on that part works and
 * ends the guide: the screen takes it away when the event "guide" comes with the name of the part. Where he has one, a tap
 * on that part does the same as the button.
 */
export function GuideWidget({ target, topLeft, bottomRight, ...explanation }: GuideWidgetProps) {
  const element = useRef<HTMLDivElement>(null)
  const clear = highlightRect(topLeft, bottomRight)
  const tapsPass = explanation.type % 2 === 0
  const ending = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(ending.current), [])
  useEffect(() => {
    if (!tapsPass) return
    const end = () => {
      ending.current = setTimeout(() => postAppEvent('guide', target), endsAfterMs)
    }
    const tapped = ({ clientX, clientY }: MouseEvent) => {
      const { left = 0, top = 0 } = element.current?.getBoundingClientRect() ?? {}
      if (!clear || isInside(clear, { x: clientX - left, y: clientY - top })) void runGuardedTap(end, 'hitTest')
    }
    document.addEventListener('click', tapped, true)
    return () => document.removeEventListener('click', tapped, true)
  })

  const colour = designColor('蒙版黑色60%')
  const keep = (event: SyntheticEvent) => event.stopPropagation()
  const passing = clear ? 'window' : 'all'
  return (
    <div ref={element} className="guide" data-taps={tapsPass ? passing : 'none'} onClick={keep}>
      <CutoutMask clear={clear} radius={20} colour={colour && cssColour(colour)} />
      {clear && (
        <div
          className="lit-part"
          style={{ left: clear.x, top: clear.y, width: clear.width, height: clear.height }}
          onClick={tapsPass ? undefined : () => postAppEvent('guide', target)}
        >
          {!explanation.speaks && <TapHint unit="var(--px)" />}
        </div>
      )}
      <GuideNarrator guide={target} raised={0.4} target={clear} {...explanation} />
    </div>
  )
}
