import { button, middle, overEdge, panel, row, screen, text, titlePlank } from '../kit'

const paper = { x: 544, y: 402, width: 1120, height: 590 }
const fox = overEdge('fox', 732, paper.y, 410, 'speak')

/** The app's plain question, with one or two answers. The fox asks it, since Moq is often on the page below. */
export default screen('tipsDialog', { fill: 'mask' }, [
  middle(
    fox.behind,
    panel(paper, [
      text('请先完成手机号码绑定，才能使用此功能哦!', {
        name: 'description',
        x: 560,
        y: 222,
        width: 920,
        lines: 4,
        align: 'middle',
        style: '大号文字',
      }),
      row({ x: 60, y: 404, width: 1000, height: 120, gap: 48, along: 'middle' }, [
        // The labels' names are their first texts; the code sets both answers.
        button('放弃', { name: 'frame_1171279215', labelName: '确定退出', width: 420, kind: 'second' }),
        button('绑定手机号', { name: 'frame_1171278700', labelName: '继续测试', width: 420 }),
      ]),
    ]),
    // The plank is long enough for any question that the code sets, and keeps clear of the paws.
    titlePlank('温馨提示', { name: 'title', middle: 1234, y: paper.y, width: 720, style: '中标题_粗' }),
    fox.paws,
  ),
])
