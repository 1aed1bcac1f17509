import { useEffect, useState } from 'react'
import { useNeed } from '@/core/screens/Arriving'
import { debugLog } from '@/platform/log'
import type { PartName } from '../layoutNames'
import type { LayoutNode } from '../model/LayoutNode'
import { cachedLayout, layoutPath, loadLayoutByName } from './loadLayout'

/**
 * The tree of a design file, as soon as it has been read. Where it can't be loaded, this throws: the page's guard tells
 * the child, who can leave.
 */
export function useLayoutFile(file: string): LayoutNode | undefined {
  const path = layoutPath(file)
  const [read, setRead] = useState<{ path: string; tree?: LayoutNode; failure?: unknown }>()
  const { tree = cachedLayout(path), failure } = read?.path === path ? read : {}
  useEffect(() => {
    if (tree) return
    let wanted = true
    loadLayoutByName(path).then(
      found => {
        if (wanted) setRead({ path, tree: found })
      },
      error => {
        debugLog(`加载动画文件失败: ${error} ${path}`)
        if (wanted) setRead({ path, failure: error })
      },
    )
    return () => {
      wanted = false
    }
  }, [path, tree])
  useNeed(!tree)
  if (failure) throw failure
  return tree
}

/** The size of a card or a row, as soon as its file has been read: at once, if it was preloaded. */
export function usePartSize(name: PartName): { width: number; height: number } | undefined {
  return useLayoutFile(name)
}
