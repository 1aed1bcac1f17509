import { cards } from '../../backend/model/catalogue'

const days = 7

/**
 * What a child that has finished its first lesson will be able to say after each of the next courses, one a day, and a
 * word card for each. The keys are the lesson's band and unit.
 */
export function nextSevenDays() {
  const courses = cards.filter(({ course }) => course)
  const says: Record<string, Record<string, string[]>> = {}
  const shows: typeof says = {}
  for (const [index, card] of courses.entries()) {
    const band = card.level.band === 'enlighten' ? 'kiv' : card.level.band
    const [unit = ''] = card.courseNumber.split('.')
    if (says[band]?.[unit]) continue
    const next = courses.slice(index + 1, index + 1 + days)
    says[band] = { ...says[band], [unit]: next.map(({ course }) => course?.patterns[0]?.en ?? '') }
    shows[band] = { ...shows[band], [unit]: next.map(({ course }) => course?.wordIds[0] ?? '') }
  }
  return { ...says, cards: shows }
}
