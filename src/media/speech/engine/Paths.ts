import type { Heard } from './Listener'
import type { State } from './states'

const SWITCH_COST = 2 // for each new phone in free babble

interface Rules {
  /** Whether the child still reads: then the path may end with any word. */
  unfinished: boolean
  /** Whether other talk before and after the words must be parted from them by a pause. */
  aside: boolean
}

/** All ways through the states of a reading, frame by frame (Viterbi). Each table has a row of frames for each state. */
export class Paths {
  /** The score of the best path; -Infinity where there is none. */
  total = -Infinity
  /** The first and the last frame of each state on the best path; -1 where the state is left out. */
  readonly starts: Int32Array
  readonly ends: Int32Array
  /**
   * For each state, the states from which it can be entered: the one before it, or earlier ones where those between are
   * optional.
   */
  private readonly before: number[][]
  /** The best path up to the frame before, ready to enter the state. */
  private readonly entry: Float32Array
  /** What is still to come after the state ends with this frame. */
  private readonly exit: Float32Array

  constructor(
    private readonly states: readonly State[],
    private readonly heard: Heard,
    private readonly fits: Float32Array,
    private readonly rules: Rules,
  ) {
    const table = () => new Float32Array(fits.length).fill(-Infinity)
    this.entry = table()
    this.exit = table()
    this.starts = new Int32Array(states.length).fill(-1)
    this.ends = new Int32Array(states.length).fill(-1)
    this.before = states.map((_, s) => {
      const entered = states.slice(0, s).findLastIndex(state => !state.optional)
      return Array.from({ length: s - Math.max(0, entered) }, (_, steps) => s - 1 - steps)
    })
    this.findBest(table())
    if (this.total > -Infinity) this.lookBack(table())
  }

  private canStart(s: number): boolean {
    return this.states.slice(0, s).every(state => state.optional)
  }

  private canEnd(s: number): boolean {
    const { states } = this
    const isLast = states.slice(s + 1).every(state => state.optional)
    return isLast || (this.rules.unfinished && states[s]!.word !== states[s + 1]?.word)
  }

  private isOpen(before: number, s: number, t: number): boolean {
    const { speech } = this.heard
    return !this.rules.aside || (before > 0 && s < this.states.length - 1) || !speech[t] || !speech[t - 1]
  }

  private findBest(forward: Float32Array): void {
    const { fits, entry, before, starts, ends } = this
    const { frames } = this.heard
    const count = this.states.length
    const origin = new Int16Array(fits.length).fill(-1)
    for (let s = 0; s < count; s++) if (this.canStart(s)) entry[s * frames] = 0
    for (let t = 0; t < frames; t++) {
      for (let s = 0; s < count; s++) {
        const at = s * frames + t
        let stay = -Infinity
        if (t > 0) {
          stay = forward[at - 1]!
          for (const i of before[s]!) {
            if (forward[i * frames + t - 1]! > entry[at]! && this.isOpen(i, s, t)) {
              entry[at] = forward[i * frames + t - 1]!
              origin[at] = i
            }
          }
        }
        if (stay >= entry[at]!) origin[at] = s
        forward[at] = Math.max(stay, entry[at]!) + fits[at]!
      }
    }

    let state = -1
    for (let s = 0; s < count; s++) {
      const value = forward[s * frames + frames - 1]!
      if (value > this.total && this.canEnd(s)) {
        this.total = value
        state = s
      }
    }
    for (let t = frames - 1; t >= 0 && state >= 0; t--) {
      if (ends[state]! < 0) ends[state] = t + 1
      starts[state] = t
      state = origin[state * frames + t]!
    }
  }

  private lookBack(backward: Float32Array): void {
    const { fits, exit, before } = this
    const { frames } = this.heard
    const count = this.states.length
    for (let s = 0; s < count; s++) if (this.canEnd(s)) exit[s * frames + frames - 1] = 0
    for (let t = frames - 1; t >= 0; t--) {
      for (let s = count - 1; s >= 0; s--) {
        const at = s * frames + t
        backward[at] = fits[at]! + Math.max(exit[at]!, t + 1 < frames ? backward[at + 1]! : -Infinity)
        if (t > 0) {
          for (const i of before[s]!)
            if (this.isOpen(i, s, t)) exit[i * frames + t - 1] = Math.max(exit[i * frames + t - 1]!, backward[at]!)
        }
      }
    }
  }

  /** How well the best path fits that has one other phone in place of a state, or, for phone 0 and less, nothing at all. */
  replacing(state: number, phone: number): number {
    const { entry, exit } = this
    const { frames, phones, fit } = this.heard
    let value = -Infinity
    let path = -Infinity
    for (let t = 0; t < frames; t++) {
      const at = state * frames + t
      if (phone > 0) {
        path = Math.max(path, entry[at]!) + fit[t * phones + phone]!
        value = Math.max(value, path + exit[at]!)
      } else if (t > 0) {
        value = Math.max(value, entry[at]! + exit[at - 1]!)
      }
    }
    return value
  }

  /** How well the best path fits that has free babble in place of several states: any phones in any order. */
  babbling(first: number, last: number): number {
    const { entry, exit } = this
    const { frames, phones, fit } = this.heard
    let value = -Infinity
    const paths = new Float32Array(phones).fill(-Infinity)
    let most = -Infinity
    for (let t = 0; t < frames; t++) {
      const enter = Math.max(entry[first * frames + t]!, most - SWITCH_COST)
      most = -Infinity
      for (let p = 0; p < phones; p++) {
        paths[p] = Math.max(paths[p]!, enter) + fit[t * phones + p]!
        most = Math.max(most, paths[p]!)
      }
      value = Math.max(value, most + exit[last * frames + t]!)
    }
    return value
  }
}
