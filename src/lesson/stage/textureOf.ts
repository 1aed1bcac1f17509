import { ImageSource, type Rectangle, Texture } from 'pixi.js'

/** A texture that frees its picture when it is destroyed. */
export function textureOf(resource: ImageBitmap, frame?: Rectangle): Texture {
  const source = new ImageSource({ resource })
  source.once('destroy', () => resource.close())
  return new Texture({ source, frame })
}
