import { oval, picture } from '../art'
import { box, component, drawn, text } from '../kit'

const drawing = { x: 190, y: 0, width: 260, height: 240 }

/** Stands in the middle of a list that has nothing to show yet. */
export default component('emptyPlace', { width: 640, height: 330 }, [
  drawn('img_empty_basket', drawing, oval(320, 216, 110, 14, '#5B2B19', 0.16) + picture('basket', 320, 116, 220)),
  // Lists stand before anything, also before the child's wallpaper.
  box({ y: 250, width: 640, height: 76, radius: 38, fill: 'paper' }),
  text('这里还是空的', {
    name: 'words',
    x: 320,
    y: 286,
    width: 640,
    align: 'middle',
    style: '中号文字',
    color: 'textSoft',
  }),
])
