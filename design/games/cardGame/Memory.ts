export interface Place {
  /** The card, by its place in the list. */
  card: number
  /** One place of a pair shows the card's picture, the other one its word. */
  shows: 'picture' | 'word'
  state: 'hidden' | 'open' | 'found'
}

type Turned = 'first' | 'pair' | 'missed'

/** How many pairs are on the table in each round. */
const rounds = [3, 4, 6]

/** The rules of the card game: two cards are turned at a time, and whoever finds a word and its picture keeps them. */
export class Memory {
  table: Place[] = []
  round = 0
  misses = 0
  readonly found: number[] = []
  private next = 0

  constructor(
    private readonly cards: number,
    private readonly random = Math.random,
  ) {
    this.deal()
  }

  /** Puts the cards of a round on the table. Words that haven't been there yet come first, and none is there twice. */
  private deal(): void {
    const pairs = Math.min(rounds[this.round] ?? 0, this.cards)
    const dealt = Array.from({ length: pairs }, (_, index) => (this.next + index) % this.cards)
    this.next += pairs
    const left = dealt.flatMap((card): Place[] => [
      { card, shows: 'picture', state: 'hidden' },
      { card, shows: 'word', state: 'hidden' },
    ])
    this.table = []
    while (left.length) this.table.push(...left.splice(Math.floor(this.random() * left.length), 1))
  }

  private get open(): Place[] {
    return this.table.filter(({ state }) => state === 'open')
  }

  /** Turns a card; nothing where it can't be turned now. */
  turn(at: number): Turned | undefined {
    const place = this.table[at]
    const [first, second] = this.open
    if (place?.state !== 'hidden' || second) return undefined
    place.state = 'open'
    if (!first) return 'first'
    if (first.card !== place.card) {
      this.misses++
      return 'missed'
    }
    first.state = place.state = 'found'
    this.found.push(place.card)
    return 'pair'
  }

  /** Turns back two cards that don't belong together. */
  cover(): void {
    for (const place of this.open) place.state = 'hidden'
  }

  get isRoundOver(): boolean {
    return this.table.every(({ state }) => state === 'found')
  }

  /** Begins the next round; false after the last one. */
  goOn(): boolean {
    this.round++
    this.deal()
    return this.table.length > 0
  }

  /** The stars for the game, up to three: fewer, the more cards were turned for nothing. */
  get stars(): number {
    const share = this.misses / Math.max(1, this.found.length)
    return share <= 1 ? 3 : share <= 2 ? 2 : 1
  }
}
