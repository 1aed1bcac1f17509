import { reportUncaught } from '@/platform/errors'
import { debugLog } from '@/platform/log'
import type { FigmaTriggerType } from '../model/enumerations'
import type { LayoutNode } from '../model/LayoutNode'
import type { LayeredCanvas } from '../paint/LayeredCanvas'
import type { NodeOverrides } from '../paint/NodeOverrides'
import { NodeTreePainter, type TreeInMotion } from '../paint/NodeTreePainter'
import type { Size } from '../paint/PaintedCanvas'
import { StillPictures } from '../paint/StillPictures'
import { AnimationDriver } from './AnimationDriver'
import { animationJsonLoader, componentPath, nestedComponent } from './AnimationJsonLoader'
import type { FigmaTransition } from './componentFile'
import { EditableComponent } from './EditableComponent'
import { FigmaAnimationModel } from './FigmaAnimationModel'
import { type Movement, movementOf } from './movement'

/** Runs one component: from state to state, by itself and as a finger asks. */
export class LayoutController extends EditableComponent implements TreeInMotion {
  targetState?: string
  isAnimating = false
  /** Called whenever a movement has come to its end. */
  onComplete?: () => void
  stillPictures?: StillPictures
  private movement?: Movement
  /** The driver of movements, which only a component with several states has. */
  private driver?: AnimationDriver
  private delay?: ReturnType<typeof setTimeout>
  /** True where the finger was lifted before the component had reached its pressed state. */
  private releasePending = false

  /** Starts the component: from now on its timed transitions run. */
  attach(): void {
    if (this.model.variantOptions.length < 2) return
    this.driver = new AnimationDriver()
    this.handleTrigger('AFTER_TIMEOUT')
  }

  overridesFor(name: string): NodeOverrides | undefined {
    return this.movement?.overrides.get(name)
  }

  instancePainterFor(name: string): NodeTreePainter | undefined {
    const nested = this.instances.get(name)
    return nested && new NodeTreePainter(nested.currentRoot, this)
  }

  paint(canvas: LayeredCanvas, size: Size): void {
    new NodeTreePainter(this.model.currentRoot, this).paint(canvas, size)
  }

  /** Shows a state without a movement. */
  switchState(name: string): void {
    if (name === this.currentState) return
    debugLog(`switchState: ${name} isAnimating: ${this.isAnimating}`)
    if (this.model.switchState(name)) {
      this.currentState = name
      this.instances.clear()
      this.buildRootNode(this.model.currentRoot)
      this.applyPendingChanges()
    }
    this.notify()
  }

  /** Puts a component into every node that has one nested. */
  private buildRootNode(node: LayoutNode): void {
    debugLog(`buildRootNode: ${node.name} ${node.visible}`)
    const nested = node.kind === 'INSTANCE' && nestedModel(node)
    if (nested) {
      nested.switchState(this.instanceStates.get(node.name) ?? nested.currentState)
      this.instances.set(node.name, nested)
    }
    for (const child of node.children) this.buildRootNode(child)
  }

  /** Moves to another state. Resolves when that is reached, or when something else has taken over. */
  async playTo(target: string): Promise<void> {
    if (!this.driver || this.isAnimating || !this.model.variantOptions.includes(target)) return
    debugLog(`playTo: ${target}`)
    try {
      const transition = this.model.findTransition(this.currentState, target)
      const movement = transition && this.prepareTransition(transition)
      if (!movement) return
      clearTimeout(this.delay)
      this.move(movement)
      this.targetState = target
      this.isAnimating = true
      const finished = await this.driver.run(transition.duration, moment => {
        movement.setTo(moment)
        this.notify()
      })
      if (!finished) return
    } catch (error) {
      this.move(undefined)
      this.isAnimating = false
      this.targetState = undefined
      this.notify()
      throw error
    }
    debugLog(`playTo: ${target} completed`)
    this.isAnimating = false
    this.move(undefined)
    this.switchState(target)
    this.onComplete?.()
    this.handleTrigger('AFTER_TIMEOUT')
  }

  private move(movement: Movement | undefined): void {
    this.stillPictures?.release()
    this.stillPictures = movement && new StillPictures()
    this.movement = movement
  }

  /** Draws the component anew after a change. */
  protected override changed(): void {
    this.stillPictures?.release()
    super.changed()
  }

  private prepareTransition(transition: FigmaTransition): Movement | undefined {
    const missing = transition.changes.find(({ path }) => !this.findNodeByName(path))
    if (missing) {
      debugLog(`node not found: ${missing.path}`)
      this.dumpTree(this.model.currentRoot)
      return undefined
    }
    const movement = movementOf(transition)
    movement.setTo(0)
    return movement
  }

  /** Shows a state as if the component had just reached it. */
  jumpTo(state: string): void {
    if (!this.model.variantOptions.includes(state)) return
    debugLog(`jumpTo: ${state}`)
    this.driver?.stop()
    this.isAnimating = false
    this.releasePending = false
    this.move(undefined)
    this.switchState(state)
    this.notify()
    if (this.driver) this.handleTrigger('AFTER_TIMEOUT')
  }

  /** Moves on to where the current state leads, or back to where it came from. */
  async playNext(): Promise<void> {
    if (!this.driver || this.isAnimating) return
    const { transitions } = this.model
    const next =
      transitions.find(({ from }) => from === this.currentState) ??
      transitions.find(({ to }) => to === this.currentState)
    if (!next) throw new Error(`No transition found for variant: ${this.currentState}`)
    await this.playTo(next.to)
  }

  handleTrigger(trigger: FigmaTriggerType): void {
    debugLog(`handleTrigger: FigmaTriggerType.${trigger} isAnimating: ${this.isAnimating}`)
    if (this.isAnimating) {
      if (trigger === 'MOUSE_UP') this.releasePending = true
      return
    }
    const next = this.model.transitions.find(
      transition => transition.from === this.currentState && transition.trigger === trigger,
    )
    if (trigger === 'AFTER_TIMEOUT') {
      clearTimeout(this.delay)
      if (next) this.delay = setTimeout(() => this.play(next.to), next.delay)
      else if (this.releasePending) this.handleTrigger('MOUSE_UP')
      return
    }
    // A finger that comes down again cancels the pending release.
    if (trigger === 'MOUSE_UP' || trigger === 'MOUSE_DOWN') this.releasePending = false
    if (next && (trigger === 'ON_CLICK' || trigger === 'MOUSE_UP' || trigger === 'MOUSE_DOWN')) this.play(next.to)
  }

  private play(target: string): void {
    this.playTo(target).catch(reportUncaught)
  }

  override dispose(): void {
    clearTimeout(this.delay)
    this.driver?.stop()
    this.driver = undefined
    this.move(undefined)
    super.dispose()
  }
}

/** The component that is nested in this node, in its first state; nothing where its file is broken or missing. */
function nestedModel(node: LayoutNode): FigmaAnimationModel | undefined {
  const json = animationJsonLoader.loaded(componentPath(nestedComponent(node)))
  try {
    return json && FigmaAnimationModel.parse(json, node)
  } catch {
    return undefined
  }
}
