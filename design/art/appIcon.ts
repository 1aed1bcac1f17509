import { peeking } from './actors'
import { block, disc, type Svg, stroke } from './svg'
import { colors } from './tokens'

/** Moq looks over the jetty. All that counts is in the middle, so that each tablet may cut the icon into its own shape. */
export function appIcon(): Svg {
  const edge = 396
  const moq = peeking('moq', 256, edge, 512, { motion: 'nod', moment: 0 })
  return (
    block({ x: 0, y: 0, width: 512, height: 512 }, '#8FD3E6') +
    disc(256, 250, 236, '#B5E4EF') +
    disc(256, 250, 186, '#D8F1F3') +
    moq.behind +
    block({ x: 0, y: edge, width: 512, height: 120 }, colors.wood) +
    block({ x: 0, y: edge, width: 512, height: 17 }, colors.woodLight) +
    block({ x: 0, y: edge + 76, width: 512, height: 44 }, colors.woodDark) +
    stroke(`M36 ${edge + 48} h84 M392 ${edge + 44} h92`, '#A9662F', 9) +
    moq.paws
  )
}
