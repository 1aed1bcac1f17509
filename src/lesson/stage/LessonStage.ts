import { Container } from 'pixi.js'
import { scenePath } from '@/core/resources/courseAssets'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { untilPagesAreThere } from '@/core/screens/arrivals'
import { type Ease, evenly, Stage, StageClock } from '@/media/animation/stage'
import { GameAudioPlayer } from '@/media/sound/GameAudioPlayer'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { within } from '@/platform/clock'
import type { Speaker } from './bubbleLayout'
import { isSamePlace } from './castOfScene'
import type { LessonCharacter } from './LessonCharacter'
import { LessonCharacters } from './LessonCharacters'
import { playCourseMusic } from './playCourseMusic'
import type { SpeechBubble } from './SpeechBubble'
import { type Line, SpeechBubbleManager } from './SpeechBubbleManager'
import { StageBackground } from './StageBackground'
import { StageCamera } from './StageCamera'
import { loadStageFonts } from './stageFonts'
import { designHeight, usualWidth } from './stageSize'
import { fadeMs, restMs, TransitionsMaskView } from './TransitionsMaskView'
import type { WearingPlace } from './wearing'

/** The longest time that a scene waits for its page to open. */
const longestWayMs = 6000

const growingMs = 450
const weatherMs = 900
/** A curve for things that appear: a little too large at first. */
const springing: Ease = passed => 1 + 2.7 * (passed - 1) ** 3 + 1.7 * (passed - 1) ** 2

interface Scene {
  /** The name of the place's picture. */
  place: string
  /** Pictures of what stands there: between those who speak, left and right of them. */
  things?: readonly string[] | undefined
  title?: string
  /** The names of the roles that speak there, in the order of their first lines. */
  cast: readonly string[]
  /** True for the first scene of a lesson: nothing is on the stage yet that the cover would have to hide. */
  first?: boolean
}

/**
 * The place where a lesson is played, with its actors, what they say, and its sound. All of it runs on `clock`: waits and
 * moves of the lesson belong there too, so that `pause` holds everything wherever it is.
 */
export class LessonStage {
  readonly clock = new StageClock()
  readonly audio = new GameAudioPlayer(this.clock)
  readonly characters = new LessonCharacters(this.clock)
  readonly bubbles = new SpeechBubbleManager(this.clock)
  /** What a lesson or a game puts in front of the cast, in design pixels. */
  readonly items = new Container()
  /** Resolves once the first place is on the stage: before that there is nothing to see. */
  readonly furnished: Promise<void>
  /** How much of the stage's right side lies under the teacher's list: no bubble hides there. */
  coveredRight = 0
  /** The upper edge of the cards that lie over the stage: no bubble reaches below it. */
  coveredFrom?: number
  private readonly cover = new TransitionsMaskView(this.clock)
  private readonly background = new StageBackground(this.cover.backdrop)
  readonly camera = new StageCamera(this.clock, this.background, this.characters)
  private readonly scene = new Container({ children: [this.camera, this.items, this.bubbles, this.cover] })
  private stage?: Stage
  private tellFurnished = () => {}
  private isFurnished = false
  private place = ''
  private topIsCovered = false
  private uncoverMusic = () => {}
  private disposed = false

  constructor() {
    this.furnished = new Promise(resolve => {
      this.tellFurnished = resolve
    })
  }

  /** Shows the stage in an element, which it fills. The stage's clock starts then: what was asked of it before has waited. */
  async open(element: HTMLElement): Promise<void> {
    await loadStageFonts()
    const stage = await Stage.open(
      element,
      seconds => {
        this.fit()
        this.clock.advance(seconds * 1000)
      },
      this.clock,
    )
    if (this.disposed) return stage.dispose()
    this.stage = stage
    stage.scene.addChild(this.scene)
    this.fit()
  }

  /** Plays the lesson's music in place of the home's, and loads the letter times of a published lesson. */
  async load(level = '', name = ''): Promise<void> {
    this.uncoverMusic = SoundEffectPlayer.instance.coverMusic()
    void playCourseMusic(this.audio, this.clock)
    if (name) await this.bubbles.times.loadLessonAlignment(level, name)
  }

  /** The stage's width in design pixels. */
  get width(): number {
    return this.stage ? (this.stage.width / this.stage.height) * designHeight : usualWidth
  }

  /** True where somebody on the stage is as small as a snail: what lies below the other faces would hide that one. */
  get hasLowFace(): boolean {
    return this.characters.onStage.some(({ top }) => top > designHeight / 2)
  }

  pause(): void {
    this.clock.pause()
  }

  resume(): void {
    this.clock.resume()
  }

  dispose(): void {
    if (this.disposed) return
    this.disposed = true
    this.clock.dispose()
    this.audio.dispose()
    this.scene.destroy({ children: true })
    this.stage?.dispose()
    this.uncoverMusic()
  }

  /**
   * Goes to another place: the cover falls, the cast leaves, and once the new place is there the first two of the new
   * cast come in from their sides while the cover lifts: nobody looks at an empty stage. The first scene shows the
   * lesson's name over the coming place. In the same place, only what stands there changes, or the weather: something
   * appears or is gone, and everybody sees it. Tells whether it is another place.
   */
  async changeScene({ place, things, title, cast, first }: Scene): Promise<boolean> {
    const path = scenePath(place)
    this.clearItems()
    if (things && isSamePlace(path, this.place) && !first && !title) {
      await (path === this.place ? this.exchangeThings(things) : this.changeWeather(path, things))
      return false
    }
    const covering = first ? undefined : this.transitionIn(1, title)
    // The cover has fallen: the new place may come.
    if (covering) await this.clock.wait(fadeMs)
    this.characters.dismissAllRoles()
    await Promise.all([this.setBackground(path, things, !first), covering])
    if (covering) void this.cover.brighten()
    if (first) {
      // The title is as large as the stage, which has its size with its first frame.
      await this.clock.wait(0)
      await this.transitionIn(0.5, title)
    }
    const ready = Promise.all([this.raiseRoles(cast), this.clock.wait(restMs)])
    void this.transitionOut(ready)
    await ready
    void this.characters.bringFirstTwo(cast)
    return true
  }

  private async exchangeThings(things: readonly string[]): Promise<void> {
    await this.camera.resetStageView()
    const coming = await this.clock.during(this.background.exchange(things))
    this.audio.playSfx('games/sfx/sfx_star_appear.mp3')
    await this.clock.tween(growingMs, done => this.background.grow(coming, done), springing)
  }

  private async changeWeather(path: string, things: readonly string[]): Promise<void> {
    this.place = path
    await this.camera.resetStageView()
    await this.clock.during(this.background.show(path, things, 'fades'))
    await this.clock.tween(weatherMs, done => this.background.fadeBefore(done), evenly)
  }

  /** Puts a thing on a role, as everybody sees it; without a picture the thing is gone. */
  async dress(name: string, on: WearingPlace, path?: string): Promise<void> {
    const [role, picture] = await this.clock.during(
      Promise.all([this.characters.get(name), path ? ResourceCache.instance.loadImage(path) : undefined]),
    )
    const grow = role?.wear(on, picture)
    if (!grow || !picture || !role?.onStage) return
    this.audio.playSfx('games/sfx/sfx_star_appear.mp3')
    await this.clock.tween(growingMs, grow, springing)
  }

  /** Shows a place by its path, such as "courses/scenes/market.webp". */
  async setBackground(path: string, things?: readonly string[], isCovered = false): Promise<void> {
    this.place = path
    await this.clock.during(this.background.show(path, things, isCovered ? 'covered' : undefined))
    await this.camera.resetStageView()
    if (this.isFurnished) return
    this.isFurnished = true
    this.tellFurnished()
    // The page is shown as a whole: nobody speaks before the child sees it.
    await this.clock.during(within(longestWayMs, untilPagesAreThere()))
  }

  /** Removes the bubbles, and all that a lesson or game has put in front of the cast. */
  clearItems(): void {
    this.bubbles.removeAllItems()
    for (const item of this.items.removeChildren()) item.destroy({ children: true })
  }

  transitionIn(opacity: number, title?: string): Promise<void> {
    return this.cover.transitionIn(opacity, title)
  }

  transitionOut(ready?: Promise<unknown>): Promise<void> {
    return this.cover.transitionOut(ready)
  }

  /** Loads the roles of a scene before its cover lifts. */
  async raiseRoles(names: readonly string[]): Promise<void> {
    const coming = names.map(name => this.characters.get(name))
    await this.clock.during(this.rehearse(coming))
  }

  /** Draws new roles one after the other, so that no frame has to wait for them all. */
  private async rehearse(coming: readonly Promise<LessonCharacter | undefined>[]): Promise<void> {
    for (const role of await Promise.all(coming)) {
      if (!role || role.onStage) continue
      role.sprite.update(1 / 30)
      await this.stage?.send(role.sprite.pages)
      await role.rehearse()
    }
  }

  /** Shows a line above the head of this role; in the middle of the stage for a voice without a figure. */
  showSpeechBubble(name: string, line: Line): SpeechBubble {
    return this.bubbles.createBubble(name, this.speaker(name), line)
  }

  /** Lets bubbles hang below the upper edge, where a tip or the progress stands, or will in a moment. */
  coverTop(covers: boolean): void {
    if (covers === this.topIsCovered) return
    this.topIsCovered = covers
    this.bubbles.fit(this.width, name => this.speaker(name))
  }

  private speaker(name: string): Speaker {
    const role = this.characters.find(name)
    const others = this.characters.onStage.filter(other => other !== role).map(other => this.camera.headOf(other))
    if (this.coveredRight) others.push({ left: this.width - this.coveredRight, right: this.width, top: 0 })
    const { left, right, top } = role?.onStage ? this.camera.headOf(role) : { left: this.width, right: 0, top: 500 }
    return {
      head: { x: (left + right) / 2, y: top },
      others,
      roofless: !this.topIsCovered,
      pausable: !this.camera.focusActive,
      floor: this.coveredFrom,
    }
  }

  private fit(): void {
    const { stage, width, bubbles, camera, characters, cover } = this
    if (!stage?.height) return
    // The window may have changed its size but not its shape.
    this.scene.scale.set(stage.height / designHeight)
    if (bubbles.stageWidth === width) return
    for (const part of [characters, camera, cover]) part.fit(width)
    bubbles.fit(width, name => this.speaker(name))
  }
}
