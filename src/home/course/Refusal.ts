import { makeAutoObservable } from 'mobx'
import type { ScreenState } from '@/core/screens/ScreenState'
import type { CourseItem } from '@/core/study/studyApi'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { showNotice } from '@/ui/popups/notice'
import { isLocked, lockReason } from './cardRules'

/** Says no to a tap on what is still locked: it shakes its head, and where all of it is locked the child also hears why. */
export class Refusal {
  /** What shakes now. */
  of?: string | number = undefined

  constructor(private readonly screen: ScreenState) {
    makeAutoObservable<Refusal, 'screen'>(this, { screen: false }, { autoBind: true })
  }

  say(of: string | number, item: CourseItem): void {
    this.of = of
    this.screen.after(500, this.end)
    void SoundEffectPlayer.instance.playOnce('games/sfx/invalid.mp3')
    const reason = isLocked(item) ? lockReason(item) : undefined
    // The notice would lie over it.
    if (reason) this.screen.after(350, () => showNotice(reason))
  }

  private end(): void {
    this.of = undefined
  }
}
