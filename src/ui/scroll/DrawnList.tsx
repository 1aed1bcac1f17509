import './scroll.css'
import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { LayoutScreen, type PartName, usePartSize } from '@/layout'
import { linesNear } from './linesNear'
import { ScrollList, type ScrollListProps } from './ScrollList'

interface RowProps<Item> {
  /** Draws one; what it reads is watched for it alone. */
  row: (item: Item, index: number) => ReactNode
}

export interface DrawnListProps<Item>
  extends RowProps<Item>,
    Pick<ScrollListProps, 'across' | 'thumbColour' | 'trackColour'> {
  items: readonly Item[]
  /** The layout of a row or card: every place in the list is as large. */
  part: PartName
  /** So many stand side by side, or one below the other in a list that goes across. */
  columns?: number
  /** Between rows and around them, in design pixels. */
  gap?: number
  /** What is said where there are no items. */
  empty?: string
  /** Brings the next page; nothing after the last. Where it fails, the next pull asks again. */
  loadMore?: () => Promise<unknown>
}

const footHeight = 80

/** Rows or cards of one size. Only those near the screen exist, so that a list can be as long as it likes. */
export const DrawnList = observer(function DrawnList<Item>(props: DrawnListProps<Item>) {
  const { items, part, row, columns = 1, gap = 24, empty, loadMore, across = false, ...thumb } = props
  const size = usePartSize(part)
  const rows = useRef<HTMLDivElement>(null)
  const [window, setWindow] = useState(0)
  const [firstShown, setFirstShown] = useState(0)
  const [loading, setLoading] = useState(false)
  /** How many items there were when more were asked for. */
  const askedAt = useRef(0)

  useLayoutEffect(() => {
    const element = rows.current?.parentElement
    if (!element) return
    const measure = () => setWindow(across ? element.clientWidth : element.clientHeight)
    measure()
    const observer = new ResizeObserver(measure)
    observer.observe(element)
    return () => observer.disconnect()
  }, [across])

  const { width, height } = size ?? { width: 0, height: 0 }
  const step = (across ? width : height) + gap
  const count = Math.ceil(items.length / columns)
  const { first, end } = linesNear(size ? count : 0, firstShown, Math.ceil(window / step) + 1)

  const askForMore = async (pulled: boolean) => {
    if (!loadMore || loading || end < count || (askedAt.current === items.length && !pulled)) return
    askedAt.current = items.length
    setLoading(true)
    try {
      await loadMore()
    } finally {
      setLoading(false)
    }
  }
  useEffect(() => void askForMore(false))

  const length = gap + count * step + (loading ? footHeight : 0)
  const breadth = gap + columns * ((across ? height : width) + gap)
  const built = (end - first) * columns
  return (
    <ScrollList
      {...thumb}
      across={across}
      onScroll={scrolled => {
        setFirstShown(Math.floor(scrolled / step))
        void askForMore(true)
      }}
    >
      <div
        ref={rows}
        className="drawn-rows"
        style={across ? { width: length, height: breadth } : { width: breadth, height: length }}
      >
        {items.slice(first * columns, end * columns).map((item, drawn) => {
          const index = first * columns + drawn
          const [line, column] = [Math.floor(index / columns), index % columns]
          const [x, y] = across ? [line, column] : [column, line]
          const place = { width, height, left: gap + x * (width + gap), top: gap + y * (height + gap) }
          return (
            // A row that leaves at one end comes in again at the other, with another item: that is much quicker.
            <div key={index % built} style={place}>
              <Row {...{ row, item, index }} />
            </div>
          )
        })}
        {!count && !loadMore && (
          <div className="no-rows">
            <LayoutScreen layout="emptyPlace" texts={{ words: empty }} />
          </div>
        )}
        {loading && <img className="more" src="/assets/x/images/text_loading.webp" alt="加载中" />}
      </div>
    </ScrollList>
  )
})

const Row = observer(function Row<Item>({ row, item, index }: RowProps<Item> & { item: Item; index: number }) {
  return row(item, index)
})
