import { useContext } from 'react'
import { mainRouter } from './mainRouter'
import { PageContext, PageStackContext } from './PageContext'

/** Closes the page that the view stands on. Nothing on the app's first page, which has nothing below it. */
export function useWayBack(): (() => void) | undefined {
  const stack = useContext(PageStackContext)
  const page = useContext(PageContext)
  // Only pages that were there before this one count: one that opens over it, or takes its place, is no way back.
  const isFirst = stack === mainRouter().stack && !stack.pages.some(({ id }) => page && id < page.id)
  return stack && !isFirst ? () => void stack.pop() : undefined
}
