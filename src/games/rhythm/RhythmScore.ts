import { makeAutoObservable } from 'mobx'
import { SkillCounts } from '../SkillCounts'
import { hardest } from './beat'

/** The number of hits in a row, on or off the beat, after which a lantern goes on or out. */
const streak = 5

/** The results of a round so far. `rhythmLevel` also decides how exactly the beat must be hit. */
export class RhythmScore {
  /** How many of the five lanterns burn. */
  rhythmLevel = 1
  combo = 0
  bestCombo = 0
  points = 0
  words = 0
  skillCounts = new SkillCounts()
  private offBeat = 0

  constructor() {
    makeAutoObservable(this)
  }

  registerPerfect(): void {
    this.combo++
    this.bestCombo = Math.max(this.bestCombo, this.combo)
    this.offBeat = 0
    if (this.combo % streak === 0) this.rhythmLevel = Math.min(this.rhythmLevel + 1, hardest)
  }

  registerNonPerfect(): void {
    this.combo = 0
    this.offBeat++
    if (this.offBeat % streak === 0) this.rhythmLevel = Math.max(this.rhythmLevel - 1, 1)
  }

  addScore(): void {
    this.points += 10
  }

  addWordCount(text: string): void {
    this.words += text.trim().split(' ').length
  }

  resetRoundCounters(): void {
    Object.assign(this, new RhythmScore())
  }
}
