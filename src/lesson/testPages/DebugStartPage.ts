import { ensureMicrophonePermission } from '@/core/permissions'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { pushRouteForResult } from '@/core/routes/mainRouter'
import type { ArgsAt } from '@/core/routes/mainRoutes'
import { ScreenState } from '@/core/screens/ScreenState'
import { loadLessonWords } from '@/core/script/lessonWords'
import {
  type LessonToPrepare,
  prepareLessonScript,
  scriptPath,
  scriptTestMode,
} from '@/core/script/prepareLessonScript'
import { debugLog } from '@/platform/log'
import { appSettings } from '@/platform/settings'
import { showToast } from '@/ui/toasts/toasts'
import { launchBeatWordsGame } from '@/words'
import { moduleScript } from '../unitModule/moduleScript'
import { startTextbookLesson } from '../unitModule/startTextbookLesson'
import { fetchBookUnits, fetchFullShortnames, loadWordOutline, loadWordScript, type UnitToTry } from './scriptSources'

export const bands = ['enlighten', 'starters', 'movers', 'flyers'] as const
type Band = (typeof bands)[number]

/** What can be loaded: a course, its questions, a word, the texts or the talks of a textbook's unit, or the word game. */
export const scriptTypes = ['课程', '复习', '单词', '跟读', '对话', '单词游戏'] as const
type ScriptType = (typeof scriptTypes)[number]

/** The id of a course for tests: it is settled like any other, but kept nowhere. */
const developerCourse = 10010
const wordsInGame = 10

const lastId = 'history_input'
const lastScene = 'debug-start'

/** A page for developers that starts any script from any of its scenes. */
export class DebugStartPage extends ScreenState {
  type: ScriptType = '课程'
  band: Band = 'starters'
  id = appSettings.getText(lastId) ?? ''
  scene = `${Math.max(0, appSettings.getNumber(lastScene) ?? 0)}`
  state: 'idle' | 'loading' | 'ready' = 'idle'
  /** The share of the files that are loaded, from 0 to 1. */
  loaded = 0
  /** The files that couldn't be loaded, each with its reason. */
  errors = new Set<string>()
  books: readonly string[] = []
  book = ''
  units: readonly UnitToTry[] = []
  unit?: UnitToTry
  private wordIds: readonly string[] = []
  /** The arguments with which the lesson page opens what was loaded. */
  private lesson: ArgsAt<'/teach_page'> = {}

  override async start(): Promise<void> {
    scriptTestMode.isOn = true
    this.atRelease('switches', () => {
      scriptTestMode.isOn = false
    })
    const [wordIds, books] = await Promise.all([this.own(loadWordOutline()), this.ask(fetchFullShortnames())])
    this.wordIds = wordIds
    this.books = books?.result ?? []
  }

  chooseType(type: ScriptType): void {
    this.type = type
    this.id = ''
    this.scene = ''
    this.state = 'idle'
  }

  get progress(): string {
    return this.state === 'idle' ? '' : `${Math.trunc(this.loaded * 100)}%`
  }

  get isOfTextbook(): boolean {
    return this.type === '跟读' || this.type === '对话'
  }

  choose(band: Band): void {
    debugLog(`课程难度 ::: ${band}`)
    this.band = band
    this.state = 'idle'
  }

  async chooseBook(book: string): Promise<void> {
    this.book = book
    this.units = []
    this.unit = undefined
    this.state = 'idle'
    const units = (await this.ask(fetchBookUnits(book)))?.result
    if (!units) showToast(`课程同步数据获取失败！  ${book}`)
    else if (this.book === book) this.units = units
  }

  chooseUnit(unit: UnitToTry): void {
    this.unit = unit
    this.state = 'idle'
  }

  /** Notes the id that was typed, such as "1.2". */
  writeId(id: string): void {
    this.id = id.replaceAll(/[^0-9.]/g, '')
    this.state = 'idle'
  }

  writeScene(scene: string): void {
    this.scene = scene.replaceAll(/\D/g, '')
  }

  async loadScript(): Promise<void> {
    if (!this.isOfTextbook && (!this.id || this.id === '0')) {
      showToast('ID不能为空')
      return
    }
    if (this.state === 'loading') return
    this.state = 'loading'
    this.loaded = 0
    this.errors = new Set()
    appSettings.set(lastId, this.id)
    const ready = await this.own(this.prepare())
    this.state = ready ? 'ready' : 'idle'
  }

  private prepare(): Promise<boolean> {
    switch (this.type) {
      case '课程':
        return this.loadCourse(this.id, 'dialogue')
      case '复习':
        return this.loadCourse(`${this.id}_lt`, 'review')
      case '单词':
      case '单词游戏':
        return this.loadWord(Number(this.id))
      default:
        return this.loadUnitListScript()
    }
  }

  private prepareScript(lesson: LessonToPrepare): Promise<boolean> {
    return prepareLessonScript({
      ...lesson,
      signal: this.signal,
      onProgress: this.showProgress,
      onError: this.addError,
    })
  }

  private showProgress(fraction: number): void {
    this.loaded = fraction
  }

  private addError(error: unknown): void {
    this.errors.add(error instanceof Error ? error.message : `${error}`)
  }

  private loadCourse(courseFileID: string, learnType: string): Promise<boolean> {
    const isForBeginners = this.band === 'enlighten'
    this.lesson = { learnType, courseFileID, courseLevel: this.band, courseID: developerCourse, isForBeginners }
    // The script may have been rewritten since the last try.
    ResourceCache.instance.forget(scriptPath(this.band, courseFileID))
    return this.prepareScript({ level: this.band, name: courseFileID })
  }

  /** Opens a word's script at once. */
  private async loadWord(number: number): Promise<boolean> {
    const name = this.wordIds[number - 1]
    if (!name) {
      showToast(this.wordIds.length ? '超出最大ID！' : '单词大纲未加载！')
      return false
    }
    if (this.type === '单词游戏') {
      const wordIds = this.wordIds.slice(number - 1, number - 1 + wordsInGame)
      await launchBeatWordsGame({ sessionType: 'selection_learning', wordIds })
      return false
    }
    const path = `courses/words/${name.replaceAll(' ', '_')}.json`
    const script = await loadWordScript(path)
    if (!script) showToast(`单词剧本加载失败 ${path}`)
    if (!script || !(await this.prepareScript({ script }))) return false
    this.lesson = { learnType: 'scriptTest', script }
    await this.open()
    return false
  }

  private async loadUnitListScript(): Promise<boolean> {
    const isReading = this.type === '跟读'
    const module = isReading ? 'FOLLOW_READ' : 'SCENARIO_DIALOGUE'
    const field = isReading ? 'assessLists' : 'dialogues'
    const contents = this.unit?.[field] ?? []
    if (!contents.length) {
      showToast(`${field} 为空`)
      return false
    }
    const script = await moduleScript(module, contents)
    if (!script) return false
    this.lesson = { learnType: 'textbook', bookSyncType: module, jctbUnitId: this.unit?.bookUnitId, script }
    return this.prepareScript({ script })
  }

  /** Starts a dictation of ten words from the course. */
  async dictate(): Promise<void> {
    if (this.state !== 'ready') {
      showToast('等待加载完成!')
      return
    }
    const words = await this.own(loadLessonWords(this.band, this.id))
    const contents = words.filter(({ word_id }) => word_id).slice(0, 10)
    await this.own(startTextbookLesson({ module: 'WORD_DICTATION', unitId: 0, contents }))
  }

  async enterLesson(): Promise<void> {
    if (this.state !== 'ready') {
      showToast('等待加载完成!')
      return
    }
    if (await ensureMicrophonePermission()) await this.open()
  }

  private async open(): Promise<void> {
    const startScene = this.scene ? Number(this.scene) : -1
    appSettings.set(lastScene, startScene)
    await this.own(pushRouteForResult('/teach_page', { ...this.lesson, param: { startScene } }))
    this.state = 'idle'
  }
}
