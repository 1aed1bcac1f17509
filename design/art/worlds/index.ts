import type { Actor } from '../actors'
import type { PictureName } from '../pictures'
import type { Svg } from '../svg'
import { harbour } from './harbour'
import { magicBay } from './magicBay'
import { riverBank } from './riverBank'
import { shore } from './shore'
import { skyIsles } from './skyIsles'

export { worldWidth } from './ground'

interface World {
  /** A picture for the level, for those who can't read its number. */
  sign: PictureName
  /** The x of the part of the world that small pictures of it show. */
  sight: number
  /** What Moq wears in this world. */
  costume: Actor
  flies?: boolean
  draw: () => Svg
}

/** Each of the beginners' levels is a world of its own. */
export const worlds: readonly World[] = [
  { sign: 'duck', sight: 700, costume: 'moq', draw: riverBank },
  { sign: 'spiral-shell', sight: 2060, costume: 'moq', draw: shore },
  { sign: 'crystal-ball', sight: 2020, costume: 'moqWitch', draw: magicBay },
  { sign: 'rainbow', sight: 1640, costume: 'moqWitch', flies: true, draw: skyIsles },
  { sign: 'anchor', sight: 410, costume: 'moqPirate', draw: harbour },
]
