import { array, number, safeParse } from 'valibot'
import { parseJson } from '@/core/net/parseJson'
import { pairImageLayers, type TiledMap, type TiledObject } from './tiledMap'

/** A line that one of the figures says. */
export interface BookLine {
  text: string
  sound: string | undefined
  /** The second at which each word is heard; empty where that isn't known. */
  times: number[]
}

/** A thing in the picture whose name is heard when it is tapped. */
export interface NamedThing {
  name: string
  sound: string | undefined
  /** The thing's place, in the picture's own pixels. */
  box: { x: number; y: number; width: number; height: number }
}

export interface BookPage {
  picture: string | undefined
  lines: BookLine[]
  things: NamedThing[]
}

/**
 * The pages of a book, from its map; `paths` are the paths of its files. Where a part of a page is missing, the other
 * parts are shown.
 */
export function pagesOf(map: TiledMap, paths: ReadonlyMap<string, string>): BookPage[] {
  const path = (name: string | null | undefined) => (name ? paths.get(name) : undefined)
  return pairImageLayers(map).map(({ image, objects }) => {
    const mapObjects = objects?.objects ?? []
    return {
      picture: path(image.image),
      lines: mapObjects.filter(isLine).map(line => ({
        text: line.name ?? '',
        sound: path(property(line, 'sound')),
        times: timesIn(property(line, 'times')),
      })),
      things: mapObjects
        .filter(thing => !isLine(thing))
        .map(thing => ({
          name: thing.name ?? '',
          sound: path(property(thing, 'sound')),
          box: { x: thing.x ?? 0, y: thing.y ?? 0, width: thing.width ?? 0, height: thing.height ?? 0 },
        }))
        // Smaller things lie over larger ones, so that a duck in a bath can be tapped, too.
        .sort((one, other) => other.box.height - one.box.height),
    }
  })
}

export const titleOf = (map: TiledMap): string => objectsIn(map, 'title')[0]?.name ?? ''

/** The words in the book's lines that can be learnt, in the form in which the lines have them. */
export const wordsIn = (map: TiledMap) =>
  objectsIn(map, 'words').map(said => ({ word: said.name ?? '', word_id: property(said, 'id') ?? undefined }))

/** The objects of a layer; title and words have a layer each. */
function objectsIn({ layers }: TiledMap, layer: string): TiledObject[] {
  return layers?.find(({ name }) => name === layer)?.objects ?? []
}

const isLine = ({ type }: TiledObject) => type === 'line'

const property = ({ properties }: TiledObject, name: string) => properties?.find(one => one.name === name)?.value

function timesIn(text: string | null | undefined): number[] {
  const found = safeParse(array(number()), parseJson(text ?? ''))
  return found.success ? found.output : []
}

/** The index of the word that is heard at this second; undefined before the first one. */
export function wordAt(times: readonly number[], second: number): number | undefined {
  const index = times.findLastIndex(time => time <= second)
  return index < 0 ? undefined : index
}
