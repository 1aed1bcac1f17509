// What all web pages of this server share.
import { tellApp } from './channels.js'

export const stage = document.getElementsByTagName('main')[0]!

function fill(): void {
  // The shorter side always has 1242 design pixels, also where the tablet is held upright.
  const scale = Math.min(innerWidth, innerHeight) / 1242
  stage.style.width = `${innerWidth / scale}px`
  stage.style.height = `${innerHeight / scale}px`
  stage.style.transform = `scale(${scale})`
}
addEventListener('resize', fill)
fill()

export function element(className: string, text = '', tap?: () => void): HTMLElement {
  const made = document.createElement(tap ? 'button' : 'div')
  made.className = className
  made.textContent = text
  made.onclick = tap ?? null
  return made
}

/**
 * Shows things on a ground as soon as all pictures are loaded; `pictures` are those that the things get from the style
 * sheet.
 */
export async function show([name, ...pictures]: [string, ...string[]], ...things: HTMLElement[]): Promise<void> {
  const ground = element('ground')
  ground.style.backgroundImage = `url(/resources/web/${name}.webp)`
  await Promise.all([
    ...[name, 'back', ...pictures].map(part => ready(`/resources/web/${part}.webp`)),
    ...things.map(({ textContent }) => letters(textContent)),
  ])
  stage.replaceChildren(ground, ...things)
  tellApp('ready')
}

/** Shows things beside the fox; the first one stands on his easel. */
export const showOnEasel = (pictures: string[], ...things: HTMLElement[]): Promise<void> =>
  show(['meadow', 'easel', 'fox', ...pictures], element('easel'), element('fox'), ...things)

export const letters = (text: string, font = '700 40px "Chinese Marks", ResourceHanRoundedCN'): Promise<FontFace[]> =>
  document.fonts.load(font, text)

/**
 * Loads a picture in the same way as the style sheet; one for a canvas needs `picture` instead, as browsers keep it
 * apart. A picture that fails doesn't hold up the others. It isn't decoded here, which browsers only do in a frame that
 * is seen.
 */
function ready(address: string): Promise<unknown> {
  return new Promise(done => {
    const image = new Image()
    image.onload = done
    image.onerror = done
    image.src = address
  })
}

export function picture(address: string): Promise<HTMLImageElement> {
  return new Promise((resolve, reject) => {
    const image = new Image()
    image.crossOrigin = 'anonymous'
    image.onload = () => resolve(image)
    image.onerror = reject
    image.src = address
  })
}
