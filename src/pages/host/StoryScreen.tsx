/*
 * Shows a game in a sandboxed frame and hands that frame to the page's state; the way out lies
 * over it only while the state allows leaving.
 */
import { useEffect, useRef } from 'react'
import { useNeed } from '@/core/screens/Arriving'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { StoryPage } from './StoryPage'
import './host.css'

/** A downloaded game, as large as the screen. */
export default screen(StoryPage, ({ state }) => {
  const frame = useRef<HTMLIFrameElement>(null)
  useNeed(!state.isDrawn)
  // What begin returns becomes the effect's cleanup.
  useEffect(() => (frame.current ? state.begin(frame.current) : undefined), [state])
  return (
    <main className="hosted-game">
      <iframe ref={frame} title="小游戏" sandbox="allow-scripts" allow="autoplay" />
      {state.canLeave && <LayoutScreen layout="wayOut" fit="fitHeight" taps={{ btn_back: state.leave }} />}
    </main>
  )
})
