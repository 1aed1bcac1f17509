/*
 * Builds a form in two columns on one sheet: toggles for the subject and the place on the left,
 * fields for the story and the contact on the right. Both groups of toggles go through key, which
 * uses the Chinese words as label and as node name alike. The send button lies below the sheet,
 * outside the panel.
 */
import { classroom, picture } from '../art'
import {
  backButton,
  backdrop,
  button,
  drawn,
  field,
  frame,
  left,
  middle,
  overEdge,
  panel,
  screen,
  text,
  titleBoard,
  toggle,
} from '../kit'

const sheet = { x: 324, y: 236, width: 1560, height: 780 }
const moq = overEdge('moq', 1654, sheet.y, 370)
const first = 56
/**
 * The left column ends at 56 + 830 = 886, 50 before this one, which ends at 936 + 568 = 1504 and
 * so leaves 56 at the right as well.
 */
const second = 936
const wide = 830
const narrow = 568
const gap = 18

/**
 * Changing a word here also renames its toggle and the chosen state. A word found in both lists
 * would give two toggles one name.
 */
const kinds = ['违规内容举报', '效果问题', '产品功能问题', '指导师服务问题', '产品建议优化'] as const

const modules = [
  ['大冒险', 'compass'],
  ['卡片', 'joker'],
  ['绘本', 'open-book'],
  ['游戏', 'video-game'],
  ['儿歌', 'musical-notes'],
  ['宝贝秀', 'clapper-board'],
  ['TovrinTv', 'television'],
] as const

/** A letter to those who make the app: the parent taps a subject, writes a text, and sends it. */
export default screen('feedback', { background: backdrop('classroom', classroom) }, [
  middle(
    moq.behind,
    panel(sheet, [
      heading('是哪一类？', first, 82),
      text('小团獭KIV', { x: first + wide, y: 82, width: 260, align: 'end', style: '小号文字', color: 'textSoft' }),
      ...kinds.map((kind, index) => {
        const width = (wide - 2 * gap) / 3
        // Three keys to a row: the fifth has index 4, so it takes column 1 and row 1, at y 254.
        const at = { x: first + (index % 3) * (width + gap), y: 122 + Math.floor(index / 3) * 132 }
        return key(kind, { ...at, width, height: 120 }, width / 2)
      }),
      heading('在哪里？', first, 414),
      ...modules.map(([module, drawing], index) => {
        const keyWidth = (wide - 3 * gap) / 4
        const at = { x: first + (index % 4) * (keyWidth + gap), y: 454 + Math.floor(index / 4) * 132 }
        // The last module has index 6 and starts in the third of four columns, at x 480. Two
        // columns and their gap make it 406 wide, so it ends at 886 with the rows above.
        const width = module === 'TovrinTv' ? 2 * keyWidth + gap : keyWidth
        return key(module, { ...at, width, height: 120 }, width / 2 + 26, drawing)
      }),
      heading('发生了什么？', second, 82),
      field({ x: second, y: 122, width: narrow, height: 352 }, [
        frame({ name: 'story', x: 32, y: 24, width: narrow - 64, height: 304 }),
      ]),
      heading('怎么联系你？', second, 540),
      field({ x: second, y: 582, width: narrow, height: 124, sign: 'phone' }, [
        frame({ name: 'contact', x: 122, width: narrow - 150, height: 124 }),
      ]),
    ]),
    moq.paws,
    button('提交', { name: 'send', x: 775, y: 1062, width: 658 }),
    titleBoard('意见反馈'),
  ),
  left(backButton('comp_btn_back')),
])

function heading(words: string, x: number, y: number) {
  return text(words, { x, y, style: '小标题_粗', color: 'caramel' })
}

/** One of several subjects, with a picture where the words alone say little. */
function key<const Name extends string>(
  name: Name,
  { width, height, ...at }: { x: number; y: number; width: number; height: number },
  middle: number,
  drawing?: string,
) {
  return frame({ ...at, width, height }, [
    toggle('', { name, chosen: `${name}_chosen`, width, height }),
    ...(drawing
      ? [drawn(`img_module_${drawing}`, { x: 12, y: 29, width: 48, height: 48 }, picture(drawing, 36, 53, 48))]
      : []),
    text(name, { x: middle, y: 53, width: drawing ? width - 56 : width - 16, align: 'middle', style: '超小号文字_粗' }),
  ])
}
