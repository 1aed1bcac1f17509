import {
  block,
  bunting,
  classroom,
  jetty,
  livingRoom,
  logo,
  picture,
  place,
  riverside,
  type Svg,
  sunbeams,
  view,
  worlds,
} from '../art'
import type { Film, FilmLine } from './film'

const size = { width: 960, height: 440 }
const feet = 424

const told = (behind: Svg, lines: FilmLine[], [first, second]: [string, string] = ['moq', 'lily']): Film => ({
  ...size,
  behind,
  cast: [
    { who: first, x: 300, feet, height: 330 },
    { who: second, x: 670, feet, height: 300, mirrored: true },
  ],
  clips: [{ name: 'introduction', lines }],
})

const river = view(width => riverside(width, 'summer', 760) + jetty(width, 1040), size.height, 1.4, 0.05, 0.9)

const party =
  view(livingRoom, size.height, 1.3, 0.03, 0.8) +
  bunting(-10, 8, size.width + 20, 20) +
  picture('birthday-cake', 485, 350, 150)

const screen = { width: 800, height: 500 }

/** The opening of the films on television: the app's sign, and Lily, who is glad that it is on. */
const opening: Film = {
  ...screen,
  behind:
    view(sunbeams, screen.height, 1, 0.06) +
    bunting(-10, 8, screen.width + 20, 20) +
    place(70, 70, logo(1), { scale: 0.38 }),
  cast: [{ who: 'lily', x: 620, feet: 478, height: 340, mirrored: true }],
  clips: [{ name: 'opening', lines: [{ who: 'lily', say: 'Hello! It is film time!', motion: 'cheer' }] }],
}

const sung = (who: string, say: string): FilmLine => ({ who, say, motion: 'dance' })

/** The films that tell who Moq is, and what a child does with him, by their paths among the files that come with the app. */
export const introductions: Record<string, Film> = {
  'intro.mp4': told(river, [
    { who: 'moq', say: 'Hello! I am Moq.', motion: 'speakHappy' },
    { who: 'lily', say: 'Hi, Moq! I am Lily.', motion: 'speakHappy' },
    { who: 'moq', say: 'Do you want to play with me?' },
    { who: 'lily', say: 'Yes! Let us go!', motion: 'cheer' },
  ]),
  'kiv/video/tiny_varn_intro1.mp4': told(
    river,
    [
      { who: 'moq', say: 'Hello! My name is Moq. I am an otter.', motion: 'speakHappy' },
      { who: 'rusty', say: 'I am Rusty. I am a fox.', motion: 'speakHappy' },
      { who: 'moq', say: 'We live at the river. Come and see us!' },
    ],
    ['moq', 'rusty'],
  ),
  'kiv/video/tiny_varn_intro.mp4': told(
    view(classroom, size.height, 1.4, 0.05, 0.9),
    [
      { who: 'miss-lin', say: 'Good morning! Look, listen, and speak.' },
      { who: 'lily', say: 'One apple. Two apples!', motion: 'speakHappy' },
      { who: 'miss-lin', say: 'Well done! That is good English.', motion: 'cheer' },
    ],
    ['miss-lin', 'lily'],
  ),
  'kiv/video/tiny_varn_intro2.mp4': told(
    place(0, -60, worlds[1]?.draw() ?? block({ x: 0, y: 0, width: 960, height: 440 }, '#8ED3E4'), { scale: 0.42 }),
    [
      { who: 'jim', say: 'Hey! Do you see the island?', motion: 'point' },
      { who: 'moq', say: 'Yes! There are friends, and games, and stories.' },
      { who: 'jim', say: 'Come with us! Let us go!', motion: 'cheer' },
    ],
    ['jim', 'moq'],
  ),
  'kiv/video/opening.mp4': opening,
  // The song that goes with the trial lesson.
  'kiv/video/how_old_are_you.mp4': {
    ...told(
      party,
      [
        sung('moq', 'How old are you? How old are you?'),
        sung('dot', 'I am five! I am five!'),
        sung('moq', 'One, two, three, four, five!'),
        sung('dot', 'I am five! I am five!'),
        sung('moq', 'How old are you? How old are you?'),
        sung('dot', 'I am six! Yes, I am six!'),
        sung('moq', 'One, two, three, four, five, six!'),
        sung('dot', 'Happy birthday to you!'),
      ],
      ['moq', 'dot'],
    ),
    music: { piece: 'island-pirates', part: 0 },
  },
}
