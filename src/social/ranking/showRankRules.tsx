import { LayoutScreen } from '@/layout'
import { appSettings } from '@/platform/settings'
import { showOverlayPopup } from '@/ui/popups/popups'

export const knowsRulesKey = 'show-rank-rule-new'

/** Shows how a child gets to a higher place. The first time, it has a button to confirm that, which calls `onKnown`. */
export function showRankRules(onKnown = () => {}): void {
  const isKnown = appSettings.getFlag(knowsRulesKey) ?? false
  showOverlayPopup(
    dismiss => (
      <LayoutScreen
        layout="rankRules"
        fit="fitHeight"
        shown={{ known: !isKnown, balloons: isKnown, btn_back: isKnown }}
        taps={{
          btn_back: dismiss,
          known: () => {
            appSettings.set(knowsRulesKey, true)
            dismiss()
            onKnown()
          },
        }}
      />
    ),
    { backCloses: isKnown },
  )
}

/** Shows the reason why the child's scores don't count. */
export function showRankNotice(remark: string): void {
  showOverlayPopup(dismiss => (
    <LayoutScreen layout="rankNotice" fit="fitHeight" texts={{ remark }} taps={{ known: dismiss }} />
  ))
}
