import {
  actor,
  covers,
  cropped,
  jetty,
  lessonScenes,
  lilyPad,
  picture,
  place,
  record,
  reeds,
  riverside,
  type Svg,
  view,
} from '../art'
import {
  backButton,
  backdrop,
  drawn,
  frame,
  left,
  middle,
  paperCard,
  ring,
  roundButton,
  screen,
  standing,
  text,
  titleBoard,
} from '../kit'

const foot = 940
const edge = 24

interface Entry<Name extends string> {
  name: Name
  x: number
  width: number
  height: number
  kind: string
  title: string
  scene: (width: number, height: number) => Svg
}

const shown = ({ width, height }: Entry<string>) => ({
  x: edge,
  y: edge,
  width: width - 2 * edge,
  height: height - 190,
})

function inside<const Name extends string>(entry: Entry<Name>, scale: number) {
  const { name, height, kind, title, scene } = entry
  const window = shown(entry)
  return [
    drawn(
      `img_trial_${name}`,
      window,
      place(edge, edge, cropped({ ...window, x: 0, y: 0 }, 40, scene(window.width, window.height))),
    ),
    text(kind, { x: 40, y: height - 132, style: '超小号文字_粗', color: 'caramelDark' }),
    text(title, { x: 40, y: height - 76, width: entry.width - 80, style: '中标题_粗', scale }),
  ] as const
}

function small<const Name extends string>(entry: Entry<Name>, sign: 'music' | 'play') {
  const { name, x, width, height } = entry
  return frame({ name, x, y: foot - height, width, height }, [
    paperCard({ width, height }, inside(entry, 0.84)),
    roundButton(sign, width - 50, 50, { size: 120 }),
  ])
}

const adventure = {
  name: 'adventure',
  x: 130,
  width: 820,
  height: 720,
  kind: '大冒险',
  title: 'What Is It?',
  scene: covers.fair,
} as const

/** The page with everything that can be tried without an account: a whole lesson, a song and a picture book. */
export default screen(
  'trialEntries',
  {
    background: backdrop(
      'trial_river',
      width =>
        riverside(width, 'summer', 760) +
        jetty(width, foot - 50) +
        reeds(30, 1250, 250) +
        lilyPad(width * 0.7, 1130, 230) +
        picture('frog', width * 0.7, 1086, 110) +
        lilyPad(width * 0.3, 1170, 180),
    ),
  },
  [
    standing(
      'middle',
      foot,
      frame({ name: 'adventure', x: adventure.x, y: foot - 720, width: 820, height: 720 }, [
        ring({ width: 820, height: 708 }, 'orange', 'orangeLip'),
        paperCard({ width: 820, height: 720 }, inside(adventure, 1.1)),
        roundButton('play', 724, 620, { size: 190, kind: 'main' }),
      ]),
      small(
        {
          name: 'song',
          x: 1014,
          width: 500,
          height: 560,
          kind: '儿歌',
          title: 'How Old Are You?',
          scene: (w, h) => record(w / 2, h / 2, h * 0.92, '#F7D3DC', 'birthday-cake'),
        },
        'music',
      ),
      small(
        {
          name: 'book',
          x: 1578,
          width: 500,
          height: 560,
          kind: '绘本',
          title: 'Hello, Parrot!',
          scene: (w, h) =>
            view(lessonScenes.amusement_park_poster, h, 1.5, 0.4, 0.94) +
            actor('moq', w * 0.32, h * 0.96, h * 0.7, { motion: 'speakHappy', moment: 0.4 }) +
            actor('parrot', w * 0.74, h * 0.97, h * 0.66, { motion: 'speak', moment: 0.4, mirrored: true }),
        },
        'play',
      ),
    ),
    middle(titleBoard('体验课')),
    left(backButton('btn_back')),
  ],
)
