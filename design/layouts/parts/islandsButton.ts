import { disc } from '../../art'
import { art, frame, living, roundButton } from '../../kit'

/** The button back to the islands, in the upper left corner. It draws attention until the child has been there. */
export const islandsButton = (x = 256) =>
  frame({ x: x - 72, y: 20, width: 144, height: 144 }, [
    living('calls', art('btn_daohang', { x: 0, y: 0, width: 144, height: 144 }, disc(72, 72, 70, '#FFF6DC', 0.75))),
    roundButton('island', 72, 72, { name: 'frame_1171279277' }),
  ])
