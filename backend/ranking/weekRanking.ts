import { dayOf, mondayOf, startOf } from '../model/days'
import { animals, levelFor, levelStart } from '../model/experience'
import type { Pupil } from './Pupil'

export interface Placed {
  pupil: Pupil
  /** The experience since Monday, 0:00 in Beijing. */
  earned: number
  /** The place in the ranking, from 1. */
  place: number
  /** How many places were won since last midnight; below 0, how many were lost. */
  change: number
}

/** The ranking of those who have learnt this week; the others have no place yet. */
export function weekRanking(pupils: readonly Pupil[], now: number): Placed[] {
  const monday = mondayOf(now)
  const yesterday = new Map(
    ranked(pupils, monday, startOf(dayOf(now)) - 1).map(({ pupil }, index) => [pupil, index + 1]),
  )
  return ranked(pupils, monday, now).map((entry, index) => {
    const place = index + 1
    return { ...entry, place, change: (yesterday.get(entry.pupil) ?? place) - place }
  })
}

const ranked = (pupils: readonly Pupil[], monday: number, time: number) =>
  pupils
    .map(pupil => ({ pupil, earned: pupil.earned(monday, time) }))
    .filter(({ earned }) => earned > 0)
    .sort((one, other) => other.earned - one.earned)

export const animalOf = (experience: number) => animals[levelFor(experience) - 1]

/** A pupil's animal and level on the ladder of animals. */
export function rankOf({ experience }: Pick<Pupil, 'experience'>) {
  const level = levelFor(experience)
  const isTop = level === animals.length
  return { level, levelName: animalOf(experience), nextLevelExp: isTop ? null : levelStart(level + 1) - experience }
}
