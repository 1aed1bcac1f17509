import {
  block,
  brokenJetty,
  buttonFace,
  buttonHeight,
  type buttonPaints,
  canvasHeight,
  checkMark,
  colors,
  covers,
  cropped,
  farBank,
  jetty,
  lessonScenes,
  lock,
  logo,
  meadow,
  medal,
  nearBank,
  peeking,
  picture,
  place,
  riverside,
  roundButton,
  type Season,
  type StarFill,
  type Svg,
  sceneWidth,
  sea,
  star,
  stroke,
  sunrise,
  welcome,
} from './art'
import { type Picture, riverbank, widest } from './kit'

const figma = (name: string, width: number, height: number, svg: Svg): Picture => ({
  path: `assets/x/images/figmas/${name}.png`,
  width,
  height,
  svg,
})

/** What stands behind a whole page. Its sides are only seen on long displays. */
const background = (name: string, draw: (width: number) => Svg): Picture => ({
  path: `assets/x/images/bg/${name}.webp`,
  width: widest,
  height: 1242,
  svg: draw(widest),
})

/** What a toast is about, for those who can't read yet. */
const toast = (name: string, thing: string): Picture => ({
  path: `assets/x/images/toasts/${name}.png`,
  width: 96,
  height: 96,
  svg: picture(thing, 48, 48, 96),
})

/** The home page's river: its far side is shown out of focus, the near one lies sharp before it. */
const river = (name: string, season: Season) => [
  background(name, width => farBank(width, season, 830, false)),
  figma(`img_bank_${name}`, riverbank.width, riverbank.height, place(0, -riverbank.y, nearBank(widest, season))),
]
const starPicture = (name: string, fill: StarFill) => figma(name, 72, 72, star(36, 35, 64, fill))

const face = (name: string, width: number, kind: keyof typeof buttonPaints): Picture => ({
  path: `assets/x/images/common/${name}.png`,
  width,
  height: buttonHeight(width),
  svg: buttonFace(width, kind),
})

/** Buttons that bring only their label. */
const buttonFaces = [
  face('little', 310, 'main'),
  face('short', 480, 'main'),
  face('medium', 658, 'main'),
  face('long', 900, 'main'),
  face('big', 560, 'main'),
  face('littleNone', 310, 'quiet'),
]

const checkBoxes = [true, false].flatMap(checked =>
  (['rect', 'cycle'] as const).flatMap(shape =>
    (['brown', 'qswz'] as const).map(tone =>
      figma(`image_check_${shape}_${tone}_${checked ? 'checked' : 'uncheck'}`, 72, 72, checkMark(shape, tone, checked)),
    ),
  ),
)

/** Moq looks out of a round window. */
function appIcon(): Svg {
  const { behind } = peeking('moq', 96, 176, 240, { motion: 'nod', moment: 0 })
  return cropped(
    { x: 0, y: 0, width: 192, height: 192 },
    48,
    block({ x: 0, y: 0, width: 192, height: 192 }, '#BFE6F2') + behind,
  )
}

/** The first place in gold, the second in silver, all others in copper. */
const metals = {
  gold: [],
  silver: ['#D9D2C4', '#F3EEE2', '#A89880'],
  copper: ['#E6A56B', '#F6CBA0', '#B36A34'],
} as const
const golden = { face: /#FFC62B|#FAA61F/g, light: /#FFD64D|#FFF3C4/g, under: /#E8930C|#C9560A/g }
const ranked = (name: string, svg: Svg): Picture[] =>
  Object.entries(metals).map(([metal, [face, light, under]]) => ({
    path: `assets/kiv/flr/images/${name}_${metal}.png`,
    width: 360,
    height: 360,
    svg: face ? svg.replace(golden.face, face).replace(golden.light, light).replace(golden.under, under) : svg,
  }))

/** What the app asks for by path, whichever layout shows it. */
export const pictures: readonly Picture[] = [
  figma('btn_back', 150, 150, roundButton('back', 75, 75)),
  figma('btn_return', 150, 150, roundButton('back', 75, 75)),
  figma('btn_tcgb', 150, 150, roundButton('close', 75, 75)),
  figma('btn_jbqh_l', 132, 132, roundButton('back', 66, 66)),
  figma('btn_jbqh_r', 132, 132, roundButton('forward', 66, 66)),

  toast('notice', 'bell'),
  toast('networkLost', 'broken-chain'),
  toast('networkBack', 'link'),

  // One season for each band of levels.
  ...river('jqqm', 'spring'),
  ...river('jqyj', 'summer'),
  ...river('jqrj', 'autumn'),
  ...river('jqsj', 'winter'),

  starPicture('img_star1', 'full'),
  starPicture('img_star2', 'empty'),
  starPicture('img_star3', 'empty'),
  starPicture('img_star4', 'half'),
  { path: 'assets/icon.png', width: 192, height: 192, svg: appIcon() },

  ...buttonFaces,
  ...checkBoxes,

  // The account's forms stand on the meadow, the new child's questions on the jetty.
  background('meadow', meadow),
  background('jetty', width => riverside(width, 'summer', 918) + jetty(width, 900)),
  background('jettyAutumn', width => riverside(width, 'autumn', 918) + jetty(width, 900)),
  background('jettyBroken', width => riverside(width, 'summer', 918) + brokenJetty(width, 900)),
  background('welcome', welcome),
  background('sea', sea),

  ...ranked('medal', medal(180, 150, 270, star(0, 0, 116))),
  ...ranked('star', star(180, 176, 340)),
  { path: 'assets/kiv/flr/halfstar.png', width: 160, height: 160, svg: star(80, 80, 130, 'half') },

  // Before the app opens.
  { path: 'assets/x/images/splash/bg-brown.webp', width: widest, height: 1242, svg: sunrise(widest, 'brown') },
  { path: 'assets/x/images/splash/bg-blue.webp', width: widest, height: 1242, svg: sunrise(widest, 'blue') },
  { path: 'assets/x/images/splash/moq.webp', width: 1040, height: 1242, svg: logo(1) },

  // A lesson has these at hand whatever else is missing.
  ...(['review', 'test', 'word', 'amusement_park_poster'] as const).map(name => ({
    path: `assets/x/courses/scenes/${name}.webp`,
    width: sceneWidth,
    height: canvasHeight,
    svg: lessonScenes[name](sceneWidth),
  })),

  // Ticks off the words that were found on a photo.
  {
    path: 'assets/x/images/right.png',
    width: 100,
    height: 100,
    svg: stroke('M18 54 L40 76 L82 26', colors.lime, 20),
  },

  // Stands where a cover is still on its way.
  figma('img_boy', 432, 344, covers.kite(432, 344)),
  figma('img_lock', 150, 150, lock(75, 75, 150)),
]
