import type { Svg } from '../../art'
import { button, drawn, middle, overEdge, panel, row, screen, text, titlePlank } from '../../kit'

const size = { width: 1120, height: 800 }
const paper = { ...size, x: 544, y: 270 }
const moq = overEdge('moq', 708, paper.y, 430, 'nod')
const thing = { x: 240, y: 76, width: 640, height: 350 }

interface Question<File extends string> {
  file: File
  title: string
  line: string
  /** The picture of the question's subject, for those who can't read yet: around 0, 0, up to 500 wide and 280 high. */
  drawing: Svg
  refuse: string
  accept: string
}

/** The app's plain question with a picture. */
export function question<const File extends string>({ file, title, line, drawing, refuse, accept }: Question<File>) {
  return screen(file, { fill: 'mask' }, [
    middle(
      moq.behind,
      panel(paper, [
        drawn(`img_about_${file.toLowerCase()}`, thing, `<g transform="translate(560 250) scale(1.2)">${drawing}</g>`),
        text(line, { name: 'description', x: 560, y: 492, width: 940, lines: 3, align: 'middle', style: '中号文字' }),
        row({ x: 60, y: 608, width: 1000, height: 120, gap: 48, along: 'middle' }, [
          // The labels' names are their first texts; the code sets both answers.
          button(refuse, { name: 'frame_1171279215', labelName: '确定退出', width: 420, kind: 'second' }),
          button(accept, { name: 'frame_1171278700', labelName: '继续测试', width: 420 }),
        ]),
      ]),
      // The plank is long enough for any question that the code sets, and keeps clear of the paws.
      titlePlank(title, { name: 'title', middle: 1170, y: paper.y, width: 620 }),
      moq.paws,
    ),
  ])
}
