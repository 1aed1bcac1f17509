import { disc, oval, place, type Svg, shape, stroke } from './svg'

const green = '#5FBF5A'
const dark = '#2F8A63'
const light = '#FBE9B0'
const ink = '#3E2217'

const spike = (x: number, y: number, turn: number): Svg =>
  place(x, y, shape('M-1.7 1.2Q-.9 -2 0 -2.2Q.9 -2 1.7 1.2Z', dark), { turn })

const tooth = (x: number): Svg => shape(`M${x} 20.2l.8 1.7l.8 -1.7Z`, '#FFFBF2')

/**
 * A crocodile that smiles, seen from the side, 32 wide and high. The picture set's own is seen from above, as if it
 * stood on its nose.
 */
export const crocodile: Svg =
  [spike(18.2, 14.6, 4), spike(21.6, 15.6, 18), spike(24.8, 17, 18), spike(27.4, 14.4, -62)].join('') +
  shape('M20.4 25.4h4.4v2.8q0 1.4 -1.4 1.4h-3.8q-.9 0 -.9 -.9q0 -1 1.7 -1.2Z', dark) +
  shape(
    'M12 15Q17 13.4 21 15Q26.4 18.4 27.4 14.4Q27.6 8.6 29.8 5Q32.6 12 31 19Q29.2 28 20 28H13.6Q9.4 27.6 9.6 22Z',
    green,
  ) +
  shape('M10.4 24.2Q15 26 25.6 25.6Q23.4 28 20 28H13.6Q11.2 27.8 10.4 24.2Z', light) +
  shape('M12.4 23h4.6v5.2q0 1.4 -1.4 1.4h-4q-.9 0 -.9 -.9q0 -1 1.7 -1.2Z', green) +
  shape('M2 19.6H14.4Q14.6 23.8 10.6 23.8H4.2Q1.8 23.6 2 19.6Z', light) +
  shape(
    'M.6 17.8Q.6 14.9 3.2 14.9Q6.4 15.2 8.2 13.4Q8.6 9.6 11.8 9.6Q15 9.6 15.4 13.2Q17 15.8 16 18.6Q15 20.8 12 20.5L3 20.3Q.6 20.2 .6 17.8Z',
    green,
  ) +
  [2.8, 5.2, 7.6].map(tooth).join('') +
  stroke('M10.6 20.3Q13 20.6 14 18.9', dark, 0.5) +
  disc(11.6, 13, 2.2, '#FFFBF2') +
  disc(11.2, 13.2, 1.6, ink) +
  disc(10.6, 12.5, 0.6, '#FFFBF2') +
  oval(2.8, 16.4, 0.6, 0.5, dark) +
  oval(12.4, 17.4, 1.4, 0.8, '#F0907A')
