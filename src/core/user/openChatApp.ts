import { chatApp } from '@/platform/chatApp'
import { appSettings } from '@/platform/settings'
import { notices } from '../notices'

/** True where the device has the chat app; otherwise the parent is told so. */
export async function ensureWeChatInstalled(): Promise<boolean> {
  const installed = await chatApp.installed()
  if (!installed) notices.toast('请先安装微信')
  return installed
}

const agreedKey = 'open_external_app'

/** Asks before the app is left, until the answer was once yes. */
export async function confirmOpenExternalApp(): Promise<boolean> {
  if (appSettings.getFlag(agreedKey)) return true
  const agreed = await notices.confirm('即将离开小团獭KIV,打开外部应用！')
  if (agreed) appSettings.set(agreedKey, true)
  return agreed
}

/**
 * True where the chat app may be opened. Call this before anything leads a child out of the app, or sends something
 * from it.
 */
export const mayOpenChatApp = async (): Promise<boolean> =>
  (await ensureWeChatInstalled()) && (await confirmOpenExternalApp())
