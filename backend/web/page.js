// What the pages of the house that come from the web have in common.
import { followFingers } from './fingers.js'

export const [stage] = document.getElementsByTagName('main')

const fill = () => {
  // Held upright, it is as wide as it is high otherwise.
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

/** Stands when all of it is there; `pictures` are those that its things bring from the style sheet. */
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

/** The fox shows the first of these things: it stands on his easel. */
export const showOnEasel = (pictures, ...things) =>
  show(['meadow', 'easel', 'fox', ...pictures], element('easel'), element('fox'), ...things)

export const letters = (text, font = '700 40px "Chinese Marks", ResourceHanRoundedCN') =>
  document.fonts.load(font, text)
/**
 * Asked for as the style sheet does: what a canvas may draw comes as a file of its own. One that is lost on its way keeps
 * nothing else away. Nothing is decoded yet: a browser does that only in a frame that is seen.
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
