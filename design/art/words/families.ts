import { actor, block, type Color, colors, disc, picture, place, roundTree, type Svg, shape } from '..'
import { arrow, figures, greyed, ground, leaf } from './parts'
import type { WordCard } from './wordCard'

/** One drawing for all words of a table. */
function family<Of>(table: Record<string, Of>, draw: (of: Of, index: number) => Svg): Record<string, WordCard> {
  const cards = Object.entries(table).map(([word, of], index) => [word, { clear: true, draw: () => draw(of, index) }])
  return Object.fromEntries(cards)
}

/** The four seasons from winter on: the colour of a calendar's head, and the ground, leaves and light of a tree. */
const seasons: [head: Color, ground: Color, leaf: Color, light: Color][] = [
  ['#45B5D6', '#DCEEF5', '#FFFFFF', '#EAF6FA'],
  ['#F0597A', '#FDE3E6', '#F3A9B8', '#F9C9D2'],
  ['#4E9622', '#E4F2CF', '#4E9622', '#86BF55'],
  ['#FAA61F', '#FBE6C4', '#E0752A', '#F2A541'],
]
const seasonOf = (month: number) => seasons[Math.floor((month % 12) / 3)] ?? []

function tree(season: number, x: number, feet: number, height: number): Svg {
  const [, , leaf = '', light = ''] = seasons[season] ?? []
  return roundTree(x, feet, height, { leaf, light, trunk: '#8A5A34' })
}

/** A season's tree, with what flies around it. */
const inSeason = (things: string[], season: number) =>
  ground(
    seasons[season]?.[1] ?? '',
    block({ x: 24, y: 400, width: 432, height: 56 }, ['#FFFFFF', '#A5CF63', '#7FB84E', '#D9A866'][season] ?? '') +
      tree(season, 240, 430, 370) +
      things
        .map((name, index) => picture(name, [86, 396, 76, 404][index] ?? 0, [100, 110, 300, 310][index] ?? 0, 84))
        .join(''),
  )

const month = ([one, other]: [string, string], index: number) =>
  leaf(
    240,
    246,
    392,
    400,
    figures(index + 1, 0, -52, 160, colors.text) + picture(one, -86, 94, 104) + picture(other, 86, 94, 104),
    seasonOf(index + 1)[0],
  )

/** The seven days of a week from Monday; those that are meant stand out. */
function week(...meant: number[]): Svg {
  const wide = meant.length > 2 ? 56 : meant.length > 1 ? 78 : 92
  const narrow = (392 - meant.length * wide) / (7 - meant.length)
  let left = -196
  const days = [1, 2, 3, 4, 5, 6, 7].map(day => {
    const is = meant.includes(day)
    const width = is ? wide : narrow
    const tall = is ? (meant.length > 2 ? 150 : 190) : 84
    left += width
    return (
      block({ x: left - width + 3, y: -tall / 2, width: width - 6, height: tall }, is ? colors.orange : '#EFE3CF', 14) +
      figures(day, left - width / 2, 0, is ? wide * 1.1 : 42, is ? '#FFFDF7' : '#B9A58A')
    )
  })
  return leaf(240, 246, 432, 380, days.join(''))
}

const beads = ['#EB4B33', '#FAA61F', '#4E9622', '#45B5D6', '#7C6C9A', '#F0597A', '#B9743A']

/** A number, and below it as many things (none that is a word itself): five in a row, or beads in tens. */
export function counted(value: number, thing?: string): Svg {
  const perRow = thing ? 5 : 10
  const rows = Math.ceil(value / perRow)
  const wide = Math.min(432 / Math.min(value, perRow), 230)
  const high = Math.min(264 / rows, wide)
  const things = Array.from({ length: value }, (_, index) => {
    const row = Math.floor(index / perRow)
    const x = 240 + ((index % perRow) - (Math.min(perRow, value - row * perRow) - 1) / 2) * wide
    const y = 324 + (row - (rows - 1) / 2) * high
    return thing ? picture(thing, x, y, high * 0.94) : disc(x, y, high * 0.42, beads[row % 7] ?? '')
  })
  return figures(value, 240, 100, 150) + things.join('')
}

/** A medal with a place's number, and the duck that has this place in a row. */
function inRow(ribbon: Color, index: number): Svg {
  const ducks = [0, 1, 2, 3, 4].map(at => {
    const duck = picture('duck', 68 + at * 86, 386, at === index ? 104 : 74)
    return at === index ? duck : greyed(duck)
  })
  return (
    shape('M176 24H226L262 130L216 140Z', colors.red) +
    shape('M304 24H254L218 130L264 140Z', colors.redLip) +
    disc(240, 206, 94, ribbon) +
    disc(240, 206, 74, '#FFF6DC') +
    figures(index + 1, 240, 206, 108, colors.text) +
    ducks.join('')
  )
}

/** How often somebody plays: a week with a ball on each of these days. */
const played = (days: number): WordCard => ({
  clear: false,
  draw: () => {
    const child = actor('jim', 180, 300, 270, { motion: days ? 'run' : 'sad', moment: 0.1 })
    const ball = picture('soccer-ball', 330, 250, 110)
    const week = [0, 1, 2, 3, 4, 5, 6].map(day => {
      const is = [0, 3, 5, 1, 6, 4, 2].indexOf(day) < days
      const x = 54 + day * 62
      return (
        block({ x: x - 28, y: 336, width: 56, height: 108 }, is ? '#FFE3A6' : '#EFE3CF', 14) +
        block({ x: x - 28, y: 336, width: 56, height: 26 }, is ? colors.red : '#CDB79A', 12) +
        (is ? picture('soccer-ball', x, 404, 50) : '')
      )
    })
    return child + (days ? ball : greyed(ball)) + week.join('')
  },
})

/** Yesterday, today and tomorrow; the one that is meant stands out, with somebody above it. */
const threeDays = (who: () => Svg, meant: number) =>
  [0, 1, 2]
    .map(day => {
      const is = day === meant
      const [width, height] = is ? [144, 160] : [124, 136]
      const drawing = leaf(96 + day * 144, is ? 366 : 376, width, height, figures(14 + day, 0, 0, width / 2))
      return is ? drawing : greyed(drawing)
    })
    .join('') + who()

/** Words that belong together and so look alike: times, numbers, places in a row. */
export const families: Record<string, WordCard> = {
  ...family(
    {
      winter: ['snowflake', 'snowflake', 'snowflake', 'snowman'],
      spring: ['butterfly', 'cherry-blossom', 'tulip', 'baby-chick'],
      summer: ['sun', 'watermelon', 'soft-ice-cream', 'sunflower'],
      autumn: ['fallen-leaf', 'maple-leaf', 'maple-leaf', 'chestnut'],
    },
    inSeason,
  ),
  ...family(
    {
      january: ['snowflake', 'snowman'],
      february: ['red-paper-lantern', 'firecracker'],
      march: ['seedling', 'frog'],
      april: ['umbrella-with-rain-drops', 'tulip'],
      may: ['rose', 'honeybee'],
      june: ['balloon', 'lollipop'],
      july: ['sun', 'watermelon'],
      august: ['soft-ice-cream', 'beach-with-umbrella'],
      september: ['backpack', 'school'],
      october: ['maple-leaf', 'fallen-leaf'],
      november: ['wind-face', 'leaf-fluttering-in-wind'],
      december: ['christmas-tree', 'scarf'],
    },
    month,
  ),
  ...family({ monday: 1, tuesday: 2, wednesday: 3, thursday: 4, friday: 5, saturday: 6, sunday: 7 }, day => week(day)),
  ...family({ weekend: [6, 7], week: [1, 2, 3, 4, 5, 6, 7] }, days => week(...days)),
  ...family(
    {
      yesterday: () =>
        actor('moq', 258, 296, 230, { motion: 'point', mirrored: true }) + arrow(140, 120, 84, 262, { bend: -36 }),
      today: () => actor('moq', 240, 284, 250, { motion: 'speakHappy' }),
      tomorrow: () => actor('moq', 222, 296, 230, { motion: 'point' }) + arrow(340, 120, 396, 262, { bend: 36 }),
    },
    threeDays,
  ),
  month: {
    clear: true,
    draw: () =>
      leaf(
        240,
        246,
        432,
        400,
        Array.from({ length: 30 }, (_, day) => {
          const x = (day % 7) * 56 - 168
          const y = Math.floor(day / 7) * 56 - 112
          return block({ x: x - 22, y: y - 22, width: 44, height: 44 }, colors.amber, 10)
        }).join(''),
      ),
  },
  year: {
    clear: true,
    draw: () =>
      Array.from({ length: 12 }, (_, index) => {
        const x = 78 + (index % 4) * 108
        const y = 90 + Math.floor(index / 4) * 152
        return leaf(x, y, 94, 118, figures(index + 1, 0, 0, 52, colors.text), seasonOf(index + 1)[0])
      }).join(''),
  },
  season: {
    clear: true,
    draw: () =>
      [1, 2, 3, 0]
        .map((season, index) => {
          const x = 24 + (index % 2) * 220
          const y = 24 + Math.floor(index / 2) * 220
          return (
            block({ x, y, width: 212, height: 212 }, seasons[season]?.[1] ?? '', 36) +
            tree(season, x + 106, y + 196, 180)
          )
        })
        .join(''),
  },
  always: played(7),
  usually: played(6),
  often: played(4),
  sometimes: played(2),
  once: played(1),
  never: played(0),
  ...family(
    { shoes: 'running-shoe', boots: 'hiking-boot' },
    one => picture(one, 290, 150, 260) + picture(one, 190, 310, 290),
  ),
  gloves: {
    clear: true,
    draw: () => picture('gloves', 130, 240, 250) + place(350, 240, picture('gloves', 0, 0, 250), { mirrored: true }),
  },
  ...family({ first: '#F7B92E', second: '#B9C2CC', third: '#D08B54', fourth: '#7FB84E', fifth: '#5FB1D6' }, inRow),
  ...family(
    {
      one: 'flamingo',
      two: 'hatching-chick',
      three: 'mushroom',
      four: 'croissant',
      five: 'pretzel',
      six: 'cupcake',
      seven: 'bell-pepper',
      eight: 'dango',
      nine: 'hyacinth',
      ten: 'avocado',
      eleven: 'bagel',
      twelve: 'rice-ball',
      thirteen: 'blossom',
      fourteen: 'olive',
      fifteen: 'blueberries',
      sixteen: 'peanuts',
      seventeen: 'waffle',
      eighteen: 'pie',
      nineteen: 'beaver',
    },
    (thing, index) => counted(index + 1, thing),
  ),
  ...family(
    { twenty: 20, thirty: 30, forty: 40, fifty: 50, sixty: 60, seventy: 70, eighty: 80, ninety: 90, hundred: 100 },
    value => counted(value),
  ),
  thousand: {
    clear: true,
    draw: () =>
      figures(1000, 240, 100, 150) +
      place(
        240,
        324,
        Array.from({ length: 25 }, (_, row) => {
          const y = (row - 12) * 10.6
          return `<path d="M-209 ${y.toFixed(1)}h428" stroke="${beads[Math.floor(row / 5)]}" stroke-width="7" stroke-linecap="round" stroke-dasharray="0.01 10.72"/>`
        }).join(''),
      ),
  },
}
