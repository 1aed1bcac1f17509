import './standingFrame.css'
import type { ReactNode } from 'react'

/** A frame on two feet around the content that Jim shows; orange while the child looks for something in it. */
export const StandingFrame = ({ turn = false, children }: { turn?: boolean; children: ReactNode }) => (
  <div className="standing-frame" data-turn={turn}>
    <div className="window">{children}</div>
  </div>
)
