import { block, colors, roundButton as drawnRoundButton, leaves, picture, plank, stroke } from '../art'
import {
  art,
  button,
  column,
  type DrawnNode,
  drawn,
  frame,
  left,
  living,
  middle,
  overEdge,
  panel,
  progressBar,
  right,
  roundButton,
  row,
  screen,
  spread,
  text,
  wide,
} from '../kit'
import { childPicture } from './parts/childPicture'
import { bank, deck, drawnPad, farSide, names, pad, padPart, planks, reedsLeft, reedsRight, sky } from './parts/river'

const pictures = [bank, planks, reedsLeft, reedsRight, pad].flatMap(part => part.pictures)

/** The buttons that float on the river: places to play, read and compare. */
const places = [
  { node: 'Frame 1171279411', name: 'book', thing: 'open-book', label: '绘本馆' },
  { node: 'Frame 1171279413', name: 'headphone', thing: 'headphone', label: '听力乐园' },
  { node: 'Frame 1171279412', name: 'joker', thing: 'joker', label: '卡片盒' },
  { node: 'Frame 1171279414', name: 'game', thing: 'video-game', label: '小游戏' },
  { node: 'Frame 1171279447', name: 'castle', thing: 'castle', label: '启蒙岛' },
  { node: 'Frame 11712781394', name: 'party', thing: 'party-popper', label: '活动' },
  { node: 'Frame 1171278392', name: 'trophy', thing: 'trophy', label: '排行榜' },
  { node: 'Frame 1171278424', name: 'test', thing: 'graduation-cap', label: '水平测试' },
] as const

/** Where the child lands: the courses of a level stand on the jetty, everything else floats by. */
export default screen(
  'BasicLevelInfos',
  { background: farSide('jqqm'), pictures: [...names.map(name => farSide(name).picture), ...pictures] },
  [
    middle(...sky(), bank.node, planks.node),
    wide(frame({ name: 'compLevelGroups', y: deck + 34 - 650, width: 2208, height: 700 })),
    left(...levelSign()),
    left(living('leans', reedsLeft.node)),
    right(living('leans', reedsRight.node)),
    spread(places.map(lily)),
    left(
      // These lead to the child's own page, to the other islands, and to the map of all levels.
      childPicture('Frame 1171278386'),
      roundButton('island', 256, 92, { name: 'Frame 1171279277' }),
      roundButton('map', 392, 92, { name: 'Frame 117127944788' }),
    ),
    middle(levelBoard()),
    right(
      // These lead to the study notes, the study plan and the settings.
      roundButton('notes', 1826, 92, { name: 'Frame 11712783913' }),
      roundButton('calendar', 1962, 92, { name: 'Frame 209005271211' }),
      roundButton('gear', 2098, 92, { name: 'Frame 1171279094' }),
    ),
    // This node is never shown.
    middle(frame({ name: 'Frame 2090052973', x: 704, y: 200, width: 800, height: 108, hidden: true })),
  ],
)

/** What the level is about, on a sign that Moq holds up; its button leads back to the current course. */
function levelSign() {
  const place = { x: 42, y: 470, width: 440, height: 340 }
  const moq = overEdge('moq', place.x + place.width / 2, place.y, 540)
  const leg = (x: number) => block({ x, y: deck - 20, width: 40, height: 62 }, colors.woodDark, 8)
  const fact = <Name extends string>(label: string, value: DrawnNode<Name>) =>
    row({ width: 332, height: 42, along: 'apart' }, [
      text(label, { style: '超小号文字_细', color: 'textSoft', width: 150 }),
      value,
    ])
  const number = <Name extends string>(name: Name, characters: string) =>
    text(characters, { name, style: '小号文字_粗', width: 182, align: 'end' })
  return [
    moq.behind,
    art('img_sign_legs', { x: 100, y: 780, width: 330, height: 80 }, leg(108) + leg(376)),
    panel({ name: 'level_sign', ...place }, [
      column({ x: 50, y: 54, width: 332, height: 160, gap: 12, along: 'middle' }, [
        fact('目标单词', number('600', '600')),
        fact('目标句型', number('120', '120')),
        // How many days are left, where the plan is about this level.
        row({ name: 'Frame 2090052703', width: 332, height: 42, along: 'apart' }, [
          text('还需要', { style: '超小号文字_细', color: 'textSoft', width: 120 }),
          row({ width: 212, height: 42, gap: 8, along: 'end' }, [
            text('7', { name: '7', style: '小号文字_粗', width: 160, hug: true }),
            text('天', { style: '小号文字_粗', hug: true }),
          ]),
        ]),
      ]),
      // How much of the level the child has done.
      progressBar('Rectangle 58404', { x: 50, y: 236, width: 206, height: 36 }, 0.375),
      text('9/24', { name: 'percent', x: 382, y: 254, width: 120, align: 'end', style: '小号文字_粗' }),
    ]),
    moq.paws,
    // From Starters on the sign leads to the course map.
    roundButton('forward', 494, 602, { name: 'to_map', size: 100 }),
    // Back to the course that the child is in.
    roundButton('here', 452, 842, { name: 'Frame 1171278440' }),
    // Where no course is current, for today or for good, this leads on.
    button('去冒险', { name: 'onward', labelName: 'onward_label', x: 48, y: 786, width: 330, hidden: true }),
  ]
}

/** The board with the level's number; its arrows lead to the levels beside it. */
function levelBoard() {
  const board = { x: 92, y: 32, width: 600, height: 116 }
  const arrow = { x: 0, y: 0, width: 132, height: 132 }
  const rope = (x: number) => stroke(`M${x} -10 V60`, '#A9773F', 14) + stroke(`M${x - 3} -10 V60`, colors.tan, 6)
  const small = { style: '超小号文字_粗', color: '#F6DDB4', shadow: 'brown', width: 200, align: 'middle' } as const
  return frame({ x: 712, width: 784, height: 170 }, [
    art('img_level_board', { x: 0, y: 0, width: 784, height: 170 }, rope(202) + rope(582) + plank(board)),
    // Only beginners' levels have the sprout.
    frame({ name: 'Frame 117127839311', x: 150, width: 80, height: 80 }, [
      art('img_level_sprout', { x: 0, y: 0, width: 80, height: 80 }, leaves(40, 60, 60, -10)),
    ]),
    text('Level 3', {
      name: 'Level 1',
      x: 292,
      y: 82,
      width: 236,
      align: 'middle',
      style: '大标题_粗',
      scale: 0.9,
      color: 'label',
      shadow: 'brown',
    }),
    // The level's band, and the school year that it fits.
    text('剑桥启蒙', { name: '剑桥启蒙', x: 512, y: 66, ...small }),
    text('幼儿园大班', { name: 'school', x: 512, y: 104, ...small }),
    // The arrows to the level before, and to the next one.
    frame({ name: 'Frame 2090052690', ...arrow, x: 42, y: 24 }, [
      art('btn_jbqh_l', arrow, drawnRoundButton('back', 66, 66)),
    ]),
    frame({ name: 'Frame 2090052691', ...arrow, x: 610, y: 24 }, [
      art('btn_jbqh_r', arrow, drawnRoundButton('forward', 66, 66)),
    ]),
  ])
}

function lily({ node, name, thing, label }: (typeof places)[number], index: number) {
  const y = 1076 + (index % 2) * 22
  const part = { x: -110, y: y - 120, width: 220, height: 172 }
  return [
    frame({ name: node, ...part, height: 240 }, [
      living(
        'floats',
        frame({ width: part.width, height: part.height }, [
          art(`img_pad_${name}`, padPart, drawnPad('spring')),
          drawn(`img_on_pad_${name}`, { x: 30, y: 0, width: 160, height: 150 }, picture(thing, 110, 74, 124)),
        ]),
      ),
      text(label, {
        x: 110,
        y: 198,
        width: 200,
        align: 'middle',
        style: '小号文字_粗',
        color: 'label',
        rim: '#2B7F98',
      }),
    ]),
  ]
}
