import { byName } from '@/layout'
import type { seasonOf } from './cardRules'

/** The pictures of these parts of the river, which look different in each season. */
export const inSeason = <const Part extends string>(season: ReturnType<typeof seasonOf>, ...parts: Part[]) =>
  byName(parts, part => [`img_${part}_jqqm`, `img_${part}_${season}`])
