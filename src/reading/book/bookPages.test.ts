/*
 * Checks how a map's layers become pages and how a second finds its word. The layers go through
 * readTiledMap first, so the cases cover refusal of a bad map as well as the pairing of pictures
 * with objects.
 */
import { expect, test } from 'vitest'
import { pagesOf, wordAt } from './bookPages'
import { readTiledMap } from './tiledMap'

const picture = (name: string, image: string) => ({ type: 'imagelayer', name, image })
const objects = (name: string, text: string) => ({ type: 'objectgroup', name, objects: [{ type: 'line', name: text }] })
/**
 * Only 1.webp has a path here, so a page with 2.webp comes out without a picture.
 */
const textsOf = (layers: unknown[]) => {
  const map = readTiledMap({ layers })
  const pages = map && pagesOf(map, new Map([['1.webp', '/Book/1/1.webp']]))
  return pages?.map(page => [page.picture, page.lines.map(line => line.text).join()])
}

test.each([
  [
    'the last objects of its name belong to a picture',
    [objects('a', 'old'), picture('a', '1.webp'), objects('a', 'new')],
    [['/Book/1/1.webp', 'new']],
  ],
  [
    'a page without objects, or without its picture, shows the rest',
    [picture('a', '1.webp'), picture('b', '2.webp'), objects('b', 'hi')],
    [
      ['/Book/1/1.webp', ''],
      [undefined, 'hi'],
    ],
  ],
  ['objects alone are no page', [objects('a', 'hi')], []],
  ['a map with a value of the wrong kind is none', [{ ...picture('a', '1.webp'), x: 1.5 }], undefined],
])('%s', (_, layers, pages) => expect(textsOf(layers)).toEqual(pages))

test('the word that is heard shines', () => {
  // A word counts from its very second: 0.2 is already word 0, and 9 stays with the last word.
  expect([0, 0.2, 0.5, 9].map(second => wordAt([0.2, 0.5], second))).toEqual([undefined, 0, 1, 1])
  expect(wordAt([], 1)).toBeUndefined()
})
