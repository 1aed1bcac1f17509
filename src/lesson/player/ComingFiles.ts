import { waitForNetwork } from '@/core/net/waitForNetwork'
import { notices } from '@/core/notices'
import { cacheCourseAssets } from '@/core/resources/courseAssets'
import { untilPagesAreThere } from '@/core/screens/arrivals'
import { loadLineTimes } from '@/core/script/lineTimes'
import { type LessonToPrepare, prepareLessonScript } from '@/core/script/prepareLessonScript'
import { ScriptAssets } from '@/core/script/ScriptAssets'
import type { ScriptItem } from '@/core/script/scriptItems'
import { wait } from '@/platform/clock'
import { network } from '@/platform/network'

/** The busy sign comes after this time: sooner, no child notices that nothing happens. */
const unseenMs = 1000
const againMs = 2000

/** A lesson begins with its first lines: while they are heard, the rest of it comes. */
export class ComingFiles {
  private isWhole = false
  private isOver = false
  private endWaiting = () => {}

  /** `leave` is called where the child has waited for long, and doesn't want to wait any more. */
  constructor(
    private readonly lesson: LessonToPrepare,
    private readonly leave: () => void,
  ) {}

  async bringAll(): Promise<void> {
    await untilPagesAreThere()
    await this.persist(() => prepareLessonScript({ ...this.lesson, ahead: true }))
    this.isWhole = true
  }

  /** Done once the device has all that this item needs, however long a lost line takes to come back. */
  async untilHere(item: ScriptItem, speaker: string): Promise<void> {
    if (this.isWhole) return
    const { level = '', name = '' } = this.lesson
    this.endWaiting = this.showWaiting()
    const timed = name ? await loadLineTimes(level, name) : undefined
    const needed = new ScriptAssets({ level, name, speaker, timed })
    await needed.collect([item])
    await this.persist(async () => !(await cacheCourseAssets(needed.shared)).size, true)
    this.endWaiting()
  }

  dispose(): void {
    this.isOver = true
    this.endWaiting()
  }

  /** Tries again until everything has come. A file that can't be had holds nothing up, once all else is there. */
  private async persist(bring: () => Promise<boolean>, isAwaited = false): Promise<void> {
    while (!this.isOver && !this.isWhole && !(await bring()))
      await (network.online ? wait(againMs) : waitForNetwork({ isAwaited }))
  }

  private showWaiting(): () => void {
    let end = () => {}
    const timer = setTimeout(() => {
      end = notices.showLoadingMask(this.leave)
    }, unseenMs)
    return () => {
      clearTimeout(timer)
      end()
    }
  }
}
