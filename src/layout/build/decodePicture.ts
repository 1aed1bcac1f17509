import { patiently } from '@/core/net/patiently'
import { classStyles } from './styleClass'

/**
 * By addresses in full, as CSS gives them back. Browsers forget a decoded picture as soon as nobody holds it, and then draw
 * its place empty until it is decoded again.
 */
const drawable = new Map<string, HTMLImageElement>()
const inFull = (url: string) => new URL(url, document.baseURI).href

/** True where a picture can be drawn in the very next frame. */
export const isDrawable = (url: string) => drawable.has(inFull(url))

/** What can't be decoded stays an empty place; what was only lost on its way fills it later. */
export async function decodePicture(url: string): Promise<void> {
  if (isDrawable(url)) return
  const image = new Image()
  image.src = url
  await image.decode().catch(() => void bringAnew(url))
  drawable.set(inFull(url), image)
}

async function bringAnew(url: string): Promise<void> {
  const { origin, protocol, pathname } = new URL(url, document.baseURI)
  if (origin !== location.origin || protocol === 'blob:') return
  const again = `${pathname}#again`
  const attempt = () => Object.assign(new Image(), { src: again }).decode()
  const came = await patiently(attempt).then(
    () => true,
    () => false,
  )
  if (!came) return
  // A browser asks for a lost background again only where a style names it in another way.
  const inline = document.querySelectorAll<HTMLElement>(`[style*="${pathname}"]`)
  for (const style of [...classStyles(), ...[...inline].map(element => element.style)])
    if (style.backgroundImage.includes(`${pathname}"`)) style.backgroundImage = `url("${again}")`
}
