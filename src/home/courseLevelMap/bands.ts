import { bandIndex } from '@/core/study/levels'

/**
 * The bands: the row of the first level, the number of levels, and the number in the first tab's label, which isn't the
 * row.
 */
export const bands = [
  { first: 1, count: 5, named: 1 },
  { first: 6, count: 5, named: 1 },
  { first: 11, count: 5, named: 6 },
  { first: 16, count: 7, named: 11 },
] as const
export type Band = (typeof bands)[number]

export const bandOf = (level: number): Band => bands[bandIndex(level)]

/** The label of a tab, by its index in the band; nothing where the band has fewer levels. */
export const tabLabel = ({ named, count }: Band, index: number): string | undefined =>
  index < count ? `Level${named + index}` : undefined
