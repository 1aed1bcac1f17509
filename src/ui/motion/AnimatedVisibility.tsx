import './visibility.css'
import type { ReactNode } from 'react'

/** Comes and goes softly, and keeps its place meanwhile. */
export function AnimatedVisibility({ shown, children }: { shown: boolean; children: ReactNode }) {
  return (
    <div className="comes-and-goes" data-shown={shown} aria-hidden={!shown}>
      {children}
    </div>
  )
}
