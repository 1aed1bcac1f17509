import './busy.css'
import { observer } from 'mobx-react-lite'
import { useAsksChild } from '../asksChild'
import { loadingOverlay } from './ProgressOverlayState'
import { WayOut } from './WayOut'

export const runningMoq = '/assets/x/images/moq_loading.webp'

/** The large busy sign, on which Moq runs on a log until everything is there. */
export const LoadingOverlay = observer(() => {
  const { visible, fades, label, canLeave, leave } = loadingOverlay
  useAsksChild(visible)
  if (!visible) return null
  return (
    <div className="loading-overlay" role="status" data-fades={fades}>
      <img src={runningMoq} alt="" />
      {/* The line is there even when it is empty, so that Moq stays where he is. */}
      <p>{label}</p>
      {canLeave && <WayOut leave={leave} />}
    </div>
  )
})
