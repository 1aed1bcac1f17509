/*
 * Turns the number of due words into what the partner shows: call takes the number, and say paints
 * the texts onto the figure and then plays the matching animations. The owner must call dispose,
 * which also disposes of the figure.
 */
import { AppState } from '@/core/startup/AppState'
import { reviewPartner } from '@/media/animation'
import { debugLog } from '@/platform/log'
import { type PaintedWords, wordsInRegion } from './wordsInRegion'

const news = (words: string, colour = 'text/brown'): PaintedWords => ({ words, style: '中号文字', colour })
const review = (colour: string) => wordsInRegion([[{ words: '复 习', style: '小标题_粗', colour }]], 80)

/** The rhythm partner on the home pages of words: it calls the child when words are due for a review. */
export class ReviewPartner {
  readonly figure = reviewPartner(AppState.instance.storeSettings?.rhythmPartner?.nameEn ?? undefined)
  private due?: number

  /**
   * The same number again changes nothing, so a refreshed page doesn't restart the animation. The
   * first call goes through even with 0, since due is undefined until then.
   */
  call(due: number): void {
    if (due === this.due) return
    this.due = due
    void this.say(due)
  }

  dress(partner: string): void {
    this.figure.wear(partner)
  }

  dispose(): void {
    this.figure.dispose()
  }

  private async say(due: number): Promise<void> {
    debugLog('loadspines')
    const count = [news('注意有'), news(` ${due} `, '1辅助色'), news('个')]
    await this.figure.paintRegions({
      text: wordsInRegion([count, [news('单词想逃跑')]], 130),
      button_text: review('qswz&qipao'),
      review_s_text: review('text/brown'),
    })
    debugLog('onInitialized: build animation')
    // With 0 due the names end in "_s", as in "review/review_s"; with 3 they have no ending.
    const calm = due ? '' : '_s'
    await this.figure.playInTurn(`review/in_out_review${calm}`, `review/review${calm}`)
  }
}
