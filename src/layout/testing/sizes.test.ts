/*
 * Builds small design trees as JSON, has one shared page show them, and compares the boxes it
 * measures with expected numbers. The builders below make the nodes. A table of cases runs through
 * a single test under a root that isn't adapted; the later tests change the shape of the display,
 * keep fixed ratios, and tap. Expected boxes are in the design's units, not the canvas's: the
 * cases are shown on 1104 x 621, half of the 2208 x 1242 that is drawn, yet their numbers aren't
 * halved.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import type { Json } from '../model/jsonFields'
import { type LayoutPage, openLayoutPage } from './layoutPage'

// A browser on a busy machine takes its time.
vi.setConfig({ testTimeout: 20_000 })
let page: LayoutPage
// One page serves all the tests, so each test shows its own tree before it measures or taps. The
// hook needs a limit of its own, because `testTimeout` holds for tests and not for hooks.
beforeAll(async () => {
  page = await openLayoutPage()
}, 60_000)
// Where opening failed, `page` is still undefined; the optional call keeps a second error from
// joining the first.
afterAll(() => page?.close())

type Children = readonly Json[]
const at = (x: number, y: number, width: number, height: number) => ({ rect: { x, y, width, height } })
/**
 * `more` is spread last and the spread is shallow, so an `at(...)` in it replaces the whole rect
 * and has to repeat the size: `box('a', 100, 100, at(20, 10, 100, 100))` moves the box to 20, 10
 * and keeps it 100 x 100.
 */
const box = (name: string, width: number, height = 100, more: Json = {}): Json => ({
  type: 'RECTANGLE',
  name,
  ...at(0, 0, width, height),
  ...more,
})
/**
 * `children` comes after `more`, so nothing in `more` can replace the children.
 */
const frame = (name: string, width: number, height: number, more: Json, children: Children = []): Json => ({
  type: 'FRAME',
  name,
  ...at(0, 0, width, height),
  ...more,
  children,
})
const row = { layoutMode: 'HORIZONTAL' }
const column = { layoutMode: 'VERTICAL' }
const fixed = { layoutSizingHorizontal: 'FIXED', layoutSizingVertical: 'FIXED' }
const hug = { layoutSizingHorizontal: 'HUG', layoutSizingVertical: 'HUG' }
/**
 * In the cases a text measures one unit wider than its rect: 300 comes out as 301 and 120 as 121,
 * so the box after them starts at 301 + 121 = 422.
 */
const words = (name: string, width: number, height: number, more: Json = {}): Json => ({
  type: 'TEXT',
  name,
  ...at(0, 0, width, height),
  characters: 'Hello',
  style: { fontSize: 40, lineHeightPx: 50, textAlignVertical: 'CENTER' },
  ...more,
})

/** The cases have the canvas as drawn, unless they say more; boxes are [x, y, width, height]. */
const canvas = { width: 1104, height: 621 }
const screen = (more: Json, children: Children) => frame('screen', 2208, 1242, more, children)

/**
 * A case is its title, its tree, the boxes expected by name, and the values that nodes get by
 * name; a node without an expected box isn't checked. In the padded row, b starts at 30 + 100 + 20
 * = 150, and MAX puts its y at 200 - 50 = 150. In the column a gap of 12.7 counts as 12: c is
 * hidden but its gap stays, so b starts at 1000 - 12 - 100 = 888 and a at 888 - 12 - 100 = 776.
 * The turned node keeps its middle (150, 200), so 100 x 200 becomes 200 x 100 at (50, 150).
 */
const cases: [string, Json, Record<string, number[]>, Record<string, string>?][] = [
  [
    'parts without a name stand where they are drawn, like all others',
    screen({}, [
      box('', 300),
      frame('', 200, 200, at(400, 100, 200, 200), [box('', 50), box('a', 100, 100, at(20, 10, 100, 100))]),
    ]),
    { a: [420, 110, 100, 100] },
  ],
  [
    'a row with padding, gaps and alignment',
    frame(
      'row',
      1000,
      200,
      { ...row, ...fixed, itemSpacing: 20, paddingLeft: 30, paddingTop: 10, counterAxisAlignItems: 'MAX' },
      [box('a', 100), box('b', 100, 50)],
    ),
    { a: [30, 100, 100, 100], b: [150, 150, 100, 50] },
  ],
  [
    'a child hidden by its text takes its gap along, one hidden by design leaves it',
    frame('row', 1000, 200, { ...row, ...fixed, itemSpacing: 20, primaryAxisAlignItems: 'MAX' }, [
      box('a', 100),
      box('b', 100),
      box('gone', 100, 100, { visible: false }),
      box('c', 100),
    ]),
    { a: [760, 0, 100, 100], c: [900, 0, 100, 100] },
    { b: 'hide' },
  ],
  [
    'a column has whole gaps and keeps the one before a hidden last child',
    frame('column', 300, 1000, { ...column, ...fixed, itemSpacing: 12.7, primaryAxisAlignItems: 'MAX' }, [
      box('a', 100),
      box('b', 100),
      box('c', 100),
    ]),
    { a: [0, 776, 100, 100], b: [0, 888, 100, 100] },
    { c: 'hide' },
  ],
  [
    'space between',
    frame('row', 1000, 100, { ...row, ...fixed, itemSpacing: 20, primaryAxisAlignItems: 'SPACE_BETWEEN' }, [
      box('a', 100),
      box('b', 100),
    ]),
    { a: [0, 0, 100, 100], b: [900, 0, 100, 100] },
  ],
  [
    'space between with one child centres it',
    frame('row', 1000, 100, { ...row, ...fixed, primaryAxisAlignItems: 'SPACE_BETWEEN' }, [
      box('a', 100),
      box('b', 100),
    ]),
    { a: [450, 0, 100, 100] },
    { b: 'hide' },
  ],
  [
    'space between leaves the one child of a column at its top',
    frame('column', 100, 1000, { ...column, ...fixed, primaryAxisAlignItems: 'SPACE_BETWEEN' }, [box('a', 100)]),
    { a: [0, 0, 100, 100] },
  ],
  [
    'a row that hugs shrinks to its children and their padding',
    frame('row', 1000, 120, { ...row, ...hug, paddingLeft: 10, paddingRight: 10, paddingTop: 10, paddingBottom: 10 }, [
      box('a', 100),
    ]),
    { row: [0, 0, 120, 120], a: [10, 10, 100, 100] },
  ],
  [
    'minimums hold a frame that hugs',
    frame('column', 100, 500, { ...column, ...hug, minWidth: 300, minHeight: 200 }, [box('a', 100)]),
    { column: [0, 0, 300, 200] },
  ],
  [
    'a frame holds its children by its own constraints',
    frame('frame', 1000, 500, { constraints: { horizontal: 'RIGHT', vertical: 'BOTTOM' } }, [
      box('a', 100, 100, at(850, 380, 100, 100)),
      frame('middle', 400, 400, { constraints: { horizontal: 'CENTER', vertical: 'CENTER' }, ...at(0, 0, 400, 400) }, [
        box('b', 100, 100, at(7, 7, 100, 100)),
      ]),
    ]),
    { a: [850, 380, 100, 100], b: [150, 150, 100, 100] },
  ],
  [
    'groups have no coordinates of their own',
    frame('frame', 1000, 500, {}, [
      { type: 'GROUP', name: 'group', ...at(100, 100, 300, 300), children: [box('a', 50, 50, at(120, 130, 50, 50))] },
    ]),
    { group: [100, 100, 300, 300], a: [120, 130, 50, 50] },
  ],
  [
    'a turned node turns about its middle',
    frame('frame', 1000, 500, {}, [box('a', 100, 200, { ...at(100, 100, 100, 200), rotation: Math.PI / 2 })]),
    { a: [50, 150, 200, 100] },
  ],
  [
    'a bar is a part of its frame',
    frame('frame', 500, 50, {}, [box('bar', 200, 50)]),
    { bar: [0, 0, 125, 50] },
    { bar: '{"progress":"0.25"}' },
  ],
  [
    'a nearly invisible node keeps its place in a row, an invisible one has no size',
    frame('row', 1000, 100, { ...row, ...fixed }, [
      box('faint', 100, 100, { opacity: 0.005 }),
      box('gone', 100, 100, { visible: false }),
      box('a', 100),
    ]),
    { faint: [0, 0, 100, 100], a: [100, 0, 100, 100] },
  ],
  [
    'texts: a fixed one has its box, one that hugs shrinks, up to what was drawn',
    frame('row', 1000, 100, { ...row, ...fixed }, [
      words('box', 300, 60, fixed),
      words('long', 120, 50, { layoutSizingHorizontal: 'HUG', layoutSizingVertical: 'FIXED' }),
      box('after', 10),
    ]),
    { box: [0, 0, 301, 60], long: [301, 0, 121, 50], after: [422, 0, 10, 100] },
    { long: 'much too long for its place' },
  ],
]

test.each(cases)('%s', async (_, json, boxes, values) => {
  // The case is in a frame that isn't adapted, and so is shown as it is.
  const root = frame('screen', 2208, 1242, {}, [json])
  const measured = await page.show(root, canvas.width, canvas.height, { values })
  // The name goes along as the message, since one test compares several boxes. A node that wasn't
  // measured gives undefined and fails here too.
  for (const [name, [x, y, width, height]] of Object.entries(boxes))
    expect(measured[name], name).toEqual({ x, y, width, height })
})

/** The root takes the shape of the display; what is FIXED stays, what is FILL takes the rest. */
const adapted = screen({ ...column, ...fixed }, [
  frame(
    'bar',
    2208,
    150,
    {
      ...row,
      layoutSizingHorizontal: 'FILL',
      layoutSizingVertical: 'FIXED',
      itemSpacing: 10,
      paddingLeft: 20,
      paddingRight: 20,
    },
    [
      box('back', 150, 150, fixed),
      frame(
        'title',
        1848,
        150,
        { layoutSizingHorizontal: 'FILL', layoutSizingVertical: 'FIXED', constraints: { horizontal: 'RIGHT' } },
        [box('word', 40, 100, at(1800, 0, 40, 100))],
      ),
      box('gems', 150, 150, fixed),
    ],
  ),
  frame('panel', 1000, 400, { ...row, ...fixed }, [box('card', 300, 400, fixed)]),
  frame('wide', 2208, 0, { ...row, layoutSizingVertical: 'FIXED', primaryAxisAlignItems: 'MAX', itemSpacing: 0 }, [
    box('corner', 200, 100, fixed),
  ]),
])

// The height stays 1242 and the width follows the display: 1242 * 2400 / 1080 = 2760, and 1242 *
// 2048 / 1536 = 1656. In the bar, padding, button and gap take 20 + 150 + 10 = 180 on either side,
// which leaves the title `canvasWidth - 360`.
test.each([
  [2208, 1242, 2208],
  [2400, 1080, 2760],
  [2048, 1536, 1656],
])('a display of %i x %i', async (width, height, canvasWidth) => {
  const boxes = await page.show(adapted, width / 2, height / 2)
  expect(boxes).toMatchObject({
    screen: { width: canvasWidth, height: 1242 },
    back: { x: 20, width: 150 },
    title: { x: 180, width: canvasWidth - 360 },
    gems: { x: canvasWidth - 170, width: 150 },
    panel: { x: 0, width: 1000 },
    card: { width: 300 },
    corner: { x: canvasWidth - 200, width: 200 },
  })
  // The word is drawn up to 1800 + 40 = 1840 in a title 1848 wide, so it ends 8 before the title's
  // right edge and has to keep that distance at each width. With 0 digits the comparison allows
  // less than half a unit of difference.
  expect((boxes.word?.x ?? 0) + (boxes.word?.width ?? 0)).toBeCloseTo(canvasWidth - 180 - 8, 0)
})

test('what has a fixed ratio is scaled as a whole, a root that fills is left alone', async () => {
  const picture = frame('picture', 800, 400, { ...row, ...fixed, targetAspectRatio: { x: 800, y: 400 } }, [
    box('half', 400, 400, fixed),
  ])
  const title = words('title', 800, 100, { ...fixed, targetAspectRatio: { x: 800, y: 100 } })
  // At 4:3 the root is 1656 wide instead of 2208, a factor of 0.75. The picture goes from 800 x
  // 400 to 600 x 300, and its child shrinks with it from 400 to 300 although it is FIXED.
  const boxes = await page.show(screen({ ...column, ...fixed }, [picture, title]), 1024, 768)
  expect(boxes).toMatchObject({
    picture: { width: 600, height: 300 },
    half: { width: 300, height: 300 },
    title: { height: 75 },
  })
  // The same display leaves this root at its drawn 2208 x 1242, because it is FILL horizontally.
  const filling = screen({ layoutSizingHorizontal: 'FILL' }, [])
  expect(await page.show(filling, 1024, 768)).toMatchObject({ screen: { width: 2208, height: 1242 } })
})

test('taps: by finger and by keyboard, once, the inner one alone; boxes without a fill let them through', async () => {
  const solid = { fills: [{ type: 'SOLID' }] }
  // The glass comes last and covers the whole screen, so the clicks arrive only if a frame without
  // a fill lets them through.
  const json = frame('screen', 2208, 1242, {}, [
    box('below', 600, 400, solid),
    frame('card', 400, 400, { ...at(1000, 0, 400, 400), ...solid }, [words('inner', 200, 100)]),
    frame('glass', 2208, 1242, {}, []),
  ])
  await page.show(json, canvas.width, canvas.height, { taps: ['below', 'card', 'inner~noAction'] })
  await page.page.getByRole('button', { name: 'below' }).click()
  // The card's name can contain the text of its child, so "Hello" may match both; the last match
  // is the inner one.
  await page.page.getByRole('button', { name: 'Hello' }).last().click()
  await page.page.locator('[data-node=card]').press('Enter')
  // The whole list is compared, in order: a tap counted twice, or one on the inner text that also
  // reached the card, would add an entry and fail.
  expect(await page.page.evaluate(() => window.tapped)).toEqual(['below', 'inner~noAction', 'card'])
})
