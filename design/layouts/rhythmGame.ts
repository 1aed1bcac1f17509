import { actor, gong, lantern, lanternsApart, picture } from '../art'
import {
  drawn,
  frame,
  left,
  middle,
  optionCard,
  overEdge,
  panel,
  progressBar,
  right,
  roundButton,
  screen,
  text,
  titlePlank,
} from '../kit'
import { question } from './parts/question'
import { wonBoards } from './parts/wonBoards'

const lanterns = [1, 2, 3, 4, 5] as const
/** The size of a lantern with its glow. */
const lanternSize = { width: 220, height: 230 }
const lanternIn = (lit: boolean) => lantern(110, 48, 118, '#FFB347', lit)

/** The controls and signs of the rhythm game: the ways out, how exactly the beat must be hit, and the points. */
export const beatWordsUi = screen('beatWordsUi', {}, [
  left(
    roundButton('pause', 110, 92, { name: 'pause' }),
    roundButton('music', 110, 228, { name: 'mode' }),
    roundButton('drum', 110, 364, { name: 'guide' }),
  ),
  middle(
    frame({ name: 'difficulty', x: 490, y: 130, width: 190, height: 64 }, [
      text('节奏难度', { x: 190, y: 32, align: 'end', style: '小号文字_粗', color: 'label' }),
    ]),
    // In the other mode, the stage has lanterns of its own in this place.
    frame(
      { name: 'lanterns', x: 654, y: 52, width: 900, height: 230 },
      lanterns.map((number, index) =>
        frame({ x: index * lanternsApart, y: 0, ...lanternSize }, [
          drawn('img_lantern_out', { x: 0, y: 0, ...lanternSize }, lanternIn(false)),
          frame({ name: `lantern_${number}`, ...lanternSize }, [
            drawn('img_lantern_lit', { x: 0, y: 0, ...lanternSize }, lanternIn(true)),
          ]),
        ]),
      ),
    ),
  ),
  wonBoards,
  right(
    frame({ name: 'way', x: 1814, y: 262, width: 330, height: 64 }, [
      progressBar('way_done', { x: 66, y: 12, width: 264, height: 40 }),
      drawn('img_way_clock', { x: 0, y: 0, width: 64, height: 64 }, picture('hourglass-not-done', 32, 32, 60)),
    ]),
  ),
])

/** The countdown: three, two, one. */
export const countdown = screen('countdown', {}, [
  middle(
    drawn('img_gong', { x: 754, y: 240, width: 700, height: 800 }, gong(1104, 560)),
    text('3', { name: 'count', x: 1104, y: 560, width: 400, align: 'middle', style: '大标题_粗', scale: 5.6 }),
  ),
])

const paper = { x: 464, y: 250, width: 1280, height: 790 }
const moq = overEdge('moq', 654, paper.y, 400, 'nod')
const card = { y: 90, width: 540, height: 620 }

/** The choice between playing with the beat and without it. A tap chooses, and closes the dialog. */
export const gameStage = screen('gameStage', { fill: 'mask' }, [
  middle(
    moq.behind,
    panel({ ...paper, holdsCards: true }, [
      optionCard({
        ...card,
        name: 'frame_1171278751',
        chosen: 'normal_btn',
        x: 76,
        label: '普通模式',
        drawing:
          actor('fox', -70, 0, 380, { motion: 'speak', moment: 0.5 }) + picture('speech-balloon', 130, -300, 150),
      }),
      optionCard({
        ...card,
        name: 'frame_1171278754',
        chosen: 'rhythm_btn',
        x: 664,
        label: '节奏模式',
        drawing:
          actor('moq', -30, 0, 390, { motion: 'drum', moment: 0.55 }) +
          picture('musical-notes', 160, -300, 120) +
          picture('musical-note', -190, -290, 80, -12),
      }),
    ]),
    titlePlank('选择模式', { middle: 1104, y: paper.y }),
    moq.paws,
  ),
])

/** The question while the game is paused. */
export const gamePause = question({
  file: 'gamePause',
  title: '要继续吗？',
  line: '你已经学到这里了',
  drawing: picture('drum', -70, 6, 230) + picture('musical-notes', 130, -30, 130),
  refuse: '退出游戏',
  accept: '继续游戏',
})
