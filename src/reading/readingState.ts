import { studyState } from '@/core/study/studyState'
import { childState } from '@/core/user/childState'
import { UserAccount } from '@/core/user/UserAccount'
import { type OfLesson, opensWith } from './library/libraryRules'

class ReadingState {
  /** The lesson whose book was opened last: the library opens there again. */
  lastLesson: number | undefined = undefined
}
export const readingState = childState(ReadingState)

/** The last lesson that has books and songs. */
const allLessons = 150

/** Whether a book, story or song is open: all are up to the child's next lesson, whatever the server counts as open. */
export function isOpen(item: OfLesson): boolean {
  const { maxLessonId } = UserAccount.instance.student
  const { fmAmount, lessonId } = studyState.counts
  const opened = (maxLessonId ?? 0) >= allLessons ? allLessons : Math.max(fmAmount ?? 0, lessonId ?? 1)
  return opensWith(item, opened)
}
