/*
 * Draws the busy sign from `loadingMask`; its element stays in place while hidden, and counts as
 * asking the child only while visible.
 */
import './busy.css'
import { observer } from 'mobx-react-lite'
import { Spinner } from '@/layout'
import { useAsksChild } from '../asksChild'
import { loadingMask } from './LoadingMaskState'
import { WayOut } from './WayOut'

/** The small busy sign, for a request. */
export const LoadingMask = observer(() => {
  // `leave` works apart from its object because the state binds its methods.
  const { visible, canLeave, leave } = loadingMask
  useAsksChild(visible)
  return (
    <div className="loading-mask" data-shown={visible} role="status" aria-label={visible ? '加载中' : undefined}>
      <Spinner turns={visible} />
      {canLeave && <WayOut leave={leave} />}
    </div>
  )
})
