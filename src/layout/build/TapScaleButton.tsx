import type { CSSProperties, ReactNode } from 'react'
import { type TapOptions, tapTarget } from './tapTarget'

interface TapScaleButtonProps extends TapOptions {
  children: ReactNode
  onTap: () => unknown
  className?: string
  style?: CSSProperties
}

/** A button with the press of layout nodes, for views that aren't in a layout. It grows without moving what is around it. */
export function TapScaleButton({ children, onTap, className = '', style, ...options }: TapScaleButtonProps) {
  const tap = tapTarget(onTap, options)
  return (
    <div {...tap} className={`${tap.className} ${className}`} style={style}>
      {children}
    </div>
  )
}
