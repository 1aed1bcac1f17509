import { block, colors, picture, place, type Svg } from '../../art'
import { type Pose, placeBones } from '../../characters/pose'
import { characters } from '../../characters/rig'
import { type Actor, acted, acting, characterFigure, inThreeParts, motionOf, only, together } from '../kit/character'
import { springy, through, wave, winding } from '../kit/tween'

const hero: Actor = 'moq'
const { pose: flying, seconds: hovering } = motionOf('fly')

/** The parts that move while Moq speaks on his broom: his head and the free arm. The other hand holds on. */
const talking = ['head', 'face', 'brows', 'farArm', 'farForearm', 'mouth', 'eyes', 'farHand']

/** A gesture with the mouth of the speaking one, for those that don't move it. */
function speaking(pose: Pose, part: 0 | 1 | 2, t: number): Pose {
  const { loop = [0, 1], pose: speak } = motionOf('speak')
  const [from = 0, to = 1] = [0, ...loop, 1].slice(part)
  return together(pose, only(speak(from + (to - from) * t), ['mouth']))
}

function onBroom(name: string, motion: string) {
  // The broom hovers once in each round, so that the three parts follow each other smoothly.
  return inThreeParts(name, hero, motion, (pose, part, t) => together(flying(part === 1 ? t : 0), only(pose, talking)))
}

/** Moq on the level maps of the older screens: he walks, flies on his broom, and talks. */
export const mapMascot = characterFigure({
  path: 'assets/kiv/spine/moq/moq',
  skins: { moq: 'moq', moq_wicth: 'moqWitch', moq_pirate: 'moqPirate' },
  animations: {
    stand: acted(hero, 'stand'),
    run: acted(hero, 'run'),
    jump: acted(hero, 'jump'),
    ...inThreeParts('speak1', hero, 'speak'),
    ...inThreeParts('speak2', hero, 'point', speaking),
    ...inThreeParts('speak_happy1', hero, 'speakHappy'),
    stand_broom: acted(hero, 'fly'),
    run_broom: acting(hero, hovering / 2, t =>
      together(flying(t), { bones: { root: { angle: 7 + 2 * wave(t, 2) }, cloak: { angle: 10 } } }),
    ),
    nod_broom: acting(hero, 1.4, t => together(flying(0), only(motionOf('nod').pose(t), talking))),
    ...onBroom('speak_broom1', 'speak'),
    ...onBroom('speak_happy_broom1', 'speakHappy'),
  },
})

/** The paper with a text, over which Moq looks while he explains something. */
const paper = { x: -542, y: 877, width: 2084, height: 413 }
const paws = { nearHand: { to: 'root', x: -205, y: -345, amount: 1 } }

/** A pose with both paws on the paper's edge. The far paw is a drawing of its own, since its arm is behind the paper. */
function overPaper(pose: Pose, paw = true): Pose {
  return {
    ...pose,
    ...(paw && { reach: paws }),
    parts: { ...pose.parts, ...(paw && { nearHand: 'fist' }), paper: 'sheet', farPaw: 'fist' },
  }
}

/** Moq speaks into his microphone; his other paw stays on the paper. */
const speaksUp = (t: number, amount: number): Pose =>
  together(only(motionOf('speakHappy').pose(0.3 + 0.4 * t), ['head', 'face', 'brows', 'eyes', 'mouth']), {
    reach: { nearHand: { to: 'head', x: -72, y: 62, amount } },
    parts: { nearHand: 'fist', microphone: 'held' },
  })

/** The microphone in Moq's hand. It is drawn in front of his mouth, and then moved to where the hand rests. */
function heldMicrophone(): Svg {
  const [a, b, c, d, x, y] = placeBones(characters.moq, speaksUp(0, 1)).nearHand!
  const size = a * d - b * c
  const back = [d, -b, -c, a, c * y - d * x, b * x - a * y].map(value => (value / size).toFixed(4))
  return `<g transform="matrix(${back.join(' ')})">${picture('microphone', 470, 690, 190)}</g>`
}

/** Moq shows what to do, for children who can't read yet: he speaks, and then listens for the child. */
function showsSpeaking(t: number): Pose {
  const speaks = 0.45
  if (t >= speaks) return overPaper(motionOf('listen').pose((t - speaks) / (1 - speaks)), false)
  return overPaper(speaksUp(t / speaks, through(t / speaks, [0, 0], [0.2, 1], [0.8, 1], [1, 0])), false)
}

/** Moq as the guide of all newer screens. */
export const guideMascot = characterFigure({
  path: 'assets/x/spine/moq_2/moq_2',
  detail: 0.6,
  skins: { moq: 'moq' },
  things: [
    { name: 'microphone', bone: 'nearHand', rest: '', behind: 'nearHand', drawn: { held: heldMicrophone() } },
    {
      name: 'paper',
      bone: 'root',
      rest: '',
      behind: 'beside',
      drawn: {
        sheet:
          block({ ...paper, y: paper.y + 14, height: paper.height - 14 }, colors.tan, 200) +
          block({ ...paper, height: paper.height - 14 }, '#FFFDF7', 200),
      },
    },
    {
      name: 'farPaw',
      bone: 'root',
      rest: '',
      behind: 'beside',
      drawn: { fist: place(-10, -110, characters.moq.parts.farHand.fist ?? '') },
    },
  ],
  animations: {
    'normal/stand': acted(hero, 'stand'),
    'normal/nod': acted(hero, 'nod'),
    'normal/jump': acted(hero, 'jump'),
    'normal/think': acted(hero, 'think'),
    'teaching/stand': acting(hero, motionOf('stand').seconds, t => overPaper(motionOf('stand').pose(t))),
    ...inThreeParts('teaching/speak1', hero, 'speak', pose => overPaper(pose)),
    'teaching/showsSpeaking': acting(hero, 5.6, showsSpeaking),
  },
})

/** Moq comes in from the left and points at what to tap; pages mirror him where he stands on the right. */
const comesIn = acting(hero, 1.1, t =>
  together(motionOf('point').pose(through(t, [0.3, 0], [1, 0.3])), {
    bones: { root: { x: through(t, [0, -1400], [0.7, 0, springy]) } },
  }),
)
const explains = acting(hero, 2.4, t =>
  speaking(motionOf('point').pose(0.3 + 0.4 * (0.5 - 0.5 * Math.cos(2 * Math.PI * t))), 1, t),
)
const goesOut = acting(hero, 0.7, t =>
  together(motionOf('point').pose(through(t, [0, 0.7], [0.6, 1])), {
    bones: { root: { x: through(t, [0.15, 0], [1, -1400, winding]) } },
  }),
)

/** Moq for the first steps of a new child on the older screens. */
export const firstRunMascot = characterFigure({
  path: 'assets/kiv/spine/moq',
  skins: { moq: 'moq' },
  animations: {
    yindao02_in: comesIn,
    yindao02_idle: explains,
    yindao02_out: goesOut,
    yindao03_in: comesIn,
    yindao03_idle: explains,
    yindao03_out: goesOut,
    yindao04_idle: explains,
    yindao04_out: goesOut,
    yindao05_idle: explains,
    yindao05_out: goesOut,
  },
})
