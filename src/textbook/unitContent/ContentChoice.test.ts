/*
 * Checks that contents are chosen by index, singly, by page or all at once.
 */
import { expect, test } from 'vitest'
import { ContentChoice } from './ContentChoice'

/**
 * The first two are equal in every field, so only their indexes tell them apart. The pages are [0,
 * 1] and [2].
 */
const contents = [
  { title: 'Hello', page: '2' },
  { title: 'Hello', page: '2' },
  { title: 'Bye', page: '3' },
]
const pages = (choice: ContentChoice) => choice.pages.map(({ indexes }) => indexes)

test('of two dialogues with one title each can be left out alone', () => {
  const choice = new ContentChoice(contents)
  choice.toggleSelectAll()
  choice.toggleItem(0)
  expect(choice.has(0)).toBe(false)
  expect(choice.has(1)).toBe(true)
  expect(choice.isAll).toBe(false)
  expect(choice.count).toBe(2)
})

test('a page is chosen beside others, or in their place; the second tap leaves it out', () => {
  const choice = new ContentChoice(contents, [2])
  const [first = []] = pages(choice)
  choice.togglePage(first)
  expect(choice.isAll).toBe(true)
  choice.togglePage(first)
  // Here only 2 is left. The page isn't wholly chosen, so `alone` drops 2 and sets 0 and 1.
  choice.togglePage(first, { alone: true })
  expect(choice.chosen).toEqual(contents.slice(0, 2))
  choice.togglePage(first, { alone: true })
  expect(choice.count).toBe(0)
})
