import { pushRouteForResult } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { settings } from '@/platform/settings'
import { showToast } from '@/ui/toasts/toasts'
import { loadLessonWords } from '../preparation/lessonWords'
import { prepareLessonScript } from '../preparation/prepareLessonScript'
import { startUnitLesson } from '../textbook/startUnitLesson'

export const bands = ['enlighten', 'starters', 'movers', 'flyers'] as const
export type Band = (typeof bands)[number]

/** Settled like any other, and kept nowhere. */
const developerCourse = 10010

const lastId = 'history_input'
const lastScene = 'debug-start'

/** Any published script by its name, from any of its scenes. */
export class ScriptStart extends ScreenState {
  band: Band = 'starters'
  id = settings.getText(lastId) ?? ''
  scene = `${Math.max(0, settings.getNumber(lastScene) ?? 0)}`
  state: 'idle' | 'loading' | 'ready' = 'idle'

  choose(band: Band): void {
    this.band = band
    this.state = 'idle'
  }

  /** Such as "1.2". */
  writeId(id: string): void {
    this.id = id.replaceAll(/[^0-9.]/g, '')
    this.state = 'idle'
  }

  writeScene(scene: string): void {
    this.scene = scene.replaceAll(/\D/g, '')
  }

  async loadScript(): Promise<void> {
    if (!this.id || this.id === '0') return void showToast('ID不能为空')
    if (this.state === 'loading') return
    this.state = 'loading'
    settings.set(lastId, this.id)
    const ready = await this.own(prepareLessonScript({ level: this.band, name: this.id, signal: this.signal }))
    this.state = ready ? 'ready' : 'idle'
  }

  /** Ten of the words that stand in the course. */
  async dictate(): Promise<void> {
    if (this.state !== 'ready') return void showToast('等待加载完成!')
    const words = await this.own(loadLessonWords(this.band, this.id))
    const contents = words.filter(({ word_id }) => word_id).slice(0, 10)
    await this.own(startUnitLesson({ module: 'WORD_DICTATION', unitId: 0, contents }))
  }

  async enterLesson(): Promise<void> {
    if (this.state !== 'ready') return void showToast('等待加载完成!')
    const startScene = this.scene ? Number(this.scene) : -1
    settings.set(lastScene, startScene)
    const lesson = { courseFileID: this.id, courseLevel: this.band, courseID: developerCourse }
    await this.own(pushRouteForResult('/teach_page', { learnType: 'dialogue', ...lesson, param: { startScene } }))
  }
}
