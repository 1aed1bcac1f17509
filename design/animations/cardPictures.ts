import { box, type ColorName } from '../kit'
import { animatedComponent, pictureFrame } from './kit'

const card = (fill: ColorName, lip: ColorName) => [
  box({ x: 10, y: 6, width: 300, height: 230, radius: 48, fill, lip: { height: 14, color: lip } }),
  pictureFrame('card_image', 60, 21, 200, 200, 32),
]

/** The picture of a task, on a card of one of three colours. */
export default animatedComponent(
  { width: 320, height: 260 },
  { blue: card('#BFE3EA', 'gemDark'), green: card('#CFE8C2', 'greenLip'), purple: card('#E4D3EC', '#8A6BA6') },
)
