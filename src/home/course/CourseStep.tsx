/*
 * Turns one step of a course into a card: its state, picture and star come from the item, and a
 * tap either opens the step or is refused with the reason for the lock.
 */
import { observer } from 'mobx-react-lite'
import { addressOnHost } from '@/core/startup/serverConfig'
import type { CourseItem } from '@/core/study/courseItem'
import { coverOf } from '@/core/study/studyApi'
import type { Refusal } from '@/ui/motion/Refusal'
import { lockReason, starPictures, stepState } from './cardRules'
import { StepCard } from './StepCard'

const titles = ['接任务', '做任务', '讲任务'] as const

interface CourseStepProps {
  item: CourseItem
  step: 0 | 1 | 2
  refusal: Refusal
  open: () => unknown
}

/** One of the three steps of a course, with the star that it brings. */
export const CourseStep = observer(({ item, step, refusal, open }: CourseStepProps) => {
  const state = stepState(item, step)
  // The mark by which the refusal knows this card, such as "151 0"; the tap and the comparison
  // below must use the same one.
  const name = `${item.courseId} ${step}`
  // The first step has no picture, so its card falls back on the teacher.
  const pictures = [undefined, addressOnHost(coverOf(item)), 'img_step_report']
  return (
    <StepCard
      title={titles[step]}
      state={state}
      picture={pictures[step]}
      star={starPictures(item.stageStar)[step]}
      refused={refusal.of === name}
      onTap={() => (state === 'locked' ? refusal.markInvalid(name, lockReason(item)) : open())}
    />
  )
})
