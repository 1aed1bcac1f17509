import { makeAutoObservable } from 'mobx'

type AssessCardEvent = 'Slide' | 'Wait' | 'True' | 'False' | 'End'

/** The state of the card that the child reads aloud, which its stage and the speech engine change. */
export class AssessCard {
  event: AssessCardEvent = 'Slide'

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  emitPreviewEvent(event: AssessCardEvent): void {
    this.event = event
  }
}
