import { AppState } from '../startup/AppState'

/**
 * For a lesson or a game: how kindly its readings are judged depends on its own course alone, and afterwards whatever lies
 * below, such as a beginner's book, is judged as before.
 */
export async function judgedApart<T>(play: () => Promise<T>): Promise<T> {
  const state = AppState.instance
  const { currentCourse, userId } = state
  state.currentCourse = undefined
  try {
    return await play()
  } finally {
    // Who has signed out leaves no course behind.
    if (state.userId === userId) state.currentCourse = currentCourse
  }
}
