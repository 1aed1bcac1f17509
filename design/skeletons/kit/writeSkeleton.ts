import type { Region } from './atlas'
import { type Clip, choicesOf, type Figure, type FigurePose, isDrawing, type Turn } from './figure'
import { fewestKeys, type Key } from './keys'

/** How many times a second a movement is measured. */
const samples = 30
/** Differences that nobody sees, in drawing units, degrees and parts of one. */
const error = { x: 0.5, y: 0.5, angle: 0.2, shear: 0.2, scaleX: 0.002, scaleY: 0.002, alpha: 0.01 }

/** The animations as the figure's file needs them, and the names of all drawings that can be seen. */
export function writeAnimations(figure: Figure): { animations: Record<string, object>; shown: Set<string> } {
  const rest = restingChoices(figure)
  const shown = new Set(Object.values(rest))
  const written = new Map<Clip, object>()
  const animations = Object.fromEntries(
    Object.entries(figure.animations).map(([name, clip]) => {
      if (!written.has(clip)) written.set(clip, writeClip(clip, figure, rest, shown))
      return [name, written.get(clip) ?? {}]
    }),
  )
  return { animations, shown }
}

/** The skeleton file of a figure whose drawings lie in the atlas under the given regions. */
export function writeSkeleton(
  figure: Figure,
  animations: Record<string, object>,
  regionOf: (skin: string, choice: string) => Region | undefined,
): object {
  const { origin, frame, bones, slots, skins } = figure
  const at = (bone: string) => bones[bone]?.pivot ?? fail(`no bone is called ${bone}`)
  const rest = restingChoices(figure)

  return {
    skeleton: {
      x: short(frame.x - origin[0]),
      y: short(origin[1] - frame.y - frame.height),
      width: short(frame.width),
      height: short(frame.height),
    },
    bones: Object.entries(bones).map(([name, { parent, pivot }]) => {
      const [fromX, fromY] = parent ? at(parent) : origin
      return { name, parent, x: short(pivot[0] - fromX), y: short(fromY - pivot[1]) }
    }),
    slots: slots.map(({ name, bone, blend }) => ({ name, bone, blend, attachment: rest[name] || undefined })),
    skins: Object.keys(skins).map(skin => ({
      name: skin,
      attachments: Object.fromEntries(
        slots.flatMap(({ name, bone }) => {
          const own = skins[skin]?.[name]
          const names = Object.keys(choicesOf(name, own ?? skins.default?.[name] ?? ''))
          const [boneX, boneY] = at(bone)
          const attachments = names.flatMap((choice): [string, object][] => {
            const region = regionOf(skin, choice)
            // The default skin must not fill in what this skin lacks.
            if (!region) return skin === 'default' || own === undefined ? [] : [[choice, nothing]]
            const { box } = region
            const placed = {
              path: region.name === choice ? undefined : region.name,
              x: short(box.x + box.width / 2 - boneX),
              y: short(boneY - box.y - box.height / 2),
              width: short(box.width),
              height: short(box.height),
            }
            return [[choice, placed]]
          })
          return attachments.length ? [[name, Object.fromEntries(attachments)]] : []
        }),
      ),
    })),
    animations,
  }
}

const nothing = { width: 1, height: 1, color: 'ffffff00' }

function drawnIn({ skins }: Figure, slot: string) {
  return Object.values(skins).find(skin => skin[slot])?.[slot] ?? ''
}

function restingChoices(figure: Figure): Record<string, string> {
  return Object.fromEntries(
    figure.slots.map(({ name, rest }) => {
      const drawn = drawnIn(figure, name)
      const usual = isDrawing(drawn) ? name : `${name}/${rest ?? Object.keys(drawn)[0]}`
      return [name, rest === '' ? '' : usual]
    }),
  )
}

/** The drawing's name in the file. A slot with only one drawing shows it for any text but ''. */
const nameOf = (slot: string, part: string, single: boolean) => part && (single ? slot : `${slot}/${part}`)

function writeClip(
  { seconds, pose, events = [] }: Clip,
  figure: Figure,
  rest: Record<string, string>,
  seen: Set<string>,
): object {
  const steps = Math.max(Math.round(seconds * samples), 1)
  const poses = Array.from({ length: steps + 1 }, (_, step) => pose(step / steps))
  const times = poses.map((_, step) => (seconds * step) / steps)
  const track = (read: (pose: FigurePose) => number) => times.map((time, step): Key => [time, read(poses[step]!)])

  return {
    bones: filled(Object.keys(figure.bones), bone => {
      const moved = (part: keyof Turn, still: number) => track(({ bones }) => bones?.[bone]?.[part] ?? still)
      return named({
        translatex: keys(moved('x', 0), error.x, 0),
        translatey: keys(moved('y', 0), error.y, 0, -1),
        rotate: keys(unwound(moved('angle', 0)), error.angle, 0, -1),
        scalex: keys(moved('scaleX', 1), error.scaleX, 1),
        scaley: keys(moved('scaleY', 1), error.scaleY, 1),
        sheary: keys(moved('shear', 0), error.shear, 0, -1),
      })
    }),
    slots: filled(
      figure.slots.map(({ name }) => name),
      slot =>
        named({
          alpha: keys(
            track(({ alpha }) => alpha?.[slot] ?? 1),
            error.alpha,
            1,
          ),
          attachment: choiceKeys(slot, times, poses, rest[slot] ?? '', seen, isDrawing(drawnIn(figure, slot))),
        }),
    ),
    events: events.length ? events.map(([moment, name]) => ({ time: short(moment * seconds, 3), name })) : undefined,
  }
}

/**
 * The keys of a value; nothing where it never changes. In these files y goes up and angles go against the clock, so
 * some values change their sign.
 */
function keys(track: Key[], most: number, still: number, sign = 1): object[] | undefined {
  if (track.every(([, value]) => Math.abs(value - still) <= most / 2)) return undefined
  const found = fewestKeys(track, most)
  const shown = found.length === 2 && Math.abs(found[0]![1] - found[1]![1]) < most / 2 ? found.slice(0, 1) : found
  return shown.map(([time, value]) => ({ time: short(time, 3) || undefined, value: short(sign * value, 3) }))
}

/** Angles that go on past half a circle, so that the figure doesn't turn back there. */
function unwound(track: Key[]): Key[] {
  let before = track[0]?.[1] ?? 0
  let turns = 0
  return track.map(([time, angle]) => {
    turns -= Math.round((angle - before) / 360)
    before = angle
    return [time, angle + turns * 360]
  })
}

function choiceKeys(
  slot: string,
  times: number[],
  poses: FigurePose[],
  rest: string,
  seen: Set<string>,
  single: boolean,
): object[] | undefined {
  const found: { time?: number | undefined; name: string | null }[] = []
  let before = rest
  for (const [step, { parts }] of poses.entries()) {
    const part = parts?.[slot]
    const shown = part === undefined ? rest : nameOf(slot, part, single)
    if (shown !== before) found.push({ time: short(times[step]!, 3) || undefined, name: shown || null })
    seen.add(shown)
    before = shown
  }
  return found.length ? found : undefined
}

function filled(names: string[], write: (name: string) => object | undefined): object | undefined {
  return named(Object.fromEntries(names.map(name => [name, write(name)])))
}

function named(entries: Record<string, object | undefined>): object | undefined {
  const present = Object.entries(entries).filter(([, value]) => value !== undefined)
  return present.length ? Object.fromEntries(present) : undefined
}

function short(value: number, digits = 2): number {
  return Number(value.toFixed(digits)) + 0
}

function fail(reason: string): never {
  throw new Error(reason)
}
