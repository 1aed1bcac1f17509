import { fetchOwnAlbums, type OwnAlbum } from './mineApi'
import { OwnShelf } from './OwnShelf'

/** The page with the child's albums. */
export class WordAlbumPage extends OwnShelf<OwnAlbum> {
  chosen?: number
  protected readonly greeting = { guide: 'albumGuideStep', say: 'music/guide/06-H.mp3' } as const

  async onAlbumTapped(album: OwnAlbum): Promise<void> {
    this.chosen = album.userAlbumId
    await this.visit('/word_pack', { wordPackState: 'pack', params: album })
  }

  protected fetch(page: number) {
    return fetchOwnAlbums(page)
  }
}
