import type { ReactNode } from 'react'
import { serverConfig } from '@/core/startup/serverConfig'
import { LayoutScreen } from '@/layout'
import { showOverlayPopup } from '../popups/popups'
import { showToast } from '../toasts/toasts'

interface QrCodePopup {
  /** The address of the code's picture. Where it is empty, the parent is told that there is no code. */
  source: string
  /** Draws the code where `source` is what it says, and no picture. */
  draw?: (source: string) => ReactNode
  title1: string
  title2: string
}

/** Shows a QR code for a parent's phone; a tap anywhere closes it. Does nothing while an app store checks the app. */
export function showQrCodePopup({ source, draw, title1, title2 }: QrCodePopup): void {
  if (serverConfig.reviewMode) return
  if (!source) {
    showToast('二维码加载失败!')
    return
  }
  showOverlayPopup(
    dismiss => (
      <LayoutScreen
        layout="scanQrcode"
        fit="fitHeight"
        texts={{ title_1: title1, title_2: title2 }}
        taps={{ 'scanQrcode~noAction': dismiss }}
        nodes={{
          comp_qrcode: () => (
            <div style={{ height: '100%', overflow: 'hidden', borderRadius: 30 }}>
              {draw?.(source) ?? <img src={source} alt="二维码" width="100%" height="100%" />}
            </div>
          ),
        }}
      />
    ),
    { backCloses: true },
  )
}
