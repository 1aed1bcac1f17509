import { fetchProfileSettings } from '@/core/user/profileSettings'
import { showQrCodePopup } from './showQrCodePopup'

/** Shows the QR code by which a parent's phone reaches a teacher. The server names the address to which it leads. */
export async function showTeacherCode(title1: string, title2: string): Promise<void> {
  const [{ QrCode }, reply] = await Promise.all([import('./QrCode'), fetchProfileSettings()])
  const settings = reply?.result
  if (!settings) return
  const draw = (address: string) => <QrCode content={address} />
  showQrCodePopup({ source: settings.kefuInfo?.qrCodeUrl ?? '', draw, title1, title2 })
}
