/*
 * Shows a text field, a date wheel and a QR code. The field and the wheel are controlled: they
 * report changes, and the state here feeds the new value back to them.
 */
import { useState } from 'react'
import { clock } from '@/platform/clock'
import { TextField } from '../fields/TextField'
import { QrCode } from '../qr/QrCode'
import { DateWheel } from '../wheels/DateWheel'
import { dayOf } from '../wheels/dates'
import { Sample } from './Sample'

/** The gallery's elements that a parent fills in or scans. */
export function Forms() {
  const [name, setName] = useState('Lily')
  const [focused, setFocused] = useState(false)
  const latest = dayOf(clock.now())
  // Used only at the first render: the same day and month, eight years back, so 2030 would start
  // at 2022.
  const [day, setDay] = useState({ ...latest, year: latest.year - 8 })
  return (
    <Sample title="填写" wide>
      <div className="place field-place">
        <TextField label="名字" value={name} onChange={setName} focused={focused} onFocused={setFocused} />
      </div>
      <div className="place wheel-place">
        <DateWheel day={day} latest={latest} onTurned={setDay} />
      </div>
      <div className="place small">
        <QrCode content="Moq" />
      </div>
    </Sample>
  )
}
