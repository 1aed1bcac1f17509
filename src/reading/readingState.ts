import { childState } from '@/core/user/childState'

class ReadingState {
  /** Whose book was opened last: there the library opens again. */
  lastLesson: number | undefined = undefined
}
export const readingState = childState(ReadingState)
