import './cardRail.css'
import { type ReactNode, useState } from 'react'
import { shuffle } from '@/platform/clock'
import { stagePastelPalette } from '../cards/palette'

interface CardRailProps {
  /** True while the child may tap: the rail lights up. */
  turn: boolean
  cards: number
  large?: boolean
  children: ReactNode
}

/** The width that is free beside the telephone. */
const room = 1330

/** Cards that stand in a row before Jim. More than fit get smaller together. */
export function CardRail({ turn, cards, large = false, children }: CardRailProps) {
  const step = large ? 640 : 440
  return (
    <div className="card-rail">
      <div className="cards" style={{ scale: `${Math.min(1, room / (cards * step - 30))}` }}>
        {children}
      </div>
      <Rail width={Math.min(room, cards * step - 30) + 10} turn={turn} />
    </div>
  )
}

/** Wood while Jim speaks, orange when it is the child's turn. */
export const Rail = ({ width, turn }: { width: number; turn: boolean }) => (
  <div className="rail" data-turn={turn} style={{ width }} />
)

/** The colour of the card at this place; from the fourth on they begin anew. */
export const cardColour = (position: number) => stagePastelPalette[position % stagePastelPalette.length] ?? ''

/** Shuffles the colours for each page. */
export function useShuffledPalette(): void {
  useState(() => shuffle(stagePastelPalette))
}
