import { actor, disc, type PictureName, record } from '../../design/art'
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

/** A record, or a friend who dances; the card has the ground. */
export function storeCover(name: string): Recipe | undefined {
  const track = records[name]
  if (track) return drawn(320, 320, record(160, 160, 310, ...track))
  const who = partners[name]
  return who && drawn(480, 320, disc(240, 190, 150, '#FFFFFF', 0.35) + actor(who, 240, 306, 290, { motion: 'dance' }))
}
