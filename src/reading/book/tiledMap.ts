import { array, boolean, type InferOutput, integer, nullish, number, object, pipe, safeParse, string } from 'valibot'
import { debugLog } from '@/platform/log'

const text = nullish(string())
const whole = nullish(pipe(number(), integer()))
const real = nullish(number())
const flag = nullish(boolean())

const tiledObject = object({
  height: real,
  id: whole,
  name: text,
  properties: nullish(array(object({ name: text, type: text, value: text }))),
  rotation: whole,
  type: text,
  visible: flag,
  width: real,
  x: real,
  y: real,
})
export type TiledObject = InferOutput<typeof tiledObject>

const tiledLayer = object({
  draworder: text,
  id: whole,
  image: text,
  name: text,
  objects: nullish(array(tiledObject)),
  opacity: whole,
  type: text,
  visible: flag,
  x: whole,
  y: whole,
})
type TiledLayer = InferOutput<typeof tiledLayer>

/** A map as the Tiled editor saves it: only the fields that the app reads. */
const tiledMap = object({
  compressionlevel: whole,
  editorsettings: nullish(object({ export: nullish(object({ format: text, target: text })) })),
  height: whole,
  infinite: flag,
  layers: nullish(array(tiledLayer)),
  nextlayerid: whole,
  nextobjectid: whole,
  orientation: text,
  renderorder: text,
  tiledversion: text,
  tileheight: whole,
  tilesets: nullish(array(tiledObject)),
  tilewidth: whole,
  type: text,
  version: real,
  width: whole,
})
export type TiledMap = InferOutput<typeof tiledMap>

/** Reads a map; nothing where a value is of another kind than the editor's. */
export function readTiledMap(content: unknown): TiledMap | undefined {
  const map = safeParse(tiledMap, content)
  if (!map.success) return undefined
  for (const layer of map.output.layers ?? []) debugLog(`json-------------------------${JSON.stringify(layer)}`)
  return map.output
}

export interface TiledLayerPair {
  image: TiledLayer
  objects: TiledLayer | undefined
}

/** Each picture with the last layer of objects that has its name. */
export function pairImageLayers({ layers }: TiledMap): TiledLayerPair[] {
  const others = layers?.filter(layer => layer.type !== 'imagelayer') ?? []
  const images = layers?.filter(layer => layer.type === 'imagelayer') ?? []
  return images.map(image => ({ image, objects: others.findLast(({ name }) => name === image.name) }))
}

/** The map as the editor writes it: lists and settings behind the rest, and only where there are any. */
export function tiledMapToJson({ editorsettings, layers, tilesets, ...map }: TiledMap): object {
  return {
    ...map,
    ...(editorsettings && { editorsettings }),
    ...(layers && {
      layers: layers.map(({ objects, ...layer }) => ({
        ...layer,
        ...(objects && { objects: objects.map(objectToJson) }),
      })),
    }),
    ...(tilesets && { tilesets: tilesets.map(objectToJson) }),
  }
}

const objectToJson = ({ properties, ...object }: TiledObject) => ({ ...object, ...(properties && { properties }) })
