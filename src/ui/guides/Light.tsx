import './light.css'
import { type ReactNode, useEffect, useState } from 'react'
import { TapHint } from '../motion/CardEffects'
import { type Box, CutoutMask } from '../pictures/CutoutMask'
import { isInside } from './highlightRect'
import { watchSize } from './watchSize'

type Room = number | 'circle'

interface LightProps {
  /** The name of the part that stays light. */
  target: string
  /** The room around that part in design pixels, or a circle. */
  room?: Room
  /** True where the light pulses, to call for a tap. */
  calls?: boolean
  /** How dark everything else is, in per cent. */
  dark: number
  /** True where the tap also does what it usually does. */
  tapPasses?: boolean
  onTap: () => void
  children: ReactNode
}

/** Darkens everything but one part of the page. */
export function Light({ target, room = 50, calls, dark, tapPasses, onTap, children }: LightProps) {
  const [light, setLight] = useState(() => lightOn(target, room))
  useEffect(() => watchSize(() => setLight(before => lightOn(target, room) ?? before)), [target, room])
  useEffect(() => {
    if (!light) return
    const tapped = ({ clientX: x, clientY: y }: MouseEvent) => {
      if (isInside(light, { x, y })) onTap()
    }
    document.addEventListener('click', tapped, true)
    return () => document.removeEventListener('click', tapped, true)
  })
  useEffect(() => {
    // A finger that slides taps all the same, and draws nothing out of the light.
    const keep = (event: Event) => event.stopPropagation()
    document.addEventListener('pointermove', keep, true)
    return () => document.removeEventListener('pointermove', keep, true)
  }, [])
  if (!light) return null
  const { x: left, y: top, width, height } = light
  const radius = room === 'circle' ? width / 2 : Math.min(height / 2, 60 * designPixel())
  return (
    <div className="lit" data-shows={target} data-taps={tapPasses ? 'pass' : 'end'}>
      <div className="shade">
        <CutoutMask clear={light} radius={radius} colour={`rgb(0 0 0 / ${dark}%)`} />
        <div className="light" data-calls={calls} style={{ left, top, width, height, borderRadius: radius }} />
        <div className="lit-part" style={{ left, top, width, height }}>
          <TapHint unit="var(--px)" />
        </div>
      </div>
      <div className="said">{children}</div>
    </div>
  )
}

const designPixel = () => Math.min(innerHeight / 1242, innerWidth / 1656)

/**
 * The place of the light: a little larger than its target, which in a list is the first one in sight. Nothing where the
 * target isn't on the page.
 */
export function lightOn(target: string, room: Room = 0): Box | undefined {
  const named = document.querySelectorAll(`[data-page]:not([inert]) [data-node="${target}"]`)
  const box = [...named].map(one => one.getBoundingClientRect()).find(isInSight)
  if (!box) return undefined
  const size = Math.max(box.width, box.height) * 1.35
  const around = room === 'circle' ? 0 : 2 * room * designPixel()
  const [width, height] = room === 'circle' ? [size, size] : [box.width + around, box.height + around]
  return { x: box.x + (box.width - width) / 2, y: box.y + (box.height - height) / 2, width, height }
}

const isInSight = ({ x, y, width, height }: Box) =>
  width > 0 && isInside({ x: 0, y: 0, width: innerWidth, height: innerHeight }, { x: x + width / 2, y: y + height / 2 })
