import './cardRail.css'
import { type ReactNode, useState } from 'react'
import { shuffle } from '@/platform/clock'
import { stagePastelPalette } from '../cards/palette'

interface CardRailProps {
  /** The child may tap: what holds the cards lights up. */
  turn: boolean
  cards: number
  large?: boolean
  children: ReactNode
}

/** Beside the telephone there is room for this much. */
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

/** A fourth card begins anew. */
export const cardColour = (position: number) => stagePastelPalette[position % stagePastelPalette.length] ?? ''

/** Every page lays its colours out anew. */
export function useShuffledPalette(): void {
  useState(() => shuffle(stagePastelPalette))
}
