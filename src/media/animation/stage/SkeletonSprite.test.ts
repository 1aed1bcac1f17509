/*
 * Gives a sprite a skeleton from memory whose picture can't be read, and checks that the promise
 * of `playAnimation` still resolves once.
 */
import { expect, test, vi } from 'vitest'
import { SkeletonSprite } from './SkeletonSprite'

// The drawing library asks which browser it is in as soon as it is loaded.
vi.hoisted(() => vi.stubGlobal('navigator', { userAgent: '' }))
vi.mock('../readFile', () => ({
  readFile: async (path: string) => {
    if (path.endsWith('.png')) throw new Error('missing')
    return new TextEncoder().encode(path.endsWith('.atlas') ? 'moq.png\nsize: 8,8\n' : JSON.stringify(skeleton))
  },
}))

const skeleton = {
  bones: [{ name: 'root' }],
  animations: { wave: { bones: { root: { translatex: [{ value: 0 }, { time: 1, value: 5 }] } } } },
}

test('nobody waits for ever for a figure whose picture is missing', async () => {
  const figure = await SkeletonSprite.create('moq')
  const ended = vi.fn()
  void figure.playAnimation('wave').then(ended)
  // The last key of `wave` is at 1 s; 70 frames of a sixtieth make about 1.17 s, so its end is
  // passed.
  for (let frame = 0; frame < 70; frame++) figure.update(1 / 60)
  await new Promise(setImmediate)
  expect(ended).toHaveBeenCalledOnce()
  figure.destroy()
})
