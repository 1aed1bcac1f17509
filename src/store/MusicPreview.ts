import { makeAutoObservable } from 'mobx'
import { notices } from '@/core/notices'
import { AudioPlayer } from '@/media/sound/AudioPlayer'
import { debugLog } from '@/platform/log'
import type { StoreProduct } from './gemStoreApi'

/** Plays a piece of music before the child chooses it; one piece at a time. */
export class MusicPreview {
  /** The id of the piece that is heard now: its record turns. */
  playing?: number
  private player?: AudioPlayer

  constructor() {
    makeAutoObservable<this, 'player'>(this, { player: false }, { autoBind: true })
  }

  /** Plays a piece, or stops it. After quick taps only the last one counts. */
  async toggleMusicPreview({ productId, fullAudioUrl }: StoreProduct): Promise<void> {
    debugLog('comp_image_play xxxxx')
    const stops = this.playing === productId
    this.dispose()
    if (stops || !fullAudioUrl) return
    const player = new AudioPlayer()
    this.player = player
    this.begin(productId)
    player.loop = true
    try {
      if (!(await player.load(fullAudioUrl)) && this.player === player) throw new Error('no such file')
      void player.play()
    } catch {
      if (this.player !== player) return
      this.dispose()
      notices.toast(`音频播放失败,音频文件->${fullAudioUrl}`)
    }
  }

  dispose(): void {
    this.player?.dispose()
    this.player = undefined
    this.begin(undefined)
  }

  private begin(productId: number | undefined): void {
    this.playing = productId
  }
}
