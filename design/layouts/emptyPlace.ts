import { actor, oval, picture } from '../art'
import { box, component, drawn, text } from '../kit'

const feet = 400

/** The middle of a list that has nothing to show yet: Moq with his basket, who says what will come. */
export default component('emptyPlace', { width: 640, height: 530 }, [
  drawn(
    'img_empty_basket',
    { x: 60, y: 0, width: 520, height: 430 },
    oval(450, feet - 2, 96, 13, '#5B2B19', 0.16) +
      picture('basket', 450, feet - 86, 190) +
      actor('moq', 250, feet, 370, { motion: 'point', moment: 0.5 }),
  ),
  // A strip of paper keeps the text readable, as lists are on any ground, also on the child's wallpaper.
  box({ y: 444, width: 640, height: 76, radius: 38, fill: 'paper' }),
  text('这里还是空的', {
    name: 'words',
    x: 320,
    y: 480,
    width: 610,
    align: 'middle',
    style: '中号文字',
    color: 'textSoft',
  }),
])
