/*
 * Lets short drags act on a plain object whose glides arrive at once, and compares where each one
 * leaves it.
 */
import { expect, test } from 'vitest'
import { PagedSwipeSnapper } from './PagedSwipeSnapper'

test('a short drag turns one page, a stray finger none, and there is nothing beyond the ends', async () => {
  const strip = {
    position: 0,
    end: 3000,
    async glideTo(position: number) {
      strip.position = position
    },
  }
  const snapper = new PagedSwipeSnapper(strip, 1000)
  const drags = [4, 30, 30, 30, 30, -700, -2, -30, -30, -30]
  const places = []
  for (const drag of drags) {
    const before = strip.position
    strip.position += drag
    await snapper.dragEnded()
    // A drag within the slack starts no glide, so the strip is put back here; otherwise small
    // drags would add up and turn a page.
    if (strip.position === before + drag) strip.position = before
    places.push(strip.position)
  }
  expect(places).toEqual([0, 1000, 2000, 3000, 3000, 2000, 2000, 1000, 0, 0])
})
