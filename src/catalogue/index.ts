export { type ChallengeMonth, fetchThisMonth } from './challenge/challengeApi'
export {
  type ReadingBookItem,
  readingBookItem,
  type UnitLesson,
  type UnitLessonList,
  unitLesson,
  unitLessonList,
} from './courseModels'
