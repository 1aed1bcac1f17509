import { array, fallback, looseObject, parse, record, string } from 'valibot'
import { reportAction } from '@/core/net/analytics'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { popCurrentPage } from '@/core/routes/mainRouter'
import type { PageArguments } from '@/core/routes/mainRoutes'
import { ScreenState } from '@/core/screens/ScreenState'
import { appSettings } from '@/platform/settings'
import { type CourseAbout, loadAbout } from '../course/courseAbout'

const byUnit = fallback(record(string(), array(string())), {})
const planTexts = fallback(
  looseObject({
    kiv: byUnit,
    starters: byUnit,
    movers: byUnit,
    flyers: byUnit,
    cards: fallback(record(string(), byUnit), {}),
  }),
  { kiv: {}, starters: {}, movers: {}, flyers: {}, cards: {} },
)

const loadTexts = async () => parse(planTexts, await ResourceCache.instance.loadJson('assets/x/config/7dayPlan.json'))

const bands = ['kiv', 'starters', 'movers', 'flyers'] as const

interface Day {
  says: string
  card: string
}

/**
 * What the child will be able to say on the next seven days. Each unit's days begin after its first course, and reach
 * into the next unit's; what was said today is left out. Where a band ends there are no more than seven.
 */
export function daysAfter(days: readonly Day[], saidToday: readonly string[]): readonly Day[] {
  const lastSaid = days.findLastIndex(({ says }) => saidToday.includes(says))
  const following = days.slice(lastSaid + 1)
  const isFirst = ({ says }: Day, day: number) => following.findIndex(other => other.says === says) === day
  const unlike = following.filter(isFirst)
  return unlike.length < 7 ? days.slice(0, 7) : unlike.slice(0, 7)
}

/** What today's lesson has brought, and what the child will be able to say on the next seven days. */
export class SevenDays extends ScreenState {
  about?: CourseAbout
  days: readonly Day[] = []

  constructor(readonly args: PageArguments['/seven_day_plan']) {
    super()
  }

  /** The band is that of the lesson, and not that of a child who has learnt on this tablet before. */
  override async load(): Promise<void> {
    const { course, lesson } = this.args
    const band = bands.find(name => name === lesson.stage_id) ?? 'kiv'
    const [unit = ''] = (lesson.courseNumber || course.courseNumber).split('.')
    const [about, texts] = await this.own(Promise.all([loadAbout(course), loadTexts()]))
    this.about = about
    const days = [unit, `${Number(unit) + 1}`].flatMap(each => {
      const cards = texts.cards[band]?.[each] ?? []
      const sentences = texts[band][each] ?? []
      return sentences.map((says, day) => ({ says, card: cards[day] ?? '' }))
    })
    this.days = daysAfter(days, about?.sentence ?? [])
  }

  override start(): void {
    this.report('report_page_view', 'exposure')
  }

  override back(): boolean {
    this.close()
    return true
  }

  close(): void {
    this.report('report_close', 'click')
    appSettings.remove('max_end')
    popCurrentPage()
  }

  private report(name: string, kind: 'exposure' | 'click'): void {
    const about = { ...this.args.lesson }
    reportAction({ name, page: 'first_lesson_report_page', kind, isNewUser: false, about })
  }
}
