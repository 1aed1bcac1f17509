import { minValue, optional, pipe } from 'valibot'
import { whole } from './fields'

interface Asked {
  /** From 0. */
  page: number
  size: number
}

/** Which page of a list a request asks for. */
export const paged = (size: number) => ({
  page: optional(pipe(whole, minValue(0)), 0),
  size: optional(pipe(whole, minValue(1)), size),
})

/** With all that the lists of the app look at to know whether there is more. */
export function pageOf<Item>(items: readonly Item[], { page, size }: Asked) {
  const totalPages = Math.ceil(items.length / size)
  return {
    content: items.slice(page * size, (page + 1) * size),
    totalPages,
    totalElements: items.length,
    last: page + 1 >= totalPages,
  }
}
