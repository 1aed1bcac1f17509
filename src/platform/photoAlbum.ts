import { hostChannel } from './hostChannel'

/** The device's photo album. */
export interface PhotoAlbum {
  /** Saves a picture. False where the parent doesn't allow it. */
  save(picture: Blob, name: string): Promise<boolean>
}

/** A browser downloads the picture, and asks nobody. */
const browser: PhotoAlbum = {
  async save(picture, name) {
    const link = document.createElement('a')
    link.href = URL.createObjectURL(picture)
    link.download = name
    link.click()
    // By then the download has begun.
    setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
    return true
  },
}

export const photoAlbum: PhotoAlbum = hostChannel.photoAlbum ?? browser
