/*
 * Shows the entrance of the gem store, with the wallpaper, music and partner in use and ways into
 * four shops. load() refreshes the store settings in AppState, from which the page draws. open()
 * pushes a shop's route and then refreshes them again, so that the entrance can show what changed.
 */
import { pushRouteByName } from '@/core/routes/mainRouter'
import type { PageLocation } from '@/core/routes/mainRoutes'
import { ScreenState } from '@/core/screens/ScreenState'
import { screen } from '@/core/screens/screen'
import { AppState } from '@/core/startup/AppState'
import { childState } from '@/core/user/childState'
import { refreshStoreSettings } from '@/core/user/refreshStoreSettings'
import { LayoutScreen, wallpaper } from '@/layout'
import { guideVoice } from '@/media/sound/guideVoice'
import { debugLog } from '@/platform/log'
import { ProductPicture } from './cards'
import { gemCount } from './inUse'
import { StorePartner } from './StorePartner'

/** Notes whether the store has welcomed the child, which it does once while the app runs. */
class Welcome {
  isSaid = false
}
const welcome = childState(Welcome)

class GemStoreHomePage extends ScreenState {
  override async load(): Promise<void> {
    await refreshStoreSettings()
    debugLog(`gemStore xxxxx ${JSON.stringify(AppState.instance.storeSettings)}`)
  }

  override start(): void {
    if (welcome.isSaid) return
    // Set before the voice begins, so that another start() while it still speaks stays silent.
    welcome.isSaid = true
    void guideVoice.say('music/guide/07-A.mp3')
  }

  async open(shop: PageLocation): Promise<void> {
    // This order matters: refreshed first, the settings would be read before the shop was even
    // opened.
    await this.own(pushRouteByName(shop))
    await this.ask(refreshStoreSettings())
  }
}

export default screen(GemStoreHomePage, ({ state }) => {
  // Without settings, both values are undefined: the track's picture stays empty and no partner is
  // drawn. Of several chosen pieces, the first one gives the picture.
  const { beatWordsMusics, rhythmPartner } = AppState.instance.storeSettings ?? {}
  return (
    <LayoutScreen
      layout="jewelrystorePack"
      fit="fitHeight"
      texts={{ '101': gemCount() }}
      nodes={{
        theme: () => <ProductPicture path={wallpaper().path} fills />,
        track: () => <ProductPicture path={beatWordsMusics?.[0]?.coverImageUrl} />,
        partner: () => <StorePartner name={rhythmPartner?.nameEn} />,
      }}
      taps={{
        themes: () => state.open('/topicbg_pack'),
        music: () => state.open('/music_pack'),
        partners: () => state.open('/friend_pack'),
        shields: () => state.open('/lxhd_pack'),
      }}
    />
  )
})
