import { parse } from 'valibot'
import type { ScreenProps } from '@/core/screens/screen'
import { courseItem, isAdventure } from '@/core/study/studyApi'
import AdventureStageScreen from './AdventureMapScreen'
import CourseStepsScreen from './LessonStageBoardScreen'

/** Beginners have adventures behind their cards, everybody else courses. */
export default function CourseScreen({ args }: ScreenProps) {
  const Screen = isAdventure(parse(courseItem, args)) ? AdventureStageScreen : CourseStepsScreen
  return <Screen args={args} />
}
