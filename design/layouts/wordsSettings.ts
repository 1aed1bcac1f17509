/*
 * Shows a sheet with three choices at the right and a check button above it; each entry of
 * `choices` becomes one tile, placed by its position in the list.
 */
import { picture } from '../art'
import { box, drawn, frame, panel, right, roundButton, screen, signPicture, text } from '../kit'

const paper = { x: 1240, y: 190, width: 920, height: 470 }
const choices = [
  { node: 'frame_1171279094', label: '学习设置', shown: signPicture('gear', 128, 115, 140, 'brown') },
  { node: 'frame_1171279447', label: '启蒙岛', shown: thing('castle') },
  { node: 'frame_1171278726', label: '活动', shown: thing('party-popper') },
] as const

/** The settings of the words home. */
export default screen('settingStage', { fill: 'mask' }, [
  right(
    // A tap beside the sheet closes it, a tap on it doesn't.
    panel({ name: 'frame_1171278486', ...paper }, choices.map(choice)),
    frame({ x: 2032, y: 26, width: 132, height: 132 }, [roundButton('check', 66, 66, { kind: 'main' })]),
  ),
])

function thing(name: string) {
  // The box is centred on (128, 115), the point where the picture is drawn: 53 + 75 and 40 + 75.
  const part = { x: 53, y: 40, width: 150, height: 150 }
  return drawn(`img_setting_${name.replaceAll('-', '_')}`, part, picture(name, 128, 115, 150))
}

function choice({ node, label, shown }: (typeof choices)[number], index: number) {
  // Tiles start at 52, 332 and 612, and the last ends at 868, 52 before the panel's edge. A fourth
  // would need a wider `paper`.
  const size = { width: 256, height: 330 }
  return frame({ name: node, x: 52 + index * 280, y: 60, ...size }, [
    box({ ...size, height: size.height - 14, radius: 48, fill: '#FCE5B8', lip: { height: 14, color: 'tanLip' } }),
    shown,
    text(label, { x: 128, y: 256, align: 'middle', style: '小标题_粗' }),
  ])
}
