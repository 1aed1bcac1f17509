/** The star for a share of right answers, from 0 to 1. */
export function starOf(share: number): 0 | 0.5 | 1 {
  if (share >= 0.8) return 1
  return share >= 0.5 ? 0.5 : 0
}

const pictures = { 0: 'img_star3', 0.5: 'img_star4', 1: 'img_star1' } as const
/** The picture of a star. Some servers tell the star itself, others the share of right answers that has earned it. */
export const starPicture = (score = 0) => pictures[starOf(score)]
