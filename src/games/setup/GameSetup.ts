/*
 * Keeps the music and the dancing partner chosen for the rhythm game. Loading fills both lists and
 * the present choice. A change afterwards is shown at once, then sent to the server, and taken
 * back unless the reply is ok, so the player needn't wait for the network to see a tap take
 * effect.
 */
import { notices } from '@/core/notices'
import { ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { refreshGameSettings } from '@/core/user/refreshGameSettings'
import { playVoiceClip } from '@/media/sound/playVoiceClip'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { fetchProducts, MusicPreview, type Product, saveMusic, saveRhythmPartner } from '@/store'
import { chooseTrack, switchRandom } from './musicChoice'

/**
 * Belongs to the module, not to the page object, so opening the page a second time stays silent.
 */
let greeted = false

/** The music of the rhythm game, and who dances to it. */
export class GameSetup extends ScreenState {
  tab: 'music' | 'partners' = 'music'
  tracks: Product[] = []
  partners: Product[] = []
  chosen: number[] = []
  randomMode = false
  partner?: string = undefined
  readonly preview = this.holding(new MusicPreview())

  override async load(): Promise<void> {
    const [tracks, partners] = await Promise.all([
      this.need(fetchProducts('BACKGROUND_MUSIC')),
      this.need(fetchProducts('RHYTHM_PARTNER')),
      refreshGameSettings(),
    ])
    // Read after the wait, so that the settings are looked at once their refresh has finished.
    const { beatWordsMusicIds, isRandomMode, rhythmPartner } = AppState.instance.gameSettings ?? {}
    this.tracks = tracks
    this.partners = partners
    // Follows the order of the tracks and drops saved ids that no track has: tracks 3, 5, 8 with
    // saved ids 8, 3, 9 give 3, 8.
    this.chosen = tracks.map(({ productId }) => productId).filter(id => beatWordsMusicIds?.includes(id))
    this.randomMode = isRandomMode ?? false
    this.partner = rhythmPartner?.nameEn ?? undefined
  }

  override start(): void {
    SoundEffectPlayer.instance.pauseMusic()
    this.atRelease('switches', () => SoundEffectPlayer.instance.resume())
    if (!greeted) void playVoiceClip('music/guide/08-A.mp3')
    greeted = true
  }

  show(tab: GameSetup['tab']): void {
    this.tab = tab
    this.preview.dispose()
  }

  async toggleRandom(): Promise<void> {
    // Not assigned here: saveMusic sets the mode and the tracks together, so that a refusal takes
    // back both.
    const randomMode = !this.randomMode
    await this.saveMusic(switchRandom(this.tracks, randomMode), randomMode)
  }

  async choose(track: Product): Promise<void> {
    if (track.isPurchased) await this.saveMusic(chooseTrack(this.chosen, track, this.randomMode), this.randomMode)
  }

  async choosePartner({ productId, nameEn, isPurchased }: Product): Promise<void> {
    // The partner is known by name, so one without a name can't be chosen, and tapping the present
    // one sends nothing.
    if (!isPurchased || !nameEn || nameEn === this.partner) return
    const before = this.partner
    this.partner = nameEn
    const reply = await this.ask(saveRhythmPartner(productId))
    if (!reply?.ok) this.partner = before
  }

  /** What the server refuses is not shown as chosen. */
  private async saveMusic(chosen: number[], randomMode: boolean): Promise<void> {
    // Holds the old array itself, which works as long as a new choice replaces the array instead
    // of changing it.
    const before = { chosen: this.chosen, randomMode: this.randomMode }
    Object.assign(this, { chosen, randomMode })
    // An empty choice is shown but not sent, so there is no reply that could take it back.
    if (!chosen.length) return
    notices.toast('仅在节奏模式下生效')
    const reply = await this.ask(saveMusic(chosen, randomMode))
    if (!reply?.ok) Object.assign(this, before)
  }
}
