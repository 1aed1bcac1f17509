import './marqueeFitText.css'
import { type CSSProperties, useLayoutEffect, useRef, useState } from 'react'

interface FittedTitleProps {
  text: string
  style: CSSProperties
  /** The room for the text, in design pixels. */
  room: number
}

/** A line that is too wide by no more than this stands still: it can be read, and is quieter than one that runs. */
const tolerance = 20
const pixelsPerSecond = 100
/** How long the line rests at each end, for reading. */
const restSeconds = 2

/** A line of text that stands still where it fits, and otherwise moves to its end and back. */
export function MarqueeFitText({ text, style, room }: FittedTitleProps) {
  const line = useRef<HTMLSpanElement>(null)
  const [width, setWidth] = useState(0)
  useLayoutEffect(() => setWidth(line.current?.offsetWidth ?? 0))
  const beyond = width - room
  const way = { '--way': `${-beyond}px`, animationDuration: `${beyond / pixelsPerSecond + restSeconds}s` }
  return beyond > tolerance ? (
    <span className="marquee-fit-text" style={{ ...style, width: room }}>
      <span ref={line} className="running" style={way}>
        {text}
      </span>
    </span>
  ) : (
    <span className="marquee-fit-text" style={style}>
      <span ref={line}>{text}</span>
    </span>
  )
}
