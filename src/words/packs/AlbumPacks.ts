import { number, object, parse } from 'valibot'
import { goToRoute } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { type AlbumPack, fetchAlbumPacks } from './packsApi'

const albumArgument = object({ albumId: number() })

/** The packs of an album; one after the other opens. */
export class AlbumPacks extends ScreenState {
  packs: AlbumPack[] = []
  chosen?: number = undefined
  /** The locked pack that says no, while it shakes. */
  refused?: number = undefined
  private readonly albumId: number

  /** Given the album, or the home's pack, which names it too. */
  constructor(album: Record<string, unknown>) {
    super()
    this.albumId = parse(albumArgument, album).albumId
  }

  override async load(): Promise<void> {
    this.packs = await this.need(fetchAlbumPacks(this.albumId))
  }

  open(pack: AlbumPack): void {
    if (!isOpen(pack)) {
      this.refuse(pack)
      return
    }
    this.chosen = pack.packTemplateId
    // The child sees what it has chosen.
    this.after(500, () => goToRoute('/beatswords_stage', pack.packTemplateId))
  }

  private refuse(pack: AlbumPack): void {
    void SoundEffectPlayer.instance.playOnce('assets/x/games/sfx/invalid.mp3')
    this.refused = pack.packTemplateId
    this.after(500, () => {
      this.refused = undefined
    })
  }
}

export const isOpen = ({ lockStatus }: Pick<AlbumPack, 'lockStatus'>) => lockStatus === 'UNLOCK'
