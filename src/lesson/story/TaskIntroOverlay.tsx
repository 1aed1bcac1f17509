import './taskIntro.css'
import { observer } from 'mobx-react-lite'
import { useCallback, useState } from 'react'
import { Arriving } from '@/core/screens/Arriving'
import { LayoutScreen } from '@/layout'
import { FlyingStars } from '@/ui/motion/FlyingStars'
import type { LessonOverlays, StoryTask } from '../settlement/LessonOverlays'

export const TaskIntroOverlay = observer(({ overlays: { task } }: { overlays: LessonOverlays }) =>
  task ? <TaskCard task={task} /> : null,
)

/** Comes out of the middle as soon as its picture can be drawn, and leaves upwards. */
function TaskCard({ task: { title, picture, say, start } }: { task: StoryTask }) {
  const [comes, setComes] = useState(false)
  const [leaves, setLeaves] = useState(false)
  const come = useCallback(() => {
    setComes(true)
    say()
  }, [say])
  return (
    <div className="layer task-intro" data-comes={comes} data-leaves={leaves}>
      <span>{comes && <FlyingStars times={2} />}</span>
      <div
        onAnimationEnd={({ animationName }) => {
          if (animationName === 'task-leaves') start()
        }}
      >
        <Arriving onWhole={come}>
          <LayoutScreen
            layout="taskView"
            fit="fitHeight"
            texts={{ text_title: title }}
            pictures={{ comp_image_task: picture }}
            taps={{ comp_btn_开始学习: () => setLeaves(true) }}
          />
        </Arriving>
      </div>
    </div>
  )
}
