import './cards.css'
import { type ReactNode, useCallback, useLayoutEffect, useRef, useState } from 'react'
import { Arriving } from '@/core/screens/Arriving'
import { wantsLessMotion } from '@/platform/display'
import { somethingMoves } from '@/platform/moving'

const goingMs = 200
const comingMs = 340
/** The delay between one card and the next. */
const laterMs = 60

interface TurnedCardsProps {
  /** The number of the page to show; a higher one comes in from the right. */
  page: number
  /** Called when the page can be drawn, and comes in. */
  onTurn?: (page: number) => void
  /** Draws a page; its cards have the attribute "data-card". */
  children: (page: number) => ReactNode
}

/**
 * Cards that change all at once. The old ones stay until the new ones can be drawn, covers and all; then they leave to one
 * side, and the new ones come from the other, one after the other.
 */
export function TurnedCards({ page, onTurn, children }: TurnedCardsProps) {
  const element = useRef<HTMLDivElement>(null)
  const [{ here, going }, setShown] = useState<{ here: number; going?: number }>({ here: page })
  const turn = useCallback(
    (next: number) => {
      setShown(shown => (shown.here === next ? shown : { here: next, going: shown.here }))
      onTurn?.(next)
    },
    [onTurn],
  )
  useLayoutEffect(() => {
    if (going === undefined || !element.current) return
    const gone = () => setShown({ here })
    if (wantsLessMotion()) gone()
    else turnOver(element.current, here > going ? 1 : -1, gone)
  }, [here, going])
  // Whoever goes on quickly sees each page leave before the next one comes.
  const coming = going === undefined && page !== here ? page : undefined
  const stateOf = (shownPage: number) => {
    if (shownPage === here) return 'here'
    return shownPage === going ? 'going' : 'coming'
  }
  return (
    <div ref={element} className="turned-cards">
      {[going, here, coming].map(
        shownPage =>
          shownPage !== undefined && (
            <Page key={shownPage} page={shownPage} state={stateOf(shownPage)} isWanted={shownPage === page} turn={turn}>
              {children(shownPage)}
            </Page>
          ),
      )}
    </div>
  )
}

interface PageProps {
  page: number
  state: 'coming' | 'here' | 'going'
  isWanted: boolean
  turn: (page: number) => void
  children: ReactNode
}

function Page({ page, state, isWanted, turn, children }: PageProps) {
  const come = useCallback(() => turn(page), [turn, page])
  return (
    <div data-turn={state} inert={!isWanted}>
      <Arriving onWhole={come}>{children}</Arriving>
    </div>
  )
}

function turnOver(element: HTMLElement, side: 1 | -1, gone: () => void): void {
  const cards = [...element.querySelectorAll('[data-turn="here"] [data-card]')].filter(isInSight)
  somethingMoves(comingMs + cards.length * laterMs)
  for (const [index, card] of (side > 0 ? cards : cards.reverse()).entries()) {
    card.animate([{ translate: `${side * 1100}px`, opacity: 0, offset: 0 }], {
      duration: comingMs,
      delay: index * laterMs,
      fill: 'backwards',
      easing: 'cubic-bezier(0.2, 0.9, 0.3, 1.06)',
    })
  }
  const old = element.querySelector('[data-turn="going"]')
  const leaving = old?.animate([{ translate: `${-side * 600}px`, opacity: 0 }], {
    duration: goingMs,
    easing: 'ease-in',
    fill: 'forwards',
  })
  if (leaving) leaving.onfinish = gone
}

function isInSight(card: Element): boolean {
  const { left, right } = card.getBoundingClientRect()
  return left < innerWidth && right > 0
}
