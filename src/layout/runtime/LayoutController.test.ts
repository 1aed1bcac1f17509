/*
 * Tests controllers through their public methods, on components written as plain objects. Fake
 * timers also drive the animation frames, so a test moves time on with pass and then looks at the
 * state reached. Controllers made by live are collected and disposed after each test, as they may
 * still hold timers and frames.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { framesWanted } from '@/platform/frames'
import { animationJsonLoader } from './AnimationJsonLoader'
import { createController } from './createController'
import type { LayoutController } from './LayoutController'

const rect = { width: 100, height: 50 }
const label = {
  name: 'text_go',
  type: 'TEXT',
  rect,
  characters: 'GO',
  style: { fontSize: 40, textAlignVertical: 'CENTER' },
}
const state = (name: string, ...children: object[]) => ({
  name: `State=${name}`,
  type: 'COMPONENT',
  rect,
  children: [
    { name: 'face', type: 'FRAME', rect, children: [label, { name: 'badge', type: 'ELLIPSE', rect }] },
    ...children,
  ],
})
/**
 * Its path is a node name that has to exist in the state being left, or the movement does not
 * start.
 */
const change = { path: 'face', properties: [{ name: 'opacity', from: 1, to: 0.5 }] }
const button = {
  variantOptions: ['default', 'pressed', 'done'],
  states: { 0: state('default'), 1: state('pressed'), 2: state('done') },
  transitions: [
    { from: 'default', to: 'pressed', trigger: 'MOUSE_DOWN', durationMs: 100, easing: 'LINEAR', changes: [change] },
    { from: 'pressed', to: 'default', trigger: 'MOUSE_UP', durationMs: 100 },
    { from: 'default', to: 'done', trigger: 'ON_CLICK', durationMs: 100 },
    { from: 'done', to: 'default', trigger: 'AFTER_TIMEOUT', delayMs: 500, durationMs: 100 },
  ],
}

const living: LayoutController[] = []
function live(json: object): LayoutController {
  const controller = createController({ ...json })
  if (!controller) throw new Error('no component')
  controller.attach()
  living.push(controller)
  return controller
}
/**
 * Lets promises settle between timers, which is needed because playTo carries on after an await
 * when a movement ends.
 */
const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds)

beforeEach(() => {
  vi.useFakeTimers()
  // Frames become timers of 16 ms on the fake clock. The stubs come after useFakeTimers so that
  // clearTimeout is the faked one, which knows these handles.
  vi.stubGlobal('requestAnimationFrame', (frame: (now: number) => void) => setTimeout(() => frame(Date.now()), 16))
  vi.stubGlobal('cancelAnimationFrame', clearTimeout)
})
afterEach(() => {
  // Runs while the timers are still fake, so that the controllers clear their timers on the clock
  // that made them.
  for (const controller of living.splice(0)) controller.dispose()
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

it('returns by itself when it is let go before it is pressed down', async () => {
  const controller = live(button)
  controller.handleTrigger('MOUSE_DOWN')
  await pass(60)
  // Frames fall at 16, 32 and 48 ms. Time counts from the first, so 32 of 100 ms have passed: 1 -
  // 0.5 × 0.32 = 0.84.
  expect(controller.overridesFor('face')?.opacity).toBeCloseTo(0.84)
  controller.handleTrigger('MOUSE_UP')
  await pass(80)
  // The press is finished first; the way back has begun by now, but currentState changes only when
  // a movement ends.
  expect(controller.currentState).toBe('pressed')
  await pass(200)
  expect(controller.currentState).toBe('default')
  expect(controller.isAnimating).toBe(false)
  expect(framesWanted()).toBe(0)
})

it('keeps what the app has changed through the states that follow', async () => {
  const controller = live(button)
  const seen = vi.fn()
  controller.listen(seen)
  controller.setGoText('Hello')
  controller.setVisible('badge', false)
  // Once for each change; no movement is running that would add calls.
  expect(seen).toHaveBeenCalledTimes(2)
  controller.handleTrigger('ON_CLICK')
  await pass(200)
  expect(controller.currentState).toBe('done')
  expect(controller.findNode('text_go')?.text?.characters).toBe('Hello')
  expect(controller.findNode('badge')?.visible).toBe(false)
  // Covers the 500 ms wait in done and the 100 ms movement back.
  await pass(800)
  expect(controller.currentState).toBe('default')
  expect(controller.findNode('text_go')?.text?.characters).toBe('Hello')
})

it.each([
  ['in the middle of a movement', 50],
  ['while it waits', 300],
])('leaves no timer and no frame behind when it ends %s', async (_, moment) => {
  const controller = live(button)
  controller.handleTrigger('ON_CLICK')
  // At 50 ms the movement of 100 ms is still running; at 300 ms it is over and the timer of 500 ms
  // is pending.
  await pass(moment)
  controller.dispose()
  expect(vi.getTimerCount()).toBe(0)
  expect(framesWanted()).toBe(0)
})

it('settles a movement that something else ends', async () => {
  const controller = live(button)
  const played = controller.playTo('done')
  await pass(50)
  controller.jumpTo('pressed')
  // Would hang if a stopped movement left its promise open.
  await played
  expect(controller).toMatchObject({ currentState: 'pressed', isAnimating: false })
  await controller.playTo('no such state')
  await pass(1000)
  expect(controller.currentState).toBe('pressed')
})

it('shows nested components, each in the state that the app gave it', async () => {
  const files: Record<string, object> = {
    card: { variantOptions: ['blue', 'green'], states: { 0: state('blue'), 1: state('green') } },
    outer: {
      ...button,
      states: {
        0: state('default', { name: 'Card Pictures', type: 'INSTANCE', fileName: 'card', rect }),
        1: state('pressed'),
        2: state(
          'done',
          { name: 'Card Pictures', type: 'INSTANCE', fileName: 'card', rect },
          { type: 'INSTANCE', name: 'gone', rect },
        ),
      },
    },
  }
  // The file is picked by its bare name: "assets/x/animations/outer.json" gives "outer".
  vi.spyOn(ResourceCache.instance, 'readCachedText').mockImplementation(async path => {
    const file = files[path.replace(/^.*\/|\.json$/g, '')]
    return file && JSON.stringify(file)
  })
  // Loading comes first, because the controller takes nested components only from what is already
  // loaded.
  const controller = live(await animationJsonLoader.load('assets/x/animations/outer.json'))
  controller.switchInstanceState('card_pictures', 'green')
  // There is no state red, so green stays the remembered one and is applied again when done builds
  // its instances anew.
  controller.switchInstanceState('card_pictures', 'red')
  controller.handleTrigger('ON_CLICK')
  await pass(200)
  // The node called gone has no component to show and so gets no entry.
  expect([...controller.instances].map(([name, { currentState }]) => [name, currentState])).toEqual([
    ['card_pictures', 'green'],
  ])
  expect(controller.findNode('card_pictures/green/face')?.kind).toBe('FRAME')
})

it.each([
  ['no states', { variantOptions: ['default'] }],
  ['no options', { state0: state('default') }],
  ['a broken tree', { variantOptions: ['default'], state0: { name: 'x' } }],
])('shows nothing for a file with %s', (_, json) => {
  // The first two lack something the model's constructor demands, the third fails while its tree
  // is read; createController turns each error into undefined.
  expect(createController(json)).toBeUndefined()
})

it('leaves out what is broken in a file and keeps the rest', () => {
  const controller = live({
    ...button,
    stateless: 3,
    transitions: [
      '?',
      { from: 1 },
      { from: 'default', to: 'done', durationMs: 'long' },
      { from: 'pressed', to: 'done', bezier: null, changes: [{ properties: [{ name: 'text' }] }] },
      ...button.transitions,
    ],
  })
  // Four come from button. The "?" is no object and is dropped, so one of the three odd objects is
  // kept. The field stateless is taken for a state field by its beginning, and skipped because 3
  // is no object.
  expect(controller.model.transitions).toHaveLength(5)
})
