import type { LearnType } from '@/core/enumerations'
import { scenePath } from '@/core/resources/courseAssets'

const places = {
  review: 'review',
  textbook: 'review',
  correction: 'review',
  test: 'test',
  levelTest: 'test',
  scriptTest: 'word',
  dialogue: undefined,
} as const

/** Where lessons without a scene of their own are played. */
export function defaultBackground(kind: LearnType): string | undefined {
  const place = places[kind]
  return place && scenePath(place)
}
