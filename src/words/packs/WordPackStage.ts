import { number, object, parse } from 'valibot'
import { goToRoute } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { Refusal } from '@/ui/motion/Refusal'
import { type AlbumPack, fetchAlbumPacks, isOpen } from './packsApi'

const albumArgument = object({ albumId: number() })

/** The packs of an album; one after the other opens. */
export class WordPackStage extends ScreenState {
  packs: AlbumPack[] = []
  chosen?: number = undefined
  readonly refusal = new Refusal(this)
  private readonly albumId: number

  /** `album` is the album, or the home's pack, which also names it. */
  constructor(album: Record<string, unknown>) {
    super()
    this.albumId = parse(albumArgument, album).albumId
  }

  override async load(): Promise<void> {
    this.packs = await this.need(fetchAlbumPacks(this.albumId))
  }

  onPackTapped(pack: AlbumPack): void {
    if (!isOpen(pack)) {
      this.refusal.say(pack.packTemplateId)
      return
    }
    const isFirst = this.chosen === undefined
    this.chosen = pack.packTemplateId
    // The child sees its choice for a moment, and may still choose another pack.
    if (isFirst) this.after(500, () => goToRoute('/beatswords_stage', this.chosen))
  }
}
