/*
 * Shows the state's address in a sandboxed iframe and hands that frame to the state once it is
 * mounted.
 */
import { useContext, useEffect, useRef } from 'react'
import { PageStackContext } from '@/core/routes/PageContext'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { WebPage } from './WebPage'
import '../host/host.css'

export default screen(WebPage, ({ state }) => {
  const frame = useRef<HTMLIFrameElement>(null)
  const stack = useContext(PageStackContext)
  useEffect(() => {
    state.whenClosed = () => void stack?.pop()
    // What begin returns becomes the effect's cleanup: React runs it on unmount, or before the
    // effect runs again for another state or stack.
    return frame.current ? state.begin(frame.current) : undefined
  }, [state, stack])
  return (
    <main className="hosted-game">
      <iframe ref={frame} title="活动" src={state.address} sandbox="allow-scripts allow-forms" />
      {state.canLeave && <LayoutScreen layout="wayOut" fit="fitHeight" taps={{ btn_back: state.whenClosed }} />}
    </main>
  )
})
