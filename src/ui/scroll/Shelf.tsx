import { LayoutScreen } from '@/layout'

interface Place {
  left: number
  top: number
  width: number
  height: number
}

/** How far above a row's end its things stand. */
const boardHeight = 56

export const ShelfBoard = ({ under: { top, height } }: { under: Place }) => (
  <div className="shelf-board" style={{ top: top + height }}>
    <LayoutScreen layout="shelfBoard" />
  </div>
)

/** Whoever stands in the last gap, on the board and no higher than the gap, so that no title above is covered. */
export const ShelfFriend = ({ at: { left, top, width, height } }: { at: Place }) => (
  <div
    className="friend"
    style={{ left: left + width / 2, top: top + height - boardHeight, maxHeight: height - boardHeight }}
  >
    <LayoutScreen layout="shelfFriend" />
  </div>
)
