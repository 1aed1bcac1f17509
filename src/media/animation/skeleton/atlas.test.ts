/*
 * Checks the two readers of atlas text, `readAtlas` and `parseAtlasText`, on texts that share one
 * page header of three lines.
 */
import { expect, test } from 'vitest'
import { readAtlas } from './atlas'
import { parseAtlasText } from './atlasDescription'

const page = 'otter.png\nsize:512,256\nfilter:Linear,Linear'

test('an atlas is described by its first page and its regions', () => {
  // The empty line ends `head`, so the bounds of nines belong to no region and are dropped.
  const described = parseAtlasText(
    `${page}\nscale:0.5\nhead\nbounds:2,4,30,40\nrotate:90\noffsets:1,2,32,44\n\nbounds:9,9,9,9\nhand\nbounds:40,4,10,10\n`,
  )
  expect(described).toMatchObject({ png: 'otter.png', size: { width: 512, height: 256 }, scale: 0.5 })
  expect(Object.fromEntries(described.regions)).toEqual({
    head: { bounds: { left: 2, top: 4, right: 32, bottom: 44 }, rotate: -Math.PI / 2, offset: { x: 1, y: 2 } },
    hand: { bounds: { left: 40, top: 4, right: 50, bottom: 14 } },
  })
})

test('without a scale, regions begin at the fifth line', () => {
  // `repeat` is the fourth line and is skipped with the header.
  const described = parseAtlasText(`${page}\nrepeat:none\nhead\nbounds:0,0,1,1`)
  expect(described.scale).toBe(1)
  expect([...described.regions.keys()]).toEqual(['head'])
})

test.each([readAtlas, parseAtlasText])('a broken number says where it stands', read => {
  expect(() => read(`${page}\nscale:1\nhead\nbounds:1,2,x3,4`)).toThrow(/Invalid double\s+x3/)
})

test('what was cut off around a region is counted from its upper left', () => {
  // The top margin is 44 - 2 - 40 = 2, as files count offsets from below. Without offsets, `hand`
  // takes its full size from its bounds.
  const { regions } = readAtlas(
    `${page}\nhead\nbounds:2,4,30,40\noffsets:1,2,32,44\n\nsecond.png\nsize:8,8\nhand\nbounds:0,0,8,8`,
  )
  expect(regions.get('head')).toMatchObject({ page: 0, left: 1, top: 2, fullWidth: 32, fullHeight: 44 })
  expect(regions.get('hand')).toMatchObject({ page: 1, fullWidth: 8 })
})
