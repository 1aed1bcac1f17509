import { ApiError } from '@/core/net/ApiError'
import { uploadToStorage } from '@/core/net/uploadToStorage'
import { notices } from '@/core/notices'
import { debugLog } from '@/platform/log'
import { pickImageFromGallery } from '@/platform/pickImageFromGallery'

/** Uploads one of the parent's photos, with the token that the page has got for it. Gives what the storage answers. */
export async function uploadPhoto(token: string): Promise<unknown> {
  const file = await pickImageFromGallery()
  if (!file) {
    notices.toast('选择图片错误！')
    return undefined
  }
  try {
    return await uploadToStorage({ token, file })
  } catch (error) {
    if (!(error instanceof ApiError)) throw error
    debugLog('error:::')
    notices.toast('上传失败，请稍后重试')
    return undefined
  }
}
