import {
  actor,
  block,
  type Color,
  colors,
  disc,
  farm,
  flag,
  type PictureName,
  picture,
  place,
  type Svg,
  telephone,
  view,
} from '../../art'
import { type Picture, spare } from '../../kit'

type Scene = (width: number, height: number) => Svg

const ground = (width: number, height: number, color: Color, light: Color): Svg =>
  block({ x: 0, y: 0, width, height }, color) + disc(width / 2, height * 0.54, height * 0.46, light)

/** A word card `tall` high, its foot at x, y. */
const wordCard = (x: number, y: number, tall: number, thing: PictureName, color: string, turn = 0): Svg =>
  place(
    x,
    y,
    block({ x: -80, y: -194, width: 160, height: 200 }, colors.tanLip, 24) +
      block({ x: -80, y: -200, width: 160, height: 196 }, colors.paper, 24) +
      block({ x: -68, y: -188, width: 136, height: 172 }, color, 16) +
      picture(thing, 0, -102, 112),
    { scale: tall / 200, turn },
  )

const glass = { x: 41, y: 71, width: 518, height: 950 }
const ringing =
  telephone() +
  `<clipPath id="glass">${block(glass, '#000', 66)}</clipPath><g clip-path="url(#glass)">` +
  place(glass.x, glass.y, view(farm, glass.height, 1.1, 0.55, 0.9)) +
  actor('jim', 300, 1120, 760, { motion: 'speakHappy', moment: 0.4 }) +
  '</g>'

/** The pictures of an adventure's four parts: Jim's call with new words, the story, the review and the quiz. */
const scenes: Record<'words' | 'story' | 'review' | 'quiz', Scene> = {
  words: (w, h) =>
    ground(w, h, '#C8E4DC', '#DDF0EA') +
    wordCard(w * 0.78, h * 0.93, h * 0.48, 'balloon', '#FBE0A8', 5) +
    place(w * 0.36 - h * 0.24, h * 0.05, ringing, { scale: (h * 0.9) / 1130 }),
  story: (w, h) =>
    view(farm, h, 1.5, 0.44, 0.8) +
    actor('moq', w * 0.36, h * 0.95, h * 0.68, { motion: 'speakHappy', moment: 0.4 }) +
    picture('duck', w * 0.74, h * 0.8, h * 0.29),
  review: (w, h) =>
    ground(w, h, '#F7DDB8', '#FBEBD0') +
    wordCard(w / 2 - h * 0.32, h * 0.86, h * 0.52, 'balloon', '#FBE0A8', -9) +
    wordCard(w / 2 + h * 0.32, h * 0.86, h * 0.52, 'teddy-bear', '#DDEFC8', 9) +
    wordCard(w / 2, h * 0.93, h * 0.62, 'kite', '#CDE6EE'),
  quiz: (w, h) =>
    ground(w, h, '#CBDDF0', '#DFEBF7') +
    actor('jim', w * 0.34, h, h * 0.84, { motion: 'think', moment: 0.5 }) +
    place(w * 0.62, h * 0.94, flag(0, 0), { scale: h / 200 }),
}

/**
 * These pictures for windows of one size. Their names are "img_part_story" and so on, or have another word in place of
 * "part".
 */
export const partPictures = (name: string, width: number, height: number): Picture[] =>
  Object.entries(scenes).map(([part, draw]) => spare(`img_${name}_${part}`, width, height, draw(width, height)))
