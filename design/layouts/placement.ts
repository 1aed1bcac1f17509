import { actor, bubble, colors, oval, type PictureName, picture, stroke, sunbeams } from '../art'
import {
  backButton,
  backdrop,
  box,
  button,
  drawn,
  frame,
  left,
  middle,
  panel,
  right,
  row,
  screen,
  standing,
  text,
  titleBoard,
} from '../kit'

/** The stones of the path; they get smaller towards the castle. */
const way = [
  { x: 826, y: 946, size: 1.1 },
  { x: 1118, y: 900, size: 1 },
  { x: 1424, y: 924, size: 0.92 },
  { x: 1718, y: 872, size: 0.8 },
  { x: 1948, y: 794, size: 0.64 },
  { x: 1744, y: 726, size: 0.5 },
  { x: 1514, y: 680, size: 0.38 },
] as const
const castle = { x: 1642, y: 656 }
const line = way
  .map(({ x, y, size }, index) => {
    const next = way[index + 1] ?? castle
    const bend = index === 3 ? 90 : index === 4 ? 40 : 0
    const down = index % 2 ? 14 : -14
    return stroke(
      `M${x} ${y} Q${(x + next.x) / 2 + bend} ${(y + next.y) / 2 + down} ${next.x} ${next.y}`,
      '#F3D9A0',
      100 * size,
    )
  })
  .join('')
const stones = way
  .map(
    ({ x, y, size }) =>
      oval(x, y + 26 * size, 104 * size, 40 * size, colors.text, 0.16) +
      oval(x, y + 14 * size, 96 * size, 48 * size, colors.tanLip) +
      oval(x, y, 96 * size, 48 * size, colors.paper),
  )
  .join('')
const talk = { x: 740, y: 204, width: 800, height: 392 }
const asked: [PictureName, string][] = [
  ['ear', '听'],
  ['studio-microphone', '说'],
  ['open-book', '读'],
  ['pencil', '写'],
]

/** The page before a placement, which asks how far the child will get. */
export const lessonDescription = screen('lessonDescription', { background: 'meadow' }, [
  standing(
    'middle',
    1160,
    drawn(
      'img_way_to_castle',
      { x: 300, y: 460, width: 1860, height: 720 },
      stroke('M380 1130 Q600 1060 826 946', '#F3D9A0', 110) +
        line +
        picture('castle', castle.x, castle.y - 76, 200) +
        stones,
    ),
    ...way.map(({ x, y, size }, index) =>
      text(`${index + 1}`, { x, y: y - 2, align: 'middle', style: '大标题_粗', scale: size }),
    ),
    frame({ name: 'moq', x: 40, y: 330, width: 680, height: 830 }),
    drawn('img_talk_of_skills', { x: 640, y: 190, width: 920, height: 430 }, bubble(talk, { x: 662, y: 436 })),
    ...asked.map(([thing, name], index) => {
      const width = (talk.width - 72) / 4
      return frame({ x: talk.x + 36 + index * width, y: talk.y + 30, width, height: 210 }, [
        box({ x: 8, width: width - 16, height: 210, radius: 32, fill: '#FBEFD4' }),
        drawn(
          `img_asked_${thing}`,
          { x: width / 2 - 60, y: 18, width: 120, height: 120 },
          picture(thing, width / 2, 78, 120),
        ),
        text(name, { x: width / 2, y: 172, align: 'middle', style: '小标题_粗' }),
      ])
    }),
    text('接下来，进入水平测试环节，完成后就可以生成定制课程了！', {
      x: talk.x + talk.width / 2,
      y: talk.y + 310,
      width: talk.width - 96,
      lines: 2,
      align: 'middle',
      style: '小标题_粗',
    }),
  ),
  right(
    button('先不测', { name: 'frame_1171276810', x: 1090, y: 1080, width: 310, kind: 'second' }),
    // This button is shown until Moq has explained the test.
    button('开始水平测试', { name: 'start_waits', x: 1440, y: 1080, width: 658, kind: 'second' }),
    button('开始水平测试', { name: 'start', x: 1440, y: 1080, width: 658 }),
  ),
  middle(titleBoard('水平测试')),
  left(backButton('btn_back')),
])

const now = { x: 324, y: 250, width: 920, height: 768 }
const skills = { x: 1284, y: 250, width: 600, height: 768 }
const step = (now.width - 132) / 5
const ground = 416
const steps = [1, 2, 3, 4, 5] as const

/** The result of a round: the child's step, its four skills, and the way to the next level. */
export const lessonResult = screen('LessonResult', { background: backdrop('placement', sunbeams) }, [
  middle(
    panel(now, [
      text('当前水平', { x: 66, y: 84, style: '小标题_粗' }),
      ...steps.map(number => {
        const tall = 30 + number * 30
        const x = 66 + (number - 1) * step
        return frame({ x, y: ground - tall, width: step, height: tall }, [
          box({ name: `step_${number}`, x: 6, width: step - 12, height: tall, radius: 20, fill: 'tan' }),
          text(`L${number}`, {
            name: `step_${number}_text`,
            x: step / 2,
            y: tall - 34,
            width: step - 12,
            align: 'middle',
            style: '小标题_粗',
          }),
        ])
      }),
      ...steps.map(number => {
        const x = 66 + (number - 0.5) * step
        return frame(
          { name: `here_${number}`, x: x - 150, y: ground - 30 - number * 30 - 264, width: 300, height: 290 },
          [
            drawn(
              'img_moq_on_step',
              { x: 0, y: 0, width: 300, height: 290 },
              actor('moq', 150, 270, 240, { motion: 'cheer', moment: 0.5 }),
            ),
          ],
        )
      }),
      fact('当前级别', 'level', 'Level 3', { x: 66, y: ground + 26, width: 386 }),
      fact('校内体系', 'school', '幼儿园大班', { x: 468, y: ground + 26, width: 386 }),
      fact('剑桥对标', 'alignment', '剑桥一级 Starters', { x: 66, y: ground + 116, width: 788 }),
      fact('累计句型量', 'sentences', '120', { x: 66, y: ground + 206, width: 386 }),
      fact('累计词汇量', 'vocabulary', '600', { x: 468, y: ground + 206, width: 386 }),
    ]),
    panel(skills, [
      text('听说读写四维能力', { x: 300, y: 84, align: 'middle', style: '小标题_粗' }),
      frame({ name: 'skills', x: 20, y: 134, width: 560, height: 560 }),
    ]),
  ),
  middle(
    box({ x: 494, y: 60, width: 1220, height: 116, radius: 40, fill: 'wood', lip: { height: 14, color: 'brown' } }),
    row({ x: 494, y: 60, width: 1220, height: 116, along: 'middle' }, [
      title('Level3', 'tested', 'yellow', 420),
      title('测试已通过，接下来将进行', 'verdict', 'label', 1000),
      title('Level4', 'next', 'yellow', 240),
      title('测试', 'next_words', 'label', 140),
    ]),
    row({ x: 304, y: 1072, width: 1600, height: 120, gap: 48, along: 'middle' }, [
      button('重新定级', { name: 'frame_1171275272', width: 480, kind: 'second' }),
      button('开启Level3学习', { name: 'learn', labelName: 'learn_text', width: 480, kind: 'second' }),
      button('继续测试', { name: 'go_on', labelName: 'go_on_text', width: 480 }),
    ]),
  ),
  left(backButton('btn_back')),
])

function title<const Name extends string>(words: string, name: Name, color: 'yellow' | 'label', width: number) {
  return text(words, { name, width, hug: true, style: '中标题_粗', color, shadow: 'brown' })
}

function fact<const Name extends string>(
  label: string,
  name: Name,
  value: string,
  { x, y, width }: { x: number; y: number; width: number },
) {
  return frame({ x, y, width, height: 78 }, [
    box({ width, height: 78, radius: 28, fill: '#FBEFD4' }),
    text(label, { x: 24, y: 39, style: '超小号文字_细', color: 'textSoft' }),
    text(value, { name, x: width - 24, y: 39, width: width - 190, align: 'end', style: '小号文字_粗' }),
  ])
}
