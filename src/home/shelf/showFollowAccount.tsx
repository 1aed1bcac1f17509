/*
 * Fetches the code to scan and shows it in a popup with ways to close it or go on to the gift.
 */
import { mayFail } from '@/core/net/mayFail'
import { LayoutScreen } from '@/layout'
import { fetchFollowCode, openGiftMiniProgram } from '@/social'
import { showOverlayPopup } from '@/ui/popups/popups'

/** Asks parents to follow the app's account, where there is a code to scan. */
export async function showFollowAccount(): Promise<void> {
  // A failed request and an empty reply end alike: no popup, and no error for the caller.
  const code = (await mayFail(fetchFollowCode({ loading: false })))?.result
  if (!code) return
  showOverlayPopup(
    dismiss => (
      <LayoutScreen
        layout="followAccount"
        fit="fitHeight"
        taps={{
          close: dismiss,
          // The popup is closed first, so it no longer lies over the page when the child's parents
          // come back.
          gift: () => {
            dismiss()
            return openGiftMiniProgram(2)
          },
        }}
        nodes={{ code: () => <img src={code} alt="二维码" width="100%" height="100%" /> }}
      />
    ),
    { backCloses: true },
  )
}
