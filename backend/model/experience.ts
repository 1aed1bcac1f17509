/** The ladder of animals that a child climbs by its stars. */
export const animals = [
  'Bee',
  'Mouse',
  'Rabbit',
  'Otter',
  'Wolf',
  'Eagle',
  'Crocodile',
  'Tiger',
  'Bear',
  'Rhino',
  'Elephant',
  'Dragon',
]

const perStar = 10

/** The experience that a level begins with, from 1: each step is a little longer than the last. */
export const levelStart = (level: number): number => 30 * level * (level - 1)

export function levelFor(experience: number): number {
  return animals.findLastIndex((_, index) => experience >= levelStart(index + 1)) + 1
}

/** The experience for a result: a child who plays again earns only what is better than before. */
export const experienceFor = (stars: number, best: number): number => perStar * Math.max(0, stars - best)

/** The ladder of animals as a result shows it. */
export function climb(before: number, gained: number) {
  const now = before + gained
  const levelBefore = levelFor(before)
  const level = levelFor(now)
  const isTop = level === animals.length
  return {
    beforeUserExp: before,
    addExpValue: gained,
    currentUserExp: now,
    beforeLevelName: animals[levelBefore - 1],
    beforeLevelExp: levelStart(levelBefore),
    currentLevelName: animals[level - 1],
    currentLevelExp: levelStart(level),
    isFullLevel: isTop,
    nextLevelName: isTop ? undefined : animals[level],
    nextLevelExp: isTop ? undefined : levelStart(level + 1),
  }
}
