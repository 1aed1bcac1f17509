/*
 * Checks how plain JSON becomes layout nodes, and how nodes are then found by name or path, copied
 * and given colours. The cases spread a smallest valid node, so that a row of a table shows just
 * the field it is about. Accepted rows are compared with toMatchObject, which passes over the
 * fields that a row doesn't name. Refused rows must throw a TypeError, the class that the field
 * readers throw, so an error of another class fails the test.
 */
import { expect, test } from 'vitest'
import { setDebugLog } from '@/platform/log'
import { colorFromJson } from './colours'
import { designColor, designColorByName } from './designColours'
import { findNodeByName, findNodeByPath } from './findNode'
import { copyLayoutNode } from './LayoutNode'
import { normaliseNodeName } from './nodeNames'
import { readLayoutNode } from './readLayoutNode'

/**
 * The rect must be there, but its numbers may be missing and then count as 0.
 */
const box = { rect: {} }
const style = { fontSize: 40, textAlignVertical: 'TOP' }

test('a node that says nothing but its place', () => {
  expect(readLayoutNode(box)).toMatchObject({
    kind: 'UNKNOWN',
    name: '',
    path: '',
    x: 0,
    width: 0,
    visible: true,
    opacity: 1,
    fills: [],
    children: [],
    constraints: { vertical: 'TOP', horizontal: 'LEFT' },
  })
})

test.each([
  ['Btn Back', 'btn_back'],
  ['  btn   back ', 'btn_back'],
  ['label=Title Text', 'title_text'],
  ['a=b=c', 'b'],
  ['x=', ''],
])('the name %j becomes %j', (given, stored) => {
  expect(normaliseNodeName(given)).toBe(stored)
  // Normalising a second time must change nothing, or a stored name wouldn't match itself when it
  // is looked up.
  expect(normaliseNodeName(stored)).toBe(stored)
})

// Unknown words fall back to a default instead of failing: "solid" in small letters is no known
// paint type and gives NONE. Three corner radii are dropped as a whole, while a null among four
// counts as 0.
test.each([
  [{ strokeAlign: 'CENTER' }, { strokeAlign: 0 }],
  [{ strokeAlign: 'INSIDE' }, { strokeAlign: -1 }],
  [{ rectangleCornerRadii: [4, 4, 4] }, { cornerRadii: undefined }],
  [{ rectangleCornerRadii: [4, null, 4, 4] }, { cornerRadii: [4, 0, 4, 4] }],
  [{ maskType: 'LUMINANCE' }, { maskType: 'alpha' }],
  [{ constraints: { horizontal: 'RIGHT' } }, { constraints: { vertical: 'TOP', horizontal: 'RIGHT' } }],
  [{ fills: [{ type: 'solid' }] }, { fills: [{ type: 'NONE', visible: true, opacity: 1, scaleMode: undefined }] }],
  [{ fills: [{ type: 'IMAGE', scaleMode: 'CROP' }] }, { fills: [{ scaleMode: 'FILL' }] }],
  [{ effects: [{ type: '?', offset: { x: 2 } }] }, { effects: [{ type: 'DROP_SHADOW', offset: { x: 2, y: 0 } }] }],
  [{ size: { x: 100 } }, { size: { x: 100, y: 0 } }],
  [
    { type: 'TEXT', characters: 'Hello world', style: { ...style, textCase: 'TITLE', fontWeight: 'Semi-Bold' } },
    { text: { characters: 'HELLO WORLD', fontWeight: 600, textAlign: 'left', fontFamily: 'Roboto' } },
  ],
  [
    { type: 'TEXT', style: { ...style, fontWeight: 650, textAlignHorizontal: 'JUSTIFIED' } },
    { text: { characters: '', fontWeight: 400, textAlign: 'left' } },
  ],
])('%j is read', (given, node) => {
  expect(readLayoutNode({ ...box, ...given })).toMatchObject(node)
})

// A wrong type is refused at any depth, as in the child whose size has a text for x. A colour
// without its alpha is refused too.
test.each([
  {},
  { rect: [] },
  { ...box, type: 'TEXT' },
  { ...box, type: 'TEXT', style: { fontSize: 40 } },
  { ...box, visible: 'yes' },
  { ...box, children: [3] },
  { ...box, children: [{ ...box, size: { x: '100' } }] },
  { ...box, fillGeometry: [{ path: 'M0 0' }] },
  { ...box, fills: [{ gradientTransform: [[1, 0, 0]] }] },
  { ...box, fills: [{ color: { r: 1, g: 1, b: 1 } }] },
])('%j is refused', json => {
  expect(() => readLayoutNode(json)).toThrow(TypeError)
})

test('namesakes get paths of their own; names and chains of names find the first', () => {
  const item = { ...box, name: 'Item', children: [{ ...box, name: 'Btn Back' }] }
  // The second item takes "item(1)", so the child really called that becomes "item(1)(1)", and the
  // last item goes on from its own count to "item(1)(2)".
  const root = readLayoutNode({ ...box, name: 'Root', children: [item, item, { ...box, name: 'item(1)' }, item] })
  const paths = root.children.map(child => child.path)
  expect(paths).toEqual(['root/item', 'root/item(1)', 'root/item(1)(1)', 'root/item(1)(2)'])
  const first = root.children[0]?.children[0]
  expect(findNodeByName(root, 'btn  back')).toBe(first)
  expect(findNodeByPath(root, 'Root/Btn Back')).toBe(first)
  expect(findNodeByPath(root, 'none/btn_back')).toBeUndefined()

  const copy = copyLayoutNode(root)
  expect(copy.children[3]).toMatchObject({ path: 'root/item(1)(2)', parent: copy })
  expect(copy.children[3]).not.toBe(root.children[3])
})

test('colours by name and from JSON', () => {
  const lines: string[] = []
  setDebugLog(line => lines.push(line))
  expect(designColor('蒙版黑色60%', 0.5)).toMatchObject({ red: 0, alpha: 77 / 255 })
  expect(designColor('card/blue')).toMatchObject({ red: 0xe2 })
  expect(designColorByName('card/blue')).toMatchObject({ red: 0xfb })
  expect(designColor('紫')).toBeUndefined()
  expect(lines).toEqual(['未找到颜色 紫 需要检查figma styles'])
  // The channels are scaled from 0–1 to 0–255 and rounded, so 0.5 gives 128, but alpha stays a
  // fraction.
  expect(colorFromJson({ r: 1, g: 0.5, b: 0, a: 0.25 })).toEqual({ red: 255, green: 128, blue: 0, alpha: 0.25 })
})
