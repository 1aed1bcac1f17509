import { makeAutoObservable } from 'mobx'
import type { ScreenState } from '@/core/screens/ScreenState'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { showNotice } from '../popups/notice'

/** Refuses a tap on something locked: it shakes (the class "refused"), and the child may also be told why. */
export class Refusal {
  /** The thing that shakes now. */
  of?: string | number
  private callOff = () => {}

  constructor(
    private readonly screen: ScreenState,
    private readonly sound = 'games/sfx/invalid.mp3',
  ) {
    const held = { screen: false, sound: false, callOff: false } as const
    makeAutoObservable<Refusal, 'screen' | 'sound' | 'callOff'>(this, held, { autoBind: true })
  }

  markInvalid(of: string | number, reason?: string): void {
    // However quickly it is tapped again, the child is told the reason once.
    this.callOff()
    this.of = of
    this.screen.after(500, this.end)
    void SoundEffectPlayer.instance.playOnce(this.sound)
    // The reason comes a little later, since it would hide the thing that shakes.
    if (reason) this.callOff = this.screen.after(350, () => showNotice(reason))
  }

  private end(): void {
    this.of = undefined
  }
}
