import { limitFramesToOurs } from '@/core/isOurs'
import { notices } from '@/core/notices'
import { ScreenState } from '@/core/screens/ScreenState'
import { watchLostFrames } from '@/platform/framePolicy'
import { network } from '@/platform/network'
import { type PageChannels, PagePort } from '@/platform/pagePort'
import { hasPage } from './hasPage'

const timeoutMs = 10_000
/** How long a loaded page may take to answer, until it counts as one that doesn't know the app. */
const silentMs = 1500
const moreEachTryMs = 2000

/** A page of our own web servers in a frame. It can only ask the app for what its channels offer. */
export abstract class EmbeddedWebPage extends ScreenState {
  address = ''
  /**
   * True where the web page doesn't report that it is ready, or reports a failure: then the child can try again, or
   * leave.
   */
  isLate = false
  tries = 0
  /** True once the web page is ready. Until then the app's page before it stays in sight. */
  isThere = false
  /** True for a page that doesn't know the app's channels: it can't close itself. */
  isStranger = false
  protected port?: PagePort
  private endWait = () => {}

  protected abstract channels(): PageChannels

  /** Called when the web page is loaded, and again when it has gone to another of its pages. */
  protected injectPageValues(): void {}

  /** Called when the web page has led to another server, and the frame is empty. */
  protected wentElsewhere(): void {
    this.closePage()
  }

  override start(): void {
    limitFramesToOurs()
    this.listening(watchLostFrames(() => this.wentElsewhere()))
    this.atRelease('switches', () => this.endWait())
    this.listening(
      network.watch(online => {
        if (online && !this.isThere) this.retry()
      }),
    )
    this.restartLoadTimeout()
  }

  /** Connects the frame of the web page; each try has a new frame. */
  begin(frame: HTMLIFrameElement): () => void {
    const port = new PagePort(frame, { ready: this.arrived, lost: this.giveUp, ...this.channels() }, this.greet)
    this.port = port
    return () => port.dispose()
  }

  private greet(): void {
    this.injectPageValues()
    this.after(silentMs, () => void this.showStranger())
  }

  /**
   * Shows a page that doesn't tell when it is ready. Browsers also load something where a page can't be had, so the
   * server is asked whether it is there.
   */
  private async showStranger(): Promise<void> {
    if (this.isThere || this.port?.isAnswered) return
    const isFound = await this.own(hasPage(this.address))
    // The page may have answered meanwhile.
    if (this.isThere || this.port?.isAnswered) return
    if (isFound) {
      this.arrived()
      this.isStranger = true
    } else {
      this.giveUp()
    }
  }

  retry(address = this.address): void {
    this.address = address
    this.tries++
    this.endWait()
    this.restartLoadTimeout(notices.showLoadingMask())
  }

  protected arrived(): void {
    this.isThere = true
    this.isLate = false
    this.isStranger = false
    this.endWait()
  }

  private giveUp(): void {
    this.isLate = true
    this.endWait()
  }

  private restartLoadTimeout(hideBusySign = () => {}): void {
    const forget = this.after(timeoutMs + this.tries * moreEachTryMs, this.giveUp)
    this.endWait = () => {
      forget()
      hideBusySign()
    }
  }
}
