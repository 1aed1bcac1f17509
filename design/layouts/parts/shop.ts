import { awning, coin, gem, type Svg, shop, shopCounter } from '../../art'
import { backdrop, box, checkMark, type DrawnNode, drawn, frame, paperCard, row, text, widest } from '../../kit'

/** The height of the counter, on which products stand. */
export const counter = 1036
export const shopFront = backdrop('shopFront', width => shop(width) + shopCounter(width, counter - 14))

/** An awning as over the shops, for a page with another background; it is as wide as the widest screen. */
export const awningOver = () => {
  const part = { x: 0, y: 0, width: widest, height: 186 }
  return frame({ ...part, x: (2208 - widest) / 2 }, [drawn('img_awning', part, awning(widest, 0))])
}

/** How many gems or coins the child has, in the upper right corner. */
export function purse<const Name extends string>(money: 'gem' | 'coin', name: Name, right = 2160) {
  const size = { width: 250, height: 84 }
  const thing: Svg = money === 'gem' ? gem(46, 40, 78) : coin(46, 40, 74)
  return frame({ x: right - size.width, y: 50, ...size }, [
    box({ ...size, height: 78, radius: 39, fill: 'brown', lip: { height: 6, color: 'woodDark' } }),
    drawn(`img_purse_${money}`, { x: 0, y: 0, width: 92, height: 84 }, thing),
    text('860', { name, x: 160, y: 39, width: 150, align: 'middle', style: '小标题_粗', color: 'label' }),
  ])
}

/** The price of a product, with its right end at `right`. */
export function price<const Name extends string, const Cost extends string>(
  name: Name,
  cost: Cost,
  right: number,
  y: number,
): DrawnNode<Name | `${Cost}: text`> {
  return row({ name, x: right - 240, y: y - 36, width: 240, height: 72, gap: 4, along: 'end' }, [
    drawn('img_price_gem', { x: 0, y: 0, width: 66, height: 72 }, gem(33, 36, 60)),
    text('300', { name: cost, width: 160, hug: true, style: '小标题_粗' }),
  ])
}

/** The switch for music in any order, beside the title of pages about music. */
export const randomMode = () =>
  paperCard({ name: 'frame_1171276470', x: 1332, y: 40, width: 264, height: 112 }, [
    frame({ x: 24, y: 23, width: 52, height: 52 }, [checkMark('random', 52)]),
    text('随机模式', { x: 92, y: 48, style: '小号文字_粗' }),
  ])
