import { useLayoutEffect, useRef } from 'react'

interface ExperienceBarProps {
  /** Where the bar begins and ends, as parts of the whole. */
  from: number
  to: number
  onEnd(): void
}

const runs = { duration: 1500, easing: 'cubic-bezier(0.455, 0.03, 0.515, 0.955)', fill: 'both' } as const
const at = (part: number) => ({ transform: `translateX(${(part - 1) * 100}%)` })

/** A bar that fills up once. It runs smoothly whatever else the page does. */
export function ExperienceBar({ from, to, onEnd }: ExperienceBarProps) {
  const fill = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const run = fill.current?.animate([at(from), at(to)], runs)
    if (run) run.onfinish = onEnd
    return () => run?.cancel()
  }, [from, to, onEnd])
  return (
    <div className="experience-bar">
      <div>
        <div ref={fill} />
      </div>
    </div>
  )
}
