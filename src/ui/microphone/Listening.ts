import { makeAutoObservable } from 'mobx'

/** How long a child is heard that reads a line: it thinks first, and reads slowly. */
export const patience = { silenceSeconds: 1.5, maxRecordSeconds: 21 }

/** The microphone while it hears the child. */
export class Listening {
  /** False while the microphone is being opened, which may take a moment: nobody should be asked to speak yet. */
  isOpen = false
  /** How loud the child is, from 0 to 100. */
  loudness = 0
  /** True once somebody has begun to speak: from then on the ring shows the time. */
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
