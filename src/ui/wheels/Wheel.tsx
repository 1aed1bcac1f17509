import './wheels.css'
import { useLayoutEffect, useRef } from 'react'

interface WheelProps {
  /** The label for screen readers. */
  label: string
  values: readonly string[]
  /** The number of the value in the middle. */
  chosen: number
  unit?: string
  onChosen: (index: number) => void
}

/** A column of values that a finger turns; the one that stops in the middle is chosen. */
export function Wheel({ label, values, chosen, unit, onChosen }: WheelProps) {
  const column = useRef<HTMLDivElement>(null)
  const shownIndex = useRef(chosen)

  useLayoutEffect(() => {
    const element = column.current
    if (!element) return
    // A wheel that the finger has turned to this value may still be moving: it is left alone.
    if (shownIndex.current !== chosen || !element.scrollTop) element.scrollTop = chosen * rowHeight(element)
    shownIndex.current = chosen
  }, [chosen])

  const turned = () => {
    const element = column.current
    if (!element) return
    const index = Math.min(values.length - 1, Math.max(0, Math.round(element.scrollTop / rowHeight(element))))
    if (index === shownIndex.current) return
    shownIndex.current = index
    onChosen(index)
  }

  const tapped = (index: number) => {
    // A tap on the value in the middle chooses it as well.
    if (index === shownIndex.current) return onChosen(index)
    const element = column.current
    element?.scrollTo({ top: index * rowHeight(element), behavior: 'smooth' })
  }

  return (
    <div className="wheel">
      <div ref={column} className="values" role="listbox" tabIndex={0} aria-label={label} onScroll={turned}>
        {values.map((value, index) => (
          <div key={value} role="option" tabIndex={-1} aria-selected={index === chosen} onClick={() => tapped(index)}>
            {value}
          </div>
        ))}
      </div>
      {unit && <span className="unit">{unit}</span>}
    </div>
  )
}

const rowHeight = (column: HTMLElement) => column.firstElementChild?.clientHeight || 1
