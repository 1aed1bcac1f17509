import { observer } from 'mobx-react-lite'
import { SkeletonCharacterView } from '@/media/animation'
import type { HomeIsland } from './HomeIsland'

/** Moq runs along the path. Far from the next lesson he puts up a flag, which leads back there. */
export const Moq = observer(({ state }: { state: HomeIsland }) => {
  const { moq, wayBack, flagSide } = state
  return (
    <div className="island-moq" style={{ translate: `${moq.x}px`, transitionDuration: `${moq.runMs}ms` }}>
      {wayBack && (
        <button
          type="button"
          className="bare"
          data-way={wayBack}
          data-side={flagSide}
          aria-label="回到当前课程"
          onClick={state.goToCurrentLevel}
        >
          <SkeletonCharacterView skeleton="assets/kiv/spine/back_current/skeleton" animation={['in', 'idle']} />
        </button>
      )}
      <div data-looks-back={moq.looksBack}>
        <SkeletonCharacterView player={moq.player} />
      </div>
    </div>
  )
})
