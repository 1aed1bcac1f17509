/** The lane in which something swims: far, middle or near. */
export type Lane = 0 | 1 | 2
interface Swimmer {
  lane: Lane
  /** The card, by its place in the list; a stone has none. */
  card?: number
}

export type Happening = 'wave' | 'caught' | 'wrong' | 'hop' | 'over'

const roundSeconds = 90
const slowest = 430
const fastest = 1050
const faster = 1.05
const slower = 0.9
/** Every third wave has a stone. */
const stoneIn = 3

/** The rules of the ride: three things come floating at a time, and one of them is the word that was said. */
export class Ride {
  lane: Lane = 1
  seconds = 0
  speed = slowest
  wanted = -1
  readonly caught: number[] = []
  wave: Swimmer[] = []
  /** How far the wave has come from the right edge. */
  way = 0
  private waves = 0
  private isDecided = true

  constructor(
    private readonly cards: number,
    private readonly random = Math.random,
  ) {}

  get done(): number {
    return Math.min(1, this.seconds / roundSeconds)
  }

  steer(lane: number): void {
    this.lane = lane <= 0 ? 0 : lane >= 2 ? 2 : 1
  }

  /**
   * Moves the wave on. `toMoq` is the distance from the right edge to Moq's log, `toEnd` the one to where it has left
   * the picture.
   */
  step(seconds: number, { toMoq, toEnd }: { toMoq: number; toEnd: number }): Happening | undefined {
    this.seconds += seconds
    if (this.done === 1) return 'over'
    this.way += this.speed * seconds
    if (this.isDecided && (this.way >= toEnd || !this.waves)) return this.beginWave()
    if (this.isDecided || this.way < toMoq) return undefined
    this.isDecided = true
    const met = this.wave.find(({ lane }) => lane === this.lane)
    if (met?.card === undefined) return 'hop'
    if (met.card !== this.wanted) {
      this.speed = Math.max(slowest, this.speed * slower)
      return 'wrong'
    }
    this.speed = Math.min(fastest, this.speed * faster)
    this.caught.push(met.card)
    return 'caught'
  }

  /** Begins the next wave. A word that was missed comes again; after one that was caught, another one is asked for. */
  private beginWave(): Happening {
    const others = Array.from({ length: this.cards }, (_, card) => card).filter(card => card !== this.wanted)
    const take = () => others.splice(Math.floor(this.random() * others.length), 1)[0]
    if (this.wanted < 0 || this.caught.at(-1) === this.wanted) {
      const next = take()
      if (next !== undefined) this.wanted = next
    }
    this.waves++
    const hasStone = this.waves % stoneIn === 0
    const floating: (number | undefined)[] = [this.wanted, take(), hasStone ? undefined : take()]
    const lanes: Lane[] = [0, 1, 2]
    this.wave = floating.map(card => {
      const lane = lanes.splice(Math.floor(this.random() * lanes.length), 1)[0] ?? 0
      return { lane, ...(card !== undefined && { card }) }
    })
    this.way = 0
    this.isDecided = false
    return 'wave'
  }
}
