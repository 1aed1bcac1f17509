import { gem } from '../../art'
import { art, frame } from '../../kit'

const size = { width: 66, height: 66 }

/** A gift on a stone, which shows what a lesson brings. */
export const giftStone = (x: number, y: number) =>
  frame({ x, y, ...size }, [art('img_stone', { x: 0, y: 0, ...size }, gem(33, 33, 62))])
