import { array, type InferOutput, nullish, object, safeParse } from 'valibot'
import { optionalFlag, optionalNumber, optionalText, optionalWhole } from '@/core/net/fields'
import { debugLog } from '@/platform/log'

const tiledObject = object({
  height: optionalNumber,
  id: optionalWhole,
  name: optionalText,
  properties: nullish(array(object({ name: optionalText, type: optionalText, value: optionalText }))),
  rotation: optionalWhole,
  type: optionalText,
  visible: optionalFlag,
  width: optionalNumber,
  x: optionalNumber,
  y: optionalNumber,
})
export type TiledObject = InferOutput<typeof tiledObject>

const tiledLayer = object({
  draworder: optionalText,
  id: optionalWhole,
  image: optionalText,
  name: optionalText,
  objects: nullish(array(tiledObject)),
  opacity: optionalWhole,
  type: optionalText,
  visible: optionalFlag,
  x: optionalWhole,
  y: optionalWhole,
})
type TiledLayer = InferOutput<typeof tiledLayer>

/** A map as the Tiled editor saves it: only the fields that the app reads. */
const tiledMap = object({
  compressionlevel: optionalWhole,
  editorsettings: nullish(object({ export: nullish(object({ format: optionalText, target: optionalText })) })),
  height: optionalWhole,
  infinite: optionalFlag,
  layers: nullish(array(tiledLayer)),
  nextlayerid: optionalWhole,
  nextobjectid: optionalWhole,
  orientation: optionalText,
  renderorder: optionalText,
  tiledversion: optionalText,
  tileheight: optionalWhole,
  tilesets: nullish(array(tiledObject)),
  tilewidth: optionalWhole,
  type: optionalText,
  version: optionalNumber,
  width: optionalWhole,
})
export type TiledMap = InferOutput<typeof tiledMap>

/** Reads a map; nothing where a value is of another kind than the editor's. */
export function readTiledMap(content: unknown): TiledMap | undefined {
  const map = safeParse(tiledMap, content)
  if (!map.success) return undefined
  for (const layer of map.output.layers ?? []) debugLog(`json-------------------------${JSON.stringify(layer)}`)
  return map.output
}

interface TiledLayerPair {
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
