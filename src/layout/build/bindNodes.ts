import { buildSettings } from '@/core/buildSettings'
import { print } from '@/platform/log'
import { findNodeByName, findNodeByPath } from '../model/findNode'
import type { GuideSpec, LayoutNode, NodePicture, NodeTapHandler, ReplacementBuilder } from '../model/LayoutNode'
import { type NodeValue, readNodeValue } from './nodeValues'

type ByName<Value> = Readonly<Record<string, Value | undefined>>

/** What a screen binds to the nodes of its layout, by their names. Where a value is nothing, the node is as drawn. */
export interface NodeBindings {
  /** The actions of taps. "name~noAction" taps without press feedback and sound. */
  taps?: ByName<NodeTapHandler>
  texts?: ByName<string | number>
  /** Whether nodes are shown: `true` also shows what the design hides. */
  shown?: ByName<boolean>
  pictures?: ByName<NodePicture>
  /** The progress of bars, from 0 to 1. */
  progress?: ByName<number>
  /** Views in the place of nodes; where a view is nothing, the node is drawn. */
  nodes?: ByName<ReplacementBuilder>
  /** The design colours of nodes, such as "13辅助色". */
  fills?: ByName<string>
  guides?: Readonly<Record<string, GuideSpec>>
}

/** Binds what a screen gives to the nodes of a tree, and removes what it no longer gives. */
export class NodeBinder {
  private last: NodeBindings = {}
  private readonly missing = new Set<string>()

  constructor(
    private readonly root: LayoutNode,
    private readonly layout: string,
  ) {}

  bind(next: NodeBindings): void {
    const { last } = this
    this.last = next
    this.each(last.nodes, next.nodes, this.findByName, (node, builder) => set(node, 'replacementBuilder', builder))
    this.each(last.taps, next.taps, this.findByName, (node, handler, option) => {
      // The view asks for the handler at the tap; a new one changes nothing that can be seen.
      if (handler && node.tapHandler && option === node.tapOption) {
        node.tapHandler = handler
      } else {
        set(node, 'tapHandler', handler)
        set(node, 'tapOption', option)
      }
    })
    this.each(last.texts, next.texts, this.findByPath, (node, text) =>
      set(node, 'textOverride', text === undefined ? undefined : `${text}`),
    )
    this.each(last.shown, next.shown, this.findByPath, (node, shown) => set(node, 'shown', shown))
    this.each(last.pictures, next.pictures, this.findByPath, (node, picture) => set(node, 'picture', picture))
    this.each(last.progress, next.progress, this.findByPath, (node, progress) => set(node, 'progress', progress))
    this.each(last.fills, next.fills, this.findByPath, setNodeFill)
  }

  private readonly findByName = (name: string) => findNodeByName(this.root, name)
  /** The node of a name, which may be a path: "card/title". */
  private readonly findByPath = (name: string) => findNodeByPath(this.root, name)

  private each<Value>(
    last: ByName<Value> = {},
    next: ByName<Value> = {},
    find: (key: string) => LayoutNode | undefined,
    apply: (node: LayoutNode, value: Value | undefined, option: string | undefined) => void,
  ): void {
    if (last === next) return
    for (const key of Object.keys({ ...last, ...next })) {
      const value = next[key]
      if (key in last && last[key] === value) continue
      const [name = '', option] = key.split('~')
      const node = find(name)
      if (node) apply(node, value, option)
      else this.reportMissing(name)
    }
  }

  private reportMissing(name: string): void {
    if (!buildSettings.development || this.missing.has(name)) return
    this.missing.add(name)
    print(`layout ${this.layout} has no node ${name}`)
  }
}

/**
 * Changes the values of nodes on the screen, as `readNodeValue` reads them; only frames with a `changeNotifier` are
 * drawn anew.
 */
export function setNodeTexts(root: LayoutNode, values: ByName<NodeValue>): void {
  for (const [key, value] of Object.entries(values)) {
    const node = findNodeByPath(root, key)
    if (!node) continue
    const { textOverride, shown, picture, progress } = readNodeValue(value)
    set(node, 'textOverride', textOverride)
    set(node, 'shown', shown)
    set(node, 'picture', picture)
    set(node, 'progress', progress)
  }
  if (root.changeNotifier) root.changeNotifier.value++
}

function setNodeFill(node: LayoutNode, colorName: string | undefined): void {
  set(node, 'fillName', colorName)
}

/** Changes a field of a node. The views of the node and of all nodes around it are then built anew. */
function set<Field extends keyof LayoutNode>(node: LayoutNode, field: Field, value: LayoutNode[Field]): void {
  if (node[field] === value) return
  node[field] = value
  for (let holder: LayoutNode | undefined = node; holder; holder = holder.parent) holder.view = undefined
}
