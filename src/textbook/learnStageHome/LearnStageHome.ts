import { number, object, safeParse } from 'valibot'
import type { CourseProgressType } from '@/core/enumerations'
import { postAppEvent } from '@/core/events/appEvents'
import { freshOrNothing } from '@/core/net/ApiClient'
import { watchRefreshSignal } from '@/core/net/refreshSignal'
import { scenePath } from '@/core/resources/courseAssets'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { type CourseItem, fetchCourse } from '@/core/study/studyApi'
import { areaChoice, storePackChoice } from '@/core/user/areaChoice'
import { refreshStudentInfo, reportCurrentPage } from '@/core/user/childApi'
import type { ModuleToLearn } from '@/lesson'
import { childFace } from '@/ui/pictures/childFace'
import { showToast } from '@/ui/toasts/toasts'
import { sendWhatWasLearnt } from '@/visitors'
import {
  chosenContents,
  fetchUnitInfo,
  fetchUnitModuleList,
  fetchUnitModules,
  type UnitInfo,
  type UnitPath,
  updateCurrentUnit,
} from '../bookApi'
import { sayFailed } from '../sayFailed'
import { startUnitModule } from '../startUnitModule'
import { nextStep } from './unitRules'

/** The home of a textbook unit: its way, step by step, and what the child chooses by itself. */
export class LearnStageHome extends ScreenState {
  info!: UnitInfo
  path!: UnitPath
  /** The modules that the unit has. */
  modules: string[] = []
  /** The course that goes with the unit. */
  course?: CourseItem = undefined
  way: 'path' | 'own' = 'path'
  /** True while a lesson opens: one at a time, whichever cards are tapped. */
  private starting = false

  constructor(private given: Record<string, unknown>) {
    super()
  }

  override async load(): Promise<void> {
    const { given } = this
    const asked = safeParse(object({ bookUnitId: number() }), given)
    // On an open page another unit must come now or not at all: later the child is busy with the old one.
    const options = { offline: this.info ? 'giveUp' : 'wait' } as const
    const info = await this.need(fetchUnitInfo(asked.success ? asked.output.bookUnitId : undefined, options))
    const { bookUnitId } = info
    const [path, modules, course] = await Promise.all([
      this.need(fetchUnitModuleList(bookUnitId, options)),
      this.need(fetchUnitModules(bookUnitId, options)),
      this.fetchCourseOf(info),
      this.own(updateCurrentUnit(bookUnitId)),
    ])
    // The child may have chosen another unit meanwhile, to which this page belongs now.
    if (this.info && given !== this.given) return
    Object.assign(this, { info, path, modules, course })
    areaChoice.bookInfo = info
    storePackChoice()
  }

  private async fetchCourseOf({ courseId }: UnitInfo): Promise<CourseItem | undefined> {
    return courseId ? (await this.ask(fetchCourse({ courseId })))?.result : undefined
  }

  override start(): void {
    postAppEvent('audio', 'playing')
    // The next start leads here again.
    reportCurrentPage('/learns_stage')
    this.listening(watchRefreshSignal(() => this.refresh()))
    void this.sendLessons()
  }

  /** Shows another unit while the page is open; the old one stays where the new one can't be had. */
  takeArgument(given: Record<string, unknown>): void {
    this.given = given
    this.starting = false
    this.busyWith(this.load()).catch(sayFailed)
  }

  /** Sends lessons that ended on a bad line: their cards get their stars now. */
  private async sendLessons(): Promise<void> {
    if (await this.own(sendWhatWasLearnt())) await this.refresh()
  }

  private async refresh(): Promise<void> {
    void this.sendLessons()
    const { bookUnitId } = this.info
    const reply = await this.ask(fetchUnitModuleList(bookUnitId, freshOrNothing))
    if (reply?.result && bookUnitId === this.info.bookUnitId) this.path = reply.result
  }

  get avatar(): string {
    return childFace()
  }

  get next(): number | undefined {
    return nextStep(this.path.moduleList)
  }

  get progress(): number {
    const { finishModuleCount, totalModuleCount } = this.path
    return totalModuleCount ? finishModuleCount / totalModuleCount : 0
  }

  /** The scene in which the unit's dialogue plays. */
  get place(): string | undefined {
    const scripts = this.path.moduleList.flatMap(({ scripts }) => scripts.flatMap(({ scripts = [] }) => scripts))
    const scene = scripts.find(({ type }) => type === 'scene')
    return typeof scene?.name === 'string' ? scenePath(scene.name) : undefined
  }

  show(way: 'path' | 'own'): void {
    this.way = way
  }

  async learn(place: number): Promise<void> {
    const found = this.path.moduleList[place]
    if (!found) return
    const { module, scripts: contents, place: moduleIndex } = found
    const step = { moduleIndex, totalModuleCount: this.path.totalModuleCount }
    if (await this.play({ module, unitId: this.info.bookUnitId, contents, step })) await this.refresh()
  }

  private async play(module: ModuleToLearn): Promise<boolean> {
    if (this.starting) return false
    this.starting = true
    try {
      return await startUnitModule(module)
    } finally {
      this.starting = false
    }
  }

  /** Lets the child choose what to learn, perhaps of another unit. */
  async choose(module: CourseProgressType): Promise<void> {
    const { bookUnitId: unitId, fullShortname } = this.info
    const chosen = await this.own(pushRouteByName('/book_moudles', { unitId, fullShortname, type: module }))
    const choice = safeParse(chosenContents, chosen)
    if (!choice.success) return
    const { scripts: contents, unitId: ofUnit } = choice.output
    await this.play({ module, unitId: ofUnit, contents })
  }

  openStudySet(): void {
    const { bookUnitId: unitId, title: unitFullTitle } = this.info
    void pushRouteByName('/open_units', { unitId, unitFullTitle })
  }

  openUnits(): void {
    void pushRouteByName('/units_stage', { ...this.info })
  }

  /** Opens the course. Where it didn't come with the page, it is asked for again. */
  async openCourse(): Promise<void> {
    this.course ??= await this.fetchCourseOf(this.info)
    if (this.course) void pushRouteByName('/course_stage', { ...this.course })
    else showToast('网络异常，请稍后重试!!!')
  }

  async openProfile(): Promise<void> {
    await this.own(pushRouteByName('/user_stage'))
    await refreshStudentInfo()
  }
}
