import type { StageStatus, StageStatusNotifier } from '@/core/events/StageStatusNotifier'
import { debugLog } from '@/platform/log'

/** What a page of an older lesson tells: it is there, was answered, is over. */
export type StageSignal = 'START' | 'END' | 'TRUE' | 'FALSE' | 'FINAL' | 'CLICK'

const poses: Partial<Record<StageSignal, StageStatus>> = { END: 'ending', TRUE: 'TRUE', FALSE: 'FALSE', FINAL: 'FINAL' }

/** Passes on what the page in view reports: each signal once, and none of a page before. */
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
