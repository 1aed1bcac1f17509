import './scroll.css'
import { type ReactNode, type TouchEvent, useRef, useState } from 'react'
import { wait } from '@/platform/clock'

/** How far the finger pulls a list down until it is renewed, in pixels of the display. */
const wholeWay = 90
/** How long the sign stays at least, so that a quick answer is seen, too. */
const restMs = 600

interface PullDownProps {
  /** Loads what is new. */
  renew: () => Promise<unknown>
  /** The list, which scrolls by itself. */
  children: ReactNode
}

/** Lets a finger pull the beginning of a list down, to look for new items. */
export function PullDown({ renew, children }: PullDownProps) {
  const from = useRef<number>(undefined)
  const [pulled, setPulled] = useState(0)
  const [renewing, setRenewing] = useState(false)

  const begin = ({ currentTarget, touches }: TouchEvent<HTMLElement>) => {
    const isAtStart = currentTarget.querySelector('.scrolled')?.scrollTop === 0
    from.current = isAtStart && !renewing ? touches[0]?.clientY : undefined
  }
  const move = ({ touches }: TouchEvent<HTMLElement>) => {
    const now = touches[0]?.clientY
    if (from.current !== undefined && now !== undefined)
      setPulled(Math.min(1, Math.max(0, (now - from.current) / wholeWay)))
  }
  const letGo = async () => {
    from.current = undefined
    setPulled(0)
    if (pulled < 1) return
    setRenewing(true)
    try {
      await renew()
      await wait(restMs)
    } finally {
      setRenewing(false)
    }
  }

  const progress = renewing ? 1 : pulled
  return (
    <div className="pull-down" onTouchStart={begin} onTouchMove={move} onTouchEnd={letGo} onTouchCancel={letGo}>
      {children}
      {progress > 0 && (
        <img
          src="/assets/x/images/figmas/img_renew.png"
          alt="刷新"
          data-turns={renewing}
          style={{ opacity: progress, translate: `-50% ${progress * 120}px`, rotate: `${progress * 270}deg` }}
        />
      )}
    </div>
  )
}
