import { ScreenState } from '@/core/screens/ScreenState'
import { type Album, fetchWordAlbumList } from './packsApi'

/** The page with all word albums. */
export class WordAlbumStage extends ScreenState {
  albums: Album[] = []

  override async load(): Promise<void> {
    this.albums = await this.need(fetchWordAlbumList())
  }
}
