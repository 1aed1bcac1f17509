import { Container } from 'pixi.js'
import { SkeletonSprite, type StageClock } from '@/media/animation/stage'
import { debugLog } from '@/platform/log'
import { roleConfig, roleFiles, roleKeyOf } from '../preparation/roleTable'
import { LessonCharacter } from './LessonCharacter'

/** Figures are drawn larger than the table's size factor says. */
const figureScale = 1.35

/** The cast of one stage: every role is loaded once, when it is first asked for. */
export class LessonCharacters extends Container {
  private readonly cast = new Map<string, Promise<LessonCharacter | undefined>>()
  /** In the order in which they came. */
  readonly loaded: LessonCharacter[] = []

  constructor(private readonly clock: StageClock) {
    super({ sortableChildren: true })
    clock.everyFrame(milliseconds => {
      for (const character of this.loaded)
        if (character.onStage || character.sprite.animationState.awaited) character.sprite.update(milliseconds / 1000)
    })
  }

  /** None for an empty name, and where the role's files can't be had: the lesson goes on without it. */
  get(name: string): Promise<LessonCharacter | undefined> {
    const key = roleKeyOf(name)
    if (!key) return Promise.resolve(undefined)
    let character = this.cast.get(key)
    if (!character) {
      character = this.load(key).catch(error => {
        debugLog(`role ${key}: ${error}`)
        this.cast.delete(key)
        return undefined
      })
      this.cast.set(key, character)
    }
    return character
  }

  /** The one of this name, where it is loaded. */
  find(name: string): LessonCharacter | undefined {
    const key = roleKeyOf(name)
    return this.loaded.find(({ roleName }) => roleName === key)
  }

  private async load(key: string): Promise<LessonCharacter | undefined> {
    const { resdir, zoom, skin } = await roleConfig(key)
    const files = await roleFiles(resdir)
    const sprite = await SkeletonSprite.create(files, { anchor: { x: 0.5, y: 1 }, scale: zoom * figureScale, skin })
    if (this.destroyed) {
      sprite.removeAndDispose()
      return undefined
    }
    const character = new LessonCharacter(key, sprite, this.clock)
    void character.playAction('stand', true)
    this.loaded.push(this.addChild(character))
    return character
  }

  override destroy(): void {
    for (const { sprite } of this.loaded) sprite.removeAndDispose()
    super.destroy({ children: true })
  }
}
