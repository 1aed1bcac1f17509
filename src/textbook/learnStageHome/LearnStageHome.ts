import { safeParse } from 'valibot'
import type { CourseProgressType } from '@/core/enumerations'
import { postAppEvent } from '@/core/events/appEvents'
import { freshOrNothing, type RequestOptions } from '@/core/net/ApiClient'
import { afterLearning } from '@/core/net/api'
import { scenePath } from '@/core/resources/courseAssets'
import { pushRouteByName } from '@/core/routes/mainRouter'
import type { PageArguments } from '@/core/routes/mainRoutes'
import { ScreenState } from '@/core/screens/ScreenState'
import type { CourseItem } from '@/core/study/courseItem'
import { fetchCourseInfo } from '@/core/study/studyApi'
import { areaChoice, savePackSettings } from '@/core/user/areaChoice'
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

/** The home page of a textbook unit: its modules step by step, and those that the child chooses by itself. */
export class LearnStageHome extends ScreenState {
  info!: UnitInfo
  path!: UnitPath
  /** The names of the unit's modules. */
  modules: string[] = []
  /** The course that goes with the unit. */
  course?: CourseItem
  way: 'path' | 'own' = 'path'
  /** True while a lesson opens: taps on other cards are ignored. */
  private starting = false

  constructor(private args: PageArguments['/learns_stage']) {
    super()
  }

  override async load(): Promise<void> {
    const { args } = this
    // An open page must get another unit now or not at all, since the child goes on with the old one.
    const options = { offline: this.info ? 'giveUp' : 'wait' } as const
    const info = await this.need(fetchUnitInfo(args.bookUnitId, options))
    const { bookUnitId } = info
    const [path, modules, course] = await Promise.all([
      this.need(fetchUnitModuleList(bookUnitId, options)),
      this.need(fetchUnitModules(bookUnitId, options)),
      this.fetchCourseOf(info),
      this.own(updateCurrentUnit(bookUnitId)),
    ])
    // The child may have chosen another unit meanwhile, which this page has to show.
    if (this.info && args !== this.args) return
    this.info = info
    this.path = path
    this.modules = modules
    this.course = course
    areaChoice.bookInfo = info
    savePackSettings()
  }

  private async fetchCourseOf({ courseId }: UnitInfo): Promise<CourseItem | undefined> {
    return courseId ? (await this.ask(fetchCourseInfo({ courseId })))?.result : undefined
  }

  override start(): void {
    postAppEvent('audio', 'playing')
    // The next start leads here again.
    reportCurrentPage('/learns_stage')
    this.keepUpToDate(() => this.refresh())
    void this.sendLessons()
  }

  /** Shows another unit on the open page. Where it can't be loaded, the old one stays. */
  takeArgument(args: PageArguments['/learns_stage']): void {
    this.args = args
    this.starting = false
    this.busyWith(this.load()).catch(sayFailed)
  }

  /** Sends the results of lessons that are still on the device, so that the cards show their stars. */
  private async sendLessons(): Promise<void> {
    if (await this.own(sendWhatWasLearnt())) await this.refresh()
  }

  private async refresh(options: RequestOptions = freshOrNothing): Promise<void> {
    void this.sendLessons()
    const { bookUnitId } = this.info
    const reply = await this.ask(fetchUnitModuleList(bookUnitId, options))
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

  /** The place in which the unit's dialogue is played. */
  get place(): string | undefined {
    const contents = this.path.moduleList.flatMap(module => module.scripts)
    const items = contents.flatMap(content => content.scripts ?? [])
    const scene = items.find(({ type }) => type === 'scene')
    return typeof scene?.name === 'string' ? scenePath(scene.name) : undefined
  }

  show(way: 'path' | 'own'): void {
    this.way = way
  }

  async startPathModule(index: number): Promise<void> {
    const found = this.path.moduleList[index]
    if (!found) return
    const { module, scripts: contents, place: moduleIndex } = found
    const step = { moduleIndex, totalModuleCount: this.path.totalModuleCount }
    if (await this.play({ module, unitId: this.info.bookUnitId, contents, step })) await this.refresh(afterLearning())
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

  /** Opens the choice of what to learn in a module, also from other units. */
  async openUnitContent(module: CourseProgressType): Promise<void> {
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
    void pushRouteByName('/units_stage', this.info)
  }

  /** Opens the unit's course. Where it wasn't loaded with the page, it is loaded now. */
  async openCourse(): Promise<void> {
    this.course ??= await this.fetchCourseOf(this.info)
    if (this.course) void pushRouteByName('/course_stage', this.course)
    else showToast('网络异常，请稍后重试!!!')
  }

  async openProfile(): Promise<void> {
    await this.own(pushRouteByName('/user_stage'))
    await refreshStudentInfo()
  }
}
