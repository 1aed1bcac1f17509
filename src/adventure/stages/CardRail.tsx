import './cardRail.css'
import { type ReactNode, useState } from 'react'
import { shuffle } from '@/platform/clock'
import { stagePastelPalette } from '../cards/stagePastelPalette'

interface CardRailProps {
  /** Whether it is the child's turn: then the rail lights up. */
  turn: boolean
  cards: number
  large?: boolean
  children: ReactNode
}

/** The free width beside the telephone, in design pixels. */
const room = 1330

/** Cards in a row on a rail. Where there are too many for the place, all of them get smaller. */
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

/** The rail: wooden while Jim speaks, orange when it is the child's turn. */
export const Rail = ({ width, turn }: { width: number; turn: boolean }) => (
  <div className="rail" data-turn={turn} style={{ width }} />
)

/** The colour of the card at this place; after the last colour comes the first one again. */
export const cardColour = (position: number) => stagePastelPalette[position % stagePastelPalette.length] ?? ''

/** Gives each page the colours in another order. */
export function useShuffledPalette(): void {
  useState(() => shuffle(stagePastelPalette))
}
