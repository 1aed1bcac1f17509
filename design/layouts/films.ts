/*
 * Draws the pages around films: the player's controls, the skip button, the introductions, the
 * television and the card of a film. The introductions and the card share strip, which leaves room
 * for a picture between its holes. On the television, set, posters and Moq are placed to end just
 * above the shelf that wall paints. Where two states share a spot, as play and pause or on_air and
 * off_air, neither is hidden here, so the code using the screen has to pick one. Drawings are made
 * while the module loads, so the constants must come before the screens that use them.
 */
import {
  actor,
  block,
  bunting,
  covers,
  cropped,
  disc,
  jetty,
  type PictureName,
  picture,
  place,
  riverside,
  room,
  type Svg,
  stroke,
  view,
} from '../art'
import {
  backButton,
  backdrop,
  box,
  component,
  cornerMark,
  drawn,
  frame,
  image,
  left,
  middle,
  paperCard,
  right,
  ring,
  roundButton,
  screen,
  text,
  titleBoard,
  wide,
} from '../kit'

/** The controls over a film. All of them go away while nobody touches the screen. */
export const filmPage = screen('filmPage', {}, [
  middle(
    frame({ name: 'buttons', x: 324, y: 1036, width: 1560, height: 170, radius: 60 }, [
      box({ width: 1560, height: 170, radius: 60, fill: '#1F1A14', opacity: 0.75 }),
      frame({ name: 'play', x: 20, y: 12, width: 150, height: 150 }, [
        roundButton('play', 75, 72, { size: 136, kind: 'main' }),
      ]),
      frame({ name: 'pause', x: 20, y: 12, width: 150, height: 150 }, [
        roundButton('pause', 75, 72, { size: 136, kind: 'main' }),
      ]),
      text('0:48', {
        name: 'position',
        x: 250,
        y: 84,
        width: 140,
        align: 'middle',
        style: '小标题_粗',
        color: 'label',
      }),
      frame({ name: 'slider', x: 345, y: 42, width: 1020, height: 84 }),
      text('1:16', {
        name: 'duration',
        x: 1460,
        y: 84,
        width: 140,
        align: 'middle',
        style: '小标题_粗',
        color: 'label',
      }),
    ]),
  ),
  left(backButton('btn_back')),
])

/** The button over the film with which Moq greets a family: a parent may end it at any moment. */
export const videoContainer = screen('videoContainer', {}, [
  right(
    // This closes the film.
    frame({ name: 'Frame 11712793171', x: 1828, y: 40, width: 330, height: 116 }, [
      box({ width: 330, height: 104, radius: 52, fill: 'paper', lip: { height: 12, color: 'tanLip' } }),
      text('跳 过', { name: '跳 过', x: 165, y: 52, width: 280, align: 'middle', style: '中标题_粗' }),
    ]),
  ),
])

/** A piece of film, with a place for its picture between the two rows of holes. */
function strip(width: number, height: number, edge: number): Svg {
  // x and y are the middle of the hole. With an edge of 50 it is 28 wide and 25 high, which leaves
  // 12.5 of film above and below it.
  const hole = (x: number, y: number) =>
    block({ x: x - 14, y: y - edge / 4, width: 28, height: edge / 2 }, '#F9F3E8', edge / 8)
  // One hole for each full 56 of width, the first centred at 34. A width of 480 gives 8 holes, the
  // last at 426; 392 gives 7, the last at 370. Rounding down keeps the last hole at least 8 inside
  // the right end, and a strip narrower than 56 has none.
  const holes = Array.from({ length: Math.floor(width / 56) }, (_, index) => 34 + index * 56)
  // The holes come in pairs, at the top and at the bottom. What stays free is the height less two
  // edges: 570 - 100 = 470 for the introductions and 301 - 56 = 245 for the card. The pictures
  // laid over the strip have just these heights, so a new edge needs a new picture size and offset
  // too.
  return (
    block({ x: 0, y: 0, width, height }, '#4A2A24', edge / 2) +
    holes.map(x => hole(x, edge / 2) + hole(x, height - edge / 2)).join('')
  )
}

/**
 * The order counts: the position gives the names film_0 and img_intro_0 and so on, and the first
 * entry alone gets the orange ring and the main play button. The scenes are drawn at 480 by 470,
 * the free part of the strip. Three cards of 516 at steps of 534 run from 312 to 1896, which
 * centres them on 1104; a fourth would leave the page.
 */
const introductions: [label: string, scene: Svg][] = [
  ['你好，小团獭', covers.kite(480, 470)],
  ['一起学英语', covers.school(480, 470)],
  ['出发去冒险', covers.fruitShop(480, 470)],
]

/** The page with three short films about Moq. */
export const introFilms = screen(
  'introFilms',
  { background: backdrop('intro_river', width => riverside(width, 'summer', 760) + jetty(width, 1040)) },
  [
    middle(
      ...introductions.map(([label, scene], index) =>
        frame({ name: `film_${index}`, x: 312 + index * 534, y: 230, width: 516, height: 800 }, [
          ...(index ? [] : [ring({ width: 516, height: 788 }, 'orange', 'orangeLip')]),
          paperCard({ width: 516, height: 788 }, [
            drawn(
              `img_intro_${index}`,
              { x: 18, y: 22, width: 480, height: 570 },
              place(
                18,
                22,
                strip(480, 570, 50) + place(0, 50, cropped({ x: 0, y: 0, width: 480, height: 470 }, 0, scene)),
              ),
            ),
            text(label, { x: 34, y: 680, width: 330, style: '小标题_粗' }),
          ]),
          roundButton('play', 430, 706, { size: 150, kind: index ? 'paper' : 'main' }),
        ]),
      ),
    ),
    middle(titleBoard('认识小团獭')),
    left(backButton('btn_back')),
  ],
)

/**
 * The drawn body ends 600 below the top, at 766 on the page. The posters and Moq's drawing end at
 * 766 too, 4 above the shelf at 770, so move them together.
 */
const set = { x: 24, y: 166, width: 880, height: 620 }
/**
 * Counted from the corner of the set, with 60 free on either side. The painted glass and the
 * frames on_air and off_air all take this place, and what is inside those frames counts from the
 * glass. The night sky repeats 760 and 475 as plain numbers, so it has to be changed along with
 * this.
 */
const glass = { x: 60, y: 60, width: 760, height: 475 }

/**
 * Takes the width as an argument so that the backdrop can ask for the size it needs. Stripes of 80
 * start every 160, rounded up so that the right end isn't left plain: a width of 2208 gives 14,
 * the last from 2080 to 2160. The shelf comes last to cover the stripes, and its lighter front is
 * 16 lower in height than the dark block, which shows as an edge below.
 */
const wall = (width: number): Svg =>
  room(width, 1100, { wall: '#FBE3CF', panel: '#F4CDB0', boards: '#DCA970' }) +
  Array.from({ length: Math.ceil(width / 160) }, (_, index) =>
    block({ x: index * 160, y: 0, width: 80, height: 904 }, '#F7D6BC', 0, 0.6),
  ).join('') +
  bunting(-20, 8, width + 40, 60) +
  block({ x: 0, y: 770, width, height: 44 }, '#94562A') +
  block({ x: 0, y: 770, width, height: 28 }, '#C98B52')

/**
 * at is the position from the left: 0 starts at 1474 and 1 at 1832, with 12 between the posters.
 * The scene must be drawn from 0, 0 to fill 306 by 380. It is cropped there first and then moved
 * by 20, because a drawing uses the coordinates of the card around it, not of its own box.
 */
const poster = (name: 'show' | 'meet', label: string, at: number, scene: Svg) =>
  frame({ name, x: 1474 + at * 358, y: 226, width: 346, height: 540 }, [
    paperCard({ width: 346, height: 528 }, [
      drawn(
        `img_tv_${name}`,
        { x: 20, y: 20, width: 306, height: 380 },
        place(20, 20, cropped({ x: 0, y: 0, width: 306, height: 380 }, 34, scene)),
      ),
      text(label, { x: 173, y: 458, align: 'middle', style: '中标题_粗' }),
    ]),
  ])

/**
 * Drawn around its own middle, then moved to x and turned. It reaches from -20 to 420, beyond the
 * poster's 380, so that a small turn doesn't bring its ends into sight; the poster crops the rest.
 * At 10 and 296 the two curtains stand equally far from the sides of the 306 wide picture.
 */
const curtain = (x: number, turn: number): Svg =>
  place(
    x,
    0,
    block({ x: -60, y: -20, width: 120, height: 440 }, '#8E6AA0') + stroke('M-20 0 V400 M20 0 V400', '#A584B6', 12),
    {
      turn,
    },
  )

/** The television, with all films below it; one that was left is marked at its place. */
export const television = screen('television', { background: backdrop('television_wall', wall) }, [
  // On a narrow screen Moq is behind the television.
  right(
    drawn(
      'img_tv_watcher',
      { x: 1000, y: 290, width: 380, height: 476 },
      actor('moq', 1190, 762, 420, { motion: 'cheer', moment: 0.5 }),
    ),
  ),
  left(
    frame({ name: 'set', ...set }, [
      drawn(
        'img_tv_set',
        { x: 0, y: 0, width: set.width, height: set.height },
        block({ x: 0, y: 14, width: set.width, height: 586 }, '#5B2B19', 90) +
          block({ x: 0, y: 0, width: set.width, height: 586 }, '#B8753A', 90) +
          stroke('M100 16 H780', '#D2935A', 12) +
          block({ x: 34, y: 34, width: 812, height: 520 }, '#F3DDB2', 66) +
          block(glass, '#8ED3E4', 44),
      ),
      frame({ name: 'on_air', ...glass }, [
        image('img_boy', { width: glass.width, height: glass.height, radius: 44 }),
        frame({ name: 'caption', y: 375, width: glass.width, height: 100 }, [
          box({ width: glass.width, height: 100, radius: 44, fill: '#1F1A14', opacity: 0.6 }),
          text('Yummy Fruit', { name: 'title', x: 40, y: 49, width: 520, style: '中标题_粗', color: 'label' }),
        ]),
        box({ x: 34, y: 30, width: 128, height: 64, radius: 32, fill: 'red' }),
        text('直播', { x: 98, y: 62, align: 'middle', style: '超小号文字_粗', color: 'label' }),
        roundButton('play', 680, 402, { size: 150, kind: 'main' }),
      ]),
      frame({ name: 'off_air', ...glass }, [
        drawn(
          'img_tv_asleep',
          { x: 0, y: 0, width: glass.width, height: glass.height },
          cropped(
            { x: 0, y: 0, width: glass.width, height: glass.height },
            44,
            block({ x: 0, y: 0, width: 760, height: 475 }, '#34486B') +
              disc(610, 110, 56, '#FFF3C9') +
              disc(636, 96, 50, '#34486B') +
              (['star', 'star', 'star'] satisfies PictureName[])
                .map((name, index) => picture(name, 120 + index * 170, 90 + (index % 2) * 60, 44))
                .join(''),
          ),
        ),
        text('现在没有节目', {
          name: 'begins',
          width: 660,
          x: 380,
          y: 300,
          align: 'middle',
          style: '大标题_粗',
          color: 'label',
        }),
      ]),
    ]),
  ),
  right(
    poster(
      'show',
      '宝贝秀',
      0,
      block({ x: 0, y: 0, width: 306, height: 380 }, '#FBE7B4') +
        curtain(10, 4) +
        curtain(296, -4) +
        actor('girl', 153, 372, 290, { motion: 'speakHappy', moment: 0.4 }),
    ),
    poster(
      'meet',
      '认识小团獭',
      1,
      view(width => riverside(width, 'summer', 760), 380, 1.3, 0.3, 0.7) +
        actor('moq', 153, 372, 300, { motion: 'cheer', moment: 0.5 }),
    ),
  ),
  wide(frame({ name: 'films', y: 820, width: 2208, height: 420 })),
  middle(titleBoard('电视')),
  left(backButton('btn_back')),
])

/**
 * The paper is 420 wide with 10 free on either side. The check mark's frame passes this size by 6
 * at the right and 8 at the top, so a list that clips its cards tightly would cut into that frame.
 */
const card = { width: 440, height: 412 } as const

/** The card of a film. */
export const filmCard = component('filmCard', card, [
  frame({ name: 'current', x: 10, y: 4, width: 420, height: 392 }, [
    ring({ width: 420, height: 392 }, 'orange', 'orangeLip'),
  ]),
  paperCard({ x: 10, y: 4, width: 420, height: 404 }, [
    drawn('img_film_strip', { x: 14, y: 14, width: 392, height: 301 }, place(14, 14, strip(392, 301, 28))),
    image('img_boy', { x: 14, y: 42, width: 392, height: 245 }),
    text('Hello, Moq!', { name: 'title', x: 30, y: 352, width: 360, style: '小标题_粗' }),
  ]),
  frame({ name: 'seen', x: 350, y: -8, width: 96, height: 96 }, [cornerMark('check', 48, 48)]),
])
