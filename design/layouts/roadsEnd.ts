import { actor, picture, star } from '../art'
import { box, button, drawn, middle, row, screen, text, titlePlank } from '../kit'

const stars = [
  [838, 214, 96, -14],
  [1370, 214, 96, 14],
  [716, 96, 64, -24],
  [1492, 96, 64, 24],
] as const

const learnt = { x: 684, y: 850, width: 840, height: 132 }

/** The page after the very last course, with all friends. */
export const roadsEnd = screen('roadsEnd', { background: 'celebration' }, [
  middle(
    drawn(
      'img_last_stars',
      { x: 660, y: 40, width: 888, height: 260 },
      stars.map(([x, y, size, turn]) => star(x, y, size, 'full', turn)).join(''),
    ),
    drawn('img_last_trophy', { x: 854, y: 120, width: 500, height: 500 }, picture('trophy', 1104, 370, 480)),
    drawn(
      'img_moq_at_the_end',
      { x: 440, y: 360, width: 440, height: 700 },
      actor('moq', 650, 1016, 600, { motion: 'cheer', moment: 0.5 }),
    ),
    drawn(
      'img_fox_at_the_end',
      { x: 1328, y: 360, width: 440, height: 700 },
      actor('fox', 1558, 1016, 600, { motion: 'cheer', moment: 0.5, mirrored: true }),
    ),
    drawn(
      'img_rabbit_at_the_end',
      { x: 270, y: 560, width: 300, height: 570 },
      actor('rabbit', 420, 1096, 430, { motion: 'cheer', moment: 0.4 }),
    ),
    drawn(
      'img_girl_at_the_end',
      { x: 1638, y: 560, width: 300, height: 570 },
      actor('girl', 1788, 1096, 430, { motion: 'cheer', moment: 0.4, mirrored: true }),
    ),
    box({ ...learnt, radius: 48, fill: 'paper', lip: { height: 12, color: 'tanLip' } }),
    row({ ...learnt, gap: 24, along: 'middle' }, [
      text('学会了', { hug: true, style: '小标题_粗' }),
      text('941', { name: 'words', width: 200, hug: true, style: '中标题_粗', color: 'caramelDark' }),
      text('个单词', { hug: true, style: '小标题_粗' }),
      text('264', { name: 'sentences', width: 200, hug: true, style: '中标题_粗', color: 'caramelDark' }),
      text('个句子', { hug: true, style: '小标题_粗' }),
    ]),
    titlePlank('最后一课学完啦！', { middle: 1104, y: 790, width: 860 }),
    button('接着玩', { name: 'go_on', x: 864, y: 1056, width: 480 }),
  ),
])
