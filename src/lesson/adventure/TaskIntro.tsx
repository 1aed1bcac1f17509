/*
 * Shows a story task's card for as long as the overlays hold a task. A tap on its button only sets
 * off the leaving animation; the task's `start` is called when that animation ends.
 */
import './taskIntro.css'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { LayoutScreen } from '@/layout'
import type { LessonOverlays, StoryTask } from '../settlement/LessonOverlays'

export const TaskIntro = observer(({ overlays: { task } }: { overlays: LessonOverlays }) =>
  task ? <TaskCard task={task} /> : null,
)

/** Comes out of the middle, and leaves upwards. */
function TaskCard({ task: { title, picture, start } }: { task: StoryTask }) {
  // Other animations end in the same element, so the handler checks the name before it starts the
  // task.
  const [leaves, setLeaves] = useState(false)
  return (
    <div className="layer task-intro" data-leaves={leaves}>
      <div onAnimationEnd={({ animationName }) => animationName === 'task-leaves' && start()}>
        <LayoutScreen
          layout="taskView"
          fit="fitHeight"
          texts={{ text_title: title }}
          pictures={{ comp_image_task: picture }}
          taps={{ comp_btn_开始学习: () => setLeaves(true) }}
        />
      </div>
    </div>
  )
}
