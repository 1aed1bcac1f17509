import { windowView } from './interiors'
import { isPicture, isWholeFriend, picture } from './pictures'
import { block, disc, oval, place, type Svg, shape, stroke } from './svg'
import { colors } from './tokens'

/** The size of each picture of things on a lesson's stage; the things have their feet at `foot`. */
export const stageThingSize = { width: 500, height: 560, foot: 524 }

/** Furniture or something else on which things stand, drawn from 0, 0 at its feet. */
interface Stand {
  height: number
  /** The width for one thing. */
  width: number
  /** How much wider it gets for each further thing. */
  more?: number
  /** The size of a friend who stands on it. */
  friend?: number
  draw(width: number): Svg
}

/** The most that furniture may be wide, so that its whole shadow is in the picture. */
const widest = stageThingSize.width - 30

const shadow = (x: number, width: number) => oval(x, 0, width / 2, Math.min(width / 14, 20), colors.text, 0.22)

const stands = {
  table: {
    height: 176,
    width: 300,
    more: 75,
    draw: width => {
      const edge = width / 2
      return (
        shadow(0, width) +
        [-edge + 36, edge - 68].map(x => block({ x, y: -140, width: 32, height: 142 }, colors.woodDark, 10)).join('') +
        block({ x: -edge + 24, y: -150, width: width - 48, height: 46 }, colors.wood, 10) +
        block({ x: -edge, y: -186, width, height: 48 }, colors.wood, 18) +
        block({ x: -edge, y: -186, width, height: 34 }, colors.woodLight, 17)
      )
    },
  },
  crate: {
    height: 150,
    width: 270,
    more: 70,
    friend: 390,
    draw: width => {
      const edge = width / 2
      return (
        shadow(0, width + 30) +
        block({ x: -edge, y: -156, width, height: 158 }, '#C4854A', 14) +
        [-156, -102, -48].map(y => block({ x: -edge, y, width, height: 44 }, colors.woodLight, 10)).join('') +
        [-edge + 12, edge - 40].map(x => block({ x, y: -156, width: 28, height: 154 }, colors.wood, 8)).join('')
      )
    },
  },
  stump: {
    height: 140,
    width: 270,
    draw: () =>
      shadow(0, 340) +
      shape('M-128 -136 Q-124 -40 -164 0 Q-60 14 0 4 Q70 14 164 0 Q124 -40 128 -136 Z', '#94673F') +
      stroke('M-70 -96 Q-72 -50 -84 -22 M20 -92 Q18 -56 24 -30 M84 -100 Q82 -70 92 -44', '#7A5230', 8, 0.7) +
      oval(0, -136, 128, 30, '#E7C08C') +
      oval(0, -136, 84, 18, '#D4A56C') +
      oval(0, -136, 42, 8, '#E7C08C'),
  },
  rock: {
    height: 130,
    width: 290,
    draw: () =>
      shadow(0, 370) +
      shape('M-176 0 Q-186 -70 -130 -116 Q-60 -150 30 -140 Q130 -140 162 -74 Q184 -20 172 0 Z', '#A99B88') +
      shape('M-150 -66 Q-130 -128 -40 -134 Q60 -146 128 -112 Q60 -104 0 -106 Q-90 -106 -150 -66 Z', '#C9BCA8'),
  },
  bed: {
    height: 130,
    width: 440,
    friend: 430,
    draw: () =>
      shadow(0, 460) +
      block({ x: -226, y: -230, width: 36, height: 232 }, colors.woodDark, 14) +
      block({ x: 186, y: -150, width: 32, height: 152 }, colors.woodDark, 14) +
      block({ x: -206, y: -100, width: 408, height: 56 }, colors.wood, 10) +
      block({ x: -196, y: -142, width: 388, height: 56 }, '#5B9DB8', 18) +
      block({ x: -186, y: -172, width: 116, height: 46 }, colors.paper, 20),
  },
  /** The tree, for whoever climbs it and sits in it. */
  tree: {
    height: 170,
    width: 230,
    friend: 350,
    draw: () =>
      shadow(0, 300) +
      shape('M-34 0Q-22 -110 -30 -220H30Q22 -110 36 0Z', '#94673F') +
      [
        [0, -370, 130],
        [-104, -290, 96],
        [104, -290, 96],
        [0, -270, 110],
      ]
        .map(([x = 0, y = 0, r = 0]) => disc(x, y, r, '#5FA83C'))
        .join('') +
      disc(-36, -400, 64, '#86C456', 0.7),
  },
} satisfies Record<string, Stand>

/** An easel with faces, signs, or what somebody has drawn. */
function board(things: readonly string[]): Svg {
  const rows = things.length > 2 ? 2 : 1
  const columns = Math.ceil(things.length / rows)
  const size = Math.min(230, 330 / columns, 250 / rows)
  const drawings = things.map((name, index) => {
    const row = Math.floor(index / columns)
    const inRow = Math.min(columns, things.length - row * columns)
    const x = ((index % columns) - (inRow - 1) / 2) * size * 1.04
    return picture(name, x, -290 + (row - (rows - 1) / 2) * size * 1.02, size * 0.92)
  })
  return (
    shadow(0, 380) +
    stroke('M-90 -420 L-140 -4 M90 -420 L140 -4 M0 -470 V-400', colors.wood, 22) +
    block({ x: -200, y: -430, width: 400, height: 290 }, colors.tanLip, 26) +
    block({ x: -200, y: -438, width: 400, height: 290 }, colors.paper, 26) +
    block({ x: -216, y: -150, width: 432, height: 26 }, colors.woodDark, 10) +
    drawings.join('')
  )
}

/** A tank with fish, on a table. */
function tank(things: readonly string[]): Svg {
  const size = 400 / Math.max(things.length, 2)
  const swimming = spread(things, size * 0.82, size * 0.92).map(([name, x], index) =>
    picture(name, x, index % 2 ? -246 : -310, size * 0.82),
  )
  return (
    stands.table.draw(440) +
    block({ x: -206, y: -420, width: 412, height: 240 }, '#CFEAF0', 24) +
    block({ x: -196, y: -384, width: 392, height: 196 }, '#8CCBE0', 18) +
    block({ x: -196, y: -206, width: 392, height: 20 }, '#E9D5A4', 10) +
    swimming.join('')
  )
}

/** An open wardrobe with clothes. */
function wardrobe(things: readonly string[]): Svg {
  const size = things.length > 1 ? 200 : 270
  return (
    shadow(0, 460) +
    block({ x: -214, y: -400, width: 428, height: 400 }, colors.wood, 22) +
    block({ x: -186, y: -372, width: 372, height: 332 }, '#FBE9CD', 10) +
    stroke('M-186 -342 H186', colors.woodDark, 12) +
    spread(things, size, 180)
      .map(([name, x]) => picture(name, x, -334 + size * 0.46, size))
      .join('')
  )
}

/** Things in the air: high enough to fly, low enough to be seen beside a head. */
function air(things: readonly string[]): Svg {
  const size = [0, 290, 190][things.length] ?? 160
  return spread(things, size, Math.min(210, (440 - size) / (things.length - 1)))
    .map(([name, x], index) => shadow(x, size * 0.5) + picture(name, x, index % 2 ? -250 : -350, size))
    .join('')
}

function spread(things: readonly string[], size: number, apart = size): [name: string, x: number][] {
  return things.map((name, index) => [name, (index - (things.length - 1) / 2) * apart])
}

function ground(things: readonly string[]): Svg {
  const [first = '', another] = things
  const size = isWholeFriend(first) && !another ? 520 : ([0, 380, 230][things.length] ?? 160)
  return spread(things, size)
    .map(([name, x]) => {
      const tall = another && isWholeFriend(name) && name !== 'sleeping-moq' ? size * 1.65 : size
      return shadow(x, size * 0.8) + picture(name, x, -tall * 0.455, tall)
    })
    .join('')
}

function on({ height, width: least, more = 0, friend = 270, draw }: Stand, things: readonly string[]): Svg {
  const width = Math.min(least + more * (things.length - 1), widest)
  const size = things.every(isWholeFriend) ? friend : Math.min((width * 1.1) / things.length, 270)
  const standing = spread(things, size, width / (things.length + 0.1)).map(
    ([name, x]) => shadow(x, size * 0.7) + picture(name, x, -size * 0.455, size),
  )
  return draw(width) + place(0, -height, standing.join(''))
}

/** Friends who look out from behind a tree's trunk, the first one on its right. */
function behindTree(things: readonly string[]): Svg {
  const size = 190
  const hidden = things.map((name, index) => picture(name, index % 2 ? -88 : 88, -size * 0.455, size))
  return hidden.join('') + stands.tree.draw()
}

/** Containers with a ready drawing, and how high their rims are. */
const containers = Object.entries({ bucket: 270, basket: 200 })

/** Things that look out of a container. */
function inside(container: string, rim: number, things: readonly string[]): Svg {
  const size = things.length > 1 ? 170 : 250
  const peeking = spread(things, size, 110).map(([name, x]) => picture(name, x, -rim - size * 0.16, size))
  return shadow(0, 300) + peeking.join('') + picture(container, 0, -164, 360)
}

/** A paddling pool, in which friends stand up to their waist. */
function pool(things: readonly string[]): Svg {
  const half = (width: number, deep: number) => `M${-width} -130 A${width} ${deep} 0 0 0 ${width} -130`
  const bathing = spread(things, 190, 200).map(([name, x]) =>
    isWholeFriend(name) ? picture(name, x, -176, 340) : picture(name, x, -176, 190),
  )
  return (
    shadow(0, 470) +
    oval(0, -130, 234, 62, '#F7CF5E') +
    oval(0, -130, 208, 46, '#8CCBE0') +
    bathing.join('') +
    shape(`${half(234, 62)} Z`, '#F7CF5E') +
    shape(`${half(208, 46)} Z`, '#8CCBE0') +
    shape(`${half(234, 62)} L222 -40 Q210 10 0 14 Q-210 10 -222 -40 Z`, '#F7CF5E') +
    shape(`${half(234, 62)} L230 -94 A234 62 0 0 1 -230 -94 Z`, '#FBE39A') +
    stroke('M-216 -62 Q-190 -16 0 -12 Q190 -16 216 -62', '#E2694A', 20)
  )
}

/** Things outside, seen through a window. */
function outside(things: readonly string[]): Svg {
  const flying = spread(things, 250).map(([name, x]) => picture(name, x, -368, 250))
  return windowView(-170, -490, 340, 250) + flying.join('')
}

/** Things that ride or climb another thing. */
function atop(mount: string, things: readonly string[]): Svg {
  const size = things.length > 1 ? 170 : 250
  const riding = spread(things, size, 130).map(([name, x]) => picture(name, x - 20, -215 - size * 0.46, size))
  return shadow(0, 320) + riding.join('') + picture(mount, 0, -155, 340)
}

const ways = new Map<string, (things: readonly string[]) => Svg>([
  ['board', board],
  ['behind_tree', behindTree],
  ['rail', wardrobe],
  ['tank', tank],
  ['pool', pool],
  ['window', outside],
  ['air', air],
  ...containers.map(([name, rim]) => [name, (things: readonly string[]) => inside(name, rim, things)] as const),
  ...Object.entries(stands).map(([name, stand]) => [name, (things: readonly string[]) => on(stand, things)] as const),
])

/**
 * The picture of things on a lesson's stage, between and beside those who speak: "robot" on the ground,
 * "salt_banana_on_table" or "kite_in_air". Nothing for a name that can't be drawn.
 */
export function stageThing(name: string): Svg | undefined {
  const [, drawings = '', where] = /^([a-z\d_-]+?)(?:_(?:on_|in_|(?=behind_))([a-z_-]+))?$/.exec(name) ?? []
  const things = drawings.split('_')
  const mounted = where && isPicture(where) ? (riders: readonly string[]) => atop(where, riders) : undefined
  const draw = where ? (ways.get(where) ?? mounted) : ground
  if (!draw || !things.every(isPicture)) return undefined
  return place(stageThingSize.width / 2, stageThingSize.foot, draw(things))
}
