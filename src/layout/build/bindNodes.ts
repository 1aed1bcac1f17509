import { buildSettings } from '@/core/buildSettings'
import { print } from '@/platform/log'
import { findNodeByName, findNodeByPath } from '../model/findNode'
import type { GuideEntry, LayoutNode, NodeTapHandler, ReplacementBuilder } from '../model/LayoutNode'

export type NodeText = string | number | null | undefined
type ByName<Value> = Readonly<Record<string, Value | undefined>>

/** What a screen ties to the nodes of its layout, by their names. */
export interface NodeBindings {
  /** "name~noAction" taps without press feedback and sound. */
  taps?: ByName<NodeTapHandler>
  /** "hide" hides a node, nothing shows it as it was drawn. A name may be a path: "card/title". */
  texts?: ByName<NodeText>
  /** A view that takes a node's place; where it is nothing, the node is drawn. */
  nodes?: ByName<ReplacementBuilder>
  /** Design colours, as "13辅助色"; nothing gives the node its own colour back. */
  fills?: ByName<string>
  guides?: Readonly<Record<string, GuideEntry>>
}

/** Ties what a screen gives to the nodes of one tree, and unties what it gives no longer. */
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
    this.each(last.nodes, next.nodes, this.named, (node, builder) => set(node, 'replacementBuilder', builder))
    this.each(last.taps, next.taps, this.named, (node, handler, option) => {
      // The view asks for the handler at the tap; a new one changes nothing that can be seen.
      if (handler && node.tapHandler && option === node.tapOption) node.tapHandler = handler
      else {
        set(node, 'tapHandler', handler)
        set(node, 'tapOption', option)
      }
    })
    this.each(last.texts, next.texts, key => findNodeByPath(this.root, key), setText)
    this.each(last.fills, next.fills, key => findNodeByPath(this.root, key), setNodeFill)
  }

  private readonly named = (name: string) => findNodeByName(this.root, name)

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

/** Changes texts of a tree on the screen; only frames with a `changeNotifier` are drawn anew. */
export function setNodeTexts(root: LayoutNode, texts: ByName<NodeText>): void {
  for (const [key, text] of Object.entries(texts)) {
    const node = findNodeByPath(root, key)
    if (node) setText(node, text)
  }
  if (root.changeNotifier) root.changeNotifier.value++
}

/** For nodes that a screen has at hand, such as the children of a card. */
export function setNodeFill(node: LayoutNode, colorName: string | undefined): void {
  set(node, 'fillName', colorName)
}

function setText(node: LayoutNode, text: NodeText): void {
  set(node, 'textOverride', text == null ? undefined : `${text}`)
}

/** The views of the node and of all that hold it are made anew the next time. */
function set<Field extends keyof LayoutNode>(node: LayoutNode, field: Field, value: LayoutNode[Field]): void {
  if (node[field] === value) return
  node[field] = value
  for (let holder: LayoutNode | undefined = node; holder; holder = holder.parent) holder.view = undefined
}
