import './settlement.css'
import { observer } from 'mobx-react-lite'
import { LearningResultView } from '@/ui/results/LearningResultView'
import type { Play } from '../player/Play'
import { TaskPostingView } from './TaskPostingView'

/** Beside the teacher. */
export const TaskPostingPanel = observer(({ play: { overlays, ui } }: { play: Play }) => {
  const { dialog = 'tasklist_dialog', board } = overlays
  return board ? <TaskPostingView {...{ board, dialog }} buttons={ui.buttons} /> : null
})

/** Over everything else. */
export const ResultLayer = observer(({ play }: { play: Play }) =>
  play.overlays.result ? (
    <div className="layer">
      <LearningResultView {...play.overlays.result} />
    </div>
  ) : null,
)
