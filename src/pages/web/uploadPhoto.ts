import { buildSettings } from '@/core/buildSettings'
import { notices } from '@/core/notices'
import { pickPhoto } from '@/platform/pickPhoto'

/** One of the parent's photos, with the token that the page has got for it. Gives what the storage answers. */
export async function uploadPhoto(token: string): Promise<unknown> {
  const photo = await pickPhoto()
  if (!photo) {
    notices.toast('选择图片错误！')
    return undefined
  }
  const body = new FormData()
  body.append('token', token)
  body.append('file', photo)
  const reply = await fetch(buildSettings.storageAddress, { method: 'POST', body }).catch(() => undefined)
  if (reply?.ok) return reply.json()
  notices.toast('上传失败，请稍后重试')
  return undefined
}
