import { beach, block, picture, view } from '../../design/art'
import type { Film } from '../../design/films/film'
import { makeFilm } from '../../design/films/makeFilm'
import type { Recipe } from './Shelf'

const size = { width: 800, height: 500 }

const treasure: Film = {
  ...size,
  behind:
    view(beach, size.height, 1.1, 0.12, 0.9) +
    block({ x: 372, y: 404, width: 90, height: 60 }, '#8A5226', 10) +
    block({ x: 372, y: 386, width: 90, height: 30 }, '#B9743A', 14) +
    picture('gem-stone', 417, 384, 54),
  cast: [
    { who: 'moq', x: 230, feet: 470, height: 350 },
    { who: 'joe', x: 600, feet: 470, height: 310, mirrored: true },
  ],
  clips: [
    {
      name: 'treasure',
      lines: [
        { who: 'moq', say: 'Look, Joe! A box!', motion: 'point' },
        { who: 'joe', say: 'What is in the box?' },
        { who: 'moq', say: 'One, two, three. Open!', motion: 'speakHappy' },
        { who: 'joe', say: 'Wow! It is blue!', motion: 'cheer' },
        { who: 'moq', say: 'It is for you, my friend.', motion: 'speakHappy' },
        { who: 'joe', say: 'Thank you, Moq!', motion: 'dance' },
      ],
    },
  ],
}
const films: Record<string, Film> = { treasure }

/** What runs on the television. */
export function filmRecipe(name: string): Recipe | undefined {
  const film = Object.hasOwn(films, name) ? films[name] : undefined
  return film && { from: JSON.stringify(film), make: async () => Buffer.from((await makeFilm(film)).mp4) }
}
