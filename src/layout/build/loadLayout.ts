import { isObject } from '@/core/net/parseJson'
import { waitForNetwork } from '@/core/net/waitForNetwork'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { NothingCame } from '@/core/screens/ScreenState'
import { logFailure } from '@/platform/errors'
import { network } from '@/platform/network'
import type { LayoutName } from '../layoutNames'
import type { LayoutNode } from '../model/LayoutNode'
import { readLayoutNode } from '../model/readLayoutNode'

const trees = new Map<string, LayoutNode>()
const loading = new Map<string, Promise<LayoutNode>>()

export function layoutPath(name: string): string {
  return name.includes('/') ? name : `assets/x/layouts/${name}.jzst`
}

/** A layout that was read before; whoever wants to change it takes a copy. */
export function cachedLayout(path: string): LayoutNode | undefined {
  return trees.get(path)
}

/** Reads a design file once. One that could not be read is tried again the next time. */
export function loadLayoutByName(path: string): Promise<LayoutNode> {
  const tree = trees.get(path)
  if (tree) return Promise.resolve(tree)
  const pending = loading.get(path) ?? readLayout(path).finally(() => loading.delete(path))
  loading.set(path, pending)
  return pending
}

async function readLayout(path: string): Promise<LayoutNode> {
  let json = await ResourceCache.instance.loadJson(path)
  while (json === undefined && !network.online) {
    await waitForNetwork()
    json = await ResourceCache.instance.loadJson(path)
  }
  if (json === undefined) throw new NothingCame(path)
  if (!isObject(json)) throw new TypeError(`${path} holds no layout`)
  const tree = readLayoutNode(json)
  trees.set(path, tree)
  return tree
}

/** Reads layouts ahead, so that a screen is shown in its first frame. */
export function preloadLayouts(...names: LayoutName[]): void {
  for (const name of names) loadLayoutByName(layoutPath(name)).catch(logFailure)
}
