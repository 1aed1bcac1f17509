import { createContext } from 'react'
import type { Page, PageStack } from './PageStack'

/** The page that a view stands on. */
export const PageContext = createContext<Page | undefined>(undefined)

/** Whether nothing covers the page that a view stands on, nor the one that holds its stack. */
export const OnTopContext = createContext(true)

/** The nearest stack of pages above a view: the app's own, or that of the older screens. */
export const PageStackContext = createContext<PageStack | undefined>(undefined)
