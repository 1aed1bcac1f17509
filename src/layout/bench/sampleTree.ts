import type { Json } from '../model/jsonFields'

/** A screen of cards as a design tool would write it: six lines are 600 nodes, a third of them texts. */
export function sampleTree(lineCount = 6): Json {
  const cards = Array.from({ length: 11 * lineCount }, (_, index) => card(index))
  const lines = Array.from({ length: lineCount }, (_, index) => ({
    type: 'FRAME',
    name: `line ${index}`,
    rect: { x: 48, y: 40 + index * 196, width: 2112, height: 180 },
    layoutMode: 'HORIZONTAL',
    layoutSizingHorizontal: 'FIXED',
    layoutSizingVertical: 'FIXED',
    itemSpacing: 12,
    children: cards.slice(index * 11, index * 11 + 11),
  }))
  return { type: 'FRAME', name: 'screen', rect: { x: 0, y: 0, width: 2208, height: 1242 }, children: lines }
}

function card(index: number): Json {
  const box = (x: number, y: number, width: number, height: number) => ({ rect: { x, y, width, height } })
  const solid = (fill: string) => ({ fills: [{ type: 'SOLID' }], styles: { fill } })
  const words = (name: string, characters: string, y: number) => ({
    type: 'TEXT',
    name,
    characters,
    ...box(10, y, 160, 42),
    styles: { fill: 'text/brown', text: '超小号文字_粗' },
    style: { fontSize: 30, textAlignHorizontal: 'CENTER', textAlignVertical: 'CENTER' },
  })
  return {
    type: 'FRAME',
    name: `card ${index}`,
    ...box(0, 0, 180, 180),
    layoutSizingHorizontal: 'FIXED',
    layoutSizingVertical: 'FIXED',
    children: [
      { type: 'RECTANGLE', ...box(0, 0, 180, 166), cornerRadius: 48, ...solid('card/brown') },
      { type: 'RECTANGLE', ...box(20, 12, 140, 8), cornerRadius: 4, ...solid('10辅助色') },
      { type: 'ELLIPSE', name: `dot ${index}`, ...box(64, 24, 52, 52), ...solid('13辅助色') },
      words(`word ${index}`, 'river', 78),
      words(`meaning ${index}`, '河流', 114),
      { type: 'RECTANGLE', ...box(20, 156, 140, 6), cornerRadius: 3, ...solid('9辅助色') },
      { type: 'RECTANGLE', name: `bar ${index}`, ...box(20, 156, 70, 6), cornerRadius: 3, ...solid('按钮色') },
      words(`count ${index}`, `${index}`, 30),
    ],
  }
}
