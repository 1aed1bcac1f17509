import type { SkeletonPlayer } from './SkeletonPlayer'
import type { PageImage } from './skeleton/CanvasPainter'

/** Turns the leaves of a book whose turning leaf shows the page that is being left. */
export class BookPageTurner {
  page = 0

  constructor(
    private readonly book: SkeletonPlayer,
    /** A picture of the page as the child sees it. */
    private readonly capture: () => Promise<PageImage>,
    private readonly onTurn: (page: number) => void,
  ) {}

  async turnPage(forward: boolean): Promise<void> {
    this.page += forward ? 1 : -1
    if (this.page < 0) {
      this.page = 0
      return
    }
    this.onTurn(this.page)
    await new Promise(requestAnimationFrame)
    await this.applyPageImage()
  }

  async applyPageImage(): Promise<void> {
    this.book.showPicture('page3', await this.capture())
  }
}
