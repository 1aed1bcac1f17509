import { block, colors, woodenBoard } from '../art'
import { drawn, frame, middle, right, roundButton, screen, text } from '../kit'

interface Held {
  x: number
  y: number
  width: number
  /** The height of the ground on which the board's posts stand. */
  foot: number
}

const height = 300

/** Moq looks over a board with his text, which is for parents. */
function held<const Moq extends string>(moq: Moq, { x, y, width, foot }: Held, words: string) {
  const post = (at: number) => {
    const top = y + height - 30
    const tall = foot - y - height + 30
    return (
      block({ x: at, y: top, width: 50, height: tall }, colors.woodDark, 10) +
      block({ x: at, y: top, width: 17, height: tall - 6 }, '#A9662F', 8)
    )
  }
  return [
    frame({ name: moq, x: x + 40, y: y - 330, width: 420, height: 610 }),
    drawn(
      `img_held_board_${width}`,
      { x, y, width, height: foot - y },
      post(x + 150) + post(x + width - 200) + woodenBoard({ x, y, width, height }, 2),
    ),
    text(words, {
      x: x + width / 2,
      y: y + height / 2 - 6,
      width: width - 200,
      lines: 3,
      align: 'middle',
      style: '大标题_粗',
      color: 'label',
      shadow: 'brown',
    }),
  ] as const
}

const atBar = { x: 514, y: 450, width: 1180, foot: 966 }
const atLesson = { x: 1238, y: 480, width: 900, foot: 980 }

const atPart = { x: 300, y: 660, width: 586, foot: 1160 }

/** The explanation in the first lesson: where it begins. */
export const lessonGuidePart = screen('lessonGuidePart', {}, [
  middle(
    ...held('moq', atPart, '小朋友点我开始学习吧~'),
    roundButton('play', atPart.x + atPart.width - 20, atPart.y + 280, { name: 'next', size: 130 }),
  ),
])

/** The two explanations on the island for a new child: first the bar below, then the first lesson. */
export const islandGuideBar = screen('islandGuideBar', {}, [
  middle(
    ...held('moq', atBar, '这里是学习功能区，点击图标即可使用丰富的学习功能哦~'),
    roundButton('forward', atBar.x + atBar.width - 20, atBar.y + 270, { name: 'next', size: 176, kind: 'main' }),
  ),
])

export const islandGuideLesson = screen('islandGuideLesson', {}, [
  right(
    ...held('moq', atLesson, '这里是神奇大冒险入口，点击开始冒险之旅吧~'),
    roundButton('check', atLesson.x + atLesson.width - 30, atLesson.y + 280, { name: 'next', size: 130 }),
  ),
])
