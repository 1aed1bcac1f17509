import { makeAutoObservable } from 'mobx'
import { UserAccount } from './UserAccount'

/** The signed-in child's coins, as its record has them: one for the whole app, for screens to watch. */
export class ScoreNotifier {
  static readonly instance = new ScoreNotifier()

  /** The text about how coins are earned. */
  scoreExplanation = ''

  constructor() {
    makeAutoObservable(this)
  }

  get totalScore(): number {
    return UserAccount.instance.extra?.totalScore ?? 0
  }

  get usedScore(): number {
    return UserAccount.instance.extra?.usedScore ?? 0
  }

  get restScore(): number {
    return UserAccount.instance.extra?.restScore ?? 0
  }
}
