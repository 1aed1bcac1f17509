import { classroom } from '../art'
import {
  backButton,
  backdrop,
  between,
  box,
  button,
  circle,
  column,
  frame,
  left,
  middle,
  overEdge,
  panel,
  right,
  row,
  screen,
  stretching,
  text,
  titleBoard,
  widePanel,
} from '../kit'

const side = { x: 1550, y: 300, width: 610, height: 850 }
const sheet = { width: 1458, height: 950 }
const inner = sheet.width - 44 - 88
const moq = overEdge('moq', side.x + side.width / 2, side.y, 360)
const dimensions = [
  [1, '发音'],
  [2, '单词'],
  [3, '节奏'],
  [4, '完整'],
  [5, '流利'],
] as const

/** What a course has shown of the child's speaking. */
export default screen('assessmentReport', { background: backdrop('classroom', classroom) }, [
  between(
    { y: 200, before: 48, after: 702 },
    widePanel(
      sheet,
      column(
        {
          width: sheet.width - 44,
          height: sheet.height - 58,
          padding: [34, 44],
          along: 'apart',
          fill: 'paper',
          radius: 52,
          across: 'start',
        },
        [
          stretching(text('综合评价：', { name: 'desc_text', width: inner, lines: 2, style: '小号文字' })),
          stretching(
            row({ width: inner, height: 160, gap: 16 }, [
              figure('评测次数', 'assess_count_text', '12'),
              figure('词汇量', 'word_count', '89'),
              figure('句型', 'sentence_count', '30'),
              figure('平均分', 'score_text', '86'),
              figure('通过率', 'pass_rate_text', '92%'),
            ]),
          ),
          words('新  词:', 'vocab1', 'apple、pear、lemon', 3),
          words('复习词:', 'vocab2', 'kite、cloud'),
          stretching(box({ width: inner, height: 8, radius: 4, fill: '#F0DDB8' })),
          ...([1, 2, 3, 4, 5, 6, 7] as const).map(number =>
            stretching(
              row({ name: `line${number}`, width: inner, height: 54, gap: 24 }, [
                circle({ x: 11, y: 11, r: 11, fill: 'lime' }),
                stretching(
                  text('Can I have three apples, please?', {
                    name: `sentence${number}`,
                    width: inner - 46,
                    style: '小标题_粗',
                  }),
                ),
              ]),
            ),
          ),
        ],
      ),
    ),
  ),
  right(
    moq.behind,
    panel(side, [
      frame({ name: 'comp_radar', x: 45, y: 70, width: 520, height: 520 }),
      ...dimensions.map(([number, label]) => {
        const width = (side.width - 80) / 5
        return frame({ x: 40 + (number - 1) * width, y: 610, width, height: 110 }, [
          box({ x: 5, width: width - 10, height: 110, radius: 28, fill: '#FBEFD4' }),
          text('85.0', {
            name: `wd_text_${number}`,
            x: width / 2,
            y: 36,
            width: width - 10,
            align: 'middle',
            style: '超小号文字_粗',
          }),
          text(label, { x: width / 2, y: 80, align: 'middle', style: '超小号文字_细', color: 'textSoft' }),
        ])
      }),
    ]),
    moq.paws,
    button('7天提升计划', { name: 'Frame 2090052741', x: side.x + 65, y: 1046, width: 480 }),
  ),
  middle(titleBoard('剑桥启蒙 Unit2-L4', { name: 'title_text', width: 720 })),
  left(backButton('btn_back')),
])

function figure<const Name extends string>(label: string, name: Name, value: string) {
  const width = (inner - 64) / 5
  return stretching(
    column({ width, height: 160, along: 'middle', fill: '#FBEFD4', radius: 36 }, [
      text(value, { name, width: 190, align: 'middle', style: '大标题_粗' }),
      text(label, { width: 190, align: 'middle', style: '超小号文字_粗', color: 'textSoft' }),
    ]),
  )
}

function words<const Name extends string>(label: string, name: Name, value: string, lines = 1) {
  return stretching(
    row({ width: inner }, [
      text(label, { width: 150, style: '小号文字_粗', color: 'caramelDark' }),
      stretching(text(value, { name, width: inner - 150, lines, grows: true, style: '小号文字_粗' })),
    ]),
  )
}
