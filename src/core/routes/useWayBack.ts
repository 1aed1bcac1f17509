import { useContext } from 'react'
import { mainRouter } from './mainRouter'
import { PageStackContext } from './PageContext'

/** Closes the page that the view stands on. Nothing on the app's first page, which has nothing below it. */
export function useWayBack(): (() => void) | undefined {
  const stack = useContext(PageStackContext)
  const isFirst = stack === mainRouter().stack && stack.pages.length < 2
  return stack && !isFirst ? () => void stack.pop() : undefined
}
