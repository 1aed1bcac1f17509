import { reaction, when } from 'mobx'
import { letterNews } from '@/adventure'
import { LessonProgressEvent, postAppEvent, TypedEventBus } from '@/core/events/appEvents'
import { freshOrNothing } from '@/core/net/ApiClient'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { api } from '@/core/net/api'
import { mayFail } from '@/core/net/mayFail'
import { notices } from '@/core/notices'
import { mainRouter, pushRouteByName } from '@/core/routes/mainRouter'
import { openClassicScreens, playLesson } from '@/core/routes/openClassicScreens'
import { ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { serverConfig } from '@/core/startup/serverConfig'
import { refreshStudyNewStatus } from '@/core/study/studyApi'
import { studyState } from '@/core/study/studyState'
import type { UnitLesson, UnitLessonList } from '@/core/study/unitLessons'
import { lastIsland, requestLessonProgress } from '@/core/study/unitLessons'
import { dayText } from '@/core/texts'
import { reportCurrentPage } from '@/core/user/childApi'
import { refreshUserInfo } from '@/core/user/refreshUserInfo'
import { isGuestUser, UserAccount } from '@/core/user/UserAccount'
import { logMusicError, SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { clock } from '@/platform/clock'
import { watchForeground } from '@/platform/foreground'
import { debugLog, print } from '@/platform/log'
import { network } from '@/platform/network'
import { familyTeacher } from '@/social'
import type { StripMotion } from '@/ui/scroll/StripMotion'
import { sendWhatWasLearnt } from '@/visitors'
import { showCertificate } from '../course/celebrateLevel'
import { checkWeeklyAwardActivity } from '../services/checkWeeklyAwardActivity'
import type { ReadingBookItem } from '../services/homeApi'
import { type AudioStoryItem, fetchReadingPages, fetchSignStatus } from '../services/homeApi'
import { hearSongOfLesson, readBookOfLesson } from '../services/lessonReading'
import { CourseMapAvatar } from './CourseMapAvatar'
import { isDone, type Path, pathOf, spotFor, stateOf } from './islandRules'

/** The music of each world. */
const tracks = ['Home_1', 'Ocean_1', 'Pirate_life', 'Cloud_1', 'General_2'].map(name => `assets/x/music/${name}.mp3`)

/** How far the child has to pull the path past its end to travel to the next world, in design pixels. */
const pullToTurn = 200

/** The distance from Moq's middle to the far edge of his flag. */
const flagReach = 304

/** How long the island's data count as new: a child that comes back to the app sooner finds everything as it was. */
const freshMs = 10_000

const none: readonly UnitLessonList[] = []

/** The home page of the youngest: a path of lessons for each of the five beginners' levels, and Moq who runs along. */
export class HomeIsland extends ScreenState {
  /** The level whose world is in sight. */
  level = 1
  /** The level whose world is being drawn; then it becomes `level`. */
  nextLevel = 1
  unitsByLevel = new Map<number, UnitLessonList[]>()
  /** The picture books, by the ids of their lessons. */
  books = new Map<number, ReadingBookItem>()
  /** The songs, by the id of the first of their three lessons. */
  songs = new Map<number, AudioStoryItem>()
  worldsAreOpen = false
  /** The side on which the next lesson lies, where it isn't in sight. */
  wayBack?: 'back' | 'forward'
  /** The lesson whose new stars fly in. */
  praised?: number
  /** The side of Moq on which his flag flies, so that it is never beyond the edge of the screen. */
  flagSide: 'left' | 'right' = 'right'
  readonly moq = this.holding(new CourseMapAvatar())
  private stripScroll?: StripMotion
  private isTravelling = false
  private loadedAt = 0
  private stopMusicTimer?: () => void

  override async load(): Promise<void> {
    void mayFail(refreshUserInfo())
    await this.own(refreshStudyNewStatus())
    this.level = this.childsLevel
    this.nextLevel = this.level
    const [units] = await Promise.all([this.need(requestLessonProgress(this.level)), this.loadReading(this.level)])
    this.take(this.level, units)
  }

  override start(): void {
    this.listening(TypedEventBus.on(LessonProgressEvent).listen(this.onLessonProgress))
    this.listening(watchForeground(this.onAppLifecycleChanged))
    this.keepUpToDate(() => this.reload())
    void this.sendLessons()
    this.atRelease('services', leaveMusicBehind)
    void mayFail(fetchSignStatus())
    reportCurrentPage('KIVisland')
    // Whatever is read aloud from here on, books too, is judged as a beginner's.
    AppState.instance.currentCourse = { level: 'enlighten' }
    studyState.levelIndex = this.level - 1
    trackAnalyticsEvent('Homepage_view', { userID: AppState.instance.userId })
    void checkWeeklyAwardActivity()
    const greetParents = (shown: boolean) => {
      if (shown) trackAnalyticsEvent('Add_Teacher_View', { userID: AppState.instance.userId })
    }
    this.listening(reaction(() => this.addTeacherEntryShown, greetParents, { fireImmediately: true }))
    this.moq.setLevel(this.level)
    this.scheduleHomeBackgroundMusic()
  }

  private onAppLifecycleChanged(inFront: boolean): void {
    print(`debugLess-Lesson>>>>>APP状态切换>>>${inFront ? 'resumed' : 'paused'} ${!this.released}`)
    if (inFront && Math.abs(clock.now() - this.loadedAt) >= freshMs) void this.reload()
  }

  /** Sends lessons that ended on a bad line: their cards get their stars now. */
  private async sendLessons(): Promise<void> {
    if (await this.own(sendWhatWasLearnt())) await this.reload()
  }

  // What there is to learn

  unitsOf(level: number): readonly UnitLessonList[] {
    return this.unitsByLevel.get(level) ?? none
  }

  private get path(): Path {
    return pathOf(this.unitsOf(this.level))
  }

  private get childsLevel(): number {
    return isGuestUser() ? 1 : Math.min(Math.max(studyState.counts.levelId ?? 1, 1), lastIsland)
  }

  /** The lesson with the orange ring. One that has just got stars keeps it until they have been seen. */
  get currentLesson(): number {
    return this.praised ?? studyState.counts.lessonId ?? 1
  }

  private take(level: number, units: UnitLessonList[]): void {
    this.unitsByLevel.set(level, units)
    this.loadedAt = clock.now()
  }

  /** Loads the books and songs; without them the island still has its lessons. */
  private async loadReading(level: number): Promise<void> {
    const reply = await this.own(mayFail(fetchReadingPages(level)))
    for (const book of reply?.result?.bookPage?.pictureBookPage.content ?? [])
      if (book.lessonId) this.books.set(book.lessonId, book)
    for (const song of reply?.result?.audioPage?.audioPage.content ?? [])
      if (song.lessonId) this.songs.set(song.lessonId, song)
  }

  private async reload(): Promise<void> {
    debugLog(`_reloadMapDataInterval::: ${this.loadedAt}`)
    print(`重新加载地图数据：：： ${this.loadedAt} ${clock.now() - this.loadedAt}`)
    void this.sendLessons()
    const { level } = this
    const [reply] = await Promise.all([
      this.ask(requestLessonProgress(level, { loading: false, offline: 'giveUp', cache: 'whenFailed' })),
      this.own(refreshStudyNewStatus(freshOrNothing)),
    ])
    if (!reply?.result) return
    // The data of the other worlds are forgotten: they are loaded anew when the child travels there.
    for (const other of this.unitsByLevel.keys()) if (other !== this.nextLevel) this.unitsByLevel.delete(other)
    this.take(level, reply.result)
  }

  private lessonOf(id: number): UnitLesson | undefined {
    return this.path.stops.find(({ lesson }) => lesson.lessonId === id)?.lesson
  }

  /** Whether the first world shows the teacher's entry: to parents whose child has settled in, until they have added her. */
  get addTeacherEntryShown(): boolean {
    const { info, student } = UserAccount.instance
    const reached = student.maxLessonId ?? 0
    const isKnown = familyTeacher.isAdded || info?.isAddTeacher
    return this.level === 1 && !isGuestUser() && !serverConfig.reviewMode && reached >= 5 && reached <= 150 && !isKnown
  }

  // Lessons

  async openLesson(lesson: UnitLesson): Promise<unknown> {
    const { lessonId, stuLesson, title } = lesson
    if (!UserAccount.instance.student.name) return this.visit(pushRouteByName('/Sex_stage'))
    if (studyState.isFullOn(api.serverTime) && !stuLesson?.stage && !lesson.isTest)
      return this.moq.playReaction('wait', '今日课程已完成！')
    trackAnalyticsEvent('Course_Click', { userID: AppState.instance.userId, lessonID: lessonId, name: title })
    const state = stateOf(lesson, api.serverTime, isGuestUser())
    if (state === 'afterOthers') return this.moq.playReaction('explain', '学完前面的大冒险后开启')
    if (state === 'later') return this.moq.playReaction('wait', `大冒险开启时间 ${localTime(lesson.openDate ?? 0)}`)
    await this.visit(playLesson(lesson))
    await this.praiseProgress(lesson)
  }

  private async praiseProgress({ lessonId, levelId, stuLesson: before }: UnitLesson): Promise<void> {
    const { stack } = mainRouter()
    const island = stack.front
    await this.reload()
    // On a slow line the child may have gone on to another page, where nobody praises it for this one.
    await this.own(when(() => stack.front === island, { signal: this.signal }))
    const now = this.lessonOf(lessonId)?.stuLesson
    const stage = now?.stage ?? 0
    const score = now?.score ?? 0
    if (stage > (before?.stage ?? 0) || score > (before?.score ?? 0))
      TypedEventBus.fire(new LessonProgressEvent(levelId ?? this.level, { lessonId, stage, score }))
  }

  /** New stars fly in and Moq is glad; then both go on to what comes next. */
  private async onLessonProgress({ lessonProgress }: LessonProgressEvent): Promise<void> {
    const lesson = this.lessonOf(lessonProgress.lessonId)
    if (!lesson) return
    const wasDone = isDone(lesson)
    lesson.stuLesson = { ...lesson.stuLesson, ...lessonProgress }
    // A finished lesson needs room for its book, so the path is laid out anew.
    this.unitsByLevel.set(this.level, [...this.unitsOf(this.level)])
    if (isDone(lesson)) letterNews.note(lesson.lessonId)
    this.praised = lesson.lessonId
    void SoundEffectPlayer.instance.playEffect('music/card_right.mp3')
    await this.own(this.moq.playReaction(isDone(lesson) ? 'praise' : 'encourage'))
    if (this.praised !== lesson.lessonId) return
    this.praised = undefined
    const isLevelDone = !wasDone && this.path.stops.every(stop => isDone(stop.lesson))
    if (isLevelDone) await this.own(showCertificate(`Level ${this.level}`))
    if (this.level === this.childsLevel) await this.stripScroll?.glideTo(this.placeOfCurrent())
  }

  async openBook(book: ReadingBookItem): Promise<void> {
    await this.visit(readBookOfLesson(book))
  }

  async openLetter({ lessonId }: UnitLesson): Promise<void> {
    trackAnalyticsEvent('Course_Report_Click', { userID: AppState.instance.userId })
    await this.visit(openClassicScreens('/studyReportPage', { lessonId }))
  }

  /** The song that a lesson brings: the last of its three lessons does. */
  songOf({ lessonId }: UnitLesson): AudioStoryItem | undefined {
    return this.songs.get(lessonId - 2)
  }

  async openSong(lesson: UnitLesson): Promise<void> {
    if (!isDone(lesson)) {
      notices.toast('完成课程开启！')
      return
    }
    const song = this.songOf(lesson)
    if (song) await this.visit(hearSongOfLesson(song, lesson.lessonId))
  }

  /** Opens the bookcase at the end of the path. What is learnt there shows on the path as well. */
  async openShelf(): Promise<void> {
    await this.visit(openClassicScreens('/lessonsPage'))
    await this.reload()
  }

  // Along the path

  /** The path of the child's own level opens at its next lesson, others at their beginning. */
  holdStrip(level: number, strip: StripMotion): void {
    this.stripScroll = strip
    strip.jumpTo(level === this.childsLevel ? this.placeOfCurrent(level) : 0)
    if (level === this.level) this.standBeside(strip)
  }

  private standBeside({ position, view }: StripMotion): void {
    this.onMapScroll(position, view)
    this.moq.standAt(this.moq.x)
  }

  /** The x position of the next lesson; after the level's last lesson, that of the signpost to the next world. */
  private currentX(level = this.level): number | undefined {
    const { stops, signpost } = pathOf(this.unitsOf(level))
    const current = stops.find(({ lesson }) => lesson.lessonId === this.currentLesson)
    const isOver = current === stops.at(-1) && !this.praised && current && isDone(current.lesson)
    return isOver ? signpost : current?.x
  }

  /** Where the path stands so that the next lesson is a little left of the middle, and what follows is seen as well. */
  private placeOfCurrent(level = this.level): number {
    return (this.currentX(level) ?? 0) - (this.stripScroll?.view ?? 0) / 2 + 130
  }

  onMapScroll(position: number, view: number): void {
    const currentX = this.currentX()
    this.wayBack = this.wayBackTo(currentX, position, view)
    const spot = spotFor(this.path, position, view, currentX)
    this.flagSide = spot + flagReach > position + view ? 'left' : 'right'
    this.moq.runTo(spot)
  }

  private wayBackTo(currentX: number | undefined, position: number, view: number): 'back' | 'forward' | undefined {
    if (this.level > this.childsLevel) return 'back'
    if (this.level < this.childsLevel) return 'forward'
    if (currentX === undefined) return undefined
    if (currentX < position) return 'back'
    return currentX > position + view ? 'forward' : undefined
  }

  pathLetGo(past: number): void {
    debugLog('手指放开屏幕')
    if (past >= pullToTurn) debugLog('滑动到最后加载下一个level')
    if (Math.abs(past) >= pullToTurn) void this.selectLevel(this.nextLevel + Math.sign(past))
  }

  async goToCurrentLevel(): Promise<void> {
    if (this.level !== this.childsLevel) return this.selectLevel(this.childsLevel)
    await this.stripScroll?.glideTo(this.placeOfCurrent())
  }

  // Between worlds

  /** Leads to the next island; what comes after the last one is learnt on the jetty. */
  goToNextWorld(level: number): void {
    if (level < lastIsland) void this.selectLevel(level + 1)
    else postAppEvent('choose', '/home_stage')
  }

  toggleWorlds(): void {
    this.worldsAreOpen = !this.worldsAreOpen
  }

  /** Travels to another world, one journey at a time. Where it can't be loaded, the child stays in the old one. */
  async selectLevel(level: number): Promise<void> {
    this.worldsAreOpen = false
    if (level < 1 || level > lastIsland || level === this.level || this.isTravelling) return
    this.isTravelling = true
    if (!this.unitsByLevel.has(level)) {
      await this.own(notices.playCloudInTransition())
      const [reply] = await Promise.all([
        this.ask(requestLessonProgress(level, { loading: false, offline: 'giveUp' })),
        this.loadReading(level),
      ])
      if (!reply?.result) {
        this.isTravelling = false
        if (!network.online) notices.toast('网络问题，请检查网络！', { picture: 'networkLost' })
        return notices.playCloudOutTransition()
      }
      this.take(level, reply.result)
    }
    this.nextLevel = level
  }

  /** Called once the new world and its cards can be drawn. */
  levelIsThere(level: number): void {
    this.isTravelling = false
    if (level === this.level) return
    this.level = level
    this.moq.setLevel(level)
    if (this.stripScroll) this.standBeside(this.stripScroll)
    this.scheduleHomeBackgroundMusic()
    void notices.playCloudOutTransition()
  }

  private scheduleHomeBackgroundMusic(): void {
    this.stopMusicTimer?.()
    this.stopMusicTimer = this.after(1000, () => {
      SoundEffectPlayer.instance.playBackgroundMusic(tracks[this.level - 1]).catch(logMusicError)
    })
  }

  /**
   * Waits for a page that lies over the island until it closes, and then plays the island's music again: some pages
   * have their own.
   */
  async visit(page: Promise<unknown>): Promise<void> {
    this.moq.stopSpeaking()
    await this.ask(page)
    this.scheduleHomeBackgroundMusic()
  }
}

/** Gives the home pages their music back, unless the next page has its own. */
function leaveMusicBehind(): void {
  const { currentMusic, isMusicPaused } = SoundEffectPlayer.instance
  if (tracks.includes(currentMusic) && !isMusicPaused) postAppEvent('audio', 'playing')
}

/** A time as the device shows it, such as "2026-05-04 08:00". */
const localTime = (time: number) => `${dayText(time)} ${new Date(time).toTimeString().slice(0, 5)}`
