import { block, courseCover, cropped, place, places, type Svg, storyCast, tallness, view } from '../../design/art'
import { pageSize } from '../../design/art/pictureBooks'
import { act } from '../../design/films/acting'
import { type Film, framesPerSecond } from '../../design/films/film'
import { contentOf, makeFilm } from '../../design/films/makeFilm'
import { type Course, courses } from '../content'
import { cards, isAdvanced } from '../model/catalogue'
import { placeOf, sceneOf } from './courseScenes'
import { drawn } from './making'
import { type Book, specialBooks, withoutPlayer } from './pictureBooks'
import type { Recipe } from './Shelf'
import { speak } from './speech'

const size = { width: 800, height: 500 }
const feet = 474

/** The film of a course: the friends of its story act and speak it, in its places. */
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

const page = { x: 26, y: 22, width: size.width - 52, height: 281 }

/** The film of a picture book: Miss Lin reads it aloud, page by page, to two friends who look up to it. */
function readingOf({ pages }: Book): Film {
  const clips = pages.map(({ lines, draw }, index) => ({
    name: `page-${index + 1}`,
    behind: onTheWall(draw().svg),
    lines: lines.map(({ en }) => ({ who: 'miss-lin', say: en })),
  }))
  return {
    ...size,
    behind: onTheWall(''),
    cast: [
      { who: 'miss-lin', x: 150, feet: 610, height: 250 },
      { who: 'moq', x: 540, feet: 540, height: 190, mirrored: true },
      { who: 'dot', x: 670, feet: 550, height: 190, mirrored: true },
    ],
    clips,
  }
}

const onTheWall = (drawing: Svg): Svg =>
  block({ x: 0, y: 0, ...size }, '#DCEBDD') +
  block({ x: 0, y: 400, width: size.width, height: 100 }, '#C98B52') +
  block({ x: page.x - 10, y: page.y - 10, width: page.width + 20, height: page.height + 20 }, '#FFF6E2', 16) +
  cropped(page, 8, place(page.x, page.y, drawing, { scale: page.width / pageSize.width }))

interface Programme {
  name: string
  id: number
  title: string
}

const stories: Programme[] = cards.flatMap(({ id, level, course }) =>
  course && !isAdvanced(level.id) ? [{ name: course.id, id, title: course.title }] : [],
)
const readings: Programme[] = specialBooks.map(({ folder, id, title }) => ({ name: folder, id, title }))

/** All films: the beginners' stories, and between the first of them the readings of picture books. */
export const programmes: Programme[] = [
  ...readings.flatMap((reading, index) => [...stories.slice(index, index + 1), reading]),
  ...stories.slice(readings.length),
]

/** The recipe for a film, its poster, or its length, which is known before the film is made. */
export function filmRecipe(name: string, kind: string): Recipe | undefined {
  const turn = programmes.findIndex(programme => programme.name === name)
  if (turn < 0) return undefined
  const { width, height } = size
  const book = specialBooks.find(({ folder }) => folder === name)
  const course = courses.find(({ id }) => id === name)
  if (kind === 'webp' && book) return drawn(width, height, book.cover(width, height))
  if (kind === 'webp' && course) return drawn(width, height, courseCover(sceneOf(course), width, height))
  const film = book ? readingOf(book) : course && filmOf(course)
  if (!film) return undefined
  const from = `${kind} ${contentOf(film)}`
  if (kind === 'json') return { from, make: async () => JSON.stringify(await lengthOf(film)) }
  const next = programmes[turn + 1]
  return {
    from,
    make: async isAhead => Buffer.from((await makeFilm(film, isAhead)).mp4),
    next: next && `films/${next.name}.mp4`,
  }
}

/** A film's length in seconds: as long as what is said in it. */
async function lengthOf(film: Film): Promise<number> {
  const clips = await Promise.all(
    film.clips.map(async ({ lines }) => {
      const spoken = lines.map(async line => ({
        ...line,
        loudness: Array.from(
          { length: Math.ceil((await speak(line.say, line.who)).seconds * framesPerSecond) },
          () => 1,
        ),
      }))
      return act(film, await Promise.all(spoken)).length
    }),
  )
  return clips.reduce((sum, frames) => sum + frames, 0) / framesPerSecond
}
