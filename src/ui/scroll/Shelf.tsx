import { LayoutScreen } from '@/layout'

interface Place {
  left: number
  top: number
  width: number
  height: number
}

export const ShelfBoard = ({ under: { top, height } }: { under: Place }) => (
  <div className="shelf-board" style={{ top: top + height }}>
    <LayoutScreen layout="shelfBoard" />
  </div>
)

export const ShelfFriend = ({ at: { left, top, width, height } }: { at: Place }) => (
  <div className="friend" style={{ left: left + width / 2, top: top + height }}>
    <LayoutScreen layout="shelfFriend" />
  </div>
)
