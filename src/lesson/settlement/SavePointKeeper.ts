import { parse } from 'valibot'
import {
  type KeptSavePoint,
  postCourseProgress,
  type SavePoint,
  savePoint,
  savePointOnServer,
  savePointsNote,
} from '@/core/study/savePoints'
// Imported from its own file: the home sends save points as well, and shouldn't load all else that hears a child.
import { speechStats } from '@/media/speech/SpeechStats'
import { clock, within, withTimeout } from '@/platform/clock'
import type { Play } from '../player/Play'
import { buildRoundReport, questionIds } from './goOnFrom'
import { doneShare } from './rounds'

const everyMs = 5000
const mostKept = 30
const timeoutMs = 1500

/**
 * Remembers at which item a lesson is: on the device at once, on the server at most every five seconds, and always the last
 * one.
 */
export class SavePointKeeper {
  private latest?: KeptSavePoint
  private sending: Promise<void> = Promise.resolve()
  private timer?: ReturnType<typeof setTimeout>
  private nextAt = 0

  constructor(private readonly play: Play) {}

  /** Saves the item that begins. */
  saveProgress(): void {
    const { lesson, items, counters, currentRound, taskMode } = this.play
    const isKept = lesson.kind === 'dialogue' || lesson.kind === 'review' || lesson.kind === 'test'
    if (!isKept || taskMode !== 'nul') return
    const place = { ...buildRoundReport(this.play), speech: speechStats.soFar, at: clock.now() }
    const progressBar = 100 * doneShare(items, counters.roundIndex, currentRound?.position ?? 0)
    const { stuCourseId, isStory: arrived } = lesson
    const latest = { lesson: this.lesson, courseId: lesson.courseId, stuCourseId, progressBar, place, arrived }
    void savePointsNote.change((all = []) =>
      [...all.filter(other => other.lesson !== latest.lesson), latest].slice(-mostKept),
    )
    if (latest.arrived) return
    this.latest = latest
    this.timer ??= setTimeout(this.send, Math.max(0, this.nextAt - clock.elapsed()))
  }

  /** Finds where the lesson was left. A save point that the server hasn't heard of yet counts more than the server's own. */
  async find(): Promise<SavePoint | undefined> {
    const own = (await savePointsNote.read())?.find(({ lesson }) => lesson === this.lesson)
    if (this.play.lesson.isStory || (own && !own.arrived)) return own?.place
    const { name, script } = this.play.lesson
    // A list of questions comes with its save point.
    if (!name) return parse(savePoint, script)
    try {
      // A lesson begins at once, whatever the server does.
      const told = await withTimeout(timeoutMs, savePointOnServer(this.play.lesson))
      return own && told && isOlder(told, own.place) ? own.place : told
    } catch {
      return own?.place
    }
  }

  /** The time of the latest save point. */
  get notedAt(): number | undefined {
    return this.latest?.place.at
  }

  /** Removes the save point of a lesson that is over, or begins anew. */
  async forget(): Promise<void> {
    clearTimeout(this.timer)
    this.timer = undefined
    this.latest = undefined
    const { lesson } = this
    await savePointsNote.change(all => all?.filter(other => other.lesson !== lesson))
    // A save point that is still on its way must reach the server before whatever is sent next.
    await within(1000, this.sending)
  }

  /** Sends the last save point at once, as the child leaves. */
  dispose(): void {
    if (!this.timer) return
    clearTimeout(this.timer)
    this.send()
  }

  private readonly send = () => {
    this.timer = undefined
    this.nextAt = clock.elapsed() + everyMs
    if (this.latest) this.sending = postCourseProgress(this.latest)
  }

  /** The lesson's name among the save points. That of a list of questions holds these questions, since it fits no others. */
  private get lesson(): string {
    const { lesson } = this.play
    const { kind, courseId, name } = lesson
    return name ? `${kind} ${courseId}` : `${kind} ${courseId} ${questionIds(lesson).join()}`
  }
}

/** True where the server's save point is the older one: what was sent just before a sudden end may arrive late. */
const isOlder = (told: SavePoint, own: SavePoint) => told.index >= 0 && told.at < own.at
