import { buildSettings } from '@/core/buildSettings'
import { notices } from '@/core/notices'
import { loginWithPage } from '@/core/user/loginWithPage'
import { LayoutScreen } from '@/layout'
import { network } from '@/platform/network'
import { showOverlayPopup } from '@/ui/popups/popups'

/** Opens the service's page with a QR code. When a parent has scanned it, the next page contains the sign-in. */
export function openScanLogin(): void {
  if (!network.online) {
    notices.toast('网络异常，请稍后重试')
    return
  }
  showOverlayPopup(
    dismiss => (
      <LayoutScreen
        layout="agreement"
        fit="fitHeight"
        texts={{ title: '扫码登录', close_label: '返回' }}
        taps={{ close: dismiss }}
        nodes={{ words: () => <ScanPage onDone={dismiss} /> }}
      />
    ),
    { backCloses: true },
  )
}

function ScanPage({ onDone }: { onDone: () => void }) {
  return (
    <iframe
      title="扫码登录"
      src={buildSettings.scanLoginPage}
      style={{ width: '100%', height: '100%', border: 0 }}
      onLoad={({ currentTarget: { contentWindow } }) => {
        try {
          if (contentWindow)
            void loginWithPage(contentWindow.location.href, contentWindow.document.body.textContent ?? '', onDone)
        } catch {
          // A page of another company can't be read, and contains no sign-in.
        }
      }}
    />
  )
}
