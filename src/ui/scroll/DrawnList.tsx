import { observer } from 'mobx-react-lite'
import { useEffect, useMemo, useRef, useState } from 'react'
import { LayoutScreen, textStyleForToken } from '@/layout'
import { ScrollList, type ScrollListProps } from './ScrollList'
import { ShelfBoard, ShelfFriend } from './Shelf'
import { type DrawnRowsOptions, useDrawnRows } from './useDrawnRows'

export interface DrawnListProps<Item>
  extends DrawnRowsOptions<Item>,
    Pick<ScrollListProps, 'thumbColour' | 'trackColour'> {
  /** The item that the child is led to, also when others have come. */
  shownFirst?: number
  /** How much of the row before that one is in sight as well, so that nobody takes it for the beginning. */
  shownBefore?: number
  /** While this is the same, items that came anew leave the list where the child drew it. */
  shownFor?: unknown
  /** Told which item now stands first in sight; at the end of the list, that is the last one. */
  onShown?: (first: number) => void
  /** What is said where there are no items. */
  empty?: string
  /** A tap there looks whether some have come. */
  renew?: () => Promise<unknown>
  /** Every line stands on a board from wall to wall, and Moq beside the last one, where there is room. */
  onShelves?: boolean
  /** What is said below the last one. */
  end?: string
  /** Brings the next page; nothing after the last. Where it fails, the next pull asks again. */
  loadMore?: () => Promise<unknown>
}

const footHeight = 80
/** A row with no more than this above the edge is still in sight. */
const hiddenPart = 0.25

/** A list of drawn rows or cards, as long as it likes. */
export const DrawnList = observer(function DrawnList<Item>(props: DrawnListProps<Item>) {
  const {
    items,
    across,
    columns = 1,
    shownFirst,
    shownBefore = 0.6,
    shownFor = items,
    onShown,
    empty,
    renew,
    onShelves,
    end,
    loadMore,
  } = props
  const { thumbColour, trackColour } = props
  const { rows, lines, placeOf, space, step, atEnd, moved } = useDrawnRows(props)
  const [loading, setLoading] = useState(false)
  /** How many items there were when more were asked for. */
  const askedAt = useRef(0)

  const askForMore = async (pulled: boolean) => {
    if (!loadMore || loading || !atEnd || (askedAt.current === items.length && !pulled)) return
    askedAt.current = items.length
    setLoading(true)
    try {
      await loadMore()
    } finally {
      setLoading(false)
    }
  }
  useEffect(() => void askForMore(false))

  const hasEnded = end !== undefined && items.length > 0 && !loadMore
  const foot = loading || hasEnded ? footHeight : 0
  const at = shownFirst === undefined ? undefined : Math.max(0, Math.floor(shownFirst / columns) - shownBefore) * step
  const seen = useRef({ first: 0, columns })
  // biome-ignore lint/correctness/useExhaustiveDependencies: other items begin at their own place
  const from = useMemo(() => {
    const { first, columns: before } = seen.current
    seen.current.columns = columns
    // In a window of another width, others stand beside each other, and the child stays where it was.
    if (first && before !== columns) return { at: Math.floor(first / columns) * step }
    return at === undefined ? undefined : { at }
  }, [at, shownFor, columns])
  const move = (position: number, view: number) => {
    moved(position, view)
    const line = Math.ceil(position / step - hiddenPart)
    // Rows count as seen only once their size is known.
    if (rows.length && Math.floor(seen.current.first / columns) !== line) seen.current.first = line * columns
    const isEnd = rows.length > 0 && position + view > (across ? space.width : space.height) - 1
    onShown?.(isEnd ? items.length - 1 : line * columns)
  }
  return (
    <ScrollList {...{ across, from, thumbColour, trackColour }} onMove={move} onPull={() => void askForMore(true)}>
      <div
        className="drawn-rows"
        style={across ? { ...space, width: space.width + foot } : { ...space, height: space.height + foot }}
      >
        {onShelves && lines.map(first => <ShelfBoard key={first} under={placeOf(first)} />)}
        {rows}
        {onShelves && atEnd && !loadMore && items.length % columns > 0 && <ShelfFriend at={placeOf(items.length)} />}
        {!items.length && !loadMore && (
          <div className={onShelves ? 'empty-shelf' : 'no-rows'}>
            {onShelves ? (
              <LayoutScreen layout="emptyShelf" texts={{ words: empty }} />
            ) : (
              <LayoutScreen layout="emptyPlace" texts={{ words: empty }} taps={{ emptyPlace: renew }} />
            )}
          </div>
        )}
        {hasEnded && (
          <p className="end" style={textStyleForToken('小号文字', 'text/brown')}>
            {end}
          </p>
        )}
        {loading && <img className="more" src="/assets/x/images/text_loading.webp" alt="加载中" />}
      </div>
    </ScrollList>
  )
})
