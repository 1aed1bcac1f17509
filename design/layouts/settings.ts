import { block, classroom, colors, disc, picture } from '../art'
import {
  art,
  backButton,
  backdrop,
  box,
  checkMark,
  column,
  type DrawnNode,
  drawn,
  frame,
  left,
  middle,
  overEdge,
  panel,
  paperCard,
  row,
  screen,
  signPicture,
  spare,
  tabRow,
  text,
  titleBoard,
  toggle,
} from '../kit'

const sheet = { x: 324, y: 262, width: 1560, height: 830 }
const columnWidth = 680
const first = 60
const second = 820
const moq = overEdge('moq', 1664, sheet.y, 380)

const line = { width: columnWidth, height: 116 }
const lineEnd = { x: columnWidth - 268, y: 12, width: 240, height: 92 }

/** The height of an entry on the second tab. */
const lineAt = (index: number) => 96 + index * 130

const soft = { style: '小号文字', color: 'textSoft' } as const

/** The settings, on one sheet with two tabs: those for learning, and those for the account. */
export default screen(
  'settings',
  {
    background: backdrop('classroom', classroom),
    pictures: [knob('btn_yltj'), knob('btn_sctj')],
  },
  [
    middle(
      moq.behind,
      panel(sheet, [
        box({ x: 777, y: 130, width: 6, height: 610, radius: 3, fill: '#EFDDBD' }),
        frame({ name: 'learning', width: sheet.width, height: sheet.height }, learning()),
        frame({ name: 'account', width: sheet.width, height: sheet.height }, account()),
      ]),
      moq.paws,
      tabRow({ x: 774, y: sheet.y - 64, width: 660, height: 144 }, [
        { label: '学习', name: 'to_learning', chosen: 'in_learning' },
        { label: '账号', name: 'to_account', chosen: 'in_account' },
      ]),
      titleBoard('设置'),
    ),
    left(backButton('comp_btn_back')),
  ],
)

/** The knob of a slider. */
function knob(name: string) {
  return spare(
    name,
    92,
    92,
    disc(46, 50, 42, colors.tanLip) + disc(46, 42, 42, '#FCE5B8') + disc(46, 42, 18, colors.lime),
  )
}

function learning() {
  return [
    ...about(first, 160, 'musical-notes'),
    text('背景音乐', { x: first + 112, y: 160, width: 300, style: '小标题_粗' }),
    frame({ name: 'music', x: first + columnWidth - 240, y: 114, width: 240, height: 92 }),
    frame({ name: 'volume', x: first, y: 226, width: columnWidth, height: 92 }),
    ...about(first, 394, 'speaking-head'),
    text('语速', { x: first + 112, y: 394, width: 160, style: '小标题_粗' }),
    text('当前语速: 1.0x', {
      name: 'speed',
      x: first + columnWidth,
      y: 394,
      width: 360,
      align: 'end',
      style: '小号文字',
      color: 'textSoft',
    }),
    frame({ name: 'speeds', x: first, y: 446, width: columnWidth, height: 92 }),
    speed('0.8x', 'speed_1', 'speed_1_chosen', 'turtle', 0),
    speed('1.0x', 'speed_2', 'speed_2_chosen', 'otter', 1),
    speed('1.2x', 'speed_3', 'speed_3_chosen', 'rabbit', 2),
    ...about(second, 160, 'alarm-clock'),
    text('背单词 10分钟', { name: 'minutes', x: second + 112, y: 160, width: 300, style: '小标题_粗' }),
    frame({ name: 'no_limit', x: second + columnWidth - 260, y: 100, width: 260, height: 120 }, [
      row({ y: 0, width: 260, height: 120, gap: 20, along: 'end' }, [
        checkMark('unlimited'),
        text('不限时', { style: '小标题_粗', hug: true }),
      ]),
    ]),
    frame({ name: 'time', x: second, y: 226, width: columnWidth, height: 92 }),
    column({ x: second, y: 350, width: columnWidth, height: 398, gap: 25, along: 'middle' }, [
      setting('speech-balloon', '中文题目', frame({ name: 'zh_questions', ...lineEnd })),
      setting('light-bulb', '错题解析', art('img_answer_on', lineEnd, block(lineEnd, '#DE531C', 46))),
      frame({ name: 'judging', ...line }, [
        setting(
          'clapping-hands',
          '发音评分',
          toggle('标准', {
            name: 'difficulty',
            labelName: 'difficulty_word',
            style: '小标题_粗',
            ...lineEnd,
          }),
        ),
      ]),
    ]),
  ]
}

function about(x: number, y: number, drawing: string) {
  return [drawn(`img_about_${drawing}`, { x, y: y - 44, width: 88, height: 88 }, picture(drawing, x + 44, y, 88))]
}

function setting<Names extends string>(drawing: string, label: string, control: DrawnNode<Names>) {
  return frame(line, [
    box({ ...line, radius: 32, fill: '#FBEFD4' }),
    ...about(24, 58, drawing),
    text(label, { x: 136, y: 58, width: 300, style: '小标题_粗' }),
    control,
  ])
}

/** A step of the speed, with a picture for those who can't read numbers. */
function speed<const Name extends string, const Chosen extends string>(
  label: string,
  name: Name,
  chosen: Chosen,
  drawing: string,
  index: number,
) {
  const size = { width: 213, height: 182 }
  return frame({ x: first + index * 233, y: 566, ...size }, [
    toggle('', { name, chosen, ...size }),
    drawn(`img_speed_${drawing}`, { x: 62, y: 16, width: 88, height: 88 }, picture(drawing, 106, 60, 88)),
    text(label, { x: 106, y: 130, width: 180, align: 'middle', style: '小标题_粗' }),
  ])
}

function account() {
  return [
    // This entry is for a phone that is bound already, and leads nowhere.
    frame({ name: 'phone_bound', x: first, y: lineAt(0), width: columnWidth, height: 122 }, [
      box({ width: columnWidth, height: 108, radius: 32, fill: '#FBEFD4' }),
      ...entryWords('mobile-phone', '手机号'),
      text('138****8000', { name: 'phone', x: columnWidth - 40, y: 54, width: 300, align: 'end', ...soft }),
    ]),
    entry(
      'bind_phone',
      first,
      0,
      'mobile-phone',
      '手机号',
      text('去绑定', { x: columnWidth - 92, y: 54, width: 300, align: 'end', ...soft }),
    ),
    entry(
      'bind_chat',
      first,
      1,
      'link',
      '绑定微信',
      text('未绑定', { name: 'chat', x: columnWidth - 92, y: 54, width: 300, align: 'end', ...soft }),
    ),
    entry('parents_helper', first, 2, 'woman-teacher', '家长助手'),
    entry('feedback', first, 3, 'love-letter', '意见反馈'),
    entry('log_out', first, 4, 'door', '退出登录'),
    entry('《用户协议》', second, 0, 'open-book', '用户协议'),
    entry('《隐私政策》', second, 1, 'shield', '隐私政策'),
    entry('《儿童个人信息保护规则》', second, 2, 'teddy-bear', '儿童个人信息保护规则'),
    entry('remove_account', second, 3, 'wastebasket', '注销账号'),
    text('版本 1.0.0', {
      name: 'version',
      x: second + columnWidth / 2,
      y: lineAt(4) + 54,
      width: columnWidth,
      align: 'middle',
      style: '超小号文字_细',
      color: 'textSoft',
    }),
  ]
}

function entryWords(drawing: string, label: string) {
  return [
    drawn(`img_entry_${drawing}`, { x: 34, y: 16, width: 76, height: 76 }, picture(drawing, 72, 54, 76)),
    text(label, { x: 136, y: 54, width: 440, style: '小标题_粗' }),
  ]
}

/** An entry that leads to another page. */
function entry<const Name extends string, Value extends string = never>(
  name: Name,
  x: number,
  index: number,
  drawing: string,
  label: string,
  value?: DrawnNode<Value>,
) {
  return paperCard({ name, fill: '#FCEBC6', x, y: lineAt(index), width: columnWidth, height: 122 }, [
    ...entryWords(drawing, label),
    ...(value ? [value] : []),
    signPicture('forward', columnWidth - 48, 54, 50, 'caramel'),
  ])
}
