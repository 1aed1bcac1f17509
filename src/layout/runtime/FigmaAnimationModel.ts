/*
 * Keeps a parsed component file and the node tree of one of its states at a time. Instances come
 * from parse, and switchState then replaces currentRoot with the tree read for the new state.
 * Changes made to the nodes of the old tree are not carried over here; whoever made them has to
 * apply them again.
 */
import { debugLog } from '@/platform/log'
import type { Json } from '../model/jsonFields'
import type { LayoutNode } from '../model/LayoutNode'
import { readLayoutNode } from '../model/readLayoutNode'
import { type ComponentFile, type FigmaTransition, readComponentFile } from './componentFile'

/** A component with the node tree of the state that it is in. */
export class FigmaAnimationModel {
  currentState: string
  currentRoot: LayoutNode

  private constructor(
    private readonly file: ComponentFile,
    /** The node that holds the component, where it stands in another one. */
    private readonly parent?: LayoutNode,
  ) {
    const [first] = file.variantOptions
    // The reader files a tree under its bare index when the trees sit together in one field, and
    // under the field's own name otherwise, so the first state may have either key.
    const tree = file.states.get('0') ?? file.states.get('state0')
    if (first === undefined || !tree) throw new Error('the component has no state')
    this.currentState = first
    this.currentRoot = readLayoutNode(tree, parent)
  }

  static parse(json: Json, parent?: LayoutNode): FigmaAnimationModel {
    try {
      return new FigmaAnimationModel(readComponentFile(json), parent)
    } catch (error) {
      reportBroken(error)
      throw error
    }
  }

  get variantOptions(): readonly string[] {
    return this.file.variantOptions
  }

  get transitions(): readonly FigmaTransition[] {
    return this.file.transitions
  }

  /** False where the component has no such state, or nothing drawn for it. */
  switchState(name: string): boolean {
    const index = this.variantOptions.indexOf(name)
    if (index < 0) return false
    // The tree is not read again, so changes already made to its nodes stay.
    if (name === this.currentState) return true
    debugLog(`switchState: ${name}`)
    const tree = this.file.states.get(`${index}`)
    if (!tree) return index === 0
    try {
      // The name follows only once the tree has been read, so a broken tree leaves name and root
      // together at the old state.
      this.currentRoot = readLayoutNode(tree, this.parent)
    } catch (error) {
      reportBroken(error)
      return false
    }
    this.currentState = name
    return true
  }

  findTransition(from: string, to: string): FigmaTransition | undefined {
    return this.transitions.find(transition => transition.from === from && transition.to === to)
  }
}

function reportBroken(error: unknown): void {
  debugLog(`Error parsing FigmaAnimationModel: ${error}\n${error instanceof Error ? error.stack : ''}`)
}
