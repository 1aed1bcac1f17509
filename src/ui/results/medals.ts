import { pipe, string, transform } from 'valibot'

/** The name that the server gives a rank: that of its animal, such as "Otter". Some servers call the otter "varn". */
export const rankName = pipe(
  string(),
  transform(name => name.replace(/^varn$/i, 'Otter')),
)

/** The medal of a rank. */
export const medalName = (level: string): string => `image_${level.toLowerCase()}`
/** The pale medal of a rank that the child hasn't reached. */
export const paleMedalName = (level: string): string => `${medalName(level)}_ahead`
export const largeMedalPath = (level: string): string => `/assets/x/images/level_icon/${level.toLowerCase()}.png`

export const wonStarPath = '/assets/x/images/figmas/img_star_won.png'

/** The ranks by their levels, from 1. */
const levelLadder = 'bee mouse rabbit otter wolf eagle crocodile tiger bear rhino elephant dragon'.split(' ')
export const rankAt = (level: number): string | undefined => levelLadder[level - 1]

/** Five ranks in their order with the child's own in the middle, or further out at an end of the ladder. */
export function ranksAround(levelName: string): string[] {
  const own = levelLadder.indexOf(levelName.toLowerCase())
  const first = Math.min(Math.max(0, own - 2), levelLadder.length - 5)
  return own < 0 ? [] : levelLadder.slice(first, first + 5)
}
