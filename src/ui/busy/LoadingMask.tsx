import './busy.css'
import { observer } from 'mobx-react-lite'
import { isLoadingMaskShown } from './loadingMask'

const paws = Array.from({ length: 8 }, (_, index) => index)

/** The small busy sign, for a request. */
export const LoadingMask = observer(() => {
  const shown = isLoadingMaskShown()
  return (
    <div className="loading-mask" data-shown={shown} role="status" aria-label={shown ? '加载中' : undefined}>
      <div className="spinner">
        {paws.map(paw => (
          <i key={paw} style={{ rotate: `${paw * 45}deg`, animationDelay: `${(paw - 8) * 100}ms` }} />
        ))}
      </div>
    </div>
  )
})
