/*
 * Checks that reading and writing a map keeps its content, that pictures find their objects, and
 * that a wrong value refuses the whole map.
 */
import { expect, test } from 'vitest'
import { pairImageLayers, readTiledMap, tiledMapToJson } from './tiledMap'

const layers = [
  { name: 'page1', type: 'imagelayer', x: 0 },
  { name: 'page1', type: 'objectgroup', objects: [{ id: 1, x: 1.5 }] },
  { name: 'page1', type: 'objectgroup', objects: [{ id: 2, properties: [{ name: 'word', value: 'cat' }] }] },
]

test('a map is written as it was read, and each picture has the last objects of its name', () => {
  const map = readTiledMap({ width: 3, layers })
  expect(map && tiledMapToJson(map)).toEqual({ width: 3, layers })
  expect(map && pairImageLayers(map).map(({ objects }) => objects?.objects?.[0]?.id)).toEqual([2])
  // A layer's x must be whole, though an object's x may be 1.5.
  expect(readTiledMap({ layers: [{ x: 1.5 }] })).toBeUndefined()
})
