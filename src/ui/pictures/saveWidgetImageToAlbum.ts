import { notices } from '@/core/notices'
import { ensureAlbumPermission } from '@/core/permissions'
import { photoAlbum } from '@/platform/photoAlbum'
import { captureImagePng } from './captureWidgetAsPng'

const mostTries = 2

/** Saves a view as a picture among the parent's photos. */
export async function saveWidgetImageToAlbum(view: HTMLElement, name: string): Promise<void> {
  await savePicture(await captureImagePng(view), name)
}

/** Saves a picture. Where the app may not write to the photos, the parent is asked, and it is tried once more. */
export async function savePicture(picture: Blob, name: string): Promise<void> {
  for (let tries = 0; tries < mostTries; tries++) {
    if (await photoAlbum.save(picture, name)) {
      notices.toast('成功保存到相册中')
      return
    }
    notices.toast('保存失败,请确认开启相册权限！')
    await ensureAlbumPermission()
  }
}
