import { courseCover, places, storyCast, tallness, view } from '../../design/art'
import { act } from '../../design/films/acting'
import { type Film, framesPerSecond } from '../../design/films/film'
import { makeFilm } from '../../design/films/makeFilm'
import { type Course, courses } from '../content'
import { cards, isAdvanced } from '../model/catalogue'
import { placeOf, sceneOf } from './courseScenes'
import { drawn } from './making'
import { withoutPlayer } from './pictureBooks'
import type { Recipe } from './Shelf'
import { speak } from './speech'

const size = { width: 800, height: 500 }
const feet = 474

/** The people of a story act and speak it, where it happens. */
function filmOf(course: Course): Film {
  const lines = withoutPlayer(course.dialogue)
  const speakers = [...new Set(lines.map(({ speaker }) => speaker))]
  const apart = size.width / speakers.length
  return {
    ...size,
    behind: view(places[placeOf(course)], size.height, 1.15, 0.1, 0.8),
    cast: speakers.map((who, index) => ({
      who,
      x: apart * (index + 0.5),
      feet,
      height: 330 * tallness(storyCast[who] ?? 'moq'),
      mirrored: index >= speakers.length / 2,
    })),
    clips: [{ name: course.id, lines: lines.map(({ speaker, en }) => ({ who: speaker, say: en })) }],
  }
}

export interface Programme {
  name: string
  lessonId: number
  title: string
}

/** The beginners' stories as films. */
export const programmes: Programme[] = cards.flatMap(({ id, level, course }) =>
  course && !isAdvanced(level.id) ? [{ name: course.id, lessonId: id, title: course.title }] : [],
)

/** A film, its poster, or how long it will be, which is known before it is made. */
export function filmRecipe(name: string, kind: string): Recipe | undefined {
  const course = programmes.some(programme => programme.name === name) && courses.find(({ id }) => id === name)
  if (!course) return undefined
  if (kind === 'webp') return drawn(size.width, size.height, courseCover(sceneOf(course), size.width, size.height))
  const film = filmOf(course)
  const from = `${kind} ${JSON.stringify(film)}`
  if (kind === 'json') return { from, make: async () => JSON.stringify(await lengthOf(film)) }
  return { from, make: async () => Buffer.from((await makeFilm(film)).mp4) }
}

/** In seconds: as long as what is said in it. */
async function lengthOf(film: Film): Promise<number> {
  const lines = film.clips.flatMap(clip => clip.lines)
  const spoken = await Promise.all(
    lines.map(async line => ({
      ...line,
      loudness: Array.from({ length: Math.ceil((await speak(line.say, line.who)).seconds * framesPerSecond) }, () => 1),
    })),
  )
  return act(film, spoken).length / framesPerSecond
}
