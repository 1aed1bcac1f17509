import {
  appIcon,
  block,
  buttonFace,
  buttonHeight,
  type buttonPaints,
  canvasHeight,
  checkMark,
  colors,
  cropped,
  disc,
  drum,
  lanternStage,
  lessonScenes,
  lock,
  logo,
  moleHoleParts,
  moleMeadow,
  oldBoat,
  picture,
  place,
  portrait,
  prize,
  prizeStar,
  roundButton,
  type SignName,
  type StarFill,
  sceneWidth,
  sign,
  star,
  stroke,
  sunrise,
  turnTablet,
} from './art'
import { type Picture, spare, wallpapers, widest } from './kit'
import { moleProps } from './moleProps'

/** The picture in a toast, for those who can't read yet. */
const toast = (name: string, thing: string): Picture => ({
  path: `assets/x/images/toasts/${name}.png`,
  width: 96,
  height: 96,
  svg: picture(thing, 48, 48, 96),
})

const starPicture = (name: string, fill: StarFill) => spare(name, 72, 72, star(36, 35, 64, fill))

const face = (name: string, width: number, kind: keyof typeof buttonPaints): Picture => ({
  path: `assets/x/images/common/${name}.png`,
  width,
  height: buttonHeight(width),
  svg: buttonFace(width, kind),
})

/** The faces of buttons for which the code only has a label. */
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
      spare(`image_check_${shape}_${tone}_${checked ? 'checked' : 'uncheck'}`, 72, 72, checkMark(shape, tone, checked)),
    ),
  ),
)

/** The buttons with which a child says whether it knows a word. */
const judgement = (count: number, face: string, fill: string): Picture => ({
  path: `assets/x/games/beat_words/item-${count}.png`,
  width: 400,
  height: 330,
  svg:
    block({ x: 6, y: 24, width: 388, height: 300 }, colors.tanLip, 64) +
    block({ x: 6, y: 6, width: 388, height: 300 }, fill, 64) +
    picture(face, 200, 116, 180),
})

/** The background of the very first picture, in half of the pixels: a tablet has to unpack it before it can show anything. */
const behindLogo = (tone: 'brown' | 'blue'): Picture => {
  const scale = 0.7
  return {
    path: `assets/x/images/splash/bg-${tone}.webp`,
    width: widest * scale,
    height: Math.round(1242 * scale),
    svg: place(0, 0, sunrise(widest, tone), { scale }),
  }
}

const rhythmStage = (name: string, lanterns: number): Picture => ({
  path: `assets/x/games/beat_words/bg-${name}.webp`,
  width: widest,
  height: canvasHeight,
  svg: lanternStage(widest, lanterns),
})

/** A round paper with the picture of a prop. */
const paperRound = (drawing: string) =>
  disc(70, 80, 70, colors.tanLip) + disc(70, 70, 70, colors.paper) + picture(drawing, 70, 70, 96)

const answerMark = (name: string, signName: SignName, color: string): Picture => ({
  path: `assets/x/images/${name}.webp`,
  width: 96,
  height: 102,
  svg:
    disc(48, 54, 48, colors.tanLip) +
    disc(48, 48, 48, colors.label) +
    disc(48, 48, 38, color) +
    sign(signName, 48, 48, 62),
})

/** The medals of lessons and their stars, in gold, silver and copper. */
const ranked = Object.entries({ gold: 'gold', silver: 'silver', copper: 'bronze' } as const).flatMap(
  ([rank, metal]): Picture[] => [
    { path: `assets/kiv/flr/images/medal_${rank}.png`, width: 360, height: 360, svg: prize(180, 172, 340, metal) },
    { path: `assets/kiv/flr/images/star_${rank}.png`, width: 120, height: 120, svg: prizeStar(60, 58, 110, metal) },
  ],
)

/** The pictures that the app loads by their path, or that many layouts show. Those of a single layout are drawn there. */
export const pictures: readonly Picture[] = [
  spare('btn_back', 150, 150, roundButton('back', 75, 75)),
  spare('btn_return', 150, 150, roundButton('back', 75, 75)),

  spare('img_renew', 96, 96, roundButton('repeat', 48, 46, { size: 84 })),

  toast('notice', 'bell'),
  toast('networkLost', 'broken-chain'),
  toast('networkBack', 'link'),

  starPicture('img_star1', 'full'),
  starPicture('img_star2', 'empty'),
  starPicture('img_star3', 'empty'),
  starPicture('img_star4', 'half'),
  // The icon in the browser's tab, and among the tablet's apps.
  {
    path: 'assets/icon.png',
    width: 192,
    height: 192,
    svg: cropped({ x: 0, y: 0, width: 192, height: 192 }, 48, place(0, 0, appIcon(), { scale: 192 / 512 })),
  },
  { path: 'assets/icon-512.png', width: 512, height: 512, svg: appIcon() },

  ...buttonFaces,
  ...checkBoxes,

  ...wallpapers,

  ...ranked,
  { path: 'assets/kiv/flr/halfstar.png', width: 160, height: 160, svg: star(80, 80, 130, 'half') },

  // The start screen, before the app opens.
  behindLogo('brown'),
  behindLogo('blue'),
  { path: 'assets/x/images/splash/moq.webp', width: 1040, height: 1242, svg: logo(1) },
  { path: 'assets/x/images/splash/turn.webp', width: 1000, height: 1000, svg: turnTablet() },
  // For public/too-old.html.
  { path: 'assets/x/images/splash/old-boat.webp', width: widest, height: 1242, svg: oldBoat(widest) },

  // These come with the app, so that a lesson has a background even if others can't be loaded.
  ...(['review', 'test', 'word', 'amusement_park_poster'] as const).map(name => ({
    path: `assets/x/courses/scenes/${name}.webp`,
    width: sceneWidth,
    height: canvasHeight,
    svg: lessonScenes[name](sceneWidth),
  })),

  // The tick for words that were found on a photo.
  {
    path: 'assets/x/images/right.png',
    width: 100,
    height: 100,
    svg: stroke('M18 54 L40 76 L82 26', colors.lime, 20),
  },

  spare('img_lock', 150, 150, lock(75, 75, 150)),

  // Pictures for speaking and answering.
  {
    path: 'assets/x/images/mic.png',
    width: 192,
    height: 192,
    svg: roundButton('microphone', 96, 96, { size: 174, kind: 'main' }),
  },
  { path: 'assets/x/images/img-replay.png', width: 132, height: 132, svg: roundButton('speaker', 66, 66) },
  answerMark('correct', 'check', colors.lime),
  answerMark('incorrect', 'close', colors.red),
  { path: 'assets/x/images/star-won.png', width: 330, height: 330, svg: star(165, 160, 310) },
  { path: 'assets/x/images/star-missing.png', width: 330, height: 330, svg: star(165, 160, 310, 'empty') },
  {
    path: 'assets/x/images/here.png',
    width: 110,
    height: 110,
    svg: picture('backhand-index-pointing-down', 55, 55, 110),
  },
  { path: 'assets/x/images/gu.png', width: 180, height: 180, svg: picture('drum', 90, 90, 180) },
  { path: 'assets/x/images/pencil.png', width: 260, height: 260, svg: picture('pencil', 130, 130, 260) },
  // Pictures of the rhythm game.
  ...[1, 2].map(count => ({
    path: `assets/x/games/beat_words/img-${count}.png`,
    width: 600,
    height: 310,
    svg: drum(300, 90, { alone: count === 2 }),
  })),
  judgement(1, 'thinking-face', '#F6D9C0'),
  judgement(2, 'smiling-face-with-sunglasses', '#DCEFB4'),
  rhythmStage('normal', 5),
  rhythmStage('rhythm', 0),
  // Pictures of the moles' game.
  { path: 'assets/x/games/whack_a_mole/meadow.webp', width: widest, height: canvasHeight, svg: moleMeadow(widest) },
  ...[moleHoleParts.back, moleHoleParts.front].map((hole, index) => ({
    path: `assets/x/games/whack_a_mole/hole-${index + 1}.png`,
    width: 400,
    height: 150,
    svg: place(200, 66, hole, { scale: 1.06 }),
  })),
  ...moleProps.flatMap(({ icon, drawing }) =>
    icon ? { path: `assets/x/games/whack_a_mole/${icon}.png`, width: 140, height: 150, svg: paperRound(drawing) } : [],
  ),
  // The pictures of a child that hasn't chosen one: a girl, or a boy.
  ...(['girl', 'jim'] as const).map((child, index) => ({
    path: `assets/x/images/head-${index + 1}.png`,
    width: 300,
    height: 300,
    svg: portrait(child, 300),
  })),
]
