import { Container } from 'pixi.js'
import { easeOut, Stage, StageClock } from '@/media/animation/stage'
import { GameAudioPlayer } from '@/media/sound/GameAudioPlayer'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { debugLog } from '@/platform/log'
import type { Head } from './bubbleLayout'
import { playCourseMusic } from './courseMusic'
import type { LessonCharacter, Point } from './LessonCharacter'
import { LessonCharacters } from './LessonCharacters'
import type { SpeechBubble } from './SpeechBubble'
import { type Line, SpeechBubbleManager } from './SpeechBubbleManager'
import { StageBackground } from './StageBackground'
import { loadStageFonts } from './stageFonts'
import { designHeight } from './stageSize'
import { TransitionsMaskView } from './TransitionsMaskView'

/** Where the two who talk stand, as a part of the stage's width, and how deep their feet are. */
const slots = [0.31, 0.7]
const ground = 0.87

const focusMs = 300
/** Who speaks to the child alone takes so much of the stage's height. */
const nearHeight = 0.75
const childHeight = 620

export interface Scene {
  /** The name of its picture. */
  place: string
  title?: string
  /** Who speaks there, in the order in which they do. */
  cast: readonly string[]
  /** Nothing has been seen yet that needs a cover. */
  first?: boolean
}

interface CharacterState {
  onStage: boolean
  slot: number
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
  /** Once it is seen. */
  readonly opened: Promise<void>
  /** Zoomed onto one role. */
  focusActive = false
  private readonly cover = new TransitionsMaskView(this.clock)
  private readonly background = new StageBackground(this.cover.backdrop)
  /** Place and cast: a zoom moves them together. */
  private readonly world = new Container({ children: [this.background, this.characters] })
  private readonly scene = new Container({ children: [this.world, this.items, this.bubbles, this.cover] })
  private readonly characterStates = new Map<LessonCharacter, CharacterState>()
  private stage?: Stage
  private tellOpened = () => {}
  private coversMusic = false
  private disposed = false

  constructor() {
    this.opened = new Promise(resolve => {
      this.tellOpened = resolve
    })
  }

  /** Shows the stage in an element, which it fills. Its time begins then: what was asked of it before has waited. */
  async open(element: HTMLElement): Promise<void> {
    const opening = Stage.open(element, seconds => {
      this.fit()
      this.clock.advance(seconds * 1000)
    })
    const [stage] = await Promise.all([opening, loadStageFonts()])
    if (this.disposed) return stage.dispose()
    this.stage = stage
    stage.scene.addChild(this.scene)
    this.fit()
    this.tellOpened()
  }

  /**
   * Its music, and when the letters of a published lesson are heard. The home's own music waits until it closes, or longer
   * where the page below has silenced it.
   */
  async load(level = '', name = ''): Promise<void> {
    const player = SoundEffectPlayer.instance
    this.coversMusic = !player.isMusicPaused
    player.pauseMusic()
    void playCourseMusic(this.audio, this.clock)
    if (name) await this.bubbles.times.loadLessonAlignment(level, name)
  }

  /** In design pixels. */
  get width(): number {
    return this.stage ? (this.stage.width / this.stage.height) * designHeight : 2208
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
    if (this.coversMusic) SoundEffectPlayer.instance.resume()
  }

  // The scene

  /**
   * Goes to another place: the cover falls, the cast leaves, and once the new place is there the first two of the new
   * cast come in from their sides. The first scene shows the lesson's name over the coming place.
   */
  async changeScene({ place, title, cast, first }: Scene): Promise<void> {
    this.clearItems()
    if (!first) await this.transitionIn(1, title)
    this.dismissAllRoles()
    await this.setBackground(`courses/scenes/${place}.webp`)
    if (first) await this.transitionIn(0.5, title)
    await this.raiseRoles(cast)
    await this.transitionOut()
    const others = cast.filter(name => name !== '<player>').slice(0, slots.length)
    await Promise.all(others.map((name, slot) => this.putRoleOnStage(name, slot)))
  }

  /** Such as "courses/scenes/market.webp". */
  async setBackground(path: string): Promise<void> {
    await this.clock.during(this.background.show(path))
    await this.resetStageView()
  }

  /** Everything that was said or shown for a while. */
  clearItems(): void {
    this.bubbles.removeAllItems()
    for (const item of this.items.removeChildren()) item.destroy({ children: true })
  }

  transitionIn(opacity: number, title?: string): Promise<void> {
    return this.cover.transitionIn(opacity, title)
  }

  transitionOut(): Promise<void> {
    return this.cover.transitionOut()
  }

  // The cast

  /** Where the feet of a role stand. */
  slotPoint(slot: number): Point {
    const part = slots[slot]
    return part === undefined ? { x: -100, y: 0 } : { x: part * this.width, y: ground * designHeight }
  }

  roleAtSlot(slot: number): LessonCharacter | undefined {
    return this.characters.loaded.find(role => role.onStage && role.slot === slot)
  }

  isRoleOnStage(name: string): boolean {
    return this.characters.find(name)?.onStage ?? false
  }

  /** Who stood there leaves. A role that is on the stage stays where it is. */
  async putRoleOnStage(name: string, slot: number, animate = true): Promise<void> {
    const role = await this.clock.during(this.characters.get(name))
    if (role?.onStage) return debugLog(`角色已经在台上 ::: ${role.slot}`)
    this.roleAtSlot(slot)?.leaveStage()
    role?.setSlot(this.slotPoint(slot), slot, this.width / 2)
    await role?.enterStage(animate)
  }

  dismissAllRoles(): void {
    for (const role of this.characters.loaded) if (role.onStage) role.leaveStage()
  }

  /** Gives the last one that left. */
  dismissOtherRoles(name: string): LessonCharacter | undefined {
    const others = this.characters.loaded.filter(role => role.onStage && role !== this.characters.find(name))
    for (const role of others) role.leaveStage()
    return others.at(-1)
  }

  /** Brings one role to the child alone: in the place of who spoke last, unless it is on the stage already. */
  async standAlone(name: string, lastSpeaker = ''): Promise<void> {
    if (this.isRoleOnStage(name)) {
      this.dismissOtherRoles(name)
      return
    }
    const slot = Math.max(this.characters.find(lastSpeaker)?.slot ?? 0, 0)
    this.dismissAllRoles()
    await this.putRoleOnStage(name, slot, false)
  }

  /** Has the roles of a scene ready before its cover lifts. */
  async raiseRoles(names: readonly string[]): Promise<void> {
    const coming = names.filter(name => !name.includes('player')).map(name => this.characters.get(name))
    await this.clock.during(this.rehearse(coming))
  }

  /** One after the other, so that no frame has to wait for them all. */
  private async rehearse(coming: readonly Promise<LessonCharacter | undefined>[]): Promise<void> {
    for (const role of await Promise.all(coming)) {
      if (!role || role.onStage) continue
      role.sprite.update(1 / 30)
      await this.stage?.send(role.sprite.pages)
      await role.rehearse()
    }
  }

  /** Remembers who stands where, until `restoreCharacterStates`. */
  recordCharacterStates(): void {
    if (this.characterStates.size) return
    for (const role of this.characters.loaded)
      this.characterStates.set(role, { onStage: role.onStage, slot: role.slot })
  }

  restoreCharacterStates(): void {
    for (const [role, { onStage, slot }] of this.characterStates) {
      if (!onStage) role.leaveStage()
      else if (!role.onStage || role.slot !== slot) {
        role.setSlot(this.slotPoint(slot), slot, this.width / 2)
        void role.enterStage(false)
      }
    }
    this.characterStates.clear()
  }

  clearCharacterStates(): void {
    this.characterStates.clear()
  }

  // Near and far

  /**
   * Brings one role near, to its own side of the stage and with the place behind it out of focus: the rest is for the child
   * and what it answers.
   */
  async focusOnCharacter(role: LessonCharacter): Promise<void> {
    if (this.focusActive) return
    this.focusActive = true
    this.background.softened = true
    const { width } = this
    const { standingHeight, facingSign, x, y } = role
    const scale = (nearHeight * designHeight) / standingHeight
    debugLog(`scale :::: ${scale}`)
    // Grown-ups have narrow heads: they needn't stand so far out.
    const edge = Math.min(Math.max(width * 0.29 - 310, 160), 360) + Math.max(0, standingHeight - childHeight) / 2
    const wanted = (facingSign === -1 ? width - edge : edge) - x * scale
    const still = y - standingHeight ** 2 / 750
    const { overhang } = this.background
    const [most, least] = [overhang * scale, width - (width + overhang) * scale]
    const to = { x: Math.min(most, Math.max(wanted, least)), y: still * (1 - scale) }
    await this.zoom(scale, to, focusMs)
  }

  async resetStageView(milliseconds = 0): Promise<void> {
    this.focusActive = false
    this.background.softened = false
    await this.zoom(1, { x: 0, y: 0 }, milliseconds)
  }

  // What is said

  /** Above the head of the role of this name; in the middle of the stage for a voice without a figure. */
  showSpeechBubble(name: string, line: Line): SpeechBubble {
    const role = this.characters.find(name)
    const onStage = this.characters.loaded.filter(other => other.onStage && other !== role)
    const { left, right, top } = role?.onStage ? this.headOf(role) : { left: this.width, right: 0, top: 500 }
    const speaker = { head: { x: (left + right) / 2, y: top }, others: onStage.map(other => this.headOf(other)) }
    return this.bubbles.createBubble(name, speaker, line)
  }

  /** As it is seen now. */
  private headOf({ x, y, standingHeight }: LessonCharacter): Head {
    const { scale, position } = this.world
    const middle = position.x + x * scale.x
    const half = (standingHeight * scale.x) / 4
    return { left: middle - half, right: middle + half, top: position.y + (y - standingHeight) * scale.y }
  }

  private async zoom(scale: number, to: Point, milliseconds: number): Promise<void> {
    const { world } = this
    const from = { x: world.x, y: world.y, scale: world.scale.x }
    await this.clock.tween(
      milliseconds,
      done => {
        world.scale.set(from.scale + (scale - from.scale) * done)
        world.position.set(from.x + (to.x - from.x) * done, from.y + (to.y - from.y) * done)
      },
      easeOut,
    )
  }

  private fit(): void {
    const { stage, width, bubbles } = this
    if (!stage || bubbles.stageWidth === width) return
    bubbles.stageWidth = width
    this.scene.scale.set(stage.height / designHeight)
    this.background.fit(width)
    this.cover.fit(width)
    for (const role of this.characters.loaded) if (role.onStage) role.position.copyFrom(this.slotPoint(role.slot))
  }
}
