import type { Drawing, Figure, FigurePose, Point, Slot, Turn } from './figure'
import { slowing, through } from './tween'

/** A part of an effect, which moves as a whole. */
export interface EffectPart extends Pick<Slot, 'rest' | 'blend'> {
  /** The point around which the part turns and grows. */
  at: Point
  /** The part with which this one moves. */
  parent?: string
  /** The part's name for the app, where that is a number: as a key, a number would come before all others. */
  called?: string
  /** The part's drawing; one that only carries others has none. */
  drawn?: Drawing | Record<string, Drawing>
}

export interface Move extends Turn {
  scale?: number
  alpha?: number
  /** The name of the drawing that the part shows; '' for none. */
  shows?: string
}

export interface EffectClip {
  seconds: number
  /** The place of each part at `t`, from 0 to 1; parts without one rest. */
  moves: (t: number) => Record<string, Move>
  events?: [number, string][]
}

interface Effect {
  path: string
  width: number
  height: number
  detail?: number
  /** The parts from back to front, parents before their children. */
  parts: Record<string, EffectPart>
  /** Other looks of the effect, each with the drawings that it exchanges. */
  skins?: Figure['skins']
  animations: Record<string, EffectClip>
  /** The point at which the effect is placed, by default its middle. */
  origin?: Point
}

export function effect({ path, width, height, detail = 1, parts, skins = {}, animations, ...more }: Effect): Figure {
  const origin = more.origin ?? [width / 2, height / 2]
  const drawn = Object.entries(parts).filter(([, part]) => part.drawn !== undefined)
  return {
    path,
    detail,
    origin,
    frame: { x: 0, y: 0, width, height },
    bones: {
      root: { pivot: origin },
      ...Object.fromEntries(
        Object.entries(parts).map(([name, { at, parent = 'root' }]) => [name, { parent, pivot: at }]),
      ),
    },
    slots: drawn.map(([name, { called = name, rest, blend }]) => ({ name: called, bone: name, rest, blend })),
    skins: {
      default: Object.fromEntries(drawn.map(([name, part]) => [part.called ?? name, part.drawn ?? ''])),
      ...skins,
    },
    animations: Object.fromEntries(
      Object.entries(animations).map(([name, { seconds, moves, events }]) => [
        name,
        { seconds, events, pose: (t: number) => poseOf(moves(t)) },
      ]),
    ),
  }
}

function poseOf(moves: Record<string, Move>): FigurePose {
  const pose: Required<FigurePose> = { bones: {}, parts: {}, alpha: {} }
  for (const [name, { scale = 1, alpha, shows, scaleX = 1, scaleY = 1, ...turn }] of Object.entries(moves)) {
    // A bone always keeps a little size, as without any it would lose its angle, too.
    pose.bones[name] = { ...turn, scaleX: seen(scaleX * scale), scaleY: seen(scaleY * scale) }
    if (alpha !== undefined) pose.alpha[name] = alpha
    if (shows !== undefined) pose.parts[name] = shows
  }
  return pose
}

const seen = (scale: number) => (Math.abs(scale) < 0.001 ? 0.001 : scale)

/** Small things that fly apart from one point, with their movement. */
export function sparks(count: number, at: Point, draw: (index: number) => Drawing) {
  const names = Array.from({ length: count }, (_, index) => `spark ${index + 1}`)
  return {
    parts: Object.fromEntries(names.map((name, index): [string, EffectPart] => [name, { at, drawn: draw(index) }])),
    /** The sparks at a moment: `done` goes from 0 to 1 while they fly. Before and after, they can't be seen. */
    moves: (done: number, reach: number, fall = 0): Record<string, Move> =>
      Object.fromEntries(
        names.map((name, index) => {
          const angle = ((index + 0.35 * (index % 3)) / count) * 2 * Math.PI
          const way = slowing(done) * reach * (0.75 + 0.25 * ((index * 7) % 5) * 0.25)
          return [
            name,
            {
              x: Math.cos(angle) * way,
              y: Math.sin(angle) * way + fall * done * done,
              angle: done * (index % 2 ? 200 : -200),
              scale: through(done, [0, 0.2], [0.25, 1], [0.6, 1], [1, 0.2]),
              alpha: done <= 0 || done >= 1 ? 0 : through(done, [0, 1], [0.6, 1], [1, 0]),
            },
          ]
        }),
      ),
  }
}
