import './settlement.css'
import { observer } from 'mobx-react-lite'
import { type ReactNode, useCallback, useState } from 'react'
import { Arriving } from '@/core/screens/Arriving'
import { LearningResultView } from '@/ui/results/LearningResultView'
import type { Play } from '../player/Play'
import { TaskPostingView } from './TaskPostingView'

/** The board that the teacher shows beside her: each one is lifted out before the next comes. */
export const TaskPostingPanel = observer(({ play: { overlays, ui } }: { play: Play }) => {
  const { dialog = 'tasklist_dialog', board } = overlays
  const [shown, setShown] = useState({ dialog, board })
  const leaves = shown.board !== board || shown.dialog !== dialog
  const showNext = () => setShown({ dialog, board })
  if (leaves && !shown.board) showNext()
  return shown.board ? (
    <Hanging key={shown.dialog} leaves={leaves} onGone={showNext}>
      <TaskPostingView board={shown.board} dialog={shown.dialog} buttons={ui.buttons} />
    </Hanging>
  ) : null
})

interface Hung {
  children: ReactNode
  leaves: boolean
  onGone: () => void
}

/** Drops in from above as soon as all of it can be drawn. */
function Hanging({ children, leaves, onGone }: Hung) {
  const [comes, setComes] = useState(false)
  const come = useCallback(() => setComes(true), [])
  return (
    <div
      className="task-panel"
      data-comes={comes}
      data-leaves={leaves}
      onAnimationEnd={({ animationName }) => {
        if (animationName === 'panel-lifts') onGone()
      }}
    >
      <Arriving onWhole={come}>{children}</Arriving>
    </div>
  )
}

/** The result of the lesson, over everything else. */
export const ResultLayer = observer(({ play }: { play: Play }) =>
  play.overlays.result ? (
    <div className="layer">
      <LearningResultView {...play.overlays.result} />
    </div>
  ) : null,
)
