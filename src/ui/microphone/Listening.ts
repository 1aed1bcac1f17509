import { makeAutoObservable } from 'mobx'

/** The microphone while it hears the child. */
export class Listening {
  /** Opening the microphone may take a moment, in which nobody should be asked to speak. */
  isOpen = false
  /** 0 to 100. */
  loudness = 0
  /** Somebody has begun to speak: from now on the ring shows the time. */
  spoken = false

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  open(): void {
    this.isOpen = true
  }

  hear(loudness: number): void {
    this.loudness = loudness
  }

  begin(): void {
    this.spoken = true
  }
}
