import { disc, oval, place, shape, stroke } from '../svg'
import { type Piece, shade } from './page'

const skin = '#B7A08A'
const skinShade = '#9C8570'
const skinLight = '#D9C6B0'

/** The trunk in each of its poses, from the face to the tip. */
const trunks = {
  down: 'M196 -226Q262 -200 250 -112Q246 -66 282 -62',
  ahead: 'M196 -226Q250 -176 312 -196Q346 -206 350 -236',
  up: 'M196 -226Q286 -196 288 -290Q290 -352 340 -350',
}

interface Look {
  /** Looks to the left; otherwise to the right. */
  left?: boolean
  trunk?: keyof typeof trunks
  eyes?: 'open' | 'closed' | 'happy' | 'sad'
  /** Wears glasses on the nose, as grandmothers do. */
  glasses?: boolean
  sits?: boolean
}

const leg = (x: number, fill: string) =>
  shape(`M${x - 36} -150H${x + 36}V-14Q${x + 36} 0 ${x + 22} 0H${x - 24}Q${x - 38} 0 ${x - 38} -14Z`, fill)
const toes = (x: number) => [-16, 4, 24].map(dx => oval(x + dx, -7, 8, 6, '#F3E6D2')).join('')

/** The elephant, everybody's friend, `height` high with its feet at x, feet. */
export function elephant(x: number, feet: number, height: number, look: Look = {}): Piece {
  const { left = false, trunk = 'down', eyes = 'open', glasses = false, sits = false } = look
  const eye = {
    open: oval(0, 0, 13, 17, '#3B2119') + disc(4, -6, 5, '#FFFFFF') + disc(-5, 6, 2.5, '#FFFFFF'),
    closed: stroke('M-13 0Q0 12 13 0', '#3B2119', 6),
    happy: stroke('M-13 5Q0 -14 13 5', '#3B2119', 6),
    sad: oval(0, 0, 13, 16, '#3B2119') + disc(4, -6, 5, '#FFFFFF') + shape('M-18 -22H18V-14L-18 -2Z', skin),
  }[eyes]
  const mouth = eyes === 'sad' ? 'M140 -150Q158 -166 178 -156' : 'M138 -164Q156 -142 184 -152'
  const legs = sits
    ? shape('M-130 -90Q-160 0 -110 0H30Q50 0 40 -30L10 -90Z', skin) + toes(10) + leg(84, skin) + toes(84)
    : leg(-96, skin) + toes(-96) + leg(72, skin) + toes(72)
  return {
    is: 'elephant',
    svg:
      shade(x, feet, height * 1.1) +
      place(
        x,
        feet,
        place(
          0,
          0,
          stroke('M-176 -214Q-214 -190 -204 -130', skinShade, 12) +
            disc(-203, -122, 11, '#7D6350') +
            (sits ? '' : leg(-40, skinShade)) +
            leg(124, skinShade) +
            shape('M-180 -190Q-176 -322 -20 -322Q140 -322 146 -190Q146 -70 0 -72Q-170 -66 -180 -190Z', skin) +
            shape('M-176 -168Q-150 -66 0 -72Q110 -74 136 -130Q70 -104 -20 -106Q-120 -110 -176 -168Z', skinShade) +
            legs +
            disc(136, -240, 98, skin) +
            stroke(trunks[trunk], skin, 44) +
            stroke(mouth, '#7C4A3A', 7) +
            oval(146, -188, 20, 13, '#F9A98C', 0.85) +
            place(166, -246, eye) +
            stroke(eyes === 'sad' ? 'M148 -276Q164 -292 184 -290' : 'M150 -286Q168 -298 186 -286', '#7D6350', 7) +
            (glasses
              ? `<circle cx="168" cy="-246" r="30" fill="none" stroke="#54403C" stroke-width="6"/>${stroke('M138 -248L84 -256M198 -246L220 -240', '#54403C', 6)}`
              : '') +
            shape('M92 -316Q0 -350 -14 -246Q-18 -150 56 -160Q112 -172 112 -240Q112 -290 92 -316Z', skinShade) +
            shape('M84 -304Q14 -330 2 -246Q0 -168 54 -176Q98 -188 98 -240Q98 -282 84 -304Z', skinLight),
          { scale: height / 340 },
        ),
        { mirrored: left },
      ),
    box: { x: x - height * 0.56, y: feet - height, width: height * 1.12, height },
  } satisfies Piece
}
