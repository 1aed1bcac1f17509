/*
 * Lists the music for sale and turns taps into a saved choice. load() fills the tracks, while the
 * chosen ids and the random mode are read from the store settings in AppState and not kept here.
 * choose() and toggleRandom() work out new ids and pass them to save(), which gives putInUse() the
 * new settings and the function that sends them.
 */
import { makeAutoObservable } from 'mobx'
import { notices } from '@/core/notices'
import type { ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { debugLog } from '@/platform/log'
import { fetchProducts, type StoreProduct, setMusic } from './gemStoreApi'
import { putInUse } from './inUse'
import { MusicPreview } from './MusicPreview'
import { chooseTrack, switchRandom } from './musicChoice'
import { offerProduct } from './offerProduct'

/** The music for the rhythm game: all pieces, the child's choice, and the one that it listens to. */
export class MusicShelf {
  tracks: readonly StoreProduct[] = []
  readonly preview = new MusicPreview()

  constructor(private readonly page: ScreenState) {
    makeAutoObservable<this, 'page'>(this, { preview: false, page: false }, { autoBind: true })
  }

  async load(): Promise<void> {
    this.tracks = await this.page.need(fetchProducts('BACKGROUND_MUSIC'))
    debugLog(`post comp_checkbox ${this.randomMode}`)
  }

  get selectedMusicIds(): readonly number[] {
    return AppState.instance.storeSettings?.beatWordsMusicIds ?? []
  }

  get randomMode(): boolean {
    return AppState.instance.storeSettings?.isRandomMode ?? false
  }

  toggleRandom(): Promise<void> {
    // Both arguments come from the mode before the switch: if it is false now, true is used for
    // the ids and saved as the mode.
    return this.save(switchRandom(this.tracks, !this.randomMode), !this.randomMode)
  }

  async choose(track: StoreProduct): Promise<void> {
    if (track.isPurchased) return this.save(chooseTrack(this.selectedMusicIds, track, this.randomMode), this.randomMode)
    // A piece that isn't owned is offered instead of chosen, and its preview or another's stops
    // first.
    this.preview.dispose()
    offerProduct(track, () => void this.page.ask(this.load()))
  }

  /** Saves the choice. The last piece can't be taken away, as the game needs some music. */
  private async save(ids: number[], isRandomMode: boolean): Promise<void> {
    if (!ids.length) return
    notices.toast('仅在节奏模式下生效')
    // The filter keeps the order of the tracks, not of the ids: ids 7, 3 with tracks 3, 5, 7 give
    // pieces 3 and 7.
    const beatWordsMusics = this.tracks.filter(({ productId }) => ids.includes(productId))
    await putInUse({ beatWordsMusicIds: ids, beatWordsMusics, isRandomMode }, () => setMusic(ids, isRandomMode))
  }

  dispose(): void {
    this.preview.dispose()
  }
}
