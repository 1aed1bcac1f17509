import { expect, test } from 'vitest'
import { bubbleRoof, layOutBubble, widthOf } from './bubbleLayout'

const measure = (text: string, fontSize: number) => text.length * fontSize * 0.5
const long =
  'We paddled back against the current and finished last, with six people on three wet doors. Everybody cheered for us.'

const child = 460
const grownUp = 360

test.each([
  ['16:9, the left child', 2208, 0.31, child, child],
  ['16:9, beside a grown-up', 2208, 0.7, child, grownUp],
  ['4:3, beside a grown-up', 1656, 0.7, child, grownUp],
  ['4:3, a grown-up', 1656, 0.31, grownUp, child],
  ['20:9, a grown-up', 2760, 0.7, grownUp, grownUp],
])('the longest line can be read and hides no face: %s', (_, stageWidth, part, top, otherTop) => {
  const head = { x: stageWidth * part, y: top }
  const otherX = stageWidth * (part < 0.5 ? 0.7 : 0.31)
  const other = { left: otherX - 150, right: otherX + 150, top: otherTop }
  const { x, y, width, height, fontSize, lines } = layOutBubble(
    { text: long },
    { head, others: [other] },
    stageWidth,
    measure,
  )

  expect(lines.map(line => line.text).join('')).toBe(long)
  expect(fontSize).toBeGreaterThanOrEqual(40)
  expect(Math.max(...lines.map(widthOf))).toBeLessThan(width)
  expect(x).toBeGreaterThanOrEqual(0)
  expect(x + width).toBeLessThanOrEqual(stageWidth)
  expect(y).toBeGreaterThanOrEqual(bubbleRoof)
  // Eyes are a good hundred below the top of a head.
  expect(y + height).toBeLessThan(top + 80)
  const covers = x < other.right && x + width > other.left
  expect(covers ? y + height : 0).toBeLessThan(otherTop + 80)
})

test.each([
  [500, child],
  [500, grownUp],
  [1488, grownUp],
  [1488, 290],
])('a picture alone hides neither a face nor what stands in a corner: head at %i, %i', (x, top) => {
  const bubble = layOutBubble({ text: '', sides: ['right'] }, { head: { x, y: top } }, 1656)
  expect(bubble.y + bubble.height).toBeLessThan(top + 80)
  expect(bubble.bubbleIconSize).toBeGreaterThanOrEqual(170)
  const corner = 1656 - 180
  expect(bubble.y < 170 && bubble.x + bubble.width > corner).toBe(false)
})

test.each([500, grownUp])('nothing of an explanation lies below the cards: head at %i', top => {
  const speaker = { head: { x: 400, y: top }, roofless: true, floor: 370 }
  const { y, height } = layOutBubble({ text: long }, speaker, 1656, measure)
  expect(y + height).toBeLessThan(370)
})

test('one line stays one line, and what it means is left out where it would make the line small', () => {
  const speaker = { head: { x: 1500, y: child } }
  const short = layOutBubble({ text: 'Can I have three apples?', meaning: '三个苹果' }, speaker, 2208, measure)
  expect(short.lines).toHaveLength(1)
  expect(short.fontSize).toBe(60)
  expect(short.meaning).toBe('三个苹果')
  expect(layOutBubble({ text: long, meaning: '我们'.repeat(10) }, speaker, 2208, measure).meaning).toBeUndefined()
  expect(layOutBubble({ text: '', sides: ['right'] }, speaker, 2208, measure).lines).toEqual([])
})

test('a long line leaves a tall one its hat, and the child beside it its face', () => {
  const speaker = { head: { x: 450, y: 300 }, others: [{ left: 1060, right: 1380, top: 500 }] }
  const { x, y, height, tail } = layOutBubble({ text: long }, speaker, 1656, measure)
  expect(x).toBeGreaterThan(450 + 150)
  expect(y + height).toBeLessThan(500)
  expect(tail.tip.x).toBeLessThan(x)
})

test('above a tall one, two lines hang between the buttons, and hide neither these nor the hair', () => {
  const speaker = { head: { x: 451, y: 276 }, roofless: true, pausable: true }
  const { x, y, height, lines } = layOutBubble({ text: "Be quiet! Don't stand on the desk!" }, speaker, 1656, measure)
  expect(lines).toHaveLength(2)
  expect(y + height).toBeLessThan(276)
  expect(x).toBeGreaterThan(312)
})
