import { type ChallengeMonth, fetchThisMonth } from '@/challenge'
import { pushRouteByName } from '@/core/routes/mainRouter'
import type { ArgsAt, PageLocation } from '@/core/routes/mainRoutes'
import { ScreenState } from '@/core/screens/ScreenState'
import { serverConfig } from '@/core/startup/serverConfig'
import { ensureLevelInfo, type LevelInfo } from '@/core/study/levels'
import { fetchCourseList, refreshStudyNewStatus } from '@/core/study/studyApi'
import { studyPlanOf } from '@/core/study/studyPlanSummary'
import { saveStudentInfo } from '@/core/user/childApi'
import { profileSetup } from '@/core/user/profileSetup'
import { refreshStoreSettings } from '@/core/user/refreshStoreSettings'
import { latestUserInfo } from '@/core/user/refreshUserInfo'
import { UserAccount } from '@/core/user/UserAccount'
import { queryLevelTestResults, startLevelTestFromProfile } from '@/lesson'
import { within } from '@/platform/clock'
import { showQuestion } from '@/ui/popups/notice'
import { fetchHeadImages } from './profileApi'
import { latestTestIn } from './profileRules'

/** How long the page waits for its data, in milliseconds. */
const timeoutMs = 1000

/** The child's profile page. */
export class ProfilePage extends ScreenState {
  level = 0
  levelInfo?: LevelInfo
  challenge?: ChallengeMonth
  levelTest?: ReturnType<typeof latestTestIn>
  /** True while a shop reviews the app: then there is no entry to the points mall. */
  readonly inReview: boolean = serverConfig.reviewMode
  readonly opensToEdit: boolean = false
  editing = false
  faces: string[] = []

  /** Loads the page's data. Late data are added when they come, so that the page also opens without a network. */
  override async load(): Promise<void> {
    const all = [this.findLevel(), this.findChallenge(), this.findLevelTest(), this.readPurses()]
    await within(timeoutMs, Promise.all([...all, this.ask(refreshStudyNewStatus())]))
  }

  private async findLevel(): Promise<void> {
    const asked = this.ask(fetchCourseList(undefined, { loading: false }))
    const [levels, courses] = await Promise.all([this.ask(ensureLevelInfo()), asked])
    if (courses?.result) this.level = studyPlanOf(courses.result).level
    this.levelInfo = levels?.[this.level - 1]
  }

  private async findChallenge(): Promise<void> {
    this.challenge = (await this.ask(fetchThisMonth()))?.result
  }

  private async findLevelTest(): Promise<void> {
    const tests = (await this.ask(queryLevelTestResults()))?.result
    this.levelTest = tests && latestTestIn(tests)
  }

  /** Opens a shop, and loads the child's gems and coins again when that has closed. */
  async open<At extends PageLocation>(shop: At, args?: ArgsAt<At>): Promise<void> {
    await this.own(pushRouteByName(shop, args))
    await this.readPurses()
  }

  private async readPurses(): Promise<void> {
    await Promise.all([this.own(latestUserInfo()), this.ask(refreshStoreSettings())])
  }

  askForLevelTest(): void {
    showQuestion({
      title: '定级测试提醒',
      message: '定级测试后将会根据测试结果重新定制您的课程起点，之前的学习数据将被清空，请谨慎操作！',
      cancelText: '取消',
      confirmText: '确定',
      onConfirm: this.testLevel,
    })
  }

  private async testLevel(): Promise<void> {
    await this.own(startLevelTestFromProfile(this.level))
    await this.load()
  }

  // The panel: each change is saved at once. One that can't be saved is dropped, since the child may have tapped
  // another by then.

  async edit(): Promise<void> {
    this.editing = true
    // Only one answer is changed: no other question follows it.
    profileSetup.inNewUserSetup = false
    await this.loadFaces()
  }

  closePanel(): void {
    this.editing = false
  }

  override back(): boolean {
    const wasEditing = this.editing
    this.editing = false
    return wasEditing
  }

  private async loadFaces(): Promise<void> {
    const reply = await this.ask(fetchHeadImages(UserAccount.instance.student.sex === 'boy' ? 'boy' : 'girl'))
    if (reply?.result) this.faces = reply.result
  }

  async choosePicture(headImgUri: string): Promise<void> {
    await this.ask(saveStudentInfo({ headImgUri }, { offline: 'giveUp' }))
  }

  async chooseSex(sex: 'girl' | 'boy'): Promise<void> {
    if (await this.ask(saveStudentInfo({ sex }, { offline: 'giveUp' }))) await this.loadFaces()
  }

  async changeName(): Promise<void> {
    profileSetup.nameEditFromProfile = true
    await pushRouteByName('/nick_name')
    profileSetup.nameEditFromProfile = false
  }

  async changeBirthday(): Promise<void> {
    await pushRouteByName('/birthday_stage')
  }
}

export class ProfileInReview extends ProfilePage {
  override readonly inReview = true
}

/** The profile page with its panel open from the start: closing the panel leaves the page. */
export class ProfileToEdit extends ProfilePage {
  override readonly opensToEdit = true

  override start(): void {
    void this.edit()
  }

  override back(): boolean {
    return false
  }
}
