import { block, disc, meadow, peeking, picture, place, type Svg, stroke } from '../art'
import {
  art,
  backButton,
  backdrop,
  between,
  box,
  component,
  drawn,
  frame,
  image,
  left,
  locked,
  middle,
  paperCard,
  right,
  ring,
  roundButton,
  screen,
  spare,
  tabRow,
  text,
  titleBoard,
  wide,
  widePanel,
} from '../kit'

const wheel = (x: number, y: number, r: number): Svg =>
  disc(x, y, r, '#5B2B19') +
  disc(x, y, r * 0.72, '#D89B5C') +
  disc(x, y, r * 0.26, '#5B2B19') +
  [0, 45, 90, 135].map(turn => place(x, y, stroke(`M0 ${-r * 0.6} V${r * 0.6}`, '#5B2B19', r * 0.1), { turn })).join('')

/** A steam engine that looks to the left, with its rails at 0 and Moq in its cab. */
function engine(): Svg {
  const moq = peeking('moq', 272, -330, 400, { motion: 'nod', moment: 0 })
  return (
    block({ x: 150, y: -560, width: 240, height: 260 }, '#7E4A25', 16) +
    moq.behind +
    block({ x: 146, y: -560, width: 26, height: 260 }, '#C9563A', 10) +
    block({ x: 368, y: -560, width: 26, height: 260 }, '#C9563A', 10) +
    block({ x: 112, y: -606, width: 316, height: 58 }, '#2F7F7A', 28) +
    block({ x: 112, y: -606, width: 316, height: 40 }, '#45A098', 20) +
    block({ x: 40, y: -470, width: 70, height: 150 }, '#5B2B19', 10) +
    block({ x: 24, y: -496, width: 102, height: 44 }, '#FAA61F', 18) +
    block({ x: -40, y: -340, width: 440, height: 220 }, '#B5432C', 50) +
    block({ x: -40, y: -340, width: 440, height: 200 }, '#DB6245', 50) +
    stroke('M4 -316 H120', '#F09A7E', 14) +
    block({ x: 140, y: -340, width: 260, height: 200 }, '#DB6245', 20) +
    disc(-34, -240, 34, '#FAA61F') +
    disc(-38, -242, 22, '#FFF3C4') +
    picture('musical-note', 270, -238, 108) +
    block({ x: -60, y: -140, width: 484, height: 44 }, '#5B2B19', 20) +
    moq.paws +
    wheel(20, -62, 58) +
    wheel(170, -62, 58) +
    wheel(320, -62, 58)
  )
}

const puff = (x: number, y: number, r: number) => disc(x, y, r, '#FFFFFF', 0.85)

/** The steam engine, whose chimney puffs notes while something plays. */
export const trainEngine = component('trainEngine', { width: 580, height: 800 }, [
  frame({ name: 'steam', width: 540, height: 200 }, [
    drawn(
      'img_steam',
      { x: 60, y: 0, width: 240, height: 190 },
      puff(150, 150, 36) + puff(104, 86, 46) + puff(176, 46, 34),
    ),
  ]),
  frame({ name: 'notes', width: 540, height: 200 }, [
    drawn(
      'img_notes',
      { x: 60, y: 0, width: 240, height: 200 },
      picture('musical-note', 130, 150, 70, -8) +
        picture('musical-notes', 210, 90, 88, 8) +
        picture('musical-note', 110, 44, 60, 6),
    ),
  ]),
  drawn('img_engine', { x: 0, y: 120, width: 580, height: 680 }, place(80, 794, engine(), { scale: 1.09 })),
])

const wagonColors = ['#5FA99C', '#E9A13B', '#7FAE5A', '#5B9DB8']
const wagon = (color: string): Svg =>
  block({ x: 0, y: 98, width: 80, height: 20 }, '#5B2B19', 10) +
  block({ x: 30, y: 20, width: 422, height: 100 }, '#94562A', 22) +
  block({ x: 30, y: 20, width: 422, height: 84 }, color, 22) +
  stroke('M60 36 H422', '#FFFFFF', 8, 0.35) +
  wheel(122, 156, 50) +
  wheel(360, 156, 50)

const card = { width: 390, height: 470 } as const

/** A wagon with a story or song. */
export const trainWagon = component(
  'trainWagon',
  {
    width: 452,
    height: 800,
    pictures: wagonColors.map((color, index) => spare(`img_wagon_${index}`, 452, 210, wagon(color))),
  },
  [
    paperCard({ x: 46, y: 146, ...card }, [
      frame({ name: 'current', ...card }, [ring(card, 'orange', 'orangeLip')]),
      frame({ name: 'playing', ...card }, [ring(card, 'lime', 'greenLip')]),
      image('img_boy', { x: 22, y: 22, width: 346, height: 310, radius: 32 }),
      locked('locked', card, { x: 352, y: 30 }),
      text('My New Kite', {
        name: 'title',
        x: 195,
        y: 392,
        width: 350,
        lines: 2,
        align: 'middle',
        style: '小号文字_粗',
      }),
    ]),
    art('img_wagon', { x: 0, y: 590, width: 452, height: 210 }, place(0, 590, wagon(wagonColors[0]!))),
    frame({ name: 'play', x: 340, y: 400, width: 150, height: 150 }, [
      roundButton('play', 75, 72, { size: 136, kind: 'main' }),
    ]),
  ],
)

const rails = (): Svg =>
  block({ x: 0, y: 0, width: 92, height: 90 }, '#D9B27A') +
  block({ x: 24, y: 8, width: 44, height: 62 }, '#94562A', 10) +
  block({ x: 0, y: 16, width: 92, height: 16 }, '#8A7B6A') +
  block({ x: 0, y: 16, width: 92, height: 6 }, '#C9BBA6')

const knob = disc(42, 44, 42, '#C79A5E') + disc(42, 38, 40, '#FCE5B8') + disc(42, 38, 17, '#74AD09')

const record =
  disc(410, 326, 280, '#2E1A16') +
  [256, 226, 196]
    .map(r => `<circle cx="410" cy="326" r="${r}" fill="none" stroke="#5A3A30" stroke-width="5"/>`)
    .join('')

/**
 * The page for stories and songs, which come by on a train. The player for the current one is below; the train moves up
 * for it, or away for the lines of the text.
 */
export const listeningPark = screen(
  'listeningPark',
  {
    background: backdrop('parkMeadow', meadow),
    pictures: [spare('img_rails', 92, 90, rails()), spare('img_track_knob', 84, 88, knob)],
  },
  [
    wide(frame({ name: 'train', width: 2208, height: 1242 })),
    between(
      { y: 884, before: 60, after: 60 },
      widePanel(
        { name: 'player', width: 2088, height: 326 },
        box({ width: 2044, height: 268, radius: 52, fill: 'paper' }),
      ),
    ),
    left(
      backButton('btn_back'),
      frame({ name: 'what', x: 60, y: 884, width: 700, height: 326 }, [
        image('img_boy', { x: 58, y: 60, width: 190, height: 190, radius: 32 }),
        text('Rain, Rain', { name: 'title', x: 290, y: 92, width: 430, lines: 2, style: '小标题_粗' }),
        frame({ name: 'loop_one', x: 290, y: 146, width: 132, height: 132 }, [roundButton('again', 66, 66)]),
        frame({ name: 'loop_all', x: 290, y: 146, width: 132, height: 132 }, [roundButton('repeat', 66, 66)]),
      ]),
    ),
    right(
      roundButton('share', 2098, 92, { name: 'share' }),
      frame({ name: 'volume', x: 1948, y: 1030, width: 132, height: 132 }, [
        frame({ name: 'loud', width: 132, height: 132 }, [roundButton('speaker', 66, 66)]),
        frame({ name: 'low', width: 132, height: 132 }, [roundButton('lowSpeaker', 66, 66)]),
      ]),
    ),
    between(
      { y: 176, before: 760, after: 60 },
      widePanel({ name: 'lines_panel', width: 1388, height: 670 }, frame({ name: 'lines', width: 1344, height: 612 })),
    ),
    left(
      frame({ name: 'story', x: 60, y: 176, width: 700, height: 670 }, [
        drawn('img_story_record', { x: 130, y: 46, width: 560, height: 560 }, record),
        paperCard({ x: 0, y: 46, width: 560, height: 574 }, [
          art('img_story', { x: 22, y: 22, width: 516, height: 516 }, disc(280, 280, 200, '#CFE8DC'), { radius: 32 }),
        ]),
      ]),
    ),
    between({ y: 934, before: 810, after: 110 }, frame({ name: 'progress', width: 1288, height: 84 })),
    middle(
      frame({ name: 'buttons', x: 904, y: 1010, width: 580, height: 180 }, [
        frame({ name: 'before', x: 20, y: 24, width: 132, height: 132 }, [roundButton('first', 66, 66)]),
        frame({ name: 'play', x: 209, y: 9, width: 162, height: 162 }, [
          roundButton('play', 81, 78, { size: 150, kind: 'main' }),
        ]),
        frame({ name: 'pause', x: 209, y: 9, width: 162, height: 162 }, [
          roundButton('pause', 81, 78, { size: 150, kind: 'main' }),
        ]),
        frame({ name: 'next', x: 428, y: 24, width: 132, height: 132 }, [roundButton('last', 66, 66)]),
      ]),
      frame({ name: 'top', width: 2208, height: 310 }, [
        tabRow({ x: 774, y: 172, width: 660, height: 132 }, [
          { label: '故事', name: 'to_stories', chosen: 'in_stories' },
          { label: '儿歌', name: 'to_songs', chosen: 'in_songs' },
        ]),
        titleBoard('听力乐园'),
      ]),
    ),
    right(
      frame({ name: 'volume_panel', x: 1588, y: 716, width: 560, height: 196, hidden: true }, [
        box({ width: 560, height: 184, radius: 52, fill: 'paper', lip: { height: 12, color: 'tanLip' } }),
        text('Volume: 60%', { name: 'volume_text', x: 280, y: 50, width: 480, align: 'middle', style: '小号文字_粗' }),
        frame({ name: 'volume_slider', x: 40, y: 84, width: 480, height: 84 }),
      ]),
    ),
  ],
)
