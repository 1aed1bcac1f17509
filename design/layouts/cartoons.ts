import {
  actor,
  block,
  colors,
  cropped,
  disc,
  lanternStage,
  oval,
  picture,
  place,
  record,
  type Svg,
  shape,
  stroke,
  worlds,
} from '../art'
import {
  backButton,
  backdrop,
  drawn,
  frame,
  left,
  middle,
  roundButton,
  screen,
  standing,
  text,
  titleBoard,
} from '../kit'

const feet = 1096
const thing = { width: 800, height: 920 } as const
/** Where things stand within their frames. */
const foot = { x: 400, y: 880 }

/**
 * An evening at the river, with cartoons on the left and rhymes on the right. These are the next step here, as the
 * child came through the button with notes.
 */
export const cartoons = screen('cartoons', { background: backdrop('lantern_evening', lanternStage) }, [
  standing(
    'middle',
    feet,
    frame({ name: 'tv', x: 534 - foot.x, y: feet - foot.y, ...thing }, [
      drawn('img_television', { x: 0, y: 0, ...thing }, place(foot.x, foot.y, television())),
      text('动画片', { x: foot.x - 322, y: foot.y - 154, style: '大标题_粗' }),
      roundButton('play', foot.x + 268, foot.y - 152, { size: 150 }),
    ]),
    frame({ name: 'rhymes', x: 1674 - foot.x, y: feet - foot.y, ...thing }, [
      drawn('img_record_player', { x: 0, y: 0, ...thing }, place(foot.x, foot.y, recordPlayer())),
      text('儿歌', { x: foot.x - 322, y: foot.y - 160, style: '大标题_粗' }),
      roundButton('play', foot.x + 256, foot.y - 166, { size: 176, kind: 'main' }),
    ]),
    drawn(
      'img_dancing_rabbit',
      { x: 904, y: 480, width: 400, height: 710 },
      actor('rabbit', 1106, 1168, 430, { motion: 'dance', moment: 0.3 }) +
        picture('musical-note', 1200, 640, 84, 10) +
        picture('musical-notes', 1044, 540, 96, -10),
    ),
  ),
  middle(titleBoard('动画和儿歌')),
  left(backButton('comp_btn_back')),
])

function cabinet(x: number, y: number, width: number, height: number, radius: number): Svg {
  return (
    block({ x, y: y + 18, width, height }, colors.tanLip, radius) +
    block({ x, y, width, height }, colors.paper, radius) +
    block({ x: x + radius, y: y + 12, width: width - 2 * radius, height: 14 }, '#FFFFFF', 7)
  )
}

/** A television whose screen shows a pirate ship. */
function television(): Svg {
  const view = { x: 0, y: 0, width: 540, height: 410 }
  const knob = (y: number, turn: number) =>
    disc(274, y + 5, 42, colors.tanLip) +
    disc(274, y, 42, '#FCE5B8') +
    place(274, y, stroke('M0 -8 V-26', colors.brown, 12), { turn })
  return (
    oval(0, 0, 390, 34, '#3B1F12', 0.3) +
    stroke('M-220 -110 L-262 -6 M220 -110 L262 -6', colors.woodDark, 34) +
    stroke('M0 -690 L-124 -822 M0 -690 L110 -838', '#7D6350', 13) +
    disc(-126, -826, 20, colors.yellow) +
    disc(112, -842, 20, colors.yellow) +
    shape('M-90 -680 Q0 -760 90 -680 Z', '#7D6350') +
    cabinet(-380, -690, 760, 594, 92) +
    block({ x: -338, y: -648, width: 564, height: 434 }, colors.text, 74) +
    place(
      -326,
      -636,
      cropped(
        view,
        62,
        place(-160, -170, worlds[4]?.draw() ?? '', { scale: 0.46 }) +
          actor('moqPirate', 372, 402, 300, { motion: 'cheer', moment: 0.5 }) +
          shape('M40 0 H170 L60 410 H-70 Z', '#FFFFFF', 0.12),
      ),
    ) +
    knob(-566, 30) +
    knob(-452, -50) +
    [0, 1, 2, 3].map(index => block({ x: 240, y: -360 + index * 30, width: 68, height: 12 }, '#D9B27A', 6)).join('')
  )
}

/** The record player that is also beside every third lesson of the island, but larger. */
function recordPlayer(): Svg {
  return (
    oval(0, 0, 390, 34, '#3B1F12', 0.3) +
    record(-20, -470, 600, '#F7CF5E', 'musical-notes') +
    stroke('M316 -300 V-560 Q316 -610 270 -600 L196 -566', '#7D6350', 20) +
    disc(316, -300, 34, '#7D6350') +
    block({ x: 176, y: -590, width: 60, height: 44 }, colors.yellow, 14) +
    block({ x: -300, y: -26, width: 70, height: 30 }, colors.woodDark, 12) +
    block({ x: 230, y: -26, width: 70, height: 30 }, colors.woodDark, 12) +
    cabinet(-380, -300, 760, 264, 76) +
    [26, 48, 34, 56, 22]
      .map((tall, index) => stroke(`M${-120 + index * 46} ${-160 - tall} V${-160 + tall}`, '#E0BD88', 18))
      .join('')
  )
}
