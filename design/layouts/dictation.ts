/*
 * Lays out a sheet with the photo on the left and the results in a column on the right. Places
 * inside the panel count from the sheet's corner, while the plank takes page coordinates. The
 * screen is built as soon as the module loads, so the constants must stand above it; count may
 * follow because function declarations are hoisted.
 */
import { backButton, box, button, frame, left, middle, panel, screen, text, titlePlank } from '../kit'

const paper = { x: 336, y: 170, width: 1536, height: 960 }
const photo = { x: 62, y: 104, width: 760, height: 770 }
const side = { x: 872, width: 602 }
/**
 * The middle of the right column: 872 + 301 = 1173. The ring, its texts and the button are centred
 * on it, and the second count starts from it.
 */
const centre = side.x + side.width / 2
const ring = 280

/** The result of a dictation: the photo with its ticks, and how many words were right. */
export const wordLWResult = screen('wordLWResult', { fill: 'mask' }, [
  middle(
    panel(paper, [
      box({ ...photo, radius: 32, fill: '#C98F57' }),
      frame({
        name: 'photo',
        x: photo.x + 24,
        y: photo.y + 24,
        width: photo.width - 48,
        height: photo.height - 48,
      }),
      frame({ name: 'comp_progress', x: centre - ring / 2, y: 130, width: ring, height: ring }),
      text('80%', { name: 'accuracy', x: centre, y: 252, width: 220, align: 'middle', style: '大标题_粗' }),
      text('正确率', { x: centre, y: 312, align: 'middle', style: '小号文字', color: 'textSoft' }),
      count('accuracy_text', side.x, '单词', '5'),
      count('correct_text', centre + 12, '正确', '4'),
      // For words that couldn't be read on the photo; "rectangle" lists them.
      frame({ name: 'frame_2090052474', x: side.x, y: 602, width: side.width, height: 160 }, [
        text('未识别', { x: 8, y: 24, style: '小号文字', color: 'textSoft' }),
        text('1', { name: 'unidentified_text', x: 130, y: 24, width: 90, style: '小号文字_粗', color: 'textSoft' }),
        text('lemon', { name: 'rectangle', x: 8, y: 102, width: side.width - 16, lines: 2, style: '小标题_粗' }),
      ]),
      button('完成', { name: 'finish_btn', x: centre - 210, y: 770, width: 420 }),
    ]),
    titlePlank('单词听写', { middle: 1104, y: paper.y }),
  ),
  left(backButton('btn_back')),
])

/**
 * Name keeps the literal, such as 'accuracy_text', and goes to the number, not to the frame round
 * it.
 */
function count<const Name extends string>(name: Name, x: number, label: string, sample: string) {
  // Two boxes of 602 / 2 - 12 = 289 leave 24 between them, as the second starts at centre + 12.
  const width = side.width / 2 - 12
  return frame({ x, y: 466, width, height: 112 }, [
    box({ width, height: 112, radius: 32, fill: '#F3E3C2' }),
    text(label, { x: 28, y: 56, style: '小号文字', color: 'textSoft' }),
    text(sample, { name, x: width - 28, y: 56, width: 120, align: 'end', style: '大标题_粗' }),
  ])
}
