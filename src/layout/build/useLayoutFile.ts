import { useEffect, useState } from 'react'
import { debugLog } from '@/platform/log'
import type { PartName } from '../layoutNames'
import type { LayoutNode } from '../model/LayoutNode'
import { cachedLayout, layoutPath, loadLayoutByName } from './loadLayout'

/** The tree of a design file, as soon as it has been read. */
export function useLayoutFile(file: string): LayoutNode | undefined {
  const path = layoutPath(file)
  const [loaded, setLoaded] = useState<{ path: string; tree: LayoutNode }>()
  const tree = cachedLayout(path) ?? (loaded?.path === path ? loaded.tree : undefined)
  useEffect(() => {
    if (tree) return
    let wanted = true
    loadLayoutByName(path).then(
      read => wanted && setLoaded({ path, tree: read }),
      error => debugLog(`加载动画文件失败: ${error} ${path}`),
    )
    return () => {
      wanted = false
    }
  }, [path, tree])
  return tree
}

/** How large a card or a row is drawn, as soon as its file has been read: at once, if it was preloaded. */
export function usePartSize(name: PartName): { width: number; height: number } | undefined {
  return useLayoutFile(name)
}
