import {
  animalPark,
  awning,
  type Background,
  beach,
  classroom,
  farBank,
  farm,
  lanternStage,
  library,
  livingRoom,
  meadow,
  nearBank,
  riverside,
  skyCastle,
  toyStore,
  undersea,
} from './backgrounds'
import { bookShelf, bunting, lantern, plantPot, room, rug, type Weather, windowView } from './interiors'
import { picture } from './pictures'
import {
  bush,
  cloud,
  type Foliage,
  flower,
  grass,
  hillTree,
  jetty,
  pineTree,
  ridge,
  roundTree,
  scatter,
  sky,
  summer,
  sun,
} from './scenery'
import { block, disc, oval, place, type Svg, shape, stroke } from './svg'
import { type Color, canvasHeight } from './tokens'

/** Where courses and stories happen. Each fills `width` x 1242; people stand on the ground between 1000 and 1160. */

/** A house front: its feet at x, y, its roof begins `tall` above them. */
export function house(x: number, y: number, wide: number, tall: number, wall: Color, roof: Color): Svg {
  const windows = [0.2, 0.62].map(part =>
    block({ x: wide * part, y: -tall + 50, width: 62, height: 84 }, '#BFE0E6', 14),
  )
  return place(
    x,
    y,
    block({ x: 0, y: -tall, width: wide, height: tall }, wall) +
      shape(`M-26 ${-tall} L${wide * 0.16} ${-tall - 120} H${wide * 0.84} L${wide + 26} ${-tall} Z`, roof) +
      windows.join(''),
  )
}

const walls: Color[] = ['#FBE3BE', '#F7D0B2', '#E9DDBE', '#F3C9A6', '#DCE3C6']
const roofs: Color[] = ['#DB8A5A', '#B9673F', '#7FA58E', '#C9774A', '#8F9C6A']

function street(width: number): Svg {
  const next = scatter(19)
  const houses: Svg[] = []
  for (let x = -60, index = 0; x < width; index++) {
    const wide = 300 + next() * 90
    const tall = 330 + next() * 160
    const door = block({ x: x + wide / 2 - 42, y: 650, width: 84, height: 140 }, '#94562A', 18)
    houses.push(house(x, 790, wide, tall, walls[index % 5] ?? '', roofs[index % 5] ?? '') + door)
    x += wide + 34
  }
  const dashes = Array.from({ length: Math.ceil(width / 240) }, (_, index) =>
    block({ x: index * 240 + 40, y: 1150, width: 130, height: 16 }, '#FFF6E0', 8, 0.8),
  )
  return (
    sky(width, '#A9DDEC', '#FFF3D8', 'street') +
    cloud(width * 0.24, 200, 300) +
    cloud(width * 0.78, 150, 240, '#FFFFFF', 0.8) +
    houses.join('') +
    block({ x: 0, y: 780, width, height: 260 }, '#F0D9B4') +
    block({ x: 0, y: 780, width, height: 20 }, '#DDBB88') +
    roundTree(width * 0.09, 900, 420) +
    roundTree(width * 0.93, 900, 380) +
    block({ x: 0, y: 1040, width, height: 202 }, '#9FA39B') +
    block({ x: 0, y: 1030, width, height: 26 }, '#FFF3DC') +
    dashes.join('')
  )
}

function station(width: number): Svg {
  const cars = Array.from({ length: Math.ceil(width / 560) }, (_, index) =>
    place(
      index * 560 + 10,
      0,
      block({ x: 0, y: 420, width: 540, height: 400 }, '#E2694A', 54) +
        block({ x: 0, y: 640, width: 540, height: 44 }, '#FFF0D2') +
        [40, 205, 370].map(x => block({ x, y: 480, width: 130, height: 120 }, '#CDE9EE', 22)).join(''),
    ),
  )
  return (
    sky(width, '#B9E0EA', '#FFF3DC', 'station') +
    ridge(width, 470, { rise: 40, length: 1300, fill: '#B4DAB0' }).svg +
    block({ x: 0, y: 800, width, height: 90 }, '#7D6350') +
    cars.join('') +
    block({ x: 0, y: 210, width, height: 50 }, '#B9743A') +
    awning(width, 240, ['#5FA99C', '#FFF4E0']) +
    picture('mantelpiece-clock', width / 2, 440, 150) +
    block({ x: 0, y: 880, width, height: 362 }, '#E7C99A') +
    block({ x: 0, y: 880, width, height: 34 }, '#F9D35E')
  )
}

function forest(width: number): Svg {
  return woods(width, 'forest', { top: '#C9EACB', low: '#F6F4D0', far: '#A9D3A0', near: '#79B257', foliage: summer })
}

function jungle(width: number): Svg {
  const deep: Foliage = { leaf: '#2F8A63', light: '#52A86E', trunk: '#6B4A30' }
  const vine = (x: number, long: number) =>
    stroke(`M${x} -20 Q${x + 40} ${long / 2} ${x} ${long}`, '#3E8E4A', 14) +
    [0.35, 0.6, 0.85].map(part => oval(x + 18, long * part, 34, 15, '#6DB657')).join('')
  return (
    woods(width, 'jungle', { top: '#8CCFA4', low: '#E4F0B4', far: '#6DBB84', near: '#4E9E56', foliage: deep }) +
    picture('palm-tree', width * 0.13, 700, 560) +
    picture('palm-tree', width * 0.88, 720, 500) +
    [0.05, 0.31, 0.68, 0.95].map((part, index) => vine(width * part, 330 + (index % 2) * 130)).join('')
  )
}

interface Woods {
  top: Color
  low: Color
  far: Color
  near: Color
  foliage: Foliage
}

function woods(width: number, name: string, { top, low, far, near, foliage }: Woods): Svg {
  const behind = ridge(width, 720, { rise: 40, length: 1100, shift: 260, fill: far })
  const ground = ridge(width, 880, { rise: 24, length: 1500, shift: 500, fill: near })
  const pale: Foliage = { leaf: far, light: low, trunk: '#A68F6C' }
  const next = scatter(29)
  const row = (count: number, tall: number, foot: number, leaves: Foliage) =>
    Array.from({ length: count }, (_, index) => {
      const x = ((index + 0.3 + next() * 0.5) / count) * width
      return (next() > 0.35 ? pineTree : roundTree)(x, foot, tall * (0.8 + next() * 0.4), leaves)
    }).join('')
  return (
    sky(width, top, low, name) +
    row(13, 520, 760, pale) +
    behind.svg +
    row(8, 600, 850, foliage) +
    ground.svg +
    pineTree(width * 0.02, 990, 900, foliage) +
    pineTree(width * 0.98, 980, 860, foliage) +
    bush(width * 0.16, 960, 260, foliage.leaf, foliage.light) +
    bush(width * 0.83, 950, 230, foliage.leaf, foliage.light) +
    [0.22, 0.37, 0.64, 0.76].map((part, index) => grass(width * part, 980 + index * 50, 60)).join('') +
    picture('mushroom', width * 0.42, 1202, 72) +
    picture('mushroom', width * 0.56, 1194, 56)
  )
}

function garden(width: number, clouds = true): Svg {
  const posts = Array.from({ length: Math.ceil(width / 92) }, (_, index) =>
    shape(`M${index * 92 + 20} 930 V760 L${index * 92 + 46} 728 L${index * 92 + 72} 760 V930 Z`, '#FFF6E2'),
  )
  const rail = (y: number) => block({ x: 0, y, width, height: 26 }, '#F1E0C2')
  const beds = ['tulip', 'sunflower', 'hibiscus', 'rose', 'tulip', 'cherry-blossom', 'sunflower', 'hibiscus']
  return (
    meadow(width, clouds) +
    rail(790) +
    rail(860) +
    posts.join('') +
    beds.map((name, index) => picture(name, ((index + 0.5) / beds.length) * width, 930, 150)).join('') +
    block({ x: 0, y: 990, width, height: 26 }, '#A8764A', 13)
  )
}

function playground(width: number): Svg {
  const swing = (x: number) =>
    stroke(`M${x - 150} 960 L${x - 100} 560 H${x + 220} L${x + 270} 960`, '#E2694A', 24) +
    stroke(`M${x} 566 V830 M${x + 120} 566 V830`, '#B9743A', 9) +
    block({ x: x - 20, y: 826, width: 160, height: 24 }, '#F9C846', 10)
  return (
    meadow(width) +
    oval(width / 2, 1050, width * 0.46, 120, '#F0D9A4') +
    swing(width * 0.13) +
    // The slide is far away, so that things on the stage can stand before it.
    picture('playground-slide', width * 0.505, 566, 170)
  )
}

/** A meadow at night. `moon` is false where a picture brings a moon of its own. */
export function nightMeadow(width: number, moon = true): Svg {
  const next = scatter(8)
  const stars = Array.from({ length: 60 }, () =>
    disc(next() * width, next() * 560, 3 + next() * 5, '#FFF1C4', 0.4 + next() * 0.6),
  )
  const asleep: Foliage = { leaf: '#2F5B6B', light: '#41727C', trunk: '#2B3F56' }
  const far = ridge(width, 640, { rise: 60, length: 1300, shift: 350, fill: '#46758A' })
  const near = ridge(width, 820, { rise: 34, length: 1200, shift: 100, fill: '#376470' })
  return (
    sky(width, '#243A66', '#6E93AE', 'night') +
    stars.join('') +
    (moon
      ? disc(width * 0.74, 260, 190, '#FFEFC2', 0.12) +
        disc(width * 0.74, 260, 110, '#FFEFC2') +
        disc(width * 0.72, 240, 20, '#F3DDA0') +
        disc(width * 0.76, 290, 30, '#F3DDA0')
      : '') +
    far.svg +
    [0.2, 0.34, 0.52, 0.66].map((part, index) => treeOn(far, part * width, 170 + (index % 2) * 50, asleep)).join('') +
    near.svg +
    roundTree(width * 0.04, 930, 520, asleep) +
    pineTree(width * 0.95, 920, 560, asleep) +
    [0.2, 0.4, 0.6, 0.8].map((part, index) => grass(part * width, 990 + index * 40, 54, '#2C5560')).join('')
  )
}

function treeOn(hill: { ground(x: number): number }, x: number, tall: number, leaves: Foliage): Svg {
  return (x % 2 > 1 ? pineTree : roundTree)(x, hill.ground(x) + 14, tall, leaves)
}

function space(width: number): Svg {
  const next = scatter(11)
  const stars = Array.from({ length: 90 }, () =>
    disc(next() * width, next() * 900, 2 + next() * 6, '#FFF1C4', 0.3 + next() * 0.7),
  )
  const crater = (x: number, y: number, r: number) =>
    oval(x, y, r, r * 0.3, '#B7A892') + oval(x + r * 0.06, y + r * 0.05, r * 0.82, r * 0.22, '#C9BCA6')
  return (
    sky(width, '#1F2A55', '#4C5C94', 'space') +
    stars.join('') +
    picture('ringed-planet', width * 0.2, 300, 330) +
    picture('globe-showing-asia-australia', width * 0.82, 260, 250) +
    picture('comet', width * 0.54, 190, 130) +
    ridge(width, 930, { rise: 30, length: 1400, shift: 200, fill: '#DDD2BF' }).svg +
    crater(width * 0.16, 1060, 130) +
    crater(width * 0.84, 1020, 100) +
    crater(width * 0.62, 1180, 150)
  )
}

function bedroom(width: number, weather?: Weather): Svg {
  const middle = width / 2
  const bed =
    block({ x: -230, y: -430, width: 460, height: 400 }, '#B9743A', 60) +
    block({ x: -196, y: -396, width: 392, height: 200 }, '#D39A5C', 40) +
    block({ x: -176, y: -330, width: 352, height: 130 }, '#FFFFFF', 50) +
    block({ x: -214, y: -230, width: 428, height: 200 }, '#6FA9C0', 40) +
    block({ x: -214, y: -230, width: 428, height: 62 }, '#A9D3DE', 30) +
    block({ x: -230, y: -60, width: 460, height: 60 }, '#B9743A', 20)
  return (
    room(width, 900, { wall: '#CFE3E6', panel: '#B5D2D6', boards: '#D9A871' }) +
    windowView(middle - 920, 210, 330, 340, weather) +
    bookShelf(middle + 600, 380, 330, 150, 12) +
    bunting(middle - 400, 60, 800, 24) +
    rug(middle, 1100, width * 0.56, '#E9A13B') +
    place(middle, 960, bed)
  )
}

function kitchen(width: number): Svg {
  const middle = width / 2
  const doors = Array.from({ length: Math.ceil(width / 290) }, (_, index) => {
    const x = (index - 0.5) * 290
    return (
      block({ x: x + 14, y: 790, width: 262, height: 190 }, '#E9B77E', 18) +
      block({ x: x + 116, y: 816, width: 58, height: 14 }, '#94562A', 7)
    )
  })
  const onTheShelf = ['teapot', 'honey-pot', 'teacup-without-handle', 'canned-food', 'jar', 'bowl-with-spoon']
  return (
    room(width, 960, { wall: '#D5E8D6', panel: '#BFDCC3', boards: '#E3BC88' }) +
    windowView(middle - 190, 170, 380, 300) +
    // The shelves hang above the cards that stand before them, and beside the buttons of a narrow screen.
    [middle - 650, middle + 240]
      .map(
        x =>
          block({ x, y: 330, width: 410, height: 30 }, '#B9743A', 10) +
          [0, 1, 2]
            .map(index => picture(onTheShelf[index + (x > middle ? 3 : 0)]!, x + 75 + index * 130, 270, 116))
            .join(''),
      )
      .join('') +
    block({ x: 0, y: 770, width, height: 220 }, '#D39A5C') +
    doors.join('') +
    block({ x: 0, y: 730, width, height: 54 }, '#FFF3DC') +
    // These things are on the sill, as whoever speaks would hide them on the counter.
    picture('pot-of-food', middle - 84, 438, 112) +
    picture('bread', middle + 84, 442, 104)
  )
}

function restaurant(width: number): Svg {
  const table = (x: number, food: string) =>
    block({ x: x - 24, y: 850, width: 48, height: 200 }, '#94562A', 12) +
    block({ x: x - 90, y: 1030, width: 180, height: 26 }, '#94562A', 13) +
    shape(`M${x - 230} 830 V890 Q${x} 970 ${x + 230} 890 V830 Z`, '#E2694A') +
    oval(x, 830, 230, 46, '#FFF3DC') +
    picture(food, x, 760, 170)
  return (
    room(width, 900, { wall: '#F9E0C0', panel: '#EDBE90', boards: '#C98F58' }) +
    awning(width, 0, ['#E2694A', '#FFF4E0']) +
    [0.2, 0.4, 0.6, 0.8].map(part => lantern(width * part, 180, 150)).join('') +
    table(width * 0.18, 'spaghetti') +
    table(width * 0.82, 'pizza') +
    plantPot(width * 0.5, 920, 260)
  )
}

function clinic(width: number): Svg {
  const middle = width / 2
  return (
    room(width, 910, { wall: '#DDEFEA', panel: '#BFE0D8', boards: '#E2C9A0' }) +
    windowView(middle - 180, 190, 360, 340) +
    picture('stethoscope', middle - 560, 330, 200) +
    picture('tooth', middle + 560, 330, 170) +
    block({ x: middle + 640, y: 730, width: 640, height: 90 }, '#6FB3A6', 34) +
    block({ x: middle + 640, y: 690, width: 170, height: 90 }, '#FFFFFF', 34) +
    block({ x: middle + 690, y: 810, width: 44, height: 190 }, '#94562A', 10) +
    block({ x: middle + 1190, y: 810, width: 44, height: 190 }, '#94562A', 10) +
    plantPot(middle - 1080, 970, 280)
  )
}

function museum(width: number): Svg {
  const column = (x: number) =>
    block({ x: x - 62, y: 120, width: 124, height: 800 }, '#F6E7CB') +
    [-30, 0, 30].map(dx => block({ x: x + dx - 6, y: 170, width: 12, height: 700 }, '#E0C9A0', 6)).join('') +
    block({ x: x - 96, y: 90, width: 192, height: 56 }, '#FFF3DC', 14) +
    block({ x: x - 96, y: 880, width: 192, height: 60 }, '#FFF3DC', 14)
  const stand = (x: number, thing: string, size: number) =>
    picture(thing, x, 760 - size / 2, size) + block({ x: x - 130, y: 750, width: 260, height: 190 }, '#B9743A', 16)
  return (
    room(width, 920, { wall: '#EBD3B4', panel: '#DDBF98', boards: '#CFA273' }) +
    [0.04, 0.21, 0.79, 0.96].map(part => column(width * part)).join('') +
    picture('framed-picture', width * 0.5, 380, 280) +
    stand(width * 0.125, 'sauropod', 330) +
    stand(width * 0.875, 'amphora', 260)
  )
}

function castleHall(width: number): Svg {
  const next = scatter(23)
  const stones = Array.from({ length: 40 }, () =>
    block({ x: next() * width, y: next() * 780, width: 120, height: 56 }, '#CBB79A', 14, 0.5),
  )
  const banner = (x: number, fill: Color) =>
    shape(`M${x - 80} 120 H${x + 80} V470 L${x} 410 L${x - 80} 470 Z`, fill) + picture('crown', x, 260, 110)
  return (
    room(width, 900, { wall: '#DDCBAF', panel: '#CDB894', boards: '#B98F63' }) +
    stones.join('') +
    banner(width * 0.2, '#D9694B') +
    banner(width * 0.8, '#5B9DB8') +
    windowView(width / 2 - 160, 170, 320, 400) +
    shape(`M${width / 2 - 240} 1242 L${width / 2 - 130} 900 H${width / 2 + 130} L${width / 2 + 240} 1242 Z`, '#C2503A')
  )
}

function park(width: number, clouds = true): Svg {
  return (
    meadow(width, clouds) +
    shape(
      `M${width * 0.3} 1242 Q${width * 0.52} 1040 ${width * 0.45} 870 H${width * 0.52} Q${width * 0.66} 1040 ${width * 0.62} 1242 Z`,
      '#F0DDB0',
    ) +
    picture('fountain', width * 0.505, 600, 170) +
    flower(width * 0.2, 1060, 90, '#FBD0B5')
  )
}

/** A street with a fruit stall. */
export const market = (width: number): Svg => marketStreet(width, [width / 2 - 470])

/** A market street. Each of `stalls` is where a fruit stall begins; `lift` raises the fruit above a child's hands. */
function marketStreet(width: number, stalls: readonly number[], lift = 0): Svg {
  const crate = (x: number, one: string, other: string) =>
    [0, 1].map(index => picture(index ? one : other, x + 98 + index * 76, 682, 96)).join('') +
    [0, 1, 2].map(index => picture(index % 2 ? other : one, x + 60 + index * 76, 722, 96)).join('') +
    block({ x, y: 740, width: 272, height: 96 }, '#C4854A', 14) +
    block({ x, y: 740, width: 272, height: 40 }, '#D89B5C', 14) +
    block({ x: x + 16, y: 786, width: 240, height: 8 }, '#94562A', 4, 0.5)
  const stall = (x: number) =>
    block({ x: x + 20, y: 420, width: 30, height: 500 }, '#94562A', 8) +
    block({ x: x + 890, y: 420, width: 30, height: 500 }, '#94562A', 8) +
    block({ x: x + 30, y: 430, width: 880, height: 460 }, '#E3B681') +
    block({ x: x + 30, y: 430, width: 880, height: 130 }, '#94562A', 0, 0.3) +
    place(
      x,
      -lift,
      crate(44, 'red-apple', 'green-apple') + crate(334, 'tangerine', 'lemon') + crate(624, 'pear', 'peach'),
    ) +
    block({ x, y: 826 - lift, width: 940, height: 120 + lift }, '#B9743A', 18) +
    block({ x, y: 826 - lift, width: 940, height: 26 }, '#D89B5C', 13) +
    place(x - 13, 330, awning(966, 0, ['#E2694A', '#FFF4E0']))
  const cobbles = Array.from({ length: 26 }, (_, index) =>
    oval((index * 397) % width, 850 + ((index * 173) % 370), 54, 12, '#E9CA97'),
  )
  return (
    sky(width, '#A9DDEC', '#FFF3D8', 'market') +
    cloud(width * 0.1, 220, 300) +
    cloud(width * 0.9, 180, 260, '#FFFFFF', 0.8) +
    ridge(width, 600, { rise: 40, length: 1300, shift: 200, fill: '#B4DAB0' }).svg +
    house(width / 2 - 1060, 790, 330, 330, '#FBE3BE', '#DB8A5A') +
    house(width / 2 - 720, 790, 300, 250, '#F7D0B2', '#B9673F') +
    house(width / 2 + 440, 790, 300, 270, '#FBE3BE', '#C9774A') +
    house(width / 2 + 760, 790, 340, 350, '#E9DDBE', '#7FA58E') +
    block({ x: 0, y: 780, width, height: canvasHeight - 780 }, '#F0D3A2') +
    block({ x: 0, y: 780, width, height: 22 }, '#DDB67C') +
    cobbles.join('') +
    roundTree(width / 2 - 990, 850, 420) +
    roundTree(width / 2 + 1010, 850, 460) +
    stalls.map(stall).join('')
  )
}

/** A shop with shelves above and beside those who talk. */
function shop(width: number): Svg {
  const middle = width / 2
  const shelf = (x: number, y: number, size: number, goods: readonly string[]) =>
    goods.map((name, index) => picture(name, x + (index + 0.5) * size * 1.2, y - size * 0.46, size)).join('') +
    block({ x, y, width: goods.length * size * 1.2, height: 32 }, '#B9743A', 10) +
    block({ x, y, width: goods.length * size * 1.2, height: 20 }, '#D39A5C', 10)
  return (
    room(width, 920, { wall: '#F9E0C0', panel: '#F0C99A', boards: '#D9A46C' }) +
    awning(width, 0) +
    shelf(middle - 360, 350, 120, ['teddy-bear', 'drum', 'sailboat', 'nesting-dolls', 'yo-yo']) +
    [middle - 1258, middle + 790]
      .map(
        (x, index) =>
          shelf(x, 390, 150, index ? ['rocket', 'soccer-ball', 'racing-car'] : ['kite', 'robot', 'locomotive']) +
          shelf(x, 600, 150, index ? ['puzzle-piece', 'teddy-bear', 'kite'] : ['rocket', 'drum', 'yo-yo']),
      )
      .join('') +
    rug(middle, 1090, width * 0.6, '#6FA9A0')
  )
}

/** Where a unit ends: a small fair at the river, with the way on to the next one. People stand at 1100. */
function fair(width: number): Svg {
  const middle = width / 2
  const far = ridge(width, 520, { rise: 54, length: 1300, shift: 400, fill: '#BFE0C6' })
  const hills = ridge(width, 640, { rise: 46, length: 1000, shift: 90, fill: '#A4D28A' })
  const near = ridge(width, 800, { rise: 24, length: 1700, shift: 640, fill: '#8CC65A' })
  const next = scatter(9)
  const tufts = Array.from({ length: Math.round(width / 60) }, () => {
    const x = next() * width
    const y = 900 + next() * 320
    const tuft =
      next() > 0.5 ? flower(x, y, 40 + y / 40, next() > 0.5 ? '#FFFDF2' : '#FBD0B5') : grass(x, y, 44, '#6FAE3D')
    return Math.abs(x - middle) > 840 ? tuft : ''
  }).join('')
  const tent = (x: number, y: number, size: number, color: Color) =>
    place(
      x,
      y,
      shape('M-96 0 L-74 -96 H74 L96 0 Z', '#FFF4E0') +
        shape('M-96 0 L-74 -96 H-38 L-46 0 Z M0 0 V-96 H36 L46 0 Z', color) +
        shape('M-18 0 Q-14 -58 0 -68 Q14 -58 18 0 Z', '#8A5A34') +
        shape(
          'M-92 -92 Q-20 -128 0 -196 Q20 -128 92 -92 Q70 -74 46 -90 Q24 -74 0 -90 Q-24 -74 -46 -90 Q-70 -74 -92 -92 Z',
          color,
        ) +
        stroke('M0 -192 V-236', '#8A5A34', 7) +
        shape('M4 -238 L52 -222 L4 -206 Z', '#F7CF5E'),
      { scale: size / 200 },
    )
  return (
    sky(width, '#A9DDEC', '#FDF4DA', 'fair') +
    sun(middle + 470, 210, 78) +
    cloud(middle - 520, 250, 320) +
    cloud(middle + 130, 190, 230, '#FFFFFF', 0.75) +
    far.svg +
    hills.svg +
    picture('ferris-wheel', middle + 26, hills.ground(middle) - 112, 260) +
    [-1180, -660, -330, 330, 640, 1200]
      .map((dx, index) => hillTree(hills, middle + dx, index, 140 + (index % 3) * 30))
      .join('') +
    shape(
      `M${middle - 16} 830 Q${middle + 96} 760 ${middle + 60} 710 Q${middle + 34} 670 ${middle + 20} 640 H${middle + 40} Q${middle + 66} 670 ${middle + 104} 704 Q${middle + 160} 764 ${middle + 66} 830 Z`,
      '#EBDDA6',
    ) +
    near.svg +
    shape(
      `M${middle - 260} 1260 Q${middle - 90} 1010 ${middle + 8} ${near.ground(middle) + 1} H${middle + 96} Q${middle + 130} 1010 ${middle + 260} 1260 Z`,
      '#F3DDA6',
    ) +
    tent(middle - 930, 860, 330, '#E2694A') +
    tent(middle + 940, 850, 310, '#5FA99C') +
    roundTree(middle - 1190, 960, 560) +
    roundTree(middle + 1200, 950, 520) +
    [-250, 250].map(dx => block({ x: middle + dx - 10, y: 440, width: 20, height: 430 }, '#B98A5A', 10)).join('') +
    bunting(middle - 1190, 452, 940, 60) +
    bunting(middle + 250, 452, 950, 60) +
    tufts
  )
}

/** The light of the evening or night over a place that is drawn by day. */
const dusk = (width: number, light: Color) =>
  `<g style="mix-blend-mode:multiply">${block({ x: 0, y: 0, width, height: canvasHeight }, light)}</g>`

/** Clouds over a place without a sun of its own; they make all colours duller. */
function overcast(width: number): Svg {
  const next = scatter(37)
  const row = (low: number, size: number, fill: Color) =>
    block({ x: 0, y: 0, width, height: low + 50 }, fill) +
    Array.from({ length: Math.ceil(width / 330) + 1 }, (_, index) =>
      place((index + next() * 0.4) * 330, low, cloud(0, 0, size * (0.8 + next() * 0.4), fill, 1), { turn: 180 }),
    ).join('')
  return dusk(width, '#BCC4CC') + row(116, 410, '#B4BFCA') + row(10, 390, '#8B9BAC')
}

function rain(width: number): Svg {
  const next = scatter(41)
  const drops = Array.from({ length: Math.round(width / 11) }, () => {
    const x = next() * width
    const y = 130 + next() * 1090
    return `M${x.toFixed(0)} ${y.toFixed(0)}l-14 54`
  })
  return stroke(drops.join(''), '#E6F2FA', 6, 0.6)
}

/** The places by the names that the curriculum gives its scenes. */
export const places = {
  river: width => riverside(width, 'summer', 700) + jetty(width, 1000),
  river_in_rain: width =>
    farBank(width, 'summer', 700, false) +
    nearBank(width, 'summer', 700) +
    jetty(width, 1000) +
    overcast(width) +
    rain(width),
  snow: width => riverside(width, 'winter', 1160),
  garden: width => garden(width),
  garden_in_clouds: width => garden(width, false) + overcast(width),
  garden_in_rain: width => garden(width, false) + overcast(width) + rain(width),
  park: width => park(width),
  park_in_rain: width => park(width, false) + overcast(width) + rain(width),
  playground,
  farm,
  forest,
  forest_in_rain: width => forest(width) + dusk(width, '#BCC4CC') + rain(width),
  jungle,
  beach,
  beach_in_fog: width =>
    beach(width) + overcast(width) + block({ x: 0, y: 0, width, height: canvasHeight }, '#DCE4E8', 0, 0.5),
  sea: width => undersea(width),
  night: width => nightMeadow(width),
  space,
  street,
  station,
  market,
  zoo: animalPark,
  home: width => livingRoom(width),
  home_in_rain: width => livingRoom(width, 'stormy'),
  home_in_snow: width => livingRoom(width, 'snowy'),
  home_at_night: width => livingRoom(width, 'night') + dusk(width, '#B9BEDC'),
  bedroom: width => bedroom(width),
  bedroom_at_night: width => bedroom(width, 'night') + dusk(width, '#B9BEDC'),
  snow_at_night: width =>
    farBank(width, 'winter', 1160, false) +
    nearBank(width, 'winter', 1160) +
    dusk(width, '#7088BE') +
    sun(width * 0.62, 200, 70, '#FFEFC2'),
  forest_at_night: width => forest(width) + dusk(width, '#6A82B8'),
  kitchen,
  classroom,
  library,
  museum,
  clinic,
  restaurant,
  shop: toyStore,
  stage: lanternStage,
  castle: castleHall,
  clouds: skyCastle,
  fair,
} satisfies Record<string, Background>

export type Place = keyof typeof places

/**
 * The backgrounds of lessons: the place of the story, or a quiet one where only questions are asked. In shops, no goods
 * are behind those who talk.
 */
export const lessonScenes = {
  ...places,
  market: width => marketStreet(width, [width / 2 - 1590, width / 2 + 650], 130),
  shop,
  review: classroom,
  test: library,
  word: places.garden,
  /** The app shows this one where a scene's picture is missing. */
  amusement_park_poster: fair,
} satisfies Record<string, Background>

/** The width of a lesson's background, for every display: the middle of a place is seen on all of them. */
export const sceneWidth = canvasHeight * 2
