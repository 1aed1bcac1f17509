import { actor, block, disc, type PictureName, picture, record, type Svg, shield } from '../../design/art'
import { partners } from '../../design/skeletons/figures/partners'
import { drawn } from './making'
import type { Recipe } from './Shelf'

const records: Record<string, [label: string, drawing: PictureName]> = {
  'beat-drum': ['#F08A4B', 'drum'],
  'beat-panda': ['#8DC06A', 'panda'],
  'beat-steel': ['#6CB6CC', 'coconut'],
  'beat-cat': ['#F08FA6', 'saxophone'],
  'beat-robot': ['#D98A4B', 'robot'],
  'beat-rocket': ['#6C8FCC', 'rocket'],
}

/** As many shields as a pack has, in two rows that overlap. */
function shields(amount: number): Svg {
  const above = Math.ceil(amount / 2)
  const step = amount > 5 ? 84 : 116
  const size = amount === 1 ? 190 : step + 6
  return Array.from({ length: amount }, (_, index) => {
    const [row, column] = index < above ? [0, index] : [1, index - above]
    const inRow = row ? amount - above : above
    const shift = amount === 10 ? (row - 0.5) * 28 : 0
    return shield(240 + shift + (column - (inRow - 1) / 2) * step, amount === 1 ? 156 : 116 + row * 86, size)
  }).join('')
}

/** The cover of a product: a record, a friend who dances, or shields. The card behind it brings the ground. */
export function storeCover(name: string): Recipe | undefined {
  const amount = /^shields-([1-9]|10)$/.exec(name)?.[1]
  if (amount) return drawn(480, 320, shields(Number(amount)))
  const track = records[name]
  if (track) return drawn(320, 320, record(160, 160, 310, ...track))
  const who = partners[name]
  // Small enough that long ears and high hats are whole, also where a card cuts a little off.
  return who && drawn(480, 320, disc(240, 190, 150, '#FFFFFF', 0.35) + actor(who, 240, 300, 224, { motion: 'dance' }))
}

const grounds: Record<string, string> = {
  otter: '#FBE0A8',
  crayon: '#F9D2CB',
  backpack: '#CDE6EE',
  'open-book': '#CFE8C2',
}

/** The cover of goods; a card may cut off its edges. */
export function goodsCover(name: string): Recipe | undefined {
  const ground = grounds[name]
  const size = { width: 900, height: 700 }
  return ground
    ? drawn(
        size.width,
        size.height,
        block({ x: 0, y: 0, ...size }, ground) + disc(450, 350, 270, '#FFFFFF', 0.4) + picture(name, 450, 350, 400),
      )
    : undefined
}
