import './busy.css'
import { observer } from 'mobx-react-lite'
import { loadingMask } from './LoadingMaskState'
import { WayOut } from './WayOut'

const paws = Array.from({ length: 8 }, (_, index) => index)

/** The small busy sign, for a request. */
export const LoadingMask = observer(() => {
  const { visible, canLeave, leave } = loadingMask
  return (
    <div className="loading-mask" data-shown={visible} role="status" aria-label={visible ? '加载中' : undefined}>
      <div className="spinner">
        {paws.map(paw => (
          <i key={paw} style={{ rotate: `${paw * 45}deg`, animationDelay: `${(paw - 8) * 100}ms` }} />
        ))}
      </div>
      {canLeave && <WayOut leave={leave} />}
    </div>
  )
})
