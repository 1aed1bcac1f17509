import { fetchProfileSettings } from '@/core/user/profileSettings'
import { showQrCodePopup } from './showQrCodePopup'

/** Shows the QR code by which a parent's phone reaches a teacher. */
export async function showTeacherCode(title1: string, title2: string): Promise<void> {
  const settings = (await fetchProfileSettings())?.result
  if (settings) showQrCodePopup({ source: settings.kefuInfo?.qrCodeUrl ?? '', title1, title2 })
}
