import type { Pose } from '../../characters/pose'
import {
  type Actor,
  actor,
  bed,
  block,
  type Color,
  colors,
  disc,
  dressed,
  face,
  faded,
  oval,
  picture,
  place,
  type Svg,
  shape,
  stroke,
  tallness,
} from '..'
import { arrow, dotted, figures, greyed, ground, hands, hushing, person, rays, speech, steam, thought } from './parts'
import type { WordCard } from './wordCard'

/** A friend of the family: Dad's build with other hair and clothes. */
const neighbour = (drawing: Svg) =>
  dressed(drawing, {
    '#5a3d33': '#35302f',
    '#46302a': '#242020',
    '#7d5a4c': '#5f5653',
    '#d9634f': '#6fa05a',
    '#b94b3c': '#568245',
    '#f3a08c': '#a9cf8e',
    '#ffe2c4': '#dff0c8',
    '#ef8571': '#8dbd74',
  })

/** Characters whose crowns and hats need room. */
const tall: Actor[] = ['king', 'queen', 'prince', 'princess', 'cook']

/** Somebody down to the waist, known by the clothes; `behind` and `things` lie on the card's ground. */
function bust(who: Actor, fill: Color, { behind = '', things = '', pose = {} as Pose, x = 240 } = {}): Svg {
  const feet = (tallness(who) > 1 ? 716 : 662) + (tall.includes(who) ? 44 : 0)
  return ground(fill, behind + person(who, x, feet, 560, { pose, shadow: false }) + things)
}

const known = (who: Actor, fill: Color, more: Parameters<typeof bust>[2] = {}): WordCard => ({
  clear: true,
  draw: () => bust(who, fill, more),
})

interface Look {
  parts: Pose['parts']
  /** Bones and hands that belong to the feeling. */
  more?: Pose
  behind?: Svg
  things?: Svg
}

/** A feeling, shown by a head as big as the card. */
const felt = (who: Actor, fill: Color, { parts = {}, more = {}, behind = '', things = '' }: Look): WordCard => ({
  clear: false,
  draw: () =>
    ground(
      fill,
      place(38, 42, behind + person(who, 236, 806, 750, { pose: { ...more, parts }, shadow: false }) + things, {
        scale: 0.84,
      }),
    ),
})

const tears = (...at: [x: number, y: number, size: number][]) =>
  at.map(([x, y, size]) => picture('droplet', x, y, size)).join('')
const hearts = (...at: [x: number, y: number, size: number][]) =>
  at.map(([x, y, size]) => picture('red-heart', x, y, size)).join('')

/** A pose with both hands at the head, for pain or fear. */
const atTheHead = (y: number): Pose => ({
  reach: {
    nearHand: { to: 'head', x: -206, y: y - 40, amount: 1 },
    farHand: { to: 'head', x: 210, y: y - 40, amount: 1 },
  },
})

/**
 * Who is whose in a family: the grandparent above, a parent and the child below, and on the other side the one who is
 * meant.
 */
function kinship(meant: Svg, parent = true): Svg {
  return (
    stroke('M240 96V166M124 236V166H350V236M124 236V396', colors.amber, 14) +
    greyed(face('grandma', 240, 82, 58) + face('mum', 124, 236, 62) + face('jim', 124, 394, 60)) +
    (parent ? '' : greyed(face('dad', 350, 222, 54)) + stroke('M350 276V300', colors.amber, 14)) +
    meant
  )
}
const ringed = (who: Actor, y: number): Svg => face(who, 350, y, 96, colors.orange)

const family = (): Svg =>
  actor('grandpa', 84, 400, 300) +
  actor('grandma', 396, 400, 300) +
  actor('dad', 186, 412, 322) +
  actor('mum', 300, 412, 316) +
  actor('jim', 128, 452, 200) +
  actor('girl', 356, 452, 200, { mirrored: true }) +
  actor('baby', 240, 456, 140)

const barbell = (x: number, y: number): Svg =>
  stroke(`M${x - 190} ${y}H${x + 190}`, '#7D6350', 14) +
  [-1, 1]
    .map(
      side =>
        block({ x: x + side * 150 - 15, y: y - 62, width: 30, height: 124 }, colors.red, 12) +
        block({ x: x + side * 180 - 12, y: y - 44, width: 24, height: 88 }, colors.redLip, 10),
    )
    .join('')

const balls = (...at: [x: number, y: number][]) =>
  at
    .map(([x, y], index) => disc(x, y, 27, [colors.red, colors.amber, '#4794B5', colors.sprout][index % 4] ?? ''))
    .join('')

/** The words for the family, for people at work, for what they feel and what they do. */
export const people: Record<string, WordCard> = {
  otter: known('moq', '#BFE3EA'),
  boy: known('jim', '#FBE0A8'),
  girl: known('girl', '#F9D2CB'),
  baby: known('baby', '#FBF0C4', { things: picture('baby-bottle', 396, 380, 110, 14) }),
  mum: known('mum', '#FDE0D0', {
    x: 206,
    things: greyed(person('jim', 360, 640, 400, { mirrored: true, shadow: false })) + hearts([392, 110, 84]),
  }),
  dad: known('dad', '#D5E8D6', {
    x: 206,
    things: greyed(person('jim', 360, 640, 400, { mirrored: true, shadow: false })) + hearts([392, 110, 84]),
  }),
  grandma: known('grandma', '#EADDF0'),
  grandpa: known('grandpa', '#CFE3EC'),
  brother: {
    clear: false,
    draw: () => greyed(actor('girl', 96, 440, 230)) + actor('jim', 300, 450, 370) + picture('red-heart', 150, 130, 90),
  },
  family: { clear: false, draw: family },
  aunt: { clear: false, draw: () => kinship(ringed('shopLady', 262)) },
  uncle: { clear: false, draw: () => kinship(neighbour(ringed('dad', 262))) },
  cousin: { clear: false, draw: () => kinship(ringed('emma', 368), false) },
  man: {
    clear: false,
    draw: () =>
      greyed(actor('jim', 92, 440, 210) + actor('teacher', 382, 440, 330)) + neighbour(actor('dad', 236, 450, 368)),
  },
  old: { clear: false, draw: () => actor('oldMan', 190, 446, 350) + greyed(actor('baby', 390, 446, 170)) },
  young: {
    clear: false,
    draw: () =>
      greyed(actor('grandpa', 76, 420, 260) + actor('grandma', 404, 420, 260)) +
      actor('jim', 176, 450, 300) +
      actor('girl', 312, 450, 300),
  },
  beard: {
    clear: false,
    draw: () => bust('oldMan', '#E4DCC0', { things: arrow(430, 400, 306, 330, { bend: 24 }) }),
  },
  body: {
    clear: false,
    draw: () => actor('jim', 240, 440, 390) + dotted('M112 30H60V450H112M368 30H420V450H368', colors.orange, 11),
  },

  teacher: known('teacher', '#E4DCC0', {
    x: 156,
    behind:
      block({ x: 24, y: 60, width: 432, height: 250 }, colors.woodDark) +
      block({ x: 24, y: 78, width: 432, height: 214 }, '#3F6B5A') +
      figures('ABC', 366, 150, 66, '#FFFDF7'),
    things: picture('open-book', 330, 400, 150),
  }),
  doctor: known('doctor', '#BFE3EA', { things: picture('syringe', 396, 120, 100) }),
  nurse: known('nurse', '#FDE3E6', { things: picture('adhesive-bandage', 400, 380, 90) }),
  dentist: {
    clear: true,
    draw: () =>
      bust('dentist', '#CFEAF0', {
        x: 200,
        things: picture('tooth', 382, 180, 130) + picture('toothbrush', 384, 350, 130),
      }),
  },
  'police-officer': known('policeOfficer', '#CDE0EE', {
    x: 196,
    things: picture('police-car', 372, 392, 170),
  }),
  firefighter: known('firefighter', '#FBD9C0', { x: 196, things: picture('fire-engine', 372, 392, 170) }),
  pilot: known('pilot', '#A9DDEC', { behind: picture('airplane', 382, 112, 140), x: 200 }),
  farmer: known('farmer', '#CFE8C2', { x: 196, things: picture('cow', 374, 376, 160) }),
  'cook-n': known('cook', '#FBE0A8', { x: 200, things: picture('cooking', 376, 376, 150) }),
  scientist: known('scientist', '#D5EBDD', { x: 196, things: picture('test-tube', 384, 330, 140) }),
  inventor: {
    clear: false,
    draw: () =>
      bust('scientist', '#FBE6C4', {
        x: 180,
        things: picture('light-bulb', 384, 120, 130) + picture('robot', 376, 364, 150),
      }),
  },
  detective: known('detective', '#D6D9C4', { x: 196, things: picture('magnifying-glass-tilted-left', 376, 330, 170) }),
  artist: known('oldWoman', '#F9DCC4', {
    x: 190,
    things: picture('artist-palette', 370, 380, 150) + picture('paintbrush', 392, 220, 120),
  }),
  clown: known('clown', '#FBE6A8'),
  hero: known('hero', '#BFE0F0', { things: rays(240, 230, 216, 262, [-150, -120, -60, -30], colors.amber, 14) }),
  king: known('king', '#F6D9A0'),
  queen: known('queen', '#F3D2DC'),
  prince: known('prince', '#CFE3EC'),
  princess: known('princess', '#EADDF0'),
  handsome: {
    clear: false,
    draw: () =>
      bust('prince', '#FBE6C4', {
        x: 200,
        things: picture('mirror', 386, 350, 150) + picture('sparkles', 400, 110, 100),
      }),
  },
  job: {
    clear: false,
    draw: () =>
      ['firefighter', 'cook', 'farmer', 'health-worker']
        .map((name, index) => picture(name, 132 + (index % 2) * 216, 132 + Math.floor(index / 2) * 216, 206))
        .join(''),
  },

  happy: felt('jim', '#FFE9A8', { parts: { eyes: 'happy', mouth: 'wide' } }),
  laugh: felt('girl', '#FFE0B8', {
    parts: { eyes: 'happy', mouth: 'wide', brows: 'raised' },
    more: { bones: { head: { angle: -12 } } },
    things: tears([84, 262, 52], [418, 200, 52]),
  }),
  smile: felt('girl', '#FBF0C4', { parts: { eyes: 'open', mouth: 'smile' } }),
  sad: felt('jim', '#CFE0EC', {
    parts: { eyes: 'sad', brows: 'worried', mouth: 'sad' },
    things: tears([152, 318, 62]),
  }),
  cry: felt('girl', '#D5E0F0', {
    parts: { eyes: 'closed', brows: 'worried', mouth: 'wide' },
    things: tears([120, 300, 66], [98, 370, 74], [368, 300, 62], [398, 368, 72]),
  }),
  angry: felt('jim', '#F9C9BE', {
    parts: { eyes: 'open', brows: 'firm', mouth: 'sad' },
    behind: steam(74, 130, 120) + steam(412, 130, 120),
    things: stroke('M196 190L226 208M334 190L304 208', '#5A3321', 15),
  }),
  tired: felt('girl', '#DAD3E8', {
    parts: { eyes: 'half', brows: 'worried', mouth: 'wide' },
    more: {
      reach: { nearHand: { to: 'mouth', x: -40, y: 76, amount: 1 } },
      bones: { head: { angle: 6 } },
    },
  }),
  sleep: {
    clear: false,
    draw: () =>
      ground(
        '#4A5A8C',
        block({ x: 40, y: 210, width: 400, height: 200 }, '#FFFDF7', 80) +
          person('jim', 300, 760, 640, {
            turn: -14,
            shadow: false,
            pose: { parts: { eyes: 'closed', mouth: 'small' } },
          }) +
          shape('M0 390Q240 330 480 390V480H0Z', '#6FA9C0') +
          shape('M0 390Q240 330 480 390V424Q240 364 0 424Z', '#A9D3DE') +
          picture('zzz', 390, 108, 120),
      ),
  },
  'good-night': {
    clear: false,
    draw: () =>
      ground(
        '#3D4C7C',
        block({ x: 0, y: 376, width: 480, height: 104 }, '#7A5F7D') +
          picture('crescent-moon', 110, 116, 110) +
          [
            [220, 80, 26],
            [360, 130, 34],
            [290, 170, 20],
          ]
            .map(([x = 0, y = 0, size = 0]) => picture('star', x, y, size))
            .join('') +
          bed(50, 430, 380, 'jim'),
      ),
  },
  hungry: {
    clear: false,
    draw: () =>
      person('jim', 150, 450, 320, {
        pose: hands([-30, -70], [50, -70], { brows: 'worried', mouth: 'open', nearHand: 'open', farHand: 'open' }),
      }) + thought(334, 130, 236, 196, 210, picture('steaming-bowl', 0, 0, 130)),
  },
  hot: felt('jim', '#FFCFA0', {
    parts: { eyes: 'half', brows: 'worried', mouth: 'open' },
    behind: picture('sun', 390, 92, 150),
    things:
      tears([116, 220, 56], [380, 250, 50], [190, 130, 40]) +
      disc(122, 340, 40, '#EF6F5E', 0.35) +
      disc(376, 334, 34, '#EF6F5E', 0.35),
  }),
  cold: felt('girl', '#CBE6F3', {
    parts: { eyes: 'closed', brows: 'worried', mouth: 'sad' },
    things:
      shape('M100 398Q240 450 380 396L388 480H92Z', colors.red) +
      stroke('M110 424Q240 474 376 422', '#F7C9BE', 14) +
      picture('snowflake', 78, 96, 76) +
      picture('snowflake', 410, 140, 86) +
      picture('snowflake', 62, 300, 56),
  }),
  ill: felt('jim', '#DCE8C8', {
    parts: { eyes: 'half', brows: 'worried', mouth: 'closed' },
    things:
      disc(124, 340, 42, '#EF6F5E', 0.4) +
      disc(374, 334, 36, '#EF6F5E', 0.4) +
      picture('thermometer', 330, 366, 130, 74),
  }),
  headache: felt('girl', '#E8D5E0', {
    parts: { eyes: 'closed', brows: 'worried', mouth: 'sad' },
    more: atTheHead(-160),
    things: picture('high-voltage', 80, 84, 90, -16) + picture('high-voltage', 410, 92, 84, 20),
  }),
  love: felt('girl', '#FBD3DC', {
    parts: { eyes: 'happy', mouth: 'smile' },
    things: hearts([76, 92, 74], [410, 110, 90], [236, 440, 130]),
  }),
  quiet: {
    clear: false,
    draw: () => ground('#DCEBDD', hushing('girl', 236, 716, 640, { shadow: false })),
  },
  scream: felt('jim', '#E0C9E0', {
    parts: { brows: 'raised', mouth: 'wide', nearHand: 'open', farHand: 'open' },
    more: atTheHead(-70),
    behind: rays(240, 240, 236, 300, [-60, -90, -120, -35, -145], colors.red, 14),
  }),
  afraid: {
    clear: false,
    draw: () =>
      person('jim', 180, 450, 370, {
        mirrored: true,
        pose: hands([30, -230], [80, -230], {
          eyes: 'open',
          brows: 'worried',
          mouth: 'sad',
          nearHand: 'open',
          farHand: 'open',
        }),
      }) +
      stroke('M400 24V150', colors.textSoft, 6) +
      picture('spider', 400, 196, 110),
  },
  scared: felt('girl', '#5A5580', {
    parts: { brows: 'worried', mouth: 'open' },
    more: atTheHead(-20),
  }),
  nervous: felt('girl', '#E4DCC0', {
    parts: { brows: 'worried', mouth: 'sad' },
    more: {
      reach: {
        nearHand: { to: 'mouth', x: -40, y: 110, amount: 1 },
        farHand: { to: 'mouth', x: 50, y: 110, amount: 1 },
      },
    },
    things: tears([100, 180, 54], [390, 170, 54]),
  }),
  worry: {
    clear: false,
    draw: () =>
      person('girl', 150, 450, 330, {
        motion: 'think',
        moment: 0.5,
        pose: { parts: { eyes: 'sad', brows: 'worried', mouth: 'sad' } },
      }) + thought(338, 128, 236, 196, 200, picture('cloud-with-lightning-and-rain', 0, 0, 130)),
  },
  think: {
    clear: false,
    draw: () =>
      actor('jim', 150, 450, 340, { motion: 'think', moment: 0.5 }) +
      thought(338, 128, 236, 196, 200, [-46, 0, 46].map(x => disc(x, 0, 14, colors.textSoft)).join('')),
  },
  surprise: {
    clear: false,
    draw: () =>
      person('girl', 150, 450, 350, {
        pose: {
          ...hands([-330, -400], [330, -410]),
          parts: { brows: 'raised', mouth: 'open', nearHand: 'open', farHand: 'open' },
        },
      }) +
      picture('wrapped-gift', 374, 372, 150) +
      rays(374, 280, 40, 84, [-140, -115, -90, -65, -40], colors.amber, 13),
  },
  shy: felt('girl', '#FDE3E6', {
    parts: { eyes: 'half', brows: 'worried', mouth: 'closed', nearHand: 'open' },
    more: { bones: { head: { angle: 10 }, face: { y: 16 } } },
    things: disc(130, 336, 46, '#EF6F5E', 0.45) + disc(366, 356, 38, '#EF6F5E', 0.45),
  }),
  taste: {
    clear: false,
    draw: () =>
      person('jim', 180, 450, 370, {
        pose: hands(undefined, [76, -250], { eyes: 'happy', mouth: 'smile', farHand: 'fist' }),
      }) +
      picture('spoon', 300, 286, 120, -30) +
      picture('pot-of-food', 382, 392, 140) +
      hearts([360, 110, 70]),
  },
  please: {
    clear: false,
    draw: () =>
      person('girl', 160, 450, 350, {
        pose: hands([10, -210], [40, -210], {
          eyes: 'sad',
          brows: 'worried',
          mouth: 'small',
          nearHand: 'open',
          farHand: 'open',
        }),
      }) + thought(346, 130, 220, 210, 200, picture('soft-ice-cream', 0, 0, 130)),
  },

  'thank-you': {
    clear: false,
    draw: () =>
      person('girl', 128, 450, 300, {
        pose: hands([90, -180], [120, -190], { eyes: 'happy', mouth: 'smile' }),
      }) +
      picture('wrapped-gift', 232, 326, 104) +
      actor('jim', 366, 450, 290, { mirrored: true }) +
      speech(150, 74, 150, 100, 140, 166, hearts([0, 0, 70])),
  },
  'nice-to-meet-you': {
    clear: false,
    draw: () =>
      person('jim', 128, 450, 330, { pose: hands(undefined, [322, -190], { mouth: 'smile' }) }) +
      person('girl', 356, 450, 330, { mirrored: true, pose: hands(undefined, [322, -190], { mouth: 'smile' }) }),
  },
  friendship: {
    clear: false,
    draw: () =>
      actor('rabbit', 92, 440, 260, { motion: 'cheer', moment: 0.5 }) +
      actor('fox', 390, 440, 260, { motion: 'cheer', moment: 0.5, mirrored: true }) +
      actor('jim', 186, 452, 280) +
      actor('moq', 296, 452, 280, { mirrored: true }) +
      hearts([240, 84, 110]),
  },
  hug: {
    clear: false,
    draw: () =>
      actor('moq', 290, 450, 350, { mirrored: true }) +
      person('jim', 186, 450, 350, {
        pose: hands([170, -160], [120, -230], { eyes: 'happy', mouth: 'smile' }),
      }) +
      hearts([240, 56, 76]),
  },
  talk: {
    clear: false,
    draw: () =>
      actor('jim', 118, 450, 280, { motion: 'speak', moment: 0.42 }) +
      actor('girl', 362, 450, 280, { motion: 'speak', moment: 0.5, mirrored: true }) +
      speech(140, 84, 170, 110, 128, 180, stroke('M-48 -14H48M-48 16H20', colors.textSoft, 11)) +
      speech(350, 84, 170, 110, 352, 180, stroke('M-48 -14H48M-48 16H20', colors.textSoft, 11)),
  },
  cheer: {
    clear: false,
    draw: () =>
      (['jim', 'girl', 'rabbit'] as const)
        .map((who, index) => actor(who, 96 + index * 144, 450, 290, { motion: 'cheer', moment: 0.5 }))
        .join('') + picture('party-popper', 80, 84, 110),
  },
  breathe: felt('jim', '#D5EBF0', {
    parts: { eyes: 'closed', mouth: 'closed' },
    things:
      arrow(440, 200, 300, 276, { bend: 30, color: colors.gem }) +
      arrow(300, 330, 440, 390, { bend: 30, color: '#8FB6C4' }),
  }),
  blow: {
    clear: false,
    draw: () =>
      person('jim', 160, 450, 370, { pose: { parts: { mouth: 'small', brows: 'raised' } } }) +
      stroke('M254 232H330M260 262H350M250 292H320', '#8FC4D6', 12) +
      picture('birthday-cake', 390, 366, 170) +
      steam(390, 280, 80),
  },
  invisible: {
    clear: false,
    draw: () =>
      faded(0.2, actor('jim', 240, 450, 340)) + picture('top-hat', 242, 78, 130) + picture('sunglasses', 250, 200, 112),
  },
  run: {
    clear: false,
    draw: () =>
      actor('jim', 270, 450, 400, { motion: 'run', moment: 0.1 }) +
      stroke('M40 230H130M24 300H104M50 370H120', '#CDB79A', 14),
  },
  walk: {
    clear: false,
    draw: () =>
      dotted('M30 448H450', '#CDB79A', 11) +
      person('ken', 230, 440, 400, {
        pose: {
          bones: {
            nearFoot: { x: -86, y: -26, angle: 26 },
            farFoot: { x: 86, y: -12, angle: -16 },
            nearArm: { angle: -24 },
            farArm: { angle: 22 },
          },
        },
      }),
  },
  stand: {
    clear: false,
    draw: () => greyed(picture('chair', 120, 330, 220)) + actor('jim', 312, 450, 390) + arrow(120, 190, 120, 60),
  },
  dance: {
    clear: false,
    draw: () =>
      actor('girl', 230, 446, 390, { motion: 'dance', moment: 0.15 }) +
      picture('musical-notes', 402, 110, 110) +
      picture('musical-note', 70, 140, 80),
  },
  swim: {
    clear: false,
    draw: () =>
      ground(
        '#BDE5F0',
        block({ x: 0, y: 262, width: 480, height: 218 }, '#6CCBE8') +
          person('jim', 214, 556, 420, {
            turn: 16,
            shadow: false,
            pose: { ...hands(undefined, [230, -430]), parts: { mouth: 'open', farHand: 'open' } },
          }) +
          shape('M0 310q30 -24 60 0t60 0t60 0t60 0t60 0t60 0t60 0t60 0V480H0Z', '#45B5D6') +
          shape('M0 380q30 -20 60 0t60 0t60 0t60 0t60 0t60 0t60 0t60 0V480H0Z', '#3FA8DA'),
      ),
  },
  climb: {
    clear: false,
    draw: () =>
      ground(
        '#D9B98C',
        [
          [90, 90, colors.red],
          [330, 70, colors.sprout],
          [400, 230, colors.amber],
          [70, 260, '#4794B5'],
          [120, 420, colors.sprout],
          [370, 400, colors.red],
          [210, 50, '#7C6C9A'],
        ]
          .map(([x, y, fill]) => oval(Number(x), Number(y), 32, 24, String(fill)))
          .join('') +
          person('jim', 226, 440, 340, {
            shadow: false,
            pose: {
              ...hands([-230, -560], [230, -620]),
              bones: { nearFoot: { x: -90, y: -30 }, farFoot: { x: 150, y: -100 } },
            },
          }),
      ),
  },
  throw: {
    clear: false,
    draw: () =>
      person('jim', 130, 450, 350, { pose: hands([-150, -160], [350, -470], { mouth: 'open', farHand: 'open' }) }) +
      dotted('M270 190Q350 60 408 192', '#CDB79A', 12) +
      picture('baseball', 408, 244, 84),
  },
  ride: {
    clear: false,
    draw: () =>
      person('jim', 214, 420, 330, {
        shadow: false,
        pose: {
          ...hands([170, -60], [200, -70], { mouth: 'smile' }),
          bones: { body: { angle: 8 }, nearFoot: { x: 50, y: 0 }, farFoot: { x: 90, y: -70 } },
        },
      }) + place(240, 330, picture('bicycle', 0, 0, 330), { mirrored: true }),
  },
  strong: {
    clear: false,
    draw: () =>
      person('jim', 240, 450, 350, {
        pose: hands([-170, -270], [190, -270], { brows: 'firm', mouth: 'smile', nearHand: 'fist', farHand: 'fist' }),
      }) +
      barbell(240, 316) +
      disc(176, 316, 17, '#FFD6B0') +
      disc(308, 316, 17, '#F3B58C'),
  },
  juggle: {
    clear: false,
    draw: () =>
      person('clown', 240, 450, 290, {
        pose: hands([-190, -120], [190, -120], { nearHand: 'open', farHand: 'open', mouth: 'smile' }),
      }) + balls([118, 270], [128, 160], [200, 74], [290, 74], [356, 160], [364, 270]),
  },
  put: {
    clear: false,
    draw: () =>
      person('girl', 150, 450, 340, { pose: hands(undefined, [360, -260], { farHand: 'open' }) }) +
      picture('red-apple', 354, 252, 84) +
      arrow(430, 170, 430, 290, { width: 16 }) +
      shape('M290 340H440L420 450H310Z', '#C4B299') +
      oval(365, 340, 75, 15, '#8F7A62'),
  },
}
