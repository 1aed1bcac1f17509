import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import subsetFont from 'subset-font'
import {
  actor,
  block,
  bunting,
  cloud,
  colors,
  cropped,
  disc,
  flower,
  lantern,
  market,
  meadow,
  picture,
  place,
  plank,
  portrait,
  ripples,
  riverside,
  type Svg,
  scatter,
  sky,
  stroke,
  svgDocument,
  view,
} from '../../design/art'
import { cutOut } from './making'
import type { Recipe } from './Shelf'

const width = 788
const height = 924
const middle = width / 2

interface Poster {
  /** The title, in the show font. */
  title: string
  /** The words on a plank below the scene. */
  words: string
  scene(): Svg
}

/** The string of something that hangs. */
const string = (x: number, to: number): Svg => stroke(`M${x} -10 V${to}`, '#7A4A35', 7)
const hung = (x: number, y: number, size: number, glow?: string): Svg => string(x, y + 10) + lantern(x, y, size, glow)

const firework = (x: number, y: number, scale: number, color: string): Svg => {
  const rays = Array.from({ length: 12 }, (_, index) => {
    const reach = index % 2 ? -74 : -92
    return place(0, 0, stroke(`M0 -30 V${reach}`, color, 12) + disc(0, reach - 25, 8, colors.yellow), {
      turn: index * 30,
    })
  })
  return place(x, y, rays.join(''), { scale })
}

const party = (): Svg =>
  place(-760, -250, meadow(2208), { scale: 1.02 }) +
  block({ x: 0, y: 806, width, height: 200 }, '#7BB84A') +
  [60, 730].map((x, index) => flower(x, 860 + index * 16, 64)).join('')

/** The pictures of campaigns and greetings: upright, with the words in them. */
const posters: Record<string, Poster> = {
  'seven-days': {
    title: 'Seven Days',
    words: '连学7天，领海盗拼图',
    scene: () =>
      party() +
      picture('balloon', 96, 260, 150, -10) +
      picture('balloon', 690, 250, 170, 10) +
      picture('puzzle-piece', 610, 400, 170, 12) +
      actor('moqPirate', 290, 826, 500, { motion: 'cheer', moment: 0.5 }) +
      actor('fox', 600, 812, 330, { motion: 'cheer', moment: 0.5, mirrored: true }),
  },
  week: {
    title: 'My Week',
    words: '看看这周学会了什么',
    scene: () =>
      party() +
      bunting(-20, 190, 828, 40) +
      picture('framed-picture', 600, 430, 230, 6) +
      actor('moq', 270, 820, 480, { motion: 'speakHappy', moment: 0.4 }) +
      actor('girl', 580, 812, 350, { motion: 'cheer', moment: 0.5, mirrored: true }),
  },
  talk: {
    title: 'Come and Talk',
    words: '免费和老师聊一节课',
    scene: () =>
      `<g transform="translate(-460 0)">${view(market, height, 1.12, 0, 0.7)}</g>` +
      actor('teacher', 214, 846, 560, { motion: 'speakHappy', moment: 0.4 }) +
      actor('jim', 470, 850, 400, { motion: 'speak', moment: 0.5, mirrored: true }) +
      actor('fox', 664, 850, 390, { motion: 'cheer', moment: 0.5, mirrored: true }) +
      block({ x: 0, y: 846, width, height: 100 }, '#DDB67C'),
  },
  moon: {
    title: 'Moon Festival',
    words: '中秋快乐',
    scene() {
      const next = scatter(9)
      const stars = Array.from({ length: 30 }, () => disc(next() * width, next() * 430, 3 + next() * 4, '#FFF1C4'))
      return (
        sky(width, '#35406F', '#F0A988', 'moon') +
        stars.join('') +
        disc(middle, 390, 262, '#FFE9AE', 0.22) +
        disc(middle, 390, 214, '#FFF0C4') +
        disc(300, 330, 34, '#F7DFA0') +
        disc(480, 470, 46, '#F7DFA0') +
        disc(500, 290, 24, '#F7DFA0') +
        cloud(90, 440, 220, '#8A7AA0', 0.8) +
        cloud(720, 350, 200, '#8A7AA0', 0.8) +
        hung(96, 150, 150) +
        hung(692, 150, 150, '#F98F3C') +
        block({ x: 0, y: 640, width, height: 300 }, '#4D6C93') +
        ripples(width, 660, 760, '#8FA7BF', 5) +
        block({ x: 0, y: 758, width, height: 180 }, '#C98B52') +
        block({ x: 0, y: 758, width, height: 14 }, '#E1A76B') +
        actor('moq', 262, 806, 470, { motion: 'speakHappy', moment: 0.4 }) +
        actor('rabbit', 560, 806, 400, { motion: 'cheer', moment: 0.5, mirrored: true }) +
        picture('moon-cake', 408, 760, 112)
      )
    },
  },
  'new-year': {
    title: 'Happy New Year',
    words: '新年快乐',
    scene: () =>
      place(-620, -130, riverside(2208, 'winter'), { scale: 0.98 }) +
      block({ x: 0, y: 740, width, height: 200 }, '#F1F7F7') +
      hung(104, 150, 190, '#E5482F') +
      hung(684, 150, 190, '#E5482F') +
      firework(262, 256, 0.72, '#F2A93B') +
      firework(520, 272, 0.86, '#E5582F') +
      firework(middle, 340, 0.6, '#5FA99C') +
      actor('girl', 232, 806, 430, { motion: 'cheer', moment: 0.5 }) +
      actor('moq', 540, 810, 470, { motion: 'cheer', moment: 0.5, mirrored: true }) +
      picture('red-envelope', 388, 726, 130, -8),
  },
  children: {
    title: "Children's Day",
    words: '六一快乐',
    scene: () =>
      party() +
      bunting(-20, 190, 828, 40) +
      picture('kite', 150, 360, 170, -10) +
      picture('balloon', 660, 370, 160, 8) +
      actor('moq', middle, 822, 460, { motion: 'jump', moment: 0.5 }) +
      actor('jim', 168, 812, 380, { motion: 'cheer', moment: 0.5 }) +
      actor('girl', 622, 812, 380, { motion: 'cheer', moment: 0.5, mirrored: true }),
  },
}

/** The small television on a home page while there is a broadcast. */
function onAir(): Recipe {
  const width = 750
  const height = 468
  const drawing =
    view(market, height, 1.5, 0.1, 0.7) +
    actor('teacher', 270, height * 1.5, height * 1.36, { motion: 'speakHappy', moment: 0.4 })
  return { from: drawing, make: async () => svgDocument(width, height, drawing) }
}

/** What the fox says on posters that friends are sent: come along to the island! */
export const slogan = (): Recipe =>
  cutOut(
    { width: 1040, height: 180 },
    (['girl', 'moq', 'jim'] as const)
      .map((who, index) =>
        place(20 + index * 200, 0, cropped({ x: 0, y: 0, width: 180, height: 180 }, 90, portrait(who, 180))),
      )
      .join('') +
      stroke('M650 90 H770 M720 40 L770 90 L720 140', '#FD7F01', 34) +
      picture('desert-island', 920, 90, 190),
  )

export function posterRecipe(name: string): Recipe | undefined {
  if (name === 'on-air') return onAir()
  const poster = Object.hasOwn(posters, name) && posters[name]
  if (!poster) return undefined
  const { title, words, scene } = poster
  const board = { width: Math.max(420, [...words].length * 56 + 110), height: 116 }
  const drawing =
    scene() +
    plank({ x: middle - board.width / 2, y: 776, ...board }) +
    line(words, 848, 54, 'Rounded', '#FFF4E0') +
    [line(title, 132, 100, 'Show', '#5B2B19', 26), line(title, 126, 100, 'Show', '#FAA61F', 0)].join('')
  return {
    from: `${drawing}${title}${words}`,
    make: async () => svgDocument(width, height, drawing, await letters(title + words)),
  }
}

function line(words: string, y: number, size: number, font: string, fill: string, rim = 0): Svg {
  const edge = rim ? ` stroke="${fill}" stroke-width="${rim}" stroke-linejoin="round"` : ''
  return `<text x="${middle}" y="${y}" font-family="${font}" font-size="${size}" text-anchor="middle" fill="${fill}"${edge}>${words}</text>`
}

const fonts = [
  ['Show', 'show'],
  ['Rounded', 'rounded-latin-bold'],
  ['Rounded', 'rounded-shown-bold'],
  ['Rounded', 'rounded-common-bold'],
  ['Rounded', 'marks'],
]

/** CSS with the fonts for just these words: a picture can only use fonts that are inside of it. */
async function letters(words: string): Promise<string> {
  const faces = fonts.map(async ([family, name]) => {
    const font = await readFile(join(import.meta.dirname, `../../design/fonts/${name}.woff2`))
    const some = await subsetFont(font, words, { targetFormat: 'woff2' })
    return `@font-face{font-family:${family};src:url(data:font/woff2;base64,${some.toString('base64')})}`
  })
  return (await Promise.all(faces)).join('')
}
