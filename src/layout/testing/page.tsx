/*
 * Runs inside the browser and puts two functions on the window, one that shows a layout as page
 * elements and measures it, one that paints it on a canvas. Both read the same JSON and draw into
 * the same React root, so each drawing replaces the one before. Log lines and taps collect in two
 * lists on the window, which are not emptied between drawings.
 */
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { isObject } from '@/core/net/parseJson'
import { setDebugLog } from '@/platform/log'
import { setNodeTexts } from '../build/bindNodes'
import { LayoutTree, type LayoutTreeProps } from '../build/LayoutScreen'
import type { NodeValue } from '../build/nodeValues'
import { readLayoutNode } from '../model/readLayoutNode'
import { NodeTreePainter } from '../paint/NodeTreePainter'
import { PaintedCanvas } from '../paint/PaintedCanvas'

/** What `layoutPage.ts` calls inside the browser. */
declare global {
  interface Window {
    logged: string[]
    tapped: string[]
    showLayout(shown: { json: unknown; size: Size; props: TestProps }): Record<string, MeasuredBox>
    /** Paints the same layout on a canvas, to compare both. */
    paintLayout(json: unknown): Promise<void>
  }
}

interface Size {
  width: number
  height: number
}

/** A box in design pixels, from the corner of the whole layout. */
export interface MeasuredBox extends Size {
  x: number
  y: number
}

export type TestProps = Pick<LayoutTreeProps, 'fit'> & { values?: Record<string, NodeValue>; taps?: string[] }

window.logged = []
window.tapped = []
setDebugLog(text => window.logged.push(text))
const element = document.createElement('div')
document.body.append(element)
const root = createRoot(element)
/**
 * Used as the key of each drawing: a new key makes React build everything anew, so no state is
 * left from the layout before.
 */
let drawings = 0

window.showLayout = ({ json, size, props: { taps = [], values = {}, ...props } }) => {
  if (!isObject(json)) throw new TypeError('no layout')
  const tree = readLayoutNode(json)
  const handlers = Object.fromEntries(taps.map(name => [name, () => window.tapped.push(name)]))
  // Rendering must be finished on return, because the boxes are measured straight afterwards.
  flushSync(() =>
    root.render(
      <div key={drawings++} style={{ ...size }}>
        <LayoutTree tree={tree} taps={handlers} onTreeReady={root => setNodeTexts(root, values)} {...props} />
      </div>,
    ),
  )
  return measuredBoxes()
}

window.paintLayout = async json => {
  if (!isObject(json)) throw new TypeError('no layout')
  const painter = new NodeTreePainter(readLayoutNode(json))
  // React also calls the ref with null when the canvas goes away; nothing is painted then.
  const painted = (element: HTMLCanvasElement | null) =>
    element ? new PaintedCanvas(element, (canvas, size) => painter.paint(canvas, size)) : undefined
  flushSync(() =>
    root.render(
      <canvas
        ref={element => void painted(element)}
        key={drawings++}
        style={{ display: 'block', width: '100vw', height: '100vh' }}
      />,
    ),
  )
  await document.fonts.ready
}

function measuredBoxes(): Record<string, MeasuredBox> {
  const canvas = document.querySelector('.layout-canvas')
  // The first matrix entry is the horizontal scale. At 0.5, a box 50 wide on the screen measures
  // 100 design pixels. Without a canvas element lengths stay as they are.
  const scale = canvas ? new DOMMatrix(getComputedStyle(canvas).transform).a : 1
  const origin = canvas?.getBoundingClientRect() ?? { x: 0, y: 0 }
  const designPixels = (length: number) => Math.round((length / scale) * 10) / 10
  const boxes: Record<string, MeasuredBox> = {}
  for (const element of document.querySelectorAll<HTMLElement>('[data-node]')) {
    const { x, y, width, height } = element.getBoundingClientRect()
    // Of several elements with one name, the first in the document keeps its box.
    boxes[element.dataset.node ?? ''] ??= {
      x: designPixels(x - origin.x),
      y: designPixels(y - origin.y),
      width: designPixels(width),
      height: designPixels(height),
    }
  }
  return boxes
}
