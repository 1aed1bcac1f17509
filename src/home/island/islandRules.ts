import type { UnitLesson, UnitLessonList } from '@/core/study/unitLessons'
import { starOf } from '@/ui/results/starPicture'

/** Whether a lesson can be played; if not, whether other lessons come first or it opens on a later day. */
type LessonNodeState = 'open' | 'afterOthers' | 'later'

export function stateOf(lesson: UnitLesson, now: number, isGuest: boolean): LessonNodeState {
  if (lesson.isTest || (isGuest && lesson.lessonId === 1)) return 'open'
  if (!lesson.stuLesson) return 'afterOthers'
  return (lesson.openDate ?? 0) < now ? 'open' : 'later'
}

export const isDone = ({ stuLesson, sumStage }: UnitLesson) => (stuLesson?.stage ?? 0) >= (sumStage ?? 1)

/** The lesson's four stars, each full, half or empty; none where nothing was earned yet. */
export function starsOf({ stuLesson }: UnitLesson): (1 | 0.5 | 0)[] {
  const score = stuLesson?.score ?? 0
  return score > 0 ? [0, 1, 2, 3].map(before => starOf(score - before)) : []
}

/** The stone that a lesson brings, grey until then. */
export const giftStone = ({ stuLesson }: UnitLesson) => ({
  path: 'img_stone',
  grey: !stuLesson?.hls && !stuLesson?.addMagicCount,
})

/** Every third lesson brings a song. */
const bringsSong = ({ lessonId }: UnitLesson) => lessonId % 3 === 0

export interface Stop {
  lesson: UnitLesson
  unit: number
  /** The middle of the lesson's card. */
  x: number
  /** The middle of the lesson's song, where it brings one. */
  song?: number
}

export interface Path {
  stops: Stop[]
  /** The places where Moq can stand without hiding anything. */
  spots: number[]
  bookcase: number
  signpost: number
  width: number
}

const first = 330
const step = 690
/** The distance from a card to what stands beside it. */
export const beside = 340
/** The distance from a card to Moq, who stands between its play button and the next card, however wide his hat. */
const besideMoq = 362
/** The room for a finished lesson's picture book, with the song behind it. */
const roomForBook = 260

const paths = new WeakMap<readonly UnitLessonList[], Path>()

/**
 * The places of everything along the path of a level. They are computed once, since they are needed with every move of
 * a finger.
 */
export function pathOf(units: readonly UnitLessonList[]): Path {
  const path = paths.get(units) ?? layOut(units)
  paths.set(units, path)
  return path
}

function layOut(units: readonly UnitLessonList[]): Path {
  const stops: Stop[] = []
  const spots: number[] = []
  let x = first
  for (const { unitLessonId, lessonList } of units) {
    for (const lesson of lessonList ?? []) {
      const sings = bringsSong(lesson)
      const further = sings && isDone(lesson) ? roomForBook : 0
      const song = sings ? x + beside + further : undefined
      stops.push({ lesson, unit: unitLessonId ?? 1, x, song })
      // A song right beside the card leaves no room for Moq.
      if (!sings || further) spots.push(x + besideMoq)
      x += step + further
    }
  }
  const end = x - step + beside
  return { stops, spots: [...spots, end + 330], bookcase: end + 860, signpost: end + 1510, width: end + 1740 }
}

/** Where Moq stands: before the next lesson, or else in the middle of what is in sight. */
export function spotFor({ spots }: Path, position: number, view: number, next?: number): number {
  const isSeen = next !== undefined && next > position && next < position + view
  const wished = isSeen ? next - beside : position + view / 2
  const seen = spots.filter(spot => spot > position + 130 && spot < position + view - 130)
  return nearest(seen.length ? seen : spots, wished)
}

function nearest(spots: readonly number[], wished: number): number {
  let best = spots[0] ?? 0
  for (const spot of spots) if (Math.abs(spot - wished) < Math.abs(best - wished)) best = spot
  return best
}
