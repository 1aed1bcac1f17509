import { limitFramesToOurs } from '@/core/isOurs'
import { notices } from '@/core/notices'
import { ScreenState } from '@/core/screens/ScreenState'
import { network } from '@/platform/network'
import { type PageChannels, PagePort } from '@/platform/pagePort'

const timeoutMs = 10_000
const moreEachTryMs = 2000

/** A page from our own web servers, which plays in a frame. What it may ask of the app are its channels. */
export abstract class EmbeddedWebPage extends ScreenState {
  address = ''
  /** The page has said nothing for long, or that it can't be shown: another try is offered, and the way out. */
  isLate = false
  tries = 0
  /** True once the page has come. Until then the one before it stays in sight. */
  isThere = false
  protected port?: PagePort = undefined
  private endWait = () => {}

  protected abstract channels(): PageChannels

  /** Called when the page stands in its frame, and again when it has gone to another of its pages. */
  protected greet(): void {}

  override start(): void {
    limitFramesToOurs()
    this.atRelease('switches', () => this.endWait())
    this.listening(network.watch(online => online && !this.isThere && this.retry()))
    this.awaitPage()
  }

  /** Loads the page; `frame` is new with every try. */
  begin(frame: HTMLIFrameElement): () => void {
    const port = new PagePort(frame, { ready: this.arrived, lost: this.giveUp, ...this.channels() }, this.greet)
    this.port = port
    return () => port.dispose()
  }

  retry(address = this.address): void {
    this.address = address
    this.tries++
    this.endWait()
    this.awaitPage(notices.showLoadingMask())
  }

  protected arrived(): void {
    this.isThere = true
    this.isLate = false
    this.endWait()
  }

  private giveUp(): void {
    this.isLate = true
    this.endWait()
  }

  private awaitPage(hideBusySign = () => {}): void {
    const forget = this.after(timeoutMs + this.tries * moreEachTryMs, this.giveUp)
    this.endWait = () => {
      forget()
      hideBusySign()
    }
  }
}
