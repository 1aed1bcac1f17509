/*
 * Chooses the page behind a card and hands its course item on unchanged, so whoever opens it
 * needn't know which of the two appears.
 */
import type { ScreenProps } from '@/core/screens/screen'
import { type CourseItem, isAdventure } from '@/core/study/courseItem'
import AdventureMapScreen from './AdventureMapScreen'
import LessonStageBoardScreen from './LessonStageBoardScreen'

/** Beginners have adventures behind their cards, everybody else courses. */
export default function CourseScreen({ args }: ScreenProps<CourseItem>) {
  const Screen = isAdventure(args) ? AdventureMapScreen : LessonStageBoardScreen
  return <Screen args={args} />
}
