import { postAppEvent } from '@/core/events/appEvents'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { type LevelInfo, loadLevelsOf } from '@/core/study/levels'
import { planToLearnAt } from '@/core/study/planActions'

/** 1 for the beginners' levels, 2 for those after them, 3 for the textbooks. */
type Track = 1 | 2 | 3

/** The page on which a child chooses where it begins: at a level, or with its textbook. */
export class LearnStart extends ScreenState {
  readonly track: Track
  level: number
  levels: LevelInfo[] = []
  private starting = false

  constructor([track, level]: readonly number[]) {
    super()
    this.track = track === 1 || track === 3 ? track : 2
    this.level = level ?? 1
  }

  override async load(): Promise<void> {
    if (this.track !== 3) this.levels = await this.own(loadLevelsOf(this.track === 1 ? 'kiv' : 'talk'))
  }

  /** The description of the chosen level. */
  get info(): LevelInfo | undefined {
    return this.levels.find(({ level }) => level === `Level ${this.level}`)
  }

  choose(level: number): void {
    this.level = level
  }

  /** Saves the choice as the child's plan. The page stays until that has worked. */
  async begin(): Promise<void> {
    if (this.track === 3) return openTextbooks()
    if (this.starting) return
    this.starting = true
    try {
      const isKept = await this.ask(planToLearnAt({ levelId: this.level, isAdvanced: this.track === 2 }))
      if (!isKept) return
      const isYoungest = this.track === 1
      postAppEvent('choose', isYoungest ? 'kiv' : '/home_stage')
      if (!isYoungest) postAppEvent('audio', 'playing')
    } finally {
      this.starting = false
    }
  }
}

function openTextbooks(): void {
  void pushRouteByName('/book_stage')
  postAppEvent('audio', 'playing')
}
