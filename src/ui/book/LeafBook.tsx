import { debugLog } from '@/platform/log'
import './leafBook.css'
import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { somethingMoves } from '@/platform/moving'
import { swallowClick } from '../scroll/useFinger'

const shortestSwipe = 60

interface LeafBookProps {
  /** How far the book is open: the pages in sight are 2 · open and the one after it. */
  open: number
  /** Draws a page; gives nothing where the book has none. It must always be the same function. */
  page: (number: number) => ReactNode
  /** Called after a swipe, or a tap on a corner: 1 turns on, -1 back. */
  onTurn(step: 1 | -1): void
  /** True where the screen has buttons of its own that turn the pages. */
  plainCorners?: boolean
}

/** How long it takes to turn a leaf. */
export const leafTurnMs = 640

/** An open book that fills its place. Its leaves turn like paper, and only those near the open pages exist. */
export function LeafBook({ open, page, onTurn, plainCorners = false }: LeafBookProps) {
  const hasCorner = (number: number) => !plainCorners && page(number)
  const [before, setBefore] = useState(open)
  const swipe = useRef<{ id: number; x: number; turned?: boolean }>(undefined)
  useEffect(() => {
    if (before === open) return
    debugLog(open < before ? 'previousPage :::' : 'nextPage :::')
    somethingMoves(leafTurnMs)
    const turned = setTimeout(() => setBefore(open), leafTurnMs)
    return () => clearTimeout(turned)
  }, [before, open])

  // The leaves for the next turn to either side lie ready, so that nothing has to be drawn while one moves. A jump over
  // many pages turns a single leaf.
  const leaves = [...new Set([before - 2, before - 1, before, before + 1, open - 1, open])].sort(
    (one, two) => one - two,
  )
  /** The leaf that turns lies over all others, on both sides. */
  const depthOf = (leaf: number) => {
    if (isTurning(leaf, before, open)) return 100
    const index = leaves.indexOf(leaf)
    return leaf < open ? index : leaves.length - index
  }
  return (
    <div
      className="leaf-book"
      onPointerDown={({ pointerId, clientX }) => {
        swipe.current = { id: pointerId, x: clientX }
      }}
      onPointerMove={({ pointerId, clientX, buttons }) => {
        const held = swipe.current
        // The thumb that holds the tablet may lie on the book, too, and a mouse may have been let go beside it.
        if (!buttons || held?.id !== pointerId || held.turned) return
        const way = clientX - held.x
        if (Math.abs(way) < shortestSwipe) return
        held.turned = true
        onTurn(way < 0 ? 1 : -1)
      }}
      onPointerUp={({ currentTarget }) => {
        if (swipe.current?.turned) swallowClick(currentTarget)
        swipe.current = undefined
      }}
    >
      {leaves.map(leaf => (
        <div key={leaf} className="leaf" data-turned={leaf < open} style={{ zIndex: depthOf(leaf) }}>
          <div className="leaf-front">
            <Page page={page} number={2 * leaf + 1} />
          </div>
          <div className="leaf-back">
            <Page page={page} number={2 * leaf + 2} />
          </div>
        </div>
      ))}
      {hasCorner(2 * open - 1) && (
        <button type="button" className="corner" aria-label="上一页" onClick={() => onTurn(-1)} />
      )}
      {hasCorner(2 * open + 2) && (
        <button type="button" className="corner next" aria-label="下一页" onClick={() => onTurn(1)} />
      )}
    </div>
  )
}

const isTurning = (leaf: number, before: number, open: number) =>
  leaf >= Math.min(before, open) && leaf < Math.max(before, open)

/** A page, which isn't drawn again while the book turns, unless what it reads has changed. */
const Page = observer(({ page, number }: Pick<LeafBookProps, 'page'> & { number: number }) => page(number))
