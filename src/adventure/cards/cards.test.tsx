// @vitest-environment happy-dom
import { act, type ReactNode } from 'react'
import { createRoot, type Root } from 'react-dom/client'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { StageStatusNotifier } from '@/core/events/StageStatusNotifier'
import { CardRow } from './CardRow'
import { CardEventNotifier, type ContentEntry } from './cardEvents'
import { PictureRegionItem } from './PictureRegionItem'
import { PreviewClickItem } from './PreviewClickItem'
import { regionPlace } from './regionPlace'
import { SelectFlipItem } from './SelectFlipItem'

vi.mock('@/media/animation', () => ({ VectorAnimationView: () => null }))
// Tells React that updates run inside `act`; without the flag it warns about each such update.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true })

const entries: ContentEntry[] = ['cat', 'dog', 'panda'].map(name => ({ name, path: `assets/${name}.png` }))
let page: HTMLElement
let root: Root

const show = (view: ReactNode) => act(async () => root.render(view))
/** Lets time pass in steps, since views only change between them. */
async function pass(milliseconds: number): Promise<void> {
  // Each step has its own `act`, so a view that changes at the end of one movement can start the
  // next before more time passes. Time is rounded up to whole steps: `pass(1001)` takes 21 of
  // them, which is 1050 ms.
  for (let passed = 0; passed < milliseconds; passed += 50) await act(() => vi.advanceTimersByTimeAsync(50))
}
/**
 * A name that no element carries is passed over silently, so a misspelt one looks like a tap that
 * was refused.
 */
const tap = (name: string) => act(async () => page.querySelector<HTMLElement>(`[aria-label="${name}"]`)?.click())

beforeEach(() => {
  // The fake clock must be in place before anything is drawn, since the animations below take
  // their timers from it.
  vi.useFakeTimers()
  page = document.createElement('div')
  root = createRoot(page)
  // The test's window has no animations: they only take their time.
  Element.prototype.animate = (_frames, options) => {
    const { duration } = options as { duration: number }
    const animation = { onfinish: () => {}, cancel: () => clearTimeout(timer) }
    // `onfinish` is looked up only when the time is over, so a handler that is set after `animate`
    // has returned is still called.
    const timer = setTimeout(() => animation.onfinish(), duration)
    return animation as unknown as Animation
  }
})

afterEach(() => {
  // Unmounting comes first, so that views which cancel their animations still clear timers of the
  // fake clock.
  act(() => root.unmount())
  vi.useRealTimers()
})

test('cards come in, are found one by one and leave', async () => {
  const stage = new StageStatusNotifier()
  const row = new CardRow(entries.length, stage)
  const notifier = new CardEventNotifier()
  const signals: unknown[] = []
  stage.listen(() => signals.push(stage.data ?? stage.status))
  // Stands in for the stage: a tap draws the row again with `enabled` false, and the test opens it
  // for the next answer. The keys stay the same, so the cards keep their state.
  const drawRow = (enabled: boolean) =>
    root.render(
      entries.map((entry, position) => (
        <PreviewClickItem
          key={entry.name}
          entry={entry}
          position={position}
          notifier={notifier}
          enabled={enabled}
          colour=""
          onItemTapped={() => drawRow(false)}
          onItemEvent={(event, at) => row.onItemEvent(event, at)}
        />
      )),
    )
  await act(async () => drawRow(true))
  // A card that still comes in takes no taps.
  await tap('cat')
  // The row reports `playing` once, between 1650 and 1750 ms, and not for each card that has come
  // in.
  await pass(1650)
  expect(signals).toEqual([])
  await pass(100)
  expect(signals).toEqual(['playing'])

  // The order differs from that of the row, so `index` (1, 0, 2) can't be mistaken for
  // `endedCount` (0, 1, 2).
  for (const name of ['dog', 'cat', 'panda']) {
    await act(async () => drawRow(true))
    await pass(1000)
    await tap(name)
    // A second finger is too late.
    await tap('panda')
    await pass(200)
  }
  await act(async () => drawRow(true))
  await pass(1000)
  expect(signals.slice(1)).toEqual([
    { endedCount: 0, index: 1 },
    { endedCount: 1, index: 0 },
    { endedCount: 2, index: 2 },
    'ending',
  ])
})

test('all but the right card turn over', async () => {
  const notifier = new CardEventNotifier()
  await show(
    entries.map((entry, position) => (
      <SelectFlipItem
        key={entry.name}
        entry={entry}
        position={position}
        notifier={notifier}
        enabled
        colour=""
        onItemTapped={() => {}}
        onItemEvent={() => {}}
      />
    )),
  )
  const turned = () => [...page.querySelectorAll<HTMLElement>('.flip-card')].map(card => card.dataset.turned)
  // The notice must carry the very object from `entries`, because the cards compare by identity. A
  // wrong answer concerns its own card alone, so nothing turns.
  await act(async () => notifier.setEvent('FALSE', entries[0]))
  expect(turned()).toEqual(['false', 'false', 'false'])
  // The second card is right and stays; the first and third turn over.
  await act(async () => notifier.setEvent('TRUE', entries[1]))
  expect(turned()).toEqual(['true', 'false', 'true'])
})

test('a part of a picture takes one tap, none too soon, and says when it has shown how that was', async () => {
  const tapped = vi.fn()
  const played = vi.fn()
  const notifier = new CardEventNotifier()
  await show(
    <PictureRegionItem
      entry={entries[0]!}
      position={0}
      notifier={notifier}
      enabled
      scale={1}
      onItemTapped={tapped}
      onItemEvent={played}
    />,
  )
  await pass(900)
  await tap('cat')
  expect(tapped).not.toHaveBeenCalled()
  // The item is still `enabled` after the first tap here, so it must refuse the second one by
  // itself.
  await pass(1001)
  await tap('cat')
  await tap('cat')
  expect(tapped).toHaveBeenCalledOnce()
  for (const event of ['FALSE', 'TRUE'] as const) {
    await act(async () => notifier.setEvent(event, entries[0]))
    await pass(500)
    expect(played).toHaveBeenLastCalledWith(event, 0)
  }
})

// The folder `12_3` has the form of a place too. Only the file name may count, so the second path
// gives undefined and not 12 and 3.
test.each([
  ['courses/12_3/cat_120_340.png', { left: 120, bottom: 340 }],
  ['courses/12_3/cat.png', undefined],
])('%s lies at %j', (path, place) => expect(regionPlace(path)).toEqual(place))
