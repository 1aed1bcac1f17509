import { block, oval, type Svg, stroke } from './svg'

/** The log that Moq rides, the middle of its upper side at 0, 0. */
export const floatingLog: Svg =
  block({ x: -280, y: -16, width: 560, height: 132 }, '#7E4A25', 60) +
  block({ x: -280, y: -16, width: 560, height: 110 }, '#A9662F', 55) +
  stroke('M-206 10 H-70 M0 10 H144 M-150 42 H30 M100 42 H170 M-190 70 H-100 M-30 70 H84', '#8A4F26', 11) +
  stroke('M-214 -2 H170', '#C98748', 10) +
  oval(236, 40, 44, 56, '#E8BD85') +
  oval(236, 40, 29, 37, '#D89B5C') +
  oval(236, 40, 12, 16, '#E8BD85')
