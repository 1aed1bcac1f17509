import { parse } from 'valibot'
import {
  type KeptSavePoint,
  postSavePoint,
  type SavePoint,
  savePoint,
  savePointOnServer,
  savePointsNote,
} from '@/core/study/savePoints'
// Home sends save points as well, and loads nothing else of what hears a child.
import { speechStats } from '@/media/speech/SpeechStats'
import { clock, wait, within } from '@/platform/clock'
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
  private latest?: KeptSavePoint = undefined
  private sending: Promise<void> = Promise.resolve()
  private timer?: ReturnType<typeof setTimeout> = undefined
  private nextAt = 0

  constructor(private readonly play: Play) {}

  /** An item begins. */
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

  /** What the server hasn't heard yet counts more than what it says. */
  async find(): Promise<SavePoint | undefined> {
    const own = (await savePointsNote.read())?.find(({ lesson }) => lesson === this.lesson)
    if (this.play.lesson.isStory || (own && !own.arrived)) return own?.place
    const { name, script } = this.play.lesson
    // A list brings its save point with its questions.
    if (!name) return parse(savePoint, script)
    // A lesson begins at once, whatever the server does.
    const latest = savePointOnServer(this.play.lesson).then(
      told => (own && told && isOlder(told, own.place) ? own.place : told),
      () => own?.place,
    )
    return Promise.race([latest, wait(timeoutMs).then(() => own?.place)])
  }

  /** When the latest one was noted. */
  get notedAt(): number | undefined {
    return this.latest?.place.at
  }

  /** The lesson is over, or begins anew: it has no save point any more. */
  async forget(): Promise<void> {
    clearTimeout(this.timer)
    this.timer = this.latest = undefined
    const { lesson } = this
    await savePointsNote.change(all => all?.filter(other => other.lesson !== lesson))
    // What comes after it must not come before it.
    await within(1000, this.sending)
  }

  /** The child leaves: the last one must not wait. */
  dispose(): void {
    if (!this.timer) return
    clearTimeout(this.timer)
    this.send()
  }

  private readonly send = () => {
    this.timer = undefined
    this.nextAt = clock.elapsed() + everyMs
    if (this.latest) this.sending = postSavePoint(this.latest)
  }

  /** A save point in a list of questions fits only these questions. */
  private get lesson(): string {
    const { lesson } = this.play
    const { kind, courseId, name } = lesson
    return name ? `${kind} ${courseId}` : `${kind} ${courseId} ${questionIds(lesson).join()}`
  }
}

/** What was sent just before a sudden end may reach the server after what was sent later. */
const isOlder = (told: SavePoint, own: SavePoint) => told.index >= 0 && told.at < own.at
