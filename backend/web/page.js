// What all web pages of this server share.
import { followFingers } from './fingers.js'

export const [stage] = document.getElementsByTagName('main')

const fill = () => {
  // The shorter side always has 1242 design pixels, also where the tablet is held upright.
  const scale = Math.min(innerWidth, innerHeight) / 1242
  stage.style.width = `${innerWidth / scale}px`
  stage.style.height = `${innerHeight / scale}px`
  stage.style.transform = `scale(${scale})`
}
addEventListener('resize', fill)
fill()

followFingers()

export const element = (className, text = '', tap) => {
  const made = document.createElement(tap ? 'button' : 'div')
  return Object.assign(made, { className, textContent: text, onclick: tap ?? null })
}

/**
 * Shows things on a ground as soon as all pictures are loaded; `pictures` are those that the things get from the style
 * sheet.
 */
export async function show([name, ...pictures], ...things) {
  const ground = element('ground')
  ground.style.backgroundImage = `url(/resources/web/${name}.webp)`
  await Promise.all([
    ...[name, 'back', ...pictures].map(part => ready(`/resources/web/${part}.webp`)),
    ...things.map(({ textContent }) => letters(textContent)),
  ])
  stage.replaceChildren(ground, ...things)
  window.tellApp('ready')
}

/** Shows things beside the fox; the first one stands on his easel. */
export const showOnEasel = (pictures, ...things) =>
  show(['meadow', 'easel', 'fox', ...pictures], element('easel'), element('fox'), ...things)

export const letters = (text, font = '700 40px "Chinese Marks", ResourceHanRoundedCN') =>
  document.fonts.load(font, text)
/**
 * Loads a picture in the same way as the style sheet; one for a canvas needs `picture` instead, as browsers keep it
 * apart. A picture that fails doesn't hold up the others. It isn't decoded here, which browsers only do in a frame that
 * is seen.
 */
const ready = address => new Promise(done => Object.assign(new Image(), { onload: done, onerror: done, src: address }))
export const picture = address =>
  new Promise((resolve, reject) => {
    Object.assign(new Image(), {
      crossOrigin: 'anonymous',
      onload: ({ target }) => resolve(target),
      onerror: reject,
      src: address,
    })
  })
