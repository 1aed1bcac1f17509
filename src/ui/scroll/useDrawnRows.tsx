import './scroll.css'
import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { type PartName, usePartSize } from '@/layout'
import { linesNear } from './linesNear'

interface RowProps<Item> {
  /** Draws an item. It is drawn again when something that it reads changes. */
  row: (item: Item, index: number) => ReactNode
}

export interface DrawnRowsOptions<Item> extends RowProps<Item> {
  items: readonly Item[]
  /** The layout of a row or card, which gives all places their size. */
  part: PartName
  /** How many items are side by side, or below each other in a list that scrolls sideways. */
  columns?: number
  /** The room between rows and around them, in design pixels. */
  gap?: number
  /** How many times larger the items are than in their layout. */
  scale?: number
  /** True where the list scrolls sideways. */
  across?: boolean
}

/**
 * Rows or cards of one size, of which only those near the visible part exist, so that there can be any number. Whatever
 * scrolls them calls `moved` with its position.
 */
export function useDrawnRows<Item>({
  items,
  part,
  row,
  columns = 1,
  gap = 24,
  across = false,
  scale = 1,
}: DrawnRowsOptions<Item>) {
  const size = usePartSize(part)
  const [window, setWindow] = useState({ position: 0, view: 0 })

  const [width, height] = size ? [size.width * scale, size.height * scale] : [0, 0]
  const step = (across ? width : height) + gap
  const count = Math.ceil(items.length / columns)
  const firstShown = ({ position }: typeof window) => Math.floor(position / step)
  const shownCount = ({ view }: typeof window) => Math.ceil(view / step) + 1
  const { first, end } = linesNear(size ? count : 0, firstShown(window), shownCount(window))

  const length = gap + count * step
  const breadth = gap + columns * ((across ? height : width) + gap)
  const builtCount = (end - first) * columns
  const placeOf = (index: number) => {
    const line = Math.floor(index / columns)
    const column = index % columns
    const [x, y] = across ? [line, column] : [column, line]
    return { width, height, left: gap + x * (width + gap), top: gap + y * (height + gap) }
  }
  return {
    placeOf,
    /** The rows that exist, each by its first item. */
    lines: Array.from({ length: end - first }, (_, line) => (first + line) * columns),
    /** The distance from one row to the next. */
    step,
    /** True where the last row exists: it is on the screen, or near it. */
    atEnd: end === count,
    space: across ? { width: length, height: breadth } : { width: breadth, height: length },
    moved(position: number, view: number): void {
      const now = { position, view }
      setWindow(before =>
        firstShown(before) === firstShown(now) && shownCount(before) === shownCount(now) ? before : now,
      )
    },
    rows: items.slice(first * columns, end * columns).map((item, drawn) => {
      const index = first * columns + drawn
      return (
        // A row that leaves at one end is used again at the other for another item, which is much quicker.
        <div key={index % builtCount} className="drawn-row" style={placeOf(index)}>
          <Row row={row} item={item} index={index} />
        </div>
      )
    }),
  }
}

const Row = observer(function Row<Item>({ row, item, index }: RowProps<Item> & { item: Item; index: number }) {
  return row(item, index)
})
