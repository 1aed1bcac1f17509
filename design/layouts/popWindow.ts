/*
 * Lays out a dialog from two rectangles: the poster on the screen, and the picture's window inside
 * it. Drawings are joined as SVG text, so what comes later is painted over what came before.
 */
import { actor, block, flower, meadow, picture, place, roundButton, type Svg } from '../art'
import { art, box, button, frame, middle, panel, screen } from '../kit'

const poster = { x: 674, y: 70, width: 860, height: 1010 }
/**
 * The corner of a box of 150, so its middle is at 1479 + 75 = 1554 and 25 + 75 = 100, just past
 * the poster's right edge at 1534. It follows the poster; the joining button has fixed numbers and
 * doesn't.
 */
const close = { x: poster.x + poster.width - 55, y: 25 }
const window = { x: 36, y: 36, width: 788, height: 924, radius: 48 }

/**
 * A campaign or another announcement, as a poster over the page; one tap joins, and one closes it. The code sets the
 * picture.
 */
export default screen('popWindow', { fill: 'mask' }, [
  middle(
    panel(poster, [
      // The campaign's picture, which may lead on.
      frame({ name: 'frame_2090052463', ...window }, [
        box({ width: window.width, height: window.height, radius: window.radius, fill: 'cream' }),
        art('comp_image_pop_free', { ...window, x: 0, y: 0 }, camp(), { radius: window.radius }),
      ]),
    ]),
    button('立享优惠', { name: 'frame_1171279489', labelName: '立享优惠', x: 775, y: 1052, width: 658 }),
    art('btn_tcgb', { ...close, width: 150, height: 150 }, roundButton('close', close.x + 75, close.y + 75)),
  ),
])

/**
 * Draws in the window's own coordinates, 788 by 924, because the frame around it already adds the
 * 36.
 */
function camp(): Svg {
  return (
    place(-760, -250, meadow(2208), { scale: 1.02 }) +
    picture('balloon', 96, 200, 150, -10) +
    picture('balloon', 690, 150, 170, 10) +
    picture('kite', 520, 300, 170, 8) +
    picture('camping', 640, 650, 230) +
    block({ x: 0, y: 806, width: 788, height: 200 }, '#7BB84A') +
    [60, 730, 250].map((x, index) => flower(x, 850 + index * 16, 64)).join('') +
    actor('fox', 566, 800, 330, { motion: 'cheer', moment: 0.5, mirrored: true }) +
    actor('moqPirate', 290, 826, 500, { motion: 'cheer', moment: 0.5 })
  )
}
