import { useEffect, useState } from 'react'
import { debugLog } from '@/platform/log'
import type { NodeBindings } from '../build/bindNodes'
import { LayoutTree } from '../build/LayoutScreen'
import { cachedLayout, loadLayoutByName } from '../build/loadLayout'
import { findNodeByName } from '../model/findNode'
import type { LayoutNode } from '../model/LayoutNode'
import { shortName } from './assetPaths'

interface LayoutProps {
  path: string
  bindings?: NodeBindings
  /** True where texts of many lengths are put into everything that the code can fill. */
  samples?: boolean
}

/** A layout on a display: a screen fills it, and a card or a row is in the middle, as large as it would be there. */
export function LayoutInDisplay({ path, bindings, samples = false }: LayoutProps) {
  const [tree, setTree] = useState<LayoutNode | undefined>(cachedLayout(path))
  const [failure, setFailure] = useState('')
  useEffect(() => {
    loadLayoutByName(path).then(setTree, error => setFailure(`${error}`))
  }, [path])
  if (!tree) return failure ? <p className="failure">{failure}</p> : null

  const isScreen = tree.height >= 1000 && tree.width >= 1500
  // Displays are as high as the canvas of a screen.
  const size = isScreen
    ? { width: '100%', height: '100%' }
    : { width: `calc(100cqh * ${tree.width / 1242})`, height: `calc(100cqh * ${tree.height / 1242})` }
  return (
    <div className="layout-room">
      <div style={size}>
        <LayoutTree
          tree={tree}
          name={shortName(path)}
          texts={samples ? sampleTexts(tree) : undefined}
          taps={waysBack(tree)}
          fit={isScreen ? 'fitHeight' : 'contain'}
          {...bindings}
        />
      </div>
    </div>
  )
}

/** Taps for the back buttons of a screen that is only looked at: they must not leave the gallery. */
function waysBack(tree: LayoutNode) {
  const names = ['btn_back', 'comp_btn_back'].filter(name => findNodeByName(tree, name))
  return Object.fromEntries(names.map(name => [name, () => debugLog(`${name}:::`)]))
}

const samples = ['andy', 'abcdefghsfewwerds', '100', '9998/9999', '完成', 'This is a test!!!afweew dfew']

function sampleTexts(tree: LayoutNode): Record<string, string> {
  const named = textsOf(tree).filter(name => name !== '')
  return Object.fromEntries(named.map((name, index) => [name, samples[index % samples.length] ?? '']))
}

function textsOf(node: LayoutNode): string[] {
  return [...(node.kind === 'TEXT' ? [node.name] : []), ...node.children.flatMap(textsOf)]
}
