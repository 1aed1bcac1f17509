export interface Place {
  /** A card by its place in the list. */
  card: number
  /** Of the two that belong together, one shows the picture and one the word. */
  shows: 'picture' | 'word'
  state: 'hidden' | 'open' | 'found'
}

export type Turned = 'first' | 'pair' | 'missed'

/** Pairs on the table, one round after the other. */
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

  /** Words that haven't been on the table come first, and none lies there twice. */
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

  /** Nothing where that card can't be turned now. */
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

  /** What didn't belong together lies as before. */
  cover(): void {
    for (const place of this.open) place.state = 'hidden'
  }

  get isRoundOver(): boolean {
    return this.table.every(({ state }) => state === 'found')
  }

  /** False after the last round. */
  goOn(): boolean {
    this.round++
    this.deal()
    return this.table.length > 0
  }

  /** Of three: whoever remembers well turns few cards for nothing. */
  get stars(): number {
    const share = this.misses / Math.max(1, this.found.length)
    return share <= 1 ? 3 : share <= 2 ? 2 : 1
  }
}
