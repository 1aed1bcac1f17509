import type { ReactNode } from 'react'
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { isObject } from '@/core/net/parseJson'
import { unpackText } from '@/core/resources/ResourceCache'
import { setNodeTexts } from '../build/bindNodes'
import { LayoutTree } from '../build/LayoutScreen'
import type { LayoutNode } from '../model/LayoutNode'
import { NodeChangeCounter } from '../model/NodeChangeCounter'
import { readLayoutNode } from '../model/readLayoutNode'
import { sampleTree } from './sampleTree'

const rounds = 15

/** The time until something that is put onto the page has been laid out there. */
function timed(show: (element: HTMLElement) => void): number {
  const element = document.createElement('div')
  element.style.cssText = 'position:fixed;inset:0'
  document.body.append(element)
  const started = performance.now()
  show(element)
  element.getBoundingClientRect()
  const took = performance.now() - started
  element.remove()
  return took
}

/** The fastest run counts: whatever else the machine does only ever adds to a figure. */
function best(figures: number[]): number {
  return Math.min(...figures)
}

/** A page that is open already, into which the benches put their elements. */
class OpenPage {
  private readonly element = document.body.appendChild(document.createElement('div'))
  private readonly root = createRoot(this.element)

  constructor() {
    this.element.style.cssText = 'position:fixed;inset:0'
  }

  show(view: ReactNode): number {
    const started = performance.now()
    flushSync(() => this.root.render(view))
    this.element.getBoundingClientRect()
    return performance.now() - started
  }

  written(): Written {
    return write(this.element)
  }

  close(): void {
    this.root.unmount()
    this.element.remove()
  }
}

/** One element as a person would write it down. */
interface Written {
  attributes: [string, string][]
  children: (Written | string)[]
}

function write(element: Element): Written {
  return {
    attributes: Array.from(element.attributes, ({ name, value }) => [name, value]),
    children: Array.from(element.childNodes, child =>
      child instanceof Element ? write(child) : (child.textContent ?? ''),
    ),
  }
}

function make({ attributes, children }: Written): HTMLElement {
  const element = document.createElement('div')
  for (const [name, value] of attributes) element.setAttribute(name, value)
  for (const child of children) element.append(typeof child === 'string' ? child : make(child))
  return element
}

/** The time of a cached layout with 600 nodes, and that of the same elements written by hand. */
async function layoutAgainstDom(): Promise<{ layout: number; dom: number }> {
  const tree = readLayoutNode(sampleTree())
  const page = new OpenPage()
  page.show(<LayoutTree tree={tree} />)
  const written = page.written()
  const layout: number[] = []
  const dom: number[] = []
  // Both take turns, so that other work on this machine slows down both.
  for (let round = 0; round < rounds; round++) {
    page.show(null)
    layout.push(page.show(<LayoutTree tree={tree} />))
    page.show(null)
    dom.push(timed(element => element.append(make(written))))
    await new Promise(requestAnimationFrame)
  }
  page.close()
  return { layout: best(layout), dom: best(dom) }
}

/** The time of a new text in a single frame that is redrawn alone, and that of showing the whole layout. */
async function textAgainstLayout(): Promise<{ text: number; layout: number }> {
  const tree = readLayoutNode(sampleTree())
  const page = new OpenPage()
  const text: number[] = []
  const layout: number[] = []
  for (let round = 0; round < rounds; round++) {
    const counter = new NodeChangeCounter()
    let drawnTree: LayoutNode | undefined
    const listen = (node: LayoutNode) => {
      node.changeNotifier = counter
      return undefined
    }
    const ready = (root: LayoutNode) => {
      drawnTree = root
    }
    layout.push(page.show(<LayoutTree key={round} tree={tree} nodes={{ 'card 7': listen }} onTreeReady={ready} />))
    const started = performance.now()
    flushSync(() => {
      if (drawnTree) setNodeTexts(drawnTree, { 'word 7': `new ${round}` })
      counter.value++
    })
    document.body.getBoundingClientRect()
    text.push(performance.now() - started)
  }
  page.close()
  return { text: best(text), layout: best(layout) }
}

/** Unpacks and reads so many layout files, each of a hundred nodes; in milliseconds. */
async function readLayouts(files: number): Promise<number> {
  const content = new Blob([JSON.stringify(sampleTree(1))]).stream().pipeThrough(new CompressionStream('deflate'))
  const packed = new Uint8Array(await new Response(content).arrayBuffer())
  const started = performance.now()
  const read = async () => {
    const json: unknown = JSON.parse(await unpackText(packed))
    if (isObject(json)) readLayoutNode(json)
  }
  await Promise.all(Array.from({ length: files }, read))
  return performance.now() - started
}

export const benches = [
  {
    name: 'layout: a cached one of 600 nodes, against the same elements written by hand',
    run: async () => {
      const { layout, dom } = await layoutAgainstDom()
      return { figure: layout, against: dom, most: 1.5 }
    },
  },
  {
    name: 'layout: a new text in one frame, against showing the whole',
    run: async () => {
      const { text, layout } = await textAgainstLayout()
      return { figure: text, against: layout, most: 0.2 }
    },
  },
  { name: 'layout: reading 100 files', run: async () => ({ figure: await readLayouts(100), against: 200, most: 1 }) },
]
