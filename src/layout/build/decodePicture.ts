import { retry } from '@/core/net/retry'
import { waitForNetwork } from '@/core/net/waitForNetwork'
import { classStyles } from './styleClass'

/**
 * The decoded pictures, by their full addresses, as CSS gives them back. Browsers forget a decoded picture as soon as
 * nobody holds it, and then draw its place empty until it is decoded again.
 */
const images = new Map<string, { image: HTMLImageElement; decoded: Promise<void>; isDrawable: boolean }>()
/** The new addresses of pictures that failed at first: a browser never loads the old one again. */
const renewed = new Map<string, string>()
export const newestAddress = (url: string): string => renewed.get(url) ?? url

const inFull = (url: string) => new URL(url, document.baseURI).href

/** True where a picture can be drawn in the very next frame. */
export const isDrawable = (url: string) => images.get(inFull(url))?.isDrawable === true

/** The paths of the decoded pictures that come with the app. */
export function decodedPictures(): string[] {
  const own = [...images.keys()].filter(address => address.startsWith(`${location.origin}/`))
  return own.map(address => new URL(address).pathname)
}

/** Decodes a picture. One that can't be decoded stays an empty place; one whose download failed fills it later. */
export function decodePicture(url: string): Promise<void> {
  const known = images.get(inFull(url))
  if (known) return known.decoded
  const image = new Image()
  image.src = url
  const decoded = image
    .decode()
    .catch(() => void loadAgain(url))
    .then(() => {
      picture.isDrawable = true
    })
  const picture = { image, decoded, isDrawable: false }
  images.set(inFull(url), picture)
  return decoded
}

async function loadAgain(url: string): Promise<void> {
  const { origin, protocol, pathname } = new URL(url, document.baseURI)
  if (origin !== location.origin || protocol === 'blob:') return
  const again = `${pathname}#again`
  const attempt = async () => {
    await waitForNetwork()
    await Object.assign(new Image(), { src: again }).decode()
  }
  const came = await retry(attempt).then(
    () => true,
    () => false,
  )
  if (!came) return
  renewed.set(url, again)
  // A browser loads a lost background again only where a style names it in another way.
  const inline = document.querySelectorAll<HTMLElement>(`[style*="${pathname}"]`)
  for (const style of [...classStyles(), ...[...inline].map(element => element.style)])
    if (style.backgroundImage.includes(`${pathname}"`)) style.backgroundImage = `url("${again}")`
}
