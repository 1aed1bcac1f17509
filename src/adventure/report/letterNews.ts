import { childSettings } from '@/core/user/childSettings'
import { childState } from '@/core/user/childState'

/** The letters that the child hasn't opened yet. */
class LetterNews {
  private newLetters: Readonly<Record<number, boolean>> = {}

  /** Notes the letter of a finished lesson, unless it was noted before. */
  note(lessonId: number): void {
    if (childSettings.getNumber(keyOf(lessonId)) === undefined) this.set(lessonId, true)
  }

  has(lessonId: number): boolean {
    return this.newLetters[lessonId] ?? childSettings.getNumber(keyOf(lessonId)) === 1
  }

  opened(lessonId: number): void {
    this.set(lessonId, false)
  }

  private set(lessonId: number, isNew: boolean): void {
    childSettings.set(keyOf(lessonId), isNew ? 1 : 0)
    this.newLetters = { ...this.newLetters, [lessonId]: isNew }
  }
}
export const letterNews = childState(LetterNews)

const keyOf = (lessonId: number) => `lesson_${lessonId}`
