import { goToRoute } from '@/core/routes/mainRouter'
import type { PageArguments } from '@/core/routes/mainRoutes'
import { ScreenState } from '@/core/screens/ScreenState'
import { Refusal } from '@/ui/motion/Refusal'
import { type AlbumPack, fetchAlbumPacks, isOpen } from './packsApi'

/** The page with the packs of an album, which open one after the other. */
export class WordPackStage extends ScreenState {
  packs: AlbumPack[] = []
  chosen?: number
  readonly refusal = new Refusal(this)

  /** `album` is an album, or the pack of the word area's home, which also names its album. */
  constructor(private readonly album: PageArguments['/wordspack_stage']) {
    super()
  }

  override async load(): Promise<void> {
    this.packs = await this.need(fetchAlbumPacks(this.album.albumId))
  }

  onPackTapped(pack: AlbumPack): void {
    if (!isOpen(pack)) {
      this.refusal.markInvalid(pack.packTemplateId)
      return
    }
    const isFirst = this.chosen === undefined
    this.chosen = pack.packTemplateId
    // The page stays for a moment, so that the child sees its choice and can change it.
    if (isFirst) this.after(500, () => goToRoute('/beatswords_stage', this.chosen))
  }
}
