import { Container } from 'pixi.js'
import { roleConfig, roleFiles, roleKeyOf } from '@/core/script/roleTable'
import { SkeletonSprite, type StageClock } from '@/media/animation/stage'
import { debugLog } from '@/platform/log'
import { LessonCharacter, type Point } from './LessonCharacter'
import { designHeight, speakerPositions, usualWidth } from './stageSize'

/** Figures are drawn larger than the table's size factor says. */
const figureScale = 1.35

/** The place of a role beside a board, as a share of the stage's width: most of the rest is for the board. */
const besideBoard = 0.14

/** The number of roles that talk with each other. */
const slots = 2
/** The height at which feet stand, as a share of the stage's height. */
const ground = 0.87

/**
 * What roles do now and then while another one speaks, and while the child has its turn: then it mustn't tell the child
 * what is right.
 */
const habits = { listening: ['nod', 'surprised', 'nod', 'listen'], waiting: ['look', 'listen'] }

/** The cast of one stage, and who stands where. Every role is loaded once, when it is first asked for. */
export class LessonCharacters extends Container {
  private readonly cast = new Map<string, Promise<LessonCharacter | undefined>>()
  /** The roles that are loaded, in the order in which they came. */
  readonly loaded: LessonCharacter[] = []
  private readonly characterStates = new Map<LessonCharacter, { onStage: boolean; slot: number }>()
  private stageWidth = usualWidth

  constructor(private readonly clock: StageClock) {
    super({ sortableChildren: true })
    clock.everyFrame(milliseconds => {
      const { listening, waiting } = habits
      const usual = this.loaded.some(({ onStage, speaks }) => onStage && speaks) ? listening : waiting
      for (const character of this.loaded) {
        if (character.onStage) character.passTime(milliseconds, usual)
        if (character.onStage || character.sprite.animationState.awaited) character.sprite.update(milliseconds / 1000)
      }
    })
  }

  /**
   * The role of this name, loaded where it isn't yet. None for an empty name, and where its files can't be had: the
   * lesson goes on without it.
   */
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

  /** The role of this name, where it is loaded. */
  find(name: string): LessonCharacter | undefined {
    const key = roleKeyOf(name)
    return this.loaded.find(({ roleName }) => roleName === key)
  }

  get onStage(): LessonCharacter[] {
    return this.loaded.filter(role => role.onStage)
  }

  isRoleOnStage(name: string): boolean {
    return this.find(name)?.onStage ?? false
  }

  /** Puts a role into a slot; whoever stood there leaves. A role that is on the stage stays where it is. */
  async putRoleOnStage(name: string, slot: number, animate = true): Promise<void> {
    const role = await this.clock.during(this.get(name))
    if (role?.onStage) {
      debugLog(`角色已经在台上 ::: ${role.slot}`)
      return
    }
    this.onStage.find(other => other.slot === slot)?.leaveStage()
    role?.setSlot(this.slotPoint(slot), slot, this.stageWidth / 2)
    await role?.enterStage(animate)
  }

  /** Puts a role beside a board, in the slot after those of the two who talk. */
  async standBesideBoard(name: string): Promise<LessonCharacter | undefined> {
    await this.putRoleOnStage(name, slots)
    return this.find(name)
  }

  /** Brings in the first two who talk in a scene. */
  async bringFirstTwo(cast: readonly string[], animate = true): Promise<void> {
    await Promise.all(cast.slice(0, slots).map((name, slot) => this.putRoleOnStage(name, slot, animate)))
  }

  dismissAllRoles(): void {
    for (const role of this.onStage) role.leaveStage()
  }

  /** Brings one role to the child alone: in the place of who spoke last, unless it is on the stage already. */
  async putSpeakerOnStage(name: string, lastSpeaker = ''): Promise<void> {
    const role = this.find(name)
    const slot = Math.max(this.find(lastSpeaker)?.slot ?? 0, 0)
    for (const other of this.onStage) if (other !== role) other.leaveStage()
    if (!role?.onStage) await this.putRoleOnStage(name, slot, false)
  }

  /** Remembers who stands where, until `restoreCharacterStates`. */
  recordCharacterStates(): void {
    if (this.characterStates.size) return
    for (const role of this.loaded) this.characterStates.set(role, { onStage: role.onStage, slot: role.slot })
  }

  /** True where the role was on the stage when `recordCharacterStates` was called. */
  comesBack(name: string): boolean {
    const role = this.find(name)
    return role !== undefined && this.characterStates.get(role)?.onStage === true
  }

  restoreCharacterStates(): void {
    for (const [role, { onStage, slot }] of this.characterStates) {
      if (!onStage) {
        role.leaveStage()
      } else if (!role.onStage || role.slot !== slot) {
        role.setSlot(this.slotPoint(slot), slot, this.stageWidth / 2)
        void role.enterStage(false)
      }
    }
    this.characterStates.clear()
  }

  clearCharacterStates(): void {
    this.characterStates.clear()
  }

  fit(stageWidth: number): void {
    this.stageWidth = stageWidth
    for (const role of this.onStage) role.position.copyFrom(this.slotPoint(role.slot))
  }

  /** The point where the feet of a role in this slot stand. */
  private slotPoint(slot: number): Point {
    const places = [...speakerPositions(this.stageWidth), besideBoard * this.stageWidth]
    const x = places[slot]
    return x === undefined ? { x: -100, y: 0 } : { x, y: ground * designHeight }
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
    for (const role of this.loaded) {
      role.wear('feet')
      role.sprite.removeAndDispose()
    }
    super.destroy({ children: true })
  }
}
