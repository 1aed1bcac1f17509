/**
 * By addresses in full, as CSS gives them back. Browsers forget a decoded picture as soon as nobody holds it, and then draw
 * its place empty until it is decoded again.
 */
const drawable = new Map<string, HTMLImageElement>()
const inFull = (url: string) => new URL(url, document.baseURI).href

/** True where a picture can be drawn in the very next frame. */
export const isDrawable = (url: string) => drawable.has(inFull(url))

/** What can't be decoded stays an empty place. */
export async function decodePicture(url: string): Promise<void> {
  if (isDrawable(url)) return
  const image = new Image()
  image.src = url
  await image.decode().catch(() => {})
  drawable.set(inFull(url), image)
}
