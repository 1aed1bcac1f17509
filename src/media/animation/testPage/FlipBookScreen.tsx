/*
 * Shows a book whose leaf turns at each click, with numbered colour pages drawn on canvases.
 * Opening n carries the pictures 2n and 2n + 1; they are set before the book idles, and again
 * after each completed turn.
 */
import { ScreenState } from '@/core/screens/ScreenState'
import { screen } from '@/core/screens/screen'
import { BookPageTurner } from '../BookPageTurner'
import { SkeletonCharacterView } from '../SkeletonCharacterView'
import { SkeletonPlayer } from '../SkeletonPlayer'
import './skeletonTest.css'

const pages = ['#f44336', '#ffeb3b', '#2196f3', '#4caf50']

/** A test page that turns the leaves of a book with four easily told pages. */
class FlipBook extends ScreenState {
  readonly book = this.holding(new SkeletonPlayer('assets/x/spine/book/book', { animation: 'idle' }))
  /**
   * The first callback gives picture 2n - 1, the right-hand one of the opening before n.
   */
  private readonly turner = new BookPageTurner(
    this.book,
    async () => pagePicture(this.turner.page * 2 - 1),
    opened => {
      this.book.showPicture('page4', pagePicture(opened * 2))
      this.book.showPicture('page2', pagePicture(opened * 2 + 1))
    },
  )

  override async start(): Promise<void> {
    // The font must be there before the first picture is drawn, since a canvas doesn't redraw its
    // text when a font arrives later.
    await Promise.all([this.book.loaded, document.fonts.load('500 200px ResourceHanRoundedCN')])
    this.lieOpen()
  }

  async turn(): Promise<void> {
    await this.turner.turnPage(true)
    // The book lies open again only where `own` gives a truthy result for the finished animation.
    if (await this.own(this.book.play('pagedown'))) this.lieOpen()
  }

  private lieOpen(): void {
    this.book.showPicture('page1', pagePicture(this.turner.page * 2))
    this.book.showPicture('page2', pagePicture(this.turner.page * 2 + 1))
    void this.book.play('idle', true)
  }
}

function pagePicture(index: number): OffscreenCanvas {
  // The four pages repeat without end: index 5 gives 5 % 4 = 1, the yellow page with the number 2.
  const page = index % pages.length
  const canvas = new OffscreenCanvas(800, 1000)
  const context = canvas.getContext('2d')
  if (!context) return canvas
  context.fillStyle = pages[page] ?? ''
  context.fillRect(0, 0, 800, 1000)
  context.fillStyle = page === 1 ? 'black' : 'white'
  context.font = '500 200px ResourceHanRoundedCN'
  context.textAlign = 'center'
  context.fillText(`pagd${page + 1}`, 400, 560)
  return canvas
}

export default screen(FlipBook, ({ state }) => (
  <main className="skeleton-test" onClick={state.turn}>
    <SkeletonCharacterView player={state.book} />
  </main>
))
