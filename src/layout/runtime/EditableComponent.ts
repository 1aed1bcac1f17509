import { debugLog } from '@/platform/log'
import { LayoutImageCache } from '../build/LayoutImageCache'
import type { LayoutNode } from '../model/LayoutNode'
import { normaliseNodeName } from '../model/nodeNames'
import type { FigmaAnimationModel } from './FigmaAnimationModel'

/**
 * A component with those nested in it, and what the app has changed in them. Changes are kept by the path below the
 * state's own name, and put again onto the nodes of every state that follows.
 */
export class EditableComponent {
  /** The nested components, by the names of their nodes. */
  readonly instances = new Map<string, FigmaAnimationModel>()
  currentState = ''
  protected readonly instanceStates = new Map<string, string>()
  private readonly pendingImages = new Map<string, HTMLImageElement>()
  private readonly pendingTexts = new Map<string, string>()
  private readonly visibilityRules = new Map<string, boolean>()
  private readonly listeners = new Set<() => void>()
  private disposed = false

  constructor(readonly model: FigmaAnimationModel) {}

  /** Calls the listener whenever the component looks different. Gives the function that ends it. */
  listen(listener: () => void): () => void {
    this.listeners.add(listener)
    return () => this.listeners.delete(listener)
  }

  protected notify(): void {
    for (const listener of [...this.listeners]) listener()
  }

  /** Called when the app has changed something. */
  protected changed(): void {
    this.notify()
  }

  /** The first node whose path the pattern matches; a pattern is a regular expression. */
  findNode(pattern: string): LayoutNode | undefined {
    return this.findNodes(pattern)[0]
  }

  findNodes(pattern: string): LayoutNode[] {
    const wanted = new RegExp(pattern)
    return this.nodes().filter(({ path }) => wanted.test(path))
  }

  findNodeByName(name: string): LayoutNode | undefined {
    const wanted = normaliseNodeName(name)
    return this.nodes().find(node => node.name === wanted)
  }

  setVisible(pattern: string, visible: boolean): void {
    for (const node of this.findNodes(pattern)) node.visible = visible
    this.visibilityRules.set(pattern, visible)
    this.changed()
  }

  /** Puts the picture of a path or address into a node, as soon as it is loaded. */
  async setFillImage(pattern: string, path: string): Promise<void> {
    const node = this.findNode(pattern)
    if (!node) {
      debugLog(`nodePath not found: ${pattern}`)
      return
    }
    const image = await loadedImage(path)
    if (!image || this.disposed) return
    debugLog(`setFillImage: ${node.path} ${image.constructor.name}`)
    node.fillImage = image
    this.pendingImages.set(relativePath(node.path), image)
    this.applyPendingChanges()
    this.changed()
  }

  /** Sets the label of the component's button. */
  setGoText(text: string): void {
    const pattern = 'default.*text_go'
    const node = this.findNode(pattern)
    if (!node) {
      debugLog(`nodePath not found: ${pattern}`)
      return
    }
    this.pendingTexts.set(relativePath(node.path), text)
    if (node.text) node.text.characters = text
    this.changed()
  }

  switchInstanceState(name: string, state: string): void {
    const model = this.instances.get(name)
    if (!model) return
    if (model.switchState(state)) {
      this.instanceStates.set(name, state)
      this.applyPendingChanges()
      this.changed()
    } else {
      debugLog(`state not found: ${state}`)
    }
  }

  /** Applies the changed images and texts, and what is hidden, to the nodes of the current state. */
  protected applyPendingChanges(): void {
    const nodes = new Map(this.nodes().map(node => [node.path, node]))
    const nodeNow = (path: string) => nodes.get(`${this.currentState}/${path}`)
    for (const [path, image] of this.pendingImages) {
      const node = nodeNow(path)
      if (!node) continue
      node.fillImage = image
      reveal(node)
    }
    for (const [path, text] of this.pendingTexts) {
      const node = nodeNow(path)
      if (!node) continue
      if (node.text) node.text.characters = text
      reveal(node)
    }
    for (const [pattern, visible] of this.visibilityRules)
      for (const node of this.findNodes(pattern)) node.visible = visible
  }

  /** Logs every node on a line of its own, for developers who look for a name. */
  dumpTree(node: LayoutNode, indent = ''): void {
    debugLog(`${indent}node: ${node.path}  ${node.visible}  ${node.kind}  ${node.fillImage}`)
    for (const child of node.children) this.dumpTree(child, `${indent}  `)
  }

  dispose(): void {
    this.disposed = true
    this.pendingImages.clear()
    this.instances.clear()
    this.listeners.clear()
  }

  protected nodes(): LayoutNode[] {
    return [this.model, ...this.instances.values()].flatMap(({ currentRoot }) => withAllBelow(currentRoot))
  }
}

async function loadedImage(path: string): Promise<HTMLImageElement | undefined> {
  const image = new Image()
  image.src = (await LayoutImageCache.imageProviderFor(path).load()) ?? ''
  try {
    await image.decode()
    return image
  } catch {
    debugLog(`无法从缓存获取图片: ${path}`)
    return undefined
  }
}

/** A node and everything below it: the node before its children, each child with all that is below it. */
function withAllBelow(node: LayoutNode): LayoutNode[] {
  return [node, ...node.children.flatMap(withAllBelow)]
}

/** The path within any state: "default/card/title" is "card/title". */
function relativePath(path: string): string {
  return path.slice(path.indexOf('/') + 1)
}

/** Shows a changed node with everything around it, unless the node itself is hidden. */
function reveal(node: LayoutNode): void {
  node.opacity = 1
  if (!node.visible) return
  for (let above = node.parent; above; above = above.parent) {
    above.visible = true
    above.opacity = 1
  }
}
