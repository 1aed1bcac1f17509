import { mayFail } from '@/core/net/mayFail'
import { ScreenState } from '@/core/screens/ScreenState'
import { refreshStoreSettings } from '@/core/user/refreshStoreSettings'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { MusicShelf, Shelf } from '@/store'
import { greetOnce } from '@/ui/guides/greetOnce'

/** The page on which the child chooses the music and the partner of the rhythm game. */
export class GameSetupPage extends ScreenState {
  tab: 'music' | 'partners' = 'music'
  readonly music = this.holding(new MusicShelf(this))
  readonly partners = new Shelf(this, 'RHYTHM_PARTNER')

  override async load(): Promise<void> {
    await Promise.all([this.music.load(), this.partners.load(), refreshStoreSettings()])
  }

  override start(): void {
    this.atRelease('switches', SoundEffectPlayer.instance.coverMusic())
    // Only the settings tell whether a new partner speaks like a boy or like a girl.
    this.atRelease('services', () => void mayFail(refreshStoreSettings()))
    greetOnce('storeGuideStep', 'music/guide/08-A.mp3')
  }

  selectGameSetupTab(tab: GameSetupPage['tab']): void {
    this.tab = tab
    this.music.preview.dispose()
  }
}
