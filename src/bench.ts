import { benches as files } from '@/core/resources/bench'
import { benches as layouts } from '@/layout/bench'
import { benches as characters } from '@/media/animation/bench'
import { benches as sounds } from '@/media/sound/bench'
import { benches as speech } from '@/media/speech/bench'
import { benches as calls } from './adventure/bench'
import { benches as games } from './games/bench'
import { benches as lessons } from './lesson/bench'
import { benches as notes } from './notes/bench'
import { benches as textbooks } from './textbook/bench'
import { benches as words } from './words/bench'

/**
 * What `npm run bench` measures inside a page. Each bench gives its figure, the figure to compare it with, and the most
 * that the first may be of the second.
 */
export interface Bench {
  name: string
  /** Runs the bench with a processor that is four times as slow. */
  slowed?: boolean
  /**
   * The bench's figure is the longest task between the marks "busy" and "done", in processor time, so that other work
   * on this machine doesn't show.
   */
  tasks?: boolean
  run(): Promise<{ figure: number; against: number; most: number; unit?: string }>
}

export const benches: Bench[] = [
  ...layouts,
  ...characters,
  ...sounds,
  ...speech,
  ...files,
  ...games,
  ...lessons,
  ...words,
  ...notes,
  ...textbooks,
  ...calls,
]
