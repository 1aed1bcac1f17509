import { object } from 'valibot'
import { inBackground, type RequestOptions } from '@/core/net/ApiClient'
import { api, formApi } from '@/core/net/api'
import { flagOrFalse, optionalText } from '@/core/net/fields'
import { debugLog } from '@/platform/log'
import { showQrCodePopup } from '@/ui/qr/showQrCodePopup'

/** Fetches the QR code that leads a parent's phone to the official account. */
export const fetchFollowCode = (options: RequestOptions = {}) =>
  api.get('/v1/userStudent/getQyvgzhQrCodeForSay', {}, { offline: 'giveUp', ...options, result: optionalText })

/** Shows a QR code with which parents get reports about their child on their phone. */
export async function showParentSyncQr(): Promise<void> {
  debugLog('家长同步 :::')
  const source = (await fetchFollowCode())?.result
  if (source) showQrCodePopup({ source, title1: '扫码关注公众号', title2: '及时了解孩子的学习情况' })
}

const follows = object({ isBinding: flagOrFalse, qrcodeUrl: optionalText })

/** Offers parents the report of a test through the official account, where they don't follow that yet. */
export async function checkOfficialAccountBinding(): Promise<void> {
  const reply = await formApi.get('/v1/wechat/qyvGzh', {}, { ...inBackground, result: follows })
  const { isBinding, qrcodeUrl } = reply?.result ?? {}
  if (!isBinding && qrcodeUrl)
    showQrCodePopup({ source: qrcodeUrl, title1: '扫码关注公众号', title2: '及时获取测试报告' })
}
