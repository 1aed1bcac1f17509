import { actor, block, colors, oval, picture, place, reeds, shape, stroke } from '../art'
import { feet, storyPage } from './parts/storyPage'

/** The page for loading errors: planks of the jetty are missing, and a button tries again. */
export const loadFailed = storyPage('loadFailed', {
  background: 'jettyBroken',
  title: '哎呀',
  words: '网络异常，请稍后重试!!!',
  act: '重试',
  story: actor('moq', -330, feet, 640, { motion: 'think', moment: 0.5 }) + picture('toolbox', -640, feet - 66, 190),
})

/** The page for something that opens later: Moq is still building the way. */
export const notYet = storyPage('notYet', {
  background: 'jettyBroken',
  title: '正在搭建',
  words: '这里很快就能来玩啦！',
  more: '/rank_stage',
  act: '回去',
  story: actor('moq', -330, feet, 640, { motion: 'point', moment: 0.5 }) + picture('toolbox', -640, feet - 66, 190),
})

/** The page for an unknown address: a signpost without a text. */
export const unknownPage = storyPage('unknownPage', {
  background: 'jettyAutumn',
  title: '错误',
  words: '页面不存在',
  act: '回首页',
  story:
    place(420, feet, signpost()) +
    actor('moq', -330, feet, 640, { motion: 'think', moment: 0.5 }) +
    picture('world-map', -640, feet - 70, 200, -8) +
    place(700, 1250, reeds(0, 0, 300)),
})

function signpost() {
  const arm = (y: number, mirrored: boolean) =>
    place(
      0,
      y,
      shape(
        'M-150 -42 H110 Q122 -42 130 -34 L164 2 L130 38 Q122 46 110 46 H-150 Q-166 46 -166 30 V-26 Q-166 -42 -150 -42 Z',
        colors.brown,
      ) +
        shape(
          'M-150 -48 H110 Q122 -48 130 -40 L164 -4 L130 30 Q122 36 110 36 H-150 Q-166 36 -166 20 V-32 Q-166 -48 -150 -48 Z',
          colors.wood,
        ) +
        stroke('M-120 -30 H60', colors.woodLight, 8),
      { mirrored },
    )
  return (
    oval(0, 0, 90, 16, colors.text, 0.25) +
    block({ x: -22, y: -370, width: 44, height: 372 }, colors.woodDark, 10) +
    block({ x: -22, y: -370, width: 14, height: 360 }, '#A9662F', 7) +
    arm(-300, false) +
    arm(-186, true)
  )
}
