import type { ReactNode } from 'react'
import type { LayoutNode } from '../model/LayoutNode'

export function buildBackdrop(_node: LayoutNode): ReactNode {
  return null
}
