import { makeAutoObservable } from 'mobx'

export type AssessCardEvent = 'Slide' | 'Wait' | 'True' | 'False' | 'End'

/** What the card does that the child reads aloud. Its stage and the speech engine tell it. */
export class AssessCard {
  event: AssessCardEvent = 'Slide'

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  emitPreviewEvent(event: AssessCardEvent): void {
    this.event = event
  }
}
