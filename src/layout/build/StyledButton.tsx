import type { CSSProperties, ReactNode } from 'react'
import { black, withAlpha } from '../model/colours'
import { textStyleForToken } from '../model/designTextStyles'
import { tapTarget } from './tapTarget'

export type StyledButtonKind = 'long' | 'medium' | 'short' | 'big' | 'longText' | 'little' | 'unDone' | 'littleNone'

const pictured: ReadonlySet<StyledButtonKind> = new Set(['long', 'medium', 'short', 'big', 'little', 'littleNone'])
const labelColor = 'qswz&qipao'
const labelShadows = [{ x: 0, y: 2, blur: 0, color: withAlpha(black, 0x8a / 255) }]

interface StyledButtonProps {
  kind: StyledButtonKind
  /** The label. It ends in "::disable" where the button is shown but can't be tapped. */
  label: string
  onTap?: () => unknown
  /** The button's height in design pixels. */
  height: number
  colorName?: string
  opacity?: number
}

/** The app's common button: a face that comes as a picture, and a label. */
export function StyledButton({ kind, label, onTap, height, colorName = labelColor, opacity }: StyledButtonProps) {
  const disabled = label.endsWith('::disable')
  const text = disabled ? label.slice(0, -'::disable'.length) : label
  const style: CSSProperties = { height }
  if (pictured.has(kind)) style.backgroundImage = `url("/assets/x/images/common/${kind}.png")`
  if (disabled) style.filter = 'grayscale(1)'
  const tap = disabled || !onTap ? { className: '', 'aria-disabled': true, role: 'button' } : tapTarget(onTap)
  return (
    <div {...tap} className={`styled-button ${pictured.has(kind) ? 'with-face' : ''} ${tap.className}`} style={style}>
      <span style={labelStyle(kind, colorName, opacity)}>{spaced(text)}</span>
    </div>
  )
}

function labelStyle(kind: StyledButtonKind, colorName: string, opacity: number | undefined): CSSProperties {
  if (kind === 'longText') return textStyleForToken('大号文字_细', colorName, { shadows: labelShadows, opacity })
  const small = kind === 'little' || kind === 'littleNone' || kind === 'unDone'
  return textStyleForToken(small ? '小标题_粗' : '中标题_粗', labelColor, { shadows: labelShadows })
}

/** A label of two characters with a gap between them, as it looks lost on a button otherwise. */
function spaced(label: string): string {
  const characters = [...label]
  return characters.length === 2 ? characters.join('  ') : label
}

export function CenteredTitle({ children }: { children: ReactNode }) {
  return (
    <div className="centered-title" style={textStyleForToken('中标题_粗', labelColor)}>
      {children}
    </div>
  )
}
