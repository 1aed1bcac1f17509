import { expect, test } from 'vitest'
import { figures } from './figures'
import { roleNamed, roleTable } from './figures/roles'
import type { Clip, FigurePose } from './kit/figure'

/** The animations that the app repeats until something else happens. */
const repeated =
  /stand|idle|walk|run|dance|wait|speak$|_2$|play|dizzy|shoot|shock|diving|2-3|review\/review|standby|input|xingxing|dianjitishi/

/** The largest difference that nobody sees. */
const close = { x: 2, y: 2, angle: 0.6, shear: 0.6, scaleX: 0.01, scaleY: 0.01 }

function jumps(from: FigurePose, to: FigurePose): string[] {
  const unseen = (name: string) => from.alpha?.[name] === 0 && to.alpha?.[name] === 0
  const moved = Object.keys({ ...from.bones, ...to.bones }).filter(bone => !unseen(bone))
  const bones = moved.flatMap(bone =>
    (Object.keys(close) as (keyof typeof close)[])
      .filter(part => {
        const rest = part.startsWith('scale') ? 1 : 0
        const way = (to.bones?.[bone]?.[part] ?? rest) - (from.bones?.[bone]?.[part] ?? rest)
        return Math.abs(part === 'angle' ? way - Math.round(way / 360) * 360 : way) > close[part]
      })
      .map(part => `${bone} ${part}`),
  )
  const slots = Object.keys({ ...from.alpha, ...to.alpha }).filter(
    slot => Math.abs((to.alpha?.[slot] ?? 1) - (from.alpha?.[slot] ?? 1)) > 0.05,
  )
  return [...bones, ...slots]
}

const guests = Object.keys(roleTable()).flatMap(name => roleNamed(name) ?? [])

const clips = [...figures, ...guests].flatMap(({ path, animations }) =>
  Object.entries(animations).map(([name, clip]) => ({
    name,
    clip,
    animations,
    title: `${path} ${name}`,
  })),
)

test('what repeats ends as it began', () => {
  const jumping = clips
    .filter(({ name }) => repeated.test(name))
    .map(({ title, clip }) => [title, ...jumps(clip.pose(1), clip.pose(0))])
    .filter(([, ...found]) => found.length)
  expect(jumping).toEqual([])
})

test('the three parts of a speech follow each other', () => {
  const next = (name: string) => name.replace(/_[12]$/, part => (part === '_1' ? '_2' : '_3'))
  const jumping = clips
    .filter(({ name, animations }) => /_[12]$/.test(name) && animations[next(name)])
    .map(({ title, clip, name, animations }) => [
      title,
      ...jumps(clip.pose(1), (animations[next(name)] as Clip).pose(0)),
    ])
    .filter(([, ...found]) => found.length)
  expect(jumping).toEqual([])
})

test('each figure has files of its own', () => {
  const paths = figures.map(({ path }) => JSON.stringify(path))
  expect(paths.filter((path, index) => paths.indexOf(path) !== index)).toEqual([])
})
