import { pushRouteByName } from '@/core/routes/mainRouter'
import { serverConfig } from '@/core/startup/serverConfig'
import { LayoutScreen } from '@/layout'
import { openActivitiesCenter } from '@/pages'
import { useAsksChild } from '@/ui/asksChild'
import { runIfPhoneBound } from '@/ui/popups/bindPhone'

/**
 * The panel behind the gear, with the ways to the settings, the older screens and the campaigns. A tap beside it closes
 * it.
 */
export function SettingsPanel({ close }: { close: () => void }) {
  useAsksChild()
  return (
    <div style={{ position: 'absolute', inset: 0 }}>
      <LayoutScreen
        layout="settingStage"
        fit="fitHeight"
        shown={{ frame_1171279447: !serverConfig.reviewMode, frame_1171278726: !serverConfig.reviewMode }}
        taps={{
          'settingStage~noAction': close,
          'frame_1171278486~noAction': () => {},
          frame_1171279094: () => pushRouteByName('/Setting_stage', 3),
          frame_1171279447: () => runIfPhoneBound(() => pushRouteByName('/kiv', { initRoute: '/' })),
          frame_1171278726: () => runIfPhoneBound(openActivitiesCenter),
        }}
      />
    </div>
  )
}
