/*
 * Draws each layout twice in a real browser, as page elements and on a canvas, and compares the
 * two screenshots byte by byte. One page serves all cases, opened before the first and closed
 * after the last. The small helpers build pieces of layout JSON that are spread into one another,
 * so a later piece replaces equal fields of an earlier one: a second `at` moves a card, a second
 * fill recolours it.
 */
import sharp from 'sharp'
import { afterAll, beforeAll, expect, test } from 'vitest'
import type { Json } from '../model/jsonFields'
import { type LayoutPage, openLayoutPage } from './layoutPage'

let page: LayoutPage
beforeAll(async () => {
  page = await openLayoutPage()
}, 60_000)
// If opening failed there is no page yet, and the question mark keeps this from adding a second
// error.
afterAll(() => page?.close())

const size = { width: 400, height: 240 }
const at = (x: number, y: number, width: number, height: number) => ({ rect: { x, y, width, height } })
/**
 * Channels run from 0 to 1, not to 255.
 */
const colour = (r: number, g: number, b: number, a = 1) => ({ r, g, b, a })
const fill = (color: object, more: Json = {}) => ({ fills: [{ type: 'SOLID', color, ...more }] })
const orange = fill(colour(1, 0.5, 0))
const green = fill(colour(0.4, 0.7, 0))
const gradient = (type: string) => ({
  fills: [
    {
      type,
      gradientHandlePositions: [
        { x: 0.5, y: 0.5 },
        { x: 1, y: 0.5 },
      ],
      gradientStops: [
        { position: 0, color: colour(1, 1, 1) },
        { position: 1, color: colour(0.2, 0.2, 1) },
      ],
    },
  ],
})
/**
 * `style` changes single text settings, while `more` comes last and can replace whole fields,
 * `style` among them.
 */
const text = (characters: string, style: Json, more: Json = {}): Json => ({
  type: 'TEXT',
  characters,
  ...at(20, 40, 360, 120),
  ...fill(colour(0.3, 0.1, 0.1)),
  style: {
    fontSize: 60,
    fontWeight: 700,
    lineHeightPx: 80,
    textAlignVertical: 'CENTER',
    fontFamily: 'ResourceHanRoundedCN',
    ...style,
  },
  ...more,
})
const card = { type: 'RECTANGLE', ...at(50, 40, 300, 140), cornerRadius: 40, ...orange }
const stroke = (strokeAlign: string, strokeWeight = 12) => ({
  strokes: [{ type: 'SOLID', color: colour(0.3, 0.1, 0) }],
  strokeWeight,
  strokeAlign,
})

/** Each case is drawn in two ways: as elements of the page and on a canvas. */
test.each<[string, ...Json[]]>([
  [
    'a round card on its underside',
    { ...card, effects: [{ type: 'DROP_SHADOW', offset: { x: 0, y: 14 }, color: colour(0.7, 0.3, 0) }] },
  ],
  ['a border inside', { ...card, ...stroke('INSIDE') }],
  ['a border outside', { ...card, ...stroke('OUTSIDE') }],
  ['a pale circle', { type: 'ELLIPSE', ...at(100, 20, 200, 200), ...green, opacity: 0.4 }],
  ['a fill that is pale itself', { ...card, ...fill(colour(1, 0, 0), { opacity: 0.3 }) }],
  ['a gradient across', { ...card, ...gradient('GRADIENT_LINEAR') }],
  ['a gradient around', { type: 'ELLIPSE', ...at(100, 20, 200, 200), ...gradient('GRADIENT_ANGULAR') }],
  [
    'a shape',
    {
      type: 'VECTOR',
      ...at(100, 40, 120, 120),
      ...green,
      fillGeometry: [{ path: 'M0 0H120L60 120Z', windingRule: 'NONZERO' }],
    },
  ],
  [
    'a frame that cuts what is in it',
    {
      type: 'FRAME',
      ...at(50, 40, 300, 140),
      cornerRadius: 40,
      clipsContent: true,
      ...green,
      children: [{ ...card, ...at(-40, 70, 200, 200) }],
    },
  ],
  [
    'a pale frame with things on each other',
    {
      type: 'FRAME',
      ...at(0, 0, 400, 240),
      opacity: 0.5,
      children: [card, { ...card, ...at(90, 80, 220, 140), ...green }],
    },
  ],
  ['a turned card', { ...card, rotation: 0.3 }],
  ['a group', { type: 'GROUP', ...at(50, 40, 300, 140), children: [{ ...card, ...at(80, 60, 100, 100) }] }],
  ['words in the middle', text('Hello', { textAlignHorizontal: 'CENTER' })],
  ['words above', text('Hello', { textAlignVertical: 'TOP' })],
  [
    'words with a shadow',
    text('Hello', {}, { effects: [{ type: 'DROP_SHADOW', offset: { x: 0, y: 6 }, color: colour(1, 0.5, 0) }] }),
  ],
  ['words with a rim', text('Hello', { textAlignHorizontal: 'CENTER' }, stroke('CENTER', 3))],
])('%s looks the same on the page and on a canvas', async (_, ...children) => {
  // The root frame is as large as the window, so one design pixel is one pixel of the window in
  // both drawings.
  const json = { type: 'FRAME', name: 'root', ...at(0, 0, size.width, size.height), children }
  await page.show(json, size.width, size.height)
  await page.page.evaluate(() => document.fonts.ready)
  // Has to be taken before `paintLayout`, which replaces the elements with the canvas.
  const elements = await pixels()
  await page.page.evaluate(given => window.paintLayout(given), json)
  const painted = await pixels()
  let unlike = 0
  let drawn = 0
  for (let index = 0; index < elements.length; index++) {
    // Counts colour channels, not pixels: on the white page a pixel with full red but less green
    // and blue adds two. A screenshot of 400 x 240 has 288000 such values.
    if (elements[index] !== 255) drawn++
    // Differences up to 40 of 255 are let through, which leaves room for softer or harder edges.
    if (Math.abs((elements[index] ?? 0) - (painted[index] ?? 0)) > 40) unlike++
  }
  // Two blank pictures would be alike, so enough must have been drawn for the share below to mean
  // anything.
  expect(drawn).toBeGreaterThan(1000)
  expect(unlike / drawn).toBeLessThan(0.05)
})

/** A screenshot, slightly blurred: where a letter begins may differ by less than a pixel. */
async function pixels(): Promise<Buffer> {
  // Without alpha there are three bytes to a pixel; an opaque alpha of 255 would add nothing to
  // compare.
  const picture = sharp(await page.page.screenshot())
  return picture.removeAlpha().blur(1.5).raw().toBuffer()
}
