import { type RefObject, useLayoutEffect } from 'react'
import { somethingMoves } from '@/platform/moving'
import { notices } from '../notices'
import type { Page, PageStack, PageTransition } from './PageStack'

/** Where a page comes from, and goes back to. */
const outside: Record<Exclude<PageTransition, 'none'>, { opacity?: number; transform?: string }> = {
  fadeScale: { opacity: 0, transform: 'scale(0.8)' },
  native: { opacity: 0, transform: 'scale(0.8)' },
  fadeIn: { opacity: 0 },
  inFromRight: { transform: 'translateX(100%)' },
  cupertino: { transform: 'translateX(100%)' },
  inFromBottom: { transform: 'translateY(100%)' },
}

const easeOut = 'cubic-bezier(0, 0, 0.58, 1)'

interface Moving {
  page: Page
  stack: PageStack
  /** True where the page is complete, and can be shown. */
  isShown: boolean
}

/** Brings a page in, and takes it away again. */
export function usePageTransition(element: RefObject<HTMLElement | null>, { page, stack, isShown }: Moving): void {
  const { phase, content } = page
  useLayoutEffect(() => {
    // The page below stays in sight until this one can cover it.
    if (phase === 'open' || (phase === 'entering' && !isShown)) return
    // Under clouds nobody sees it come: they open at once.
    if (content.transition === 'none' || !element.current || notices.isUnderClouds()) return stack.settled(page)
    const { opacity = 1, transform = 'none' } = outside[content.transition]
    somethingMoves(content.transitionMs)
    const timing: KeyframeAnimationOptions = {
      duration: content.transitionMs,
      direction: phase === 'leaving' ? 'reverse' : 'normal',
      fill: 'both',
    }
    const slides = content.transition.startsWith('inFrom')
    const movement = element.current.animate([{ transform }, { transform: 'none' }], {
      ...timing,
      easing: slides ? 'linear' : easeOut,
    })
    const fade = element.current.animate([{ opacity }, { opacity: 1 }], timing)
    movement.onfinish = () => stack.settled(page)
    return () => {
      movement.cancel()
      fade.cancel()
    }
  }, [element, phase, isShown, content, page, stack])
}
