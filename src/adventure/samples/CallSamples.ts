/*
 * Walks through the sample pages in a ring, with a real `Call` playing them. Turning by hand and
 * the call's own `next` and `lost` all end in `go`, which moves the index and enters the page
 * there. Entering first opens the part of the page and then the page itself, and gives up if the
 * child has turned on meanwhile.
 */
import { popCurrentPage } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { Call } from '../call/Call'
import type { NavDirection } from './ClassicNavBar'
import { openTrialLesson, type SamplePage, sampleLesson, samplePageAt, samplePages } from './samplePages'

/** A test page with each kind of page beside Jim, one after the other. */
export class CallSamples extends ScreenState {
  pages = samplePages
  index = 0
  /**
   * Grows with each answer and isn't emptied when the pages are turned or start again from the
   * first.
   */
  answered: boolean[] = []
  readonly call = new Call(sampleLesson, {
    next: () => this.go(1),
    lost: () => this.go(1),
    answered: right => this.note(right),
  })

  constructor(kind?: string) {
    super()
    // An unknown or missing kind gives -1 from `findIndex`, which becomes 0, the first page.
    this.index = Math.max(
      0,
      samplePages.findIndex(({ type }) => type === kind),
    )
  }

  get page(): SamplePage {
    return samplePageAt(this.index)
  }

  override start(): void {
    // The trial lesson has to be at hand before `enter` shows cards, because they find their
    // pictures through it.
    openTrialLesson()
    this.atRelease('switches', SoundEffectPlayer.instance.coverMusic())
    this.atRelease('players', () => this.call.dispose())
    void this.enter()
  }

  turn(direction: NavDirection): void {
    this.go(direction === 'next' ? 1 : -1)
  }

  private go(by: number): void {
    // The length is added because `%` keeps the minus sign: with 10 pages, going back from 0 gives
    // (0 - 1 + 10) % 10 = 9.
    this.index = (this.index + by + this.pages.length) % this.pages.length
    void this.enter()
  }

  private note(right: boolean): void {
    this.answered.push(right)
  }

  private async enter(): Promise<void> {
    const { page, call } = this
    const plays = await this.own(call.openPart(page.part))
    // The page may have been turned while the part was opening; then a later `enter` is in charge,
    // and this one must not show its old page.
    if (this.page !== page) return
    if (plays) void call.enterPage(page)
    else popCurrentPage()
  }
}
