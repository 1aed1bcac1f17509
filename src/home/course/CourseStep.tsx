import './course.css'
import { observer } from 'mobx-react-lite'
import { serverConfig } from '@/core/startup/serverConfig'
import type { CourseItem } from '@/core/study/studyApi'
import { LayoutScreen, livingClass } from '@/layout'
import { coverOf, starPictures, stepState } from './cardRules'
import type { Refusal } from './Refusal'

const titles = ['接任务', '做任务', '讲任务'] as const

interface Shown {
  item: CourseItem
  step: 0 | 1 | 2
  refusal: Refusal
  open: () => unknown
}

/** One of the three steps of a course, with the star that it brings. */
export const CourseStep = observer(({ item, step, refusal, open }: Shown) => {
  const now = stepState(item, step)
  const name = `${item.courseId} ${step}`
  const mood = now === 'current' ? `current ${livingClass('beats')}` : refusal.of === name ? 'refused' : ''
  const cover = serverConfig.resourceSourceUrl + coverOf(item)
  return (
    <div className={`course-step ${mood}`} data-step={now}>
      <LayoutScreen
        layout="compTask1"
        texts={{ title: titles[step] }}
        pictures={{
          img_step: [undefined, cover, 'img_step_report'][step],
          img_star1: starPictures(item.stageStar)[step],
        }}
        shown={{ current: now === 'current', done: now === 'done', locked: now === 'locked' }}
        taps={{ compTask1: () => (now === 'locked' ? refusal.say(name, item) : open()) }}
      />
    </div>
  )
})
