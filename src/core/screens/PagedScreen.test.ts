import { expect, test } from 'vitest'
import { ApiError } from '../net/ApiError'
import { type ItemPage, PagedScreen } from './PagedScreen'

class Numbers extends PagedScreen<number> {
  fails = false

  protected async fetch(page: number) {
    if (this.fails) throw new ApiError('connectionError', { path: '', body: {} })
    const content = Array.from({ length: 24 }, (_, index) => index).slice(page * 10, page * 10 + 10)
    return { ok: true, result: { content, totalElements: 24 } }
  }

  protected pageIn(page: ItemPage<number>) {
    return page
  }
}

test('a page that failed comes with the next try, and nothing comes twice', async () => {
  const list = new Numbers()
  await list.load()
  list.fails = true
  await list.loadMore()
  list.fails = false
  await Promise.all([list.loadMore(), list.loadMore()])
  expect(list.items).toHaveLength(20)
  await list.loadMore()
  expect(list.items).toEqual(Array.from({ length: 24 }, (_, index) => index))
  expect(list.hasMore).toBe(false)
  await list.refresh()
  expect(list.items).toHaveLength(24)
})
