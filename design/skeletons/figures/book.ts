import { block, colors, stroke } from '../../art'
import { type EffectClip, effect, type Move } from '../kit/effect'
import { soft, through } from '../kit/tween'

const pageWidth = 800
const pageHeight = 1000
const rim = 50
const width = pageWidth * 2 + rim * 2
const height = pageHeight + rim * 2
const fold = width / 2
const left = { x: rim, y: rim, width: pageWidth, height: pageHeight }
const right = { ...left, x: fold }
const paper = (box: typeof left) => block(box, '#FFFDF7', 18)
/** A leaf while it is turned: it has an edge, and is a little darker where it bends. */
const flying = (box: typeof left) =>
  block(box, '#DDBF8C', 18) +
  block({ x: box.x + 7, y: box.y + 7, width: box.width - 14, height: box.height - 14 }, '#FFF9EA', 14) +
  block({ x: box === left ? fold - 90 : fold, y: box.y + 7, width: 90, height: box.height - 14 }, '#E9D3A8', 0, 0.5)

/** The turning leaf: on the right at 0, and on the left at 1. On its way it rises towards the reader. */
function leaf(way: number, shown: boolean): Record<string, Move> {
  const across = Math.cos(way * Math.PI)
  // The outer edge rises while the fold stays upright.
  const rise = -12 * Math.sin(way * Math.PI) * Math.sign(across)
  const lifted = { angle: rise, shear: -rise }
  const front = { scaleX: Math.max(across, 0.001), ...lifted, alpha: shown && across > 0 ? 1 : 0 }
  const back = { scaleX: Math.max(-across, 0.001), ...lifted, alpha: shown && across <= 0 ? 1 : 0 }
  return { 'leaf front': front, page3: front, 'leaf back': back, page4: back }
}

const turning = (from: number, to: number): EffectClip => ({
  seconds: 0.7,
  moves: t => leaf(through(t, [0, from], [1, to, soft]), true),
})

/**
 * A book that lies open. The app hangs its pages on it: "page1" left and "page2" right, and "page3" and "page4" on the
 * two sides of the turning leaf.
 */
export const book = effect({
  path: 'assets/x/spine/book/book',
  width,
  height,
  detail: 0.5,
  parts: {
    cover: {
      at: [fold, height / 2],
      drawn:
        block({ x: 0, y: 16, width, height: height - 16 }, colors.brown, 54) +
        block({ x: 0, y: 0, width, height: height - 20 }, colors.wood, 54) +
        block({ x: rim - 14, y: rim + 12, width: pageWidth * 2 + 28, height: pageHeight }, '#E9D3A8', 24) +
        paper(left) +
        paper(right),
    },
    page1: { at: [fold, height / 2], drawn: { blank: left } },
    page2: { at: [fold, height / 2], drawn: { blank: right } },
    'leaf front': { at: [fold, height / 2], drawn: flying(right) },
    page3: { at: [fold, height / 2], drawn: { blank: right } },
    'leaf back': { at: [fold, height / 2], drawn: flying(left) },
    page4: { at: [fold, height / 2], drawn: { blank: left } },
    fold: { at: [fold, height / 2], drawn: stroke(`M${fold} ${rim + 14} V${height - rim - 14}`, '#E9D3A8', 10) },
  },
  animations: {
    idle: { seconds: 1, moves: () => leaf(0, false) },
    pagedown: turning(0, 1),
    pageup: turning(1, 0),
  },
})
