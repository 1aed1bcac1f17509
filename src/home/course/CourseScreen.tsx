import type { ScreenProps } from '@/core/screens/screen'
import { type CourseItem, isAdventure } from '@/core/study/courseItem'
import AdventureStageScreen from './AdventureMapScreen'
import CourseStepsScreen from './LessonStageBoardScreen'

/** Beginners have adventures behind their cards, everybody else courses. */
export default function CourseScreen({ args }: ScreenProps<CourseItem>) {
  const Screen = isAdventure(args) ? AdventureStageScreen : CourseStepsScreen
  return <Screen args={args} />
}
