import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { keepScreenAwake } from '@/platform/display'
import { debugLog } from '@/platform/log'
import type { StoryPlayer } from './StoryPlayer'

/** The lines of a track to read along; the line that is heard stands in the middle. */
export const SubtitlePanel = observer(({ state: { lines, line, handler } }: { state: StoryPlayer }) => {
  const list = useRef<HTMLDivElement>(null)
  const { playing } = handler
  useEffect(() => (playing ? keepScreenAwake() : undefined), [playing])
  useEffect(() => {
    debugLog(`subtitle: current ${line}: ${lines[line]?.text}`)
    const { current } = list
    const heard = current?.children[Math.max(0, line)]
    if (current && heard instanceof HTMLElement)
      current.scrollTo({ top: heard.offsetTop + heard.offsetHeight / 2 - current.clientHeight / 2, behavior: 'smooth' })
  }, [line, lines])
  return (
    <div ref={list} className="story-lines">
      {lines.map(({ number, text }, index) => (
        <p key={number} data-heard={index === line}>
          {text}
        </p>
      ))}
    </div>
  )
})
