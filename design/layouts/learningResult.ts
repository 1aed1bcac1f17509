import { type Actor, actor, place, star } from '../art'
import {
  alone,
  art,
  box,
  button,
  drawn,
  frame,
  living,
  panel,
  row,
  screen,
  spare,
  standing,
  text,
  titlePlank,
} from '../kit'
import { medalOf, paleMedals, rankMedals } from './parts/ranks'

const feet = 1136
const paper = { x: 544, y: 430, width: 1120, height: 740 }

const wonStar = spare('img_star_won', 330, 330, star(165, 165, 311))

/** The result of a lesson: stars, experience, and how far it is to the next rank. Games add their points. */
export const learningResult = resultPage('learningResult', 'celebration', ['moq', 'cheer'], ['fox', 'dance'])
export const testPassed = resultPage('testPassed', 'celebration', ['moq', 'cheer'], ['teacher', 'nod'])
/** The result of a test that wasn't passed: the same page in daylight, with friends who encourage the child. */
export const testFailed = resultPage('testFailed', 'meadow', ['moq', 'speakHappy'], ['teacher', 'speak'])

type Friend = [who: Actor, motion: string]

function resultPage<const File extends string>(
  file: File,
  background: 'meadow' | 'celebration',
  left: Friend,
  right: Friend,
) {
  return screen(file, { background, pictures: [...rankMedals, ...paleMedals, wonStar] }, [
    standing('start', feet, friend(left, 300, false)),
    standing('end', feet, friend(right, 1908, true)),
    alone(
      paper.y + paper.height,
      panel(paper, [
        row({ name: 'comp_scoreInfo', x: 60, y: 116, width: 1000, height: 112, gap: 24, along: 'middle' }, [
          chip('points', '积分', '+180', 'newPoints'),
          chip('combo', '连击', '+6', 'newCombo'),
          chip('experience', '经验值', '+20'),
        ]),
        // On the highest rank there is no next one, and so the medal is in the middle.
        row({ name: 'comp_levelIcon', x: 60, y: 250, width: 1000, height: 260, along: 'middle' }, [
          frame({ width: 200, height: 260 }, rank('level', 100, 'Bee', true)),
          frame({ name: 'way', width: 800, height: 260 }, [
            text('等级', { x: 36, y: 64, style: '小号文字', color: 'textSoft' }),
            text('经验值: 1300', { name: 'totalExp', x: 564, y: 64, width: 380, align: 'end', style: '小号文字_粗' }),
            frame({ name: 'bar', x: 32, y: 98, width: 536, height: 52 }),
            ...rank('next_level', 700, 'Mouse', false),
          ]),
        ]),
        frame({ name: 'later', x: 60, y: 250, width: 1000, height: 160, hidden: true }, [
          text('连上网络，星星就会送到！', {
            name: 'promise',
            x: 500,
            y: 80,
            width: 1000,
            align: 'middle',
            style: '中标题_粗',
          }),
        ]),
        row({ x: 60, y: 552, width: 1000, height: 120, gap: 48, along: 'middle' }, [
          button('退出', { name: 'left_btn', labelName: '退 出', width: 420, kind: 'second' }),
          button('继续', { name: 'right_btn', labelName: '继 续', width: 420 }),
        ]),
      ]),
      // The stars fly in when the page is there; until then their places are empty.
      starPlace(1, 824, 290, 250, -12),
      starPlace(3, 1384, 290, 250, 12),
      starPlace(2, 1104, 212, 310),
      titlePlank('太棒了，继续加油！', { name: 'title', middle: 1104, y: paper.y + 6, width: 920 }),
    ),
  ])
}

function friend([who, motion]: Friend, x: number, mirrored: boolean) {
  const part = { x: x - 300, y: feet - 760, width: 600, height: 800 }
  const name = `img_result_${who}_${motion.toLowerCase()}` as const
  return living('breathes', drawn(name, part, actor(who, x, feet, 620, { motion, moment: 0.5, mirrored })))
}

function chip<const Name extends string, const New extends string = never>(
  name: Name,
  label: string,
  value: string,
  record?: New,
) {
  return frame({ name, width: 316, height: 112 }, [
    box({ width: 316, height: 112, radius: 36, fill: '#FBEFD4' }),
    text(label, { x: 28, y: 56, style: '小号文字', color: 'textSoft' }),
    text(value, { name: `${name}_won`, x: 288, y: 56, width: 170, align: 'end', style: '中标题_粗' }),
    ...(record
      ? [
          frame({ name: record, x: 200, y: -30, width: 120, height: 56, fill: 'lime', radius: 28 }, [
            text('new', { x: 60, y: 26, align: 'middle', style: '超小号文字_粗', color: 'label' }),
          ]),
        ]
      : []),
  ])
}

function rank<const Name extends string>(name: Name, x: number, label: string, reached: boolean) {
  const part = { x: x - 90, y: 0, width: 180, height: 180 }
  return [
    art(`img_${name}`, part, place(part.x, part.y, reached ? medalOf('bee') : medalOf('mouse', false), { scale: 0.6 })),
    text(label, {
      name,
      x,
      y: 214,
      width: 260,
      align: 'middle',
      style: '小标题_粗',
      color: reached ? 'text' : 'textSoft',
    }),
  ] as const
}

function starPlace<const Place extends 1 | 2 | 3>(nth: Place, x: number, y: number, size: number, turn = 0) {
  const half = size * 0.53
  const part = { width: 2 * half, height: 2 * half }
  return frame({ name: `star_place_${nth}`, x: x - half, y: y - half, ...part }, [
    drawn(`img_star_place_${nth}`, { x: 0, y: 0, ...part }, star(half, half, size, 'empty', turn)),
    frame({ name: `comp_star${nth}`, ...part }),
  ])
}
