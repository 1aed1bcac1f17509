import { bandPlace } from '@/core/study/levels'

/** The levels of a band, in the one row of all levels. What the map calls them begins with "Level1" again after the first. */
export const bands = [
  { first: 1, count: 5, named: 1 },
  { first: 6, count: 5, named: 1 },
  { first: 11, count: 5, named: 6 },
  { first: 16, count: 7, named: 11 },
] as const
export type Band = (typeof bands)[number]

export const bandOf = (level: number): Band => bands[bandPlace(level)]

/** The label of the tab for this place in the band; nothing where the band is over. */
export const tabLabel = ({ named, count }: Band, place: number): string | undefined =>
  place < count ? `Level${named + place}` : undefined
