/*
 * Reads small skeleton files against a one-region atlas and checks the resulting poses, slots,
 * bounds and mesh points as plain numbers. Most tests go through `posed`, which reads, applies and
 * places in the order that `Skeleton` needs; tests that change the pose afterwards must place it
 * again.
 */
import { expect, test } from 'vitest'
import { readAtlas } from './atlas'
import { readSkeleton } from './readSkeleton'
import { Skeleton } from './Skeleton'

const atlas = readAtlas('page.png\nsize:100,100\narm\nbounds:0,0,20,10\n')
const region = { width: 20, height: 10 }

/** An arm of two bones; files count upwards and against the clock. */
const file = {
  bones: [{ name: 'root' }, { name: 'arm', parent: 'root', x: 10, y: 100 }, { name: 'hand', parent: 'arm', x: 50 }],
  slots: [
    { name: 'arm', bone: 'arm', attachment: 'arm' },
    { name: 'hand', bone: 'hand', attachment: 'open' },
  ],
  skins: [
    { name: 'default', attachments: { arm: { arm: region }, hand: { open: region, closed: region } } },
    { name: 'glove', attachments: { hand: { open: { ...region, width: 40 } } } },
  ],
  animations: {
    wave: {
      bones: {
        arm: { rotate: [{ value: 0 }, { time: 1, value: 90 }, { time: 2, value: 90, curve: 'stepped' }, { time: 3 }] },
      },
      slots: {
        hand: {
          attachment: [
            { time: 1, name: 'closed' },
            { time: 2, name: null },
          ],
        },
      },
      drawOrder: [{ time: 1, offsets: [{ slot: 'hand', offset: -1 }] }, { time: 2 }],
    },
    turn: { bones: { arm: { rotate: [{ value: 350 }] } } },
    bend: { attachments: { default: { cloth: { cloth: { deform: [{ offset: 1, vertices: [7] }] } } } } },
  },
}

/**
 * `more` replaces whole top-level entries of the file, not parts of them. An unknown animation,
 * such as '', leaves the figure at rest.
 */
function posed(animation: string, time: number, more: object = {}) {
  const data = readSkeleton({ ...file, ...more }, atlas)
  const skeleton = new Skeleton(data)
  const found = data.animations.get(animation)
  if (found) skeleton.apply(found, time)
  skeleton.place()
  return skeleton
}

// The arm's y of 100 in the file becomes -100. Half way to 90 degrees the hand, 50 from the arm,
// has turned by 45; before the first key that key's value holds.
test.each([
  ['at rest', -1, [60, -100]],
  ['half way', 0.5, [10 + 50 * Math.SQRT1_2, -100 - 50 * Math.SQRT1_2]],
  ['turned upwards', 1.5, [10, -150]],
  ['held by a step', 2.9, [10, -150]],
  ['after the last key', 9, [60, -100]],
])('bones carry what hangs on them: %s', (_, time, [x, y]) => {
  const at = posed('wave', time).positionOf('hand')
  expect(at?.x).toBeCloseTo(x ?? 0, 3)
  expect(at?.y).toBeCloseTo(y ?? 0, 3)
})

test('slots change what they show, and their order', () => {
  // No key has come at 0, so the setup shows. At 1 the offset of -1 moves slot 1 in front of slot
  // 0 in the list; at 2 the key without offsets restores the order.
  const seen = [0, 1, 2].map(time => {
    const skeleton = posed('wave', time)
    return [skeleton.attachmentOf(1)?.kind, [...skeleton.order].join()]
  })
  expect(seen).toEqual([
    ['region', '0,1'],
    ['region', '1,0'],
    [undefined, '0,1'],
  ])
})

test('a skin fills its gaps from the default one; a screen can empty a slot and give it back', () => {
  const skeleton = posed('', 0)
  const width = () => skeleton.bounds()?.width
  const plain = width()
  skeleton.wear(['nobody', 'glove'])
  const gloved = width()
  skeleton.give(1, null)
  const without = width()
  skeleton.give(1, undefined)
  // The arm's picture spans 0 to 20 and the hand's 50 to 70. The glove, 40 wide around 60, reaches
  // 80; without the hand only the arm's 20 remain.
  expect(plain).toBe(70)
  expect(gloved).toBe(80)
  expect(without).toBe(20)
  expect(width()).toBe(80)
})

test('a pose is left on the shorter way round', () => {
  const skeleton = posed('turn', 0)
  // 350 degrees one way are 10 the other way, and half of that is 5; mixing the plain numbers
  // would end on the opposite side. Mixing changes the pose alone, so the matrices need `place`
  // again.
  skeleton.mixFrom(skeleton.data.setup, 0.5)
  skeleton.place()
  const { x = 0, y = 0 } = skeleton.positionOf('hand') ?? {}
  expect((Math.atan2(y + 100, x - 10) * 180) / Math.PI).toBeCloseTo(5, 3)
})

test('meshes hang on several bones and can be bent', () => {
  const cloth = {
    type: 'mesh',
    path: 'arm',
    uvs: [0, 0, 1, 0, 1, 1],
    triangles: [0, 1, 2],
    // The first point is pulled by two bones alike.
    vertices: [2, 1, 0, 0, 0.5, 2, 0, 0, 0.5, 1, 2, 10, 0, 1, 1, 2, 10, 10, 1],
  }
  const skeleton = posed('bend', 0, {
    slots: [{ name: 'cloth', bone: 'root', attachment: 'cloth' }],
    skins: [{ name: 'default', attachments: { cloth: { cloth } } }],
  })
  const mesh = skeleton.attachmentOf(0)
  const points = new Float32Array(6)
  if (mesh?.kind === 'mesh') skeleton.bend(mesh, points, 0)
  // The first point lies midway between arm (10) and hand (60), at 35. The bend of 7 sits at
  // offset 1, the y for its first bone, and counts by that bone's weight: 7 * 0.5 = 3.5 upwards.
  expect([...points]).toEqual([35, -103.5, 70, -100, 70, -110])
})

test.each([
  ['a bone before its parent', { bones: [{ name: 'hand', parent: 'arm' }, { name: 'arm' }] }, /before its parent/],
  ['a slot without its bone', { slots: [{ name: 'foot', bone: 'foot' }] }, /No bone is called foot/],
  ['a value that is no number', { bones: [{ name: 'root', x: 'left' }] }, /number/],
])('refuses %s', (_, more, reason) => {
  // The error has to come from reading, before any `Skeleton` is built.
  expect(() => readSkeleton({ ...file, ...more }, atlas)).toThrow(reason)
})
