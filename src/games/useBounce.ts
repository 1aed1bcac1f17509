import { type RefObject, useLayoutEffect } from 'react'

/** Lets a node's content jump whenever the value changes, but not to 0. */
export function useBounce(element: RefObject<HTMLDivElement | null>, name: string, value: number): void {
  useLayoutEffect(() => {
    if (!value) return
    const board = element.current?.querySelector(`[data-node="${name}"]`)
    board?.animate([{ scale: 1 }, { scale: 1.2 }, { scale: 1 }], {
      duration: 400,
      easing: 'cubic-bezier(0.42, 0, 0.58, 1)',
    })
  }, [element, name, value])
}
