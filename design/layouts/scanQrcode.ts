import { box, frame, middle, overEdge, panel, screen, text, titlePlank } from '../kit'

const paper = { x: 574, y: 300, width: 1060, height: 820 }
const moq = overEdge('moq', 760, paper.y, 380, 'nod')

/** A QR code for a parent's phone, with a text above it and one below. */
export default screen('scanQrcode', { fill: 'mask' }, [
  middle(
    moq.behind,
    panel(paper, [
      box({ x: 270, y: 100, width: 520, height: 520, radius: 48, fill: 'label' }),
      frame({ name: 'comp_qrcode', x: 300, y: 130, width: 460, height: 460 }),
      text('及时了解孩子的学习情况', {
        name: 'title_2',
        x: 530,
        y: 694,
        width: 700,
        lines: 2,
        align: 'middle',
        style: '小标题_粗',
      }),
    ]),
    titlePlank('扫码添加', { name: 'title_1', middle: 1290, y: 300, width: 620 }),
    moq.paws,
  ),
])
