import { type ReactNode, useEffect, useState } from 'react'
import { AppEvent, AppEventBus } from '@/core/events/appEvents'
import { notices } from '@/core/notices'
import { debugLog } from '@/platform/log'
import { runTap } from './tapTarget'

interface ToggleProps {
  value: boolean
  onChange?: (value: boolean) => unknown
  /** The app event by which other screens turn the toggle. */
  name?: string
  /** The label for screen readers. */
  label?: string
}

/** Shows one of two views; a tap changes to the other. */
export function ToggleTapArea({
  value,
  onChange,
  name,
  label,
  on,
  off,
}: ToggleProps & { on: ReactNode; off: ReactNode }) {
  const [turnedOn, turn] = useState(value)
  useEffect(() => turn(value), [value])
  useEffect(() => {
    if (!name) return
    return AppEventBus.on(AppEvent).listen(event => {
      debugLog(`Received: ${event.type}`)
      debugLog(`Received: ${event.value}`)
      if (event.type === name && typeof event.value === 'boolean') turn(event.value)
    })
  }, [name])
  const toggle = () => {
    debugLog('toggle sss')
    notices.playSound('music/tap/Click2.mp3')
    turn(!turnedOn)
    runTap(() => onChange?.(!turnedOn))
  }
  return (
    <button type="button" role="switch" aria-checked={turnedOn} aria-label={label} className="toggle" onClick={toggle}>
      {turnedOn ? on : off}
    </button>
  )
}

/** An on/off switch whose knob slides over. */
export function DesignToggle(props: ToggleProps) {
  const showing = (state: string) => (
    <>
      <span className="state">{state}</span>
      <span className="knob" />
    </>
  )
  return <ToggleTapArea {...props} on={showing('开')} off={showing('关')} />
}
