import { observer } from 'mobx-react-lite'
import { useEffect, useMemo, useRef, useState } from 'react'
import { LayoutScreen, textStyleForToken } from '@/layout'
import { ScrollList, type ScrollListProps } from './ScrollList'
import { ShelfBoard, ShelfFriend } from './Shelf'
import { type DrawnRowsOptions, useDrawnRows } from './useDrawnRows'

export interface DrawnListProps<Item>
  extends DrawnRowsOptions<Item>,
    Pick<ScrollListProps, 'thumbColour' | 'trackColour'> {
  /** The item to which the list moves, also after new ones have come. */
  shownFirst?: number
  /** How much of the row before that item is in sight as well, so that it doesn't look like the beginning. */
  shownBefore?: number
  /** While this value is the same, new items leave the list where the child has moved it. */
  shownFor?: unknown
  /** Called with the first item in sight; at the end of the list, with the last one. */
  onShown?: (first: number) => void
  /** The text where there are no items. */
  empty?: string
  /** Called by a tap there, to look for new items. */
  renew?: () => Promise<unknown>
  /** True where every row is on a board from wall to wall, with Moq beside the last one, where there is room. */
  onShelves?: boolean
  /** The text below the last item. */
  end?: string
  /** Loads the next page; missing after the last one. Where it fails, the next pull tries again. */
  loadMore?: () => Promise<unknown>
}

const footHeight = 80
/** The part of a row that may be above the edge while the row still counts as in sight. */
const hiddenPart = 0.25

/** A list of drawn rows or cards, of any length. */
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
  const { loading, askAgain } = useMoreItems(items.length, atEnd, loadMore)

  const hasEnded = end !== undefined && items.length > 0 && !loadMore
  const foot = loading || hasEnded ? footHeight : 0
  const at = shownFirst === undefined ? undefined : Math.max(0, Math.floor(shownFirst / columns) - shownBefore) * step
  const seen = useRef({ first: 0, columns })
  // biome-ignore lint/correctness/useExhaustiveDependencies: other items begin at their own place
  const from = useMemo(() => {
    const { first, columns: before } = seen.current
    seen.current.columns = columns
    // In a window of another width, the rows have other items, and the child stays where it was.
    if (first && before !== columns) return { at: Math.floor(first / columns) * step }
    return at === undefined ? undefined : { at }
  }, [at, shownFor, columns])
  const move = (position: number, view: number) => {
    moved(position, view)
    const line = Math.ceil(position / step - hiddenPart)
    // Rows only count as seen once their size is known.
    if (rows.length && Math.floor(seen.current.first / columns) !== line) seen.current.first = line * columns
    const isEnd = rows.length > 0 && position + view > (across ? space.width : space.height) - 1
    onShown?.(isEnd ? items.length - 1 : line * columns)
  }
  return (
    <ScrollList
      across={across}
      from={from}
      thumbColour={thumbColour}
      trackColour={trackColour}
      onMove={move}
      onPull={askAgain}
    >
      <div
        className="drawn-rows"
        style={across ? { ...space, width: space.width + foot } : { ...space, height: space.height + foot }}
      >
        {onShelves && lines.map(first => <ShelfBoard key={first} under={placeOf(first)} />)}
        {rows}
        {onShelves && atEnd && !loadMore && items.length % columns > 0 && <ShelfFriend at={placeOf(items.length)} />}
        {!items.length && !loadMore && <NoItems empty={empty} renew={renew} onShelves={onShelves} />}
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

/** Loads the next page when the end of the list comes near; after a failure only `askAgain` does so. */
function useMoreItems(count: number, atEnd: boolean, loadMore: DrawnListProps<unknown>['loadMore']) {
  const [loading, setLoading] = useState(false)
  /** How many items there were when more were asked for. */
  const askedAt = useRef(0)
  const ask = async () => {
    if (!loadMore || loading || !atEnd) return
    askedAt.current = count
    setLoading(true)
    try {
      await loadMore()
    } finally {
      setLoading(false)
    }
  }
  useEffect(() => {
    if (askedAt.current !== count) void ask()
  })
  return { loading, askAgain: () => void ask() }
}

function NoItems({ empty, renew, onShelves }: Pick<DrawnListProps<unknown>, 'empty' | 'renew' | 'onShelves'>) {
  if (onShelves) {
    return (
      <div className="empty-shelf">
        <LayoutScreen layout="emptyShelf" texts={{ words: empty }} />
      </div>
    )
  }
  return (
    <div className="no-rows">
      <LayoutScreen layout="emptyPlace" texts={{ words: empty }} taps={{ emptyPlace: renew }} />
    </div>
  )
}
