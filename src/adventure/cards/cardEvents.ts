import { EventBus } from '@/core/events/EventBus'

/** The states of a card: coming in, waiting for the child, found, right, wrong, being rubbed, pointed at, leaving. */
export type CardEvent = 'NONE' | 'START' | 'WAIT' | 'CLICK' | 'TRUE' | 'FALSE' | 'SCRATCH' | 'SHOW' | 'END'

/** A picture or word of a stage. */
export interface ContentEntry {
  name: string
  path: string
}

export class CardNotice {
  constructor(
    readonly event: CardEvent,
    /** The card that the event is about; undefined for all cards of the stage. */
    readonly about?: ContentEntry | string,
  ) {}
}

/** Sends a stage's events to all of its cards. */
export class CardEventNotifier {
  private readonly bus = new EventBus()

  setEvent(event: CardEvent, about?: ContentEntry | string): void {
    this.bus.fire(new CardNotice(event, about))
  }

  listen(listener: (notice: CardNotice) => void): () => void {
    return this.bus.on(CardNotice).listen(listener)
  }
}

/** The props that each card gets from its stage. A stage makes new cards for each content item, by their `key`. */
export interface StageCardProps {
  entry: ContentEntry
  /** The card's place in the row, from 0. */
  position: number
  notifier: CardEventNotifier
  /** True while the stage takes an answer. */
  enabled: boolean
  onItemTapped: (entry: ContentEntry) => void
  onItemEvent: (event: CardEvent, position: number) => void
}
