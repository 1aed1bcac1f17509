/*
 * Shows the music store, with the list of tracks, the random mode and, where there is room, a
 * shopkeeper. The page holds one MusicShelf, which its load() fills while the settings are fetched
 * alongside. The switch calls the shelf directly.
 */
import { ScreenState } from '@/core/screens/ScreenState'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { debugLog } from '@/platform/log'
import { fetchSettings } from './gemStoreApi'
import { gemCount } from './inUse'
import { TrackList } from './lists'
import { MusicShelf } from './MusicShelf'

class MusicStorePage extends ScreenState {
  readonly shelf = this.holding(new MusicShelf(this))

  override async load(): Promise<void> {
    await Promise.all([this.shelf.load(), fetchSettings()])
  }

  override start(): void {
    debugLog(`post comp_checkbox ${this.shelf.randomMode}`)
    this.atRelease('switches', SoundEffectPlayer.instance.coverMusic())
  }
}

/**
 * Divides the free width to scale the shopkeeper, with 1 as the limit: a width of 405 gives 0.75,
 * and 600 gives 1. At 300 or less he is left out.
 */
const shopkeeperWidth = 540
/** The width that the shopkeeper needs, in design pixels: where there is less, he isn't shown. */
const shopkeeperNeeds = 300

/**
 * toggleRandom is passed without a wrapper, which works because MusicShelf binds its methods with
 * autoBind.
 */
export default screen(MusicStorePage, ({ state: { shelf } }) => (
  <LayoutScreen
    layout="musicStore"
    fit="fitHeight"
    texts={{ '101': gemCount() }}
    shown={{ random: shelf.randomMode }}
    nodes={{
      company: ({ width }) =>
        width > shopkeeperNeeds && (
          <div className="shopkeeper" style={{ scale: `${Math.min(1, width / shopkeeperWidth)}` }}>
            <LayoutScreen layout="shopkeeper" />
          </div>
        ),
      tracks: ({ width }) => (
        <div className="tracks-for-sale">
          <TrackList shelf={shelf} width={width} />
        </div>
      ),
    }}
    taps={{ frame_1171276470: shelf.toggleRandom }}
  />
))
