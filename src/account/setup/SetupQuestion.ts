import { popCurrentPage, replaceRoute } from '@/core/routes/mainRouter'
import { preloadScreen } from '@/core/routes/screenRegister'
import { ScreenState } from '@/core/screens/ScreenState'
import { profileSetup } from '@/core/user/profileSetup'
import { UserAccount } from '@/core/user/UserAccount'
import { preloadLayouts } from '@/layout'
import { debugLog } from '@/platform/log'
import { type Occasion, pageAfter, pageBefore, questionsFrom, type SetupPage } from './setupRules'

function occasionNow(): Occasion {
  const { inNewUserSetup: newUser, setupChainPending: chain } = profileSetup
  // Whoever comes back from its birthday to the questions before it has a name by now.
  return { newUser, chain, edits: !chain && Boolean(UserAccount.instance.student.name) }
}

/** A page that shows all questions itself, one after the other. */
export interface SetupHost {
  canLeave: boolean
  /** The question that is shown now. */
  question?: SetupQuestion
  next(): void
}

/** A question about the child. The answer is saved when the child goes on, and the next question takes its place. */
export abstract class SetupQuestion extends ScreenState {
  protected abstract readonly page: SetupPage
  protected readonly occasion = occasionNow()
  private keeping = false

  constructor(readonly host?: SetupHost) {
    super()
  }

  abstract get answered(): boolean

  /** False for a new child, who answers all questions before anything else. */
  get canLeave(): boolean {
    return this.host?.canLeave ?? !this.occasion.newUser
  }

  /** The dots that tell how far the child is: others than drawn for a guest, who is asked only the first questions. */
  get steps(): { steps?: boolean; steps_of_2?: boolean; steps_of_3?: boolean } {
    if (this.host || this.occasion.newUser) return {}
    const { length } = questionsFrom('/Sex_stage', this.occasion)
    return { steps: false, steps_of_2: length === 2, steps_of_3: length === 3 }
  }

  /** Saves the answer. False where that failed: then the question stays. */
  protected abstract keep(): boolean | Promise<boolean>

  override start(): void {
    if (this.host) this.host.question = this
    const next = this.next()
    if (next) preloadScreen(next)
    if (!this.occasion.newUser) return
    // All questions are loaded with the first one, so that a connection which goes meanwhile doesn't matter.
    preloadLayouts('NameStage', 'BirthdayStage', 'AgeStage', 'EnglevelStage', 'PurposeStage')
    if (next) return
    preloadScreen('/LearnStart_stage')
    preloadLayouts('learnStart1', 'learnStart2', 'learnStart3')
  }

  override back(): boolean {
    const before = !this.host && pageBefore(this.page, this.occasion)
    if (before) replaceRoute(before)
    return Boolean(before)
  }

  async goOn(): Promise<void> {
    if (!this.answered || this.keeping) return
    this.keeping = true
    try {
      if (!(await this.ask(Promise.resolve(this.keep())))) return
      if (this.host) return this.host.next()
      const next = this.next()
      if (!next) return this.finish()
      debugLog(`replace ${next}`)
      replaceRoute(next)
    } finally {
      this.keeping = false
    }
  }

  private next(): SetupPage | undefined {
    return pageAfter(this.page, this.occasion)
  }

  /** Closes the page after the last question, with the result true. */
  protected finish(): void {
    popCurrentPage(true)
  }
}
