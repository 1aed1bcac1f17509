import type { StageStatus, StageStatusNotifier } from '@/core/events/StageStatusNotifier'
import { debugLog } from '@/platform/log'

/** The signals of a page: its content is there, was answered, or has left. */
export type StageSignal = 'START' | 'END' | 'TRUE' | 'FALSE' | 'FINAL' | 'CLICK'

const poses: Partial<Record<StageSignal, StageStatus>> = { END: 'ending', TRUE: 'TRUE', FALSE: 'FALSE', FINAL: 'FINAL' }

/** Passes on the signals of the page in view: each once, and none of an earlier page. */
export class RoleAnimator {
  constructor(
    private readonly pose: StageStatusNotifier,
    private readonly inView: () => unknown,
  ) {}

  onAnimationEvent(event: StageSignal, page: unknown): void {
    debugLog(`animType:${event}`)
    const pose = poses[event]
    if (pose && page === this.inView()) this.pose.enter(pose)
  }
}
