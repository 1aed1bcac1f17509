import type { CourseItem } from '../study/courseItem'
import { childState } from '../user/childState'
import type { StoreSettings } from '../user/storeSettings'
import { UserAccount } from '../user/UserAccount'

/** What every room may ask about the signed-in child. What only one room needs, that room keeps with `childState`. */
export class AppState {
  static readonly instance = childState(AppState)

  // The tokens live here in memory and, protected, in `platform/secrets`.
  accessToken = ''
  refreshToken = ''
  /** True where the sign-in has ended, by the child or elsewhere; the login page clears this. */
  loginExpired = false
  analyticsSessionId = ''

  /** The course that the child is at, whose scene is behind some pages. */
  currentCourse?: Partial<CourseItem>
  /** The looks that the child has chosen. */
  storeSettings?: StoreSettings

  globalVolume = 0.5
  globalSpeed = 1

  get userId(): number {
    return UserAccount.instance.info?.id ?? 0
  }

  /** A child that is at a beginners' course is a beginner in books and games, too. */
  get isBeginner(): boolean {
    return this.currentCourse?.level === 'enlighten'
  }

  /** The beginning of the key of every setting that belongs to one child. */
  get settingKeyPrefix(): string {
    return `${this.userId}`
  }
}
