import { ApiError } from '@/core/net/ApiError'
import { notices } from '@/core/notices'
import { popCurrentPage, replaceRoute } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { pageAfter, pageBefore, type SetupPage } from './setupRules'

/** One question about the child. The answer is kept when the child goes on, and the next question takes this place. */
export abstract class SetupQuestion extends ScreenState {
  protected abstract readonly page: SetupPage
  /** A new child answers all questions before anything else. */
  readonly canLeave = !AppState.instance.inNewUserSetup
  /** A child with a name comes from its profile, to change one answer. */
  protected edits = Boolean(AppState.instance.stuInfo.name)
  private keeping = false

  abstract get answered(): boolean

  /** False: the answer couldn't be kept, and the question stays. */
  protected abstract keep(): boolean | Promise<boolean>

  override start(): void {
    void notices.playCloudOutTransition()
  }

  override back(): boolean {
    const before = AppState.instance.inNewUserSetup && pageBefore(this.page)
    if (before) replaceRoute(before)
    return Boolean(before)
  }

  async goOn(): Promise<void> {
    if (!this.answered || this.keeping) return
    this.keeping = true
    try {
      if (!(await this.own(Promise.resolve(this.keep())))) return
      const next = this.next()
      if (next) replaceRoute(next)
      else this.finish()
    } catch (error) {
      // The parent has been told why the answer isn't kept.
      if (!(error instanceof ApiError)) throw error
    } finally {
      this.keeping = false
    }
  }

  protected next(): string | undefined {
    const { inNewUserSetup: newUser, setupChainPending: chain } = AppState.instance
    return pageAfter(this.page, { newUser, edits: this.edits, chain })
  }

  /** Whoever asked for an answer has it. */
  protected finish(): void {
    popCurrentPage(true)
  }
}
