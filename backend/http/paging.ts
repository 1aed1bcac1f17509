import { minValue, optional, pipe } from 'valibot'
import { whole } from './fields'

interface PageParameters {
  /** The page's number, from 0. */
  page: number
  size: number
}

/** The fields with which a request asks for a page of a list. */
export const paged = (size: number) => ({
  page: optional(pipe(whole, minValue(0)), 0),
  size: optional(pipe(whole, minValue(1)), size),
})

/** A page of a list, with every field by which the app's lists know whether there is more. */
export function pageOf<Item>(items: readonly Item[], { page, size }: PageParameters) {
  const totalPages = Math.ceil(items.length / size)
  return {
    content: items.slice(page * size, (page + 1) * size),
    totalPages,
    totalElements: items.length,
    last: page + 1 >= totalPages,
  }
}
