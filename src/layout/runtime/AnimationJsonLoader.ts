import { isObject } from '@/core/net/parseJson'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { asList } from '@/core/script/fields'
import { clock } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import type { Json } from '../model/jsonFields'
import { normaliseNodeName } from '../model/nodeNames'

export function componentPath(name: string): string {
  return `assets/x/animations/${name}.json`
}

/** Reads component files, each once, with the components that are nested in them. */
class AnimationJsonLoader {
  private readonly parsed = new Map<string, Json>()

  async load(path: string): Promise<Json> {
    const known = this.parsed.get(path)
    if (known) {
      debugLog(`📦 使用缓存的JSON: ${path}`)
      return known
    }
    const json = decode(path, await this.loadText(path))
    this.parsed.set(path, json)
    await this.preloadInstances(json)
    return json
  }

  async loadText(path: string): Promise<string> {
    const started = clock.elapsed()
    const text = await ResourceCache.instance.readCachedText(path)
    if (text === undefined) throw new Error(`there is no ${path}`)
    debugLog('⏱️ 资源加载方式: 磁盘加载')
    debugLog(`⏱️ 资源加载耗时: ${clock.elapsed() - started}ms (路径: ${path})`)
    return text
  }

  /** A component that was read before. Nested ones are, once the component around them is loaded. */
  loaded(path: string): Json | undefined {
    return this.parsed.get(path)
  }

  /** Loads nested components. One that can't be loaded only leaves its own place empty. */
  async preloadInstances(json: Json): Promise<void> {
    const paths = new Set(nestedNames(json).map(componentPath))
    await this.preloadAll([...paths].filter(path => !this.parsed.has(path)))
  }

  async preloadAll(paths: readonly string[]): Promise<void> {
    await Promise.all(
      paths.map(path =>
        this.load(path).then(
          () => debugLog(`📦 JSON预加载成功: ${path}`),
          error => debugLog(`❌ JSON预加载失败: ${path}, 错误: ${error}`),
        ),
      ),
    )
  }
}

export const animationJsonLoader = new AnimationJsonLoader()

/** Loads the animations that show a child where to tap. */
export const preloadPromptAnimations = (): Promise<void> =>
  animationJsonLoader.preloadAll(['radio', 'btn-go', 'bubble_prompt'].map(componentPath))

function decode(path: string, text: string): Json {
  try {
    const json: unknown = JSON.parse(text)
    if (isObject(json)) return json
    throw new TypeError('not an object')
  } catch (error) {
    debugLog(`❌ JSON解析失败: ${path}, 错误: ${error}`)
    throw new SyntaxError(`Failed to parse JSON: ${path}`)
  }
}

/** The names of the nested components in the trees of all states. */
function nestedNames(json: Json): string[] {
  const names = json.type === 'INSTANCE' ? [nestedComponent(json)] : []
  for (const node of nodesBelow(json)) names.push(...nestedNames(node))
  return names
}

/** The children of a node, or the trees of all states in a file: a state has its tree alone or in a list. */
function nodesBelow(json: Json): Json[] {
  const found = [...asList(json.children)]
  for (const [key, state] of Object.entries(json)) {
    if (!key.startsWith('state') || !isObject(state)) continue
    if (state.rect) found.push(state)
    else found.push(...Object.values(state))
  }
  return found.filter(isObject)
}

/** The name of the component in an instance node, from the file's text or from the node that was read. */
export function nestedComponent({ fileName, name }: { fileName?: unknown; name?: unknown }): string {
  return typeof fileName === 'string' && fileName ? fileName : normaliseNodeName(`${name ?? ''}`)
}
