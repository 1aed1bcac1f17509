import { api } from '@/core/net/api'
import { ScreenState } from '@/core/screens/ScreenState'
import { watchReturn } from '@/platform/foreground'
import { type FilmItem, fetchLoopVideoSchedule, fetchStudyVideoPage, filmOnAir, type LoopVideo } from './filmApi'
import { onAir } from './programmeRules'

const timeInBeijing = new Intl.DateTimeFormat('zh-CN', { timeZone: 'Asia/Shanghai', timeStyle: 'short' })

const seenPart = 95
const lookEveryMs = 5000

/** The page with everything to watch: the programme, and the list of films. */
export class Television extends ScreenState {
  films: FilmItem[] = []
  /** True while there is a programme; false once it is known that nothing is on. */
  isOnAir: boolean | undefined = undefined
  /** What is on, where it is one of the films. */
  filmOnAir: FilmItem | undefined
  private schedule: LoopVideo | undefined

  override async load(): Promise<void> {
    // Without films there are still the programme and the children's show.
    this.films = (await this.own(fetchStudyVideoPage()))?.result?.content ?? []
  }

  override async start(): Promise<void> {
    this.listening(watchReturn(this.tuneIn))
    await this.tuneIn()
    this.every(lookEveryMs, this.look)
  }

  /** Loads today's programme. */
  private async tuneIn(): Promise<void> {
    this.schedule = (await this.own(fetchLoopVideoSchedule()))?.result ?? this.schedule
    this.look()
  }

  /** The index of the first film that the child hasn't seen to its end. */
  get current(): number {
    return Math.max(
      0,
      this.films.findIndex(film => !this.isSeen(film)),
    )
  }

  /** When the programme begins each day. */
  get begins(): string | undefined {
    return this.schedule && `${timeInBeijing.format(this.schedule.startDate)}开播`
  }

  isSeen({ progress }: FilmItem): boolean {
    return progress >= seenPart
  }

  /** Loads the films again: a film that was watched moves to another place in the list. */
  async refresh(): Promise<void> {
    const films = (await this.ask(fetchStudyVideoPage()))?.result
    if (films) this.films = films.content
  }

  private look(): void {
    const place = this.schedule && onAir(this.schedule, api.serverTime)
    this.isOnAir = place !== undefined
    this.filmOnAir = place && this.schedule && filmOnAir(this.films, this.schedule, place.index)
  }
}
