import { nullish, string } from 'valibot'
import { api } from '@/core/net/api'
import { print } from '@/platform/log'
import { showQrCodePopup } from '@/ui/qr/showQrCodePopup'

/** A code for a parent's phone, which then hears how the child is getting on. */
export async function showParentSyncQr(): Promise<void> {
  print('家长同步 :::')
  const reply = await api.get('/v1/userStudent/getQyvgzhQrCodeForSay', {}, { result: nullish(string()) })
  const source = reply?.result
  if (source) showQrCodePopup({ source, title1: '扫码关注公众号', title2: '及时了解孩子的学习情况' })
}
